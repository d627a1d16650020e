namespace Orlenta.Rewards;

/// <summary>Asks before the whole report card is deleted.</summary>
public sealed class DeleteReportCardPopup : Component
{
    void YesButton() => OnReportCardPopup.Existing?.DeleteYes();
}
