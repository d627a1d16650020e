using Orlenta.Outreach;

namespace Orlenta.Parents;

/// <summary>One page at full size, to be printed and shared. It lies behind the gate, so neither asks again.</summary>
public sealed class WorksheetZoomPopup : Component
{
    public Image worksheet_Image { get; set; } = null!;

    protected override void Wake() => worksheet_Image.Picture = worksheetController.Instance.currentlyZoomWorksheet.Sheet;

    void onBtnPrintClick() =>
        Capture(path => NativeShareController.Instance.PrintButtonClicked("Portrait", "Worksheet", path));

    void onBtnShareClick() =>
        Capture(path => NativeShareController.Instance.onNativeShare("General", nativeSharePlace.workSheet, path));

    void Capture(Action<string> handOver) => CameraScript.Instance.loadScreenForCapture(worksheet_Image.Object, handOver);
}
