namespace Orlenta.Shell;

/// <summary>A popup that says what didn't work, for whatever no missing connection explains.</summary>
public static class NotNow
{
    public const string Screen = "NotNowPopup";

    public static void Say(string txtID) =>
        StackManager.Instance.SpawnUIScreen(Screen)["Panel/Message"].Need<Text>().setTextWithID(txtID);
}
