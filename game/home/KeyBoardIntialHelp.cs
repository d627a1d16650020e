namespace Orlenta.Home;

/// <summary>The card that explains the keys. Any key or press closes it, and reaches nothing else.</summary>
public sealed class KeyBoardIntialHelp : Component
{
    /// <summary>Once, the first time the keyboard drives on the home screen.</summary>
    public static void ShowIfDue()
    {
        if (Device.KnowsKeyboard.Value || !GameController.canInput || !Main_menu.IsShowing) return;
        // First, or one that can't open would be tried again in every frame.
        Device.KnowsKeyboard.Value = true;
        StackManager.Instance.SpawnUIScreen("KeyBoardIntialHelp");
    }

    // Before the Frame steps, in which the others read the keys.
    protected override void Animate()
    {
        if (!(World.Keys.AnyWentDown || World.Touches.AnyBegan) || !StackManager.Instance.IsOnTop(Object)) return;
        World.Keys.UseAll();
        World.Interface.SubmittedTo(Object);
        StackManager.Instance.Close(Object);
        IntialHelpController.Existing?.CheckForHelpEnable();
    }
}
