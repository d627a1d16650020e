namespace Orlenta.Outreach;

/// <summary>Its button closes it, and leads through the gate to the pages to print.</summary>
public sealed class WorksheetHelpPopup : Component
{
    void onButtonClick()
    {
        StackManager.Instance.Close(Object);
        ParentSectionScript.Open(ScreenToOpen.worksheet, () => StackManager.Instance.SpawnUIScreen("workSheetPopup"));
    }
}
