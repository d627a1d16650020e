namespace Orlenta.Outreach;

/// <summary>Turns a certificate or a worksheet into the current child's picture file, to be printed or shared.</summary>
public sealed class CameraScript : Singleton<CameraScript>
{
    const float LongestCapture = 3.5f;

    Routine? running;

    public Notice Notice { get; set; } = null!;

    /// <summary>
    /// Takes the piece as it looks during this call: the caller may change or destroy it right after. The callback gets the
    /// file's path, some frames later. It is not called when the file can't be written, or while another capture runs.
    /// Input is shut meanwhile.
    /// </summary>
    public void loadScreenForCapture(SceneObject piece, Action<string> onCaptureCallBack)
    {
        if (running is { IsDone: false }) return;
        var file = xdocument_handling.Instance.CurrentPicture;
        running = StartRoutine(Write(new Sheet(piece), file, onCaptureCallBack));
    }

    IEnumerator Write(Sheet sheet, string file, Action<string> written)
    {
        GameController.Instance.DisableInputForDelay(LongestCapture);
        var files = World.Files;
        var writing = new Job<bool>(World, () => files.Export(file, sheet.Jpg()));
        yield return writing;
        GameController.Instance.EnableInput();
        if (writing.Result) written(files.PathOf(file));
        else Notice.Say("txt_picture_not_saved");
    }
}
