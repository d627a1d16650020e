namespace Orlenta.Shell;

/// <summary>The grown-up gate: it stands in front of everything that is not for a child, and is told what that is.</summary>
public sealed class ParentSectionScript : Component
{
    public const string Screen = "ParentSectionPopUp";

    Action afterwards = null!;
    bool isClosing;

    public GateKeypad Keypad { get; set; } = null!;

    /// <summary>Asks the child to fetch a grown-up.</summary>
    public Source parentClip { get; set; } = null!;

    /// <summary>
    /// After a right answer the gate closes, and then does what it was handed. Another file may show it in another way.
    /// </summary>
    public static void Open(ScreenToOpen purpose, Action afterwards, string screen = Screen)
    {
        if (StackManager.Instance.Holds(screen)) return;
        Constants._ScreenToOpen = purpose;
        StackManager.Instance.SpawnUIScreen(screen).Need<ParentSectionScript>().afterwards = afterwards;
    }

    protected override void Wake()
    {
        var type = GateQuestion.ChosenType;
        var needsSum = type == GrownUpNumType.NumberWords && Constants._ScreenToOpen == ScreenToOpen.WoodenToyStore;
        Keypad.Ask(needsSum ? GrownUpNumType.Addition : type);
    }

    protected override void Start() => parentClip.Play();

    protected override void Frame()
    {
        if (World.Touches.AnyBegan || World.Keys.AnyWentDown) parentClip.Stop();
    }

    void OnCloseButtonPressed() => isClosing = true;

    void OnAnswered()
    {
        if (isClosing || !GameController.canInput || !StackManager.Instance.IsOnTop(Object)) return;
        StackManager.Instance.Close(Object);
        afterwards();
    }
}
