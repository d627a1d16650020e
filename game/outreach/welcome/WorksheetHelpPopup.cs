namespace Orlenta.Outreach;

/// <summary>Its button closes it, and leads through the gate to the pages to print.</summary>
public sealed class WorksheetHelpPopup : Component
{
    const string Worksheets = "workSheetPopup";

    void onButtonClick()
    {
        StackManager.Instance.Close(Object);
        if (StackManager.IsBuilt(Worksheets))
            ParentSectionScript.Open(ScreenToOpen.worksheet, () => StackManager.Instance.SpawnUIScreen(Worksheets));
    }
}
