namespace Orlenta.Shell;

/// <summary>
/// Lets the keyboard drive whatever screen is on top: from the first arrow or Tab key until the next press of the mouse.
/// It stands before the back key's reader in the scene, so it sees Escape without using it up.
/// </summary>
public sealed class KeyboardNavigationController : Singleton<KeyboardNavigationController>
{
    readonly List<IWordGame> games = [];
    ExplicitKeyboardNavigation? navigator;
    bool drives;

    public FocusFrame HighlightImage { get; set; } = null!;

    /// <summary>One more key that counts as Enter.</summary>
    public Key ChromReturn { get; set; } = Key.LineFeed;

    public static bool isKeyBoardNavigation => Existing?.drives ?? false;

    /// <summary>A key that presses controls is down.</summary>
    public bool IsSubmitHeld => World.Keys is var keys
        && (keys.IsDown(Key.Enter) || keys.IsDown(Key.KeypadEnter) || keys.IsDown(Key.Space) || keys.IsDown(ChromReturn));

    /// <summary>Gives the focus, and with it the frame, to the control on or above an object.</summary>
    public void SetHighlightImageForSelectedUI(SceneObject SelectedObject)
    {
        if (drives && SelectedObject.Above<Control>() is { } control) navigator.Alive()?.FocusOn(control);
    }

    /// <summary>Hides the frame until the next arrow key or the next screen.</summary>
    public void ResetHighlightImageProperties() => navigator.Alive()?.DeselectSelectable();

    protected override void Start() => games.AddRange(World.All<IWordGame>(alsoOff: true));

    protected override void Frame()
    {
        FollowTopScreen();
        if (World.Touches.AnyBegan || World.Keys.WentDown(Key.RightMouse)) drives = false;
        if (navigator != null && World.Interface.Input) Drive(navigator);
        HighlightImage.Surround(drives && navigator != null ? World.Interface.Focus.Selected : null, navigator?.FrameColor);
    }

    void Drive(ExplicitKeyboardNavigation screen)
    {
        var keys = World.Keys;
        var (isTab, arrow) = (keys.WentDown(Key.Tab), PressedArrow(keys));
        drives |= isTab || arrow != null;
        var before = World.Interface.Focus.Selected;
        if (isTab) screen.SelectNext(isBackwards: keys.IsDown(Key.LeftShift) || keys.IsDown(Key.RightShift));
        else if (arrow is { } direction) screen.HandleHotKeySelect(direction);
        if (World.Interface.Focus.Selected != before) World.Interface.FocusMoved();
        if (!drives) return;
        if (keys.WentDown(Key.Escape)) screen.DeselectSelectable();
        else if (keys.Use(Key.Enter) | keys.Use(Key.KeypadEnter) | keys.Use(Key.Space) | keys.Use(ChromReturn))
            screen.InvokeMethod();
        else screen.KeepFocus();
    }

    static Direction? PressedArrow(Keys keys) =>
        keys.WentDown(Key.Left) ? Direction.Left
        : keys.WentDown(Key.Right) ? Direction.Right
        : keys.WentDown(Key.Up) ? Direction.Up
        : keys.WentDown(Key.Down) ? Direction.Down
        : null;

    void FollowTopScreen()
    {
        var top = StackManager.Instance.PeekScreen();
        // A running game is not on the stack, and lies over the home screen.
        foreach (var game in games)
            if (game.IsOn && top?.Name == StackManager.HomeScreen) top = game.Object;
        if (top == navigator?.Object) return;
        navigator = top == null ? null : top.Get<ExplicitKeyboardNavigation>() ?? top.Add<ExplicitKeyboardNavigation>();
        navigator?.ComeOnTop();
    }
}
