namespace Orlenta.Home;

/// <summary>The card that explains the keys. Any key or press closes it, and reaches nothing else.</summary>
public sealed class KeyBoardIntialHelp : Component
{
    /// <summary>Once, the first time the keyboard drives on the home screen.</summary>
    public static void ShowIfDue()
    {
        if (!Device.KnowsKeyboard.Value && GameController.canInput && Main_menu.IsShowing)
            StackManager.Instance.SpawnUIScreen("KeyBoardIntialHelp");
    }

    protected override void Wake() => Device.KnowsKeyboard.Value = true;

    // Before the Frame steps, in which the others read the keys.
    protected override void Animate()
    {
        if (!(World.Keys.AnyWentDown || World.Touches.AnyBegan) || !StackManager.Instance.IsOnTop(Object)) return;
        World.Keys.UseAll();
        StackManager.Instance.Close(Object);
        IntialHelpController.Existing?.CheckForHelpEnable();
    }
}
