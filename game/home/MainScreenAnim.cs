namespace Orlenta.Home;

/// <summary>The launch intro: the boat sails in, the logo drops, the side buttons pop up.</summary>
public sealed class MainScreenAnim : Component
{
    const float SailTime = 3, HurryTime = 0.4f, UntilWave = 1.2f;
    const float PopTime = 0.3f, PopGap = 0.06f;

    /// <summary>A first start is short and quiet, and leaves the stage to the welcome.</summary>
    sealed record Timing(float UntilLogo, float GateTime, float UntilHelp);

    static readonly Timing firstStart = new(0.5f, 4, 1), laterStart = new(SailTime, 0.6f, 4);

    public SceneObject Boat { get; set; } = null!;
    public SceneObject Bow { get; set; } = null!;
    public SceneObject Funnel { get; set; } = null!;

    /// <summary>Where boat and coaches lie in the water.</summary>
    public SceneObject[] Keels { get; set; } = [];

    public MainMenuLionAnimation Lion { get; set; } = null!;
    public Animator Logo { get; set; } = null!;
    public SceneObject[] SideGroups { get; set; } = [];
    public MainScreenParticleSpawner Particles { get; set; } = null!;
    public Source Horn { get; set; } = null!;
    public Source Jingle { get; set; } = null!;

    /// <summary>The corner buttons and the name plate grow into view, once.</summary>
    public void MoreAppButtonAnim()
    {
        foreach (var group in SideGroups.Where(group => !group.On))
        {
            group.On = true;
            foreach (var (index, button) in group.Children.Index())
            {
                button.Scale = Vector2.Zero;
                button.ScaleTo(1, PopTime).Delay(index * PopGap).Ease(Ease.BackOut);
            }
        }
    }

    /// <summary>Skips what is left: the boat hurries to its place, and all the rest comes at once.</summary>
    public void stopAnimaton()
    {
        StopRoutines();
        Horn.Stop();
        Jingle.Stop();
        Sail(HurryTime);
        ShowLogo();
        if (!Device.IsFirstStart) MoreAppButtonAnim();
        IntialHelpController.Instance.CheckForHelpEnable();
    }

    protected override void Wake() => Boat.Anchored = Boat.Anchored.WithX((World.StageSize.X + Boat.Size.X) / 2);

    protected override void Start() => StartRoutine(startAnim());

    // A game that starts during the intro ends it: the child comes back to the finished screen.
    protected override void Disable()
    {
        if (!Object.On) stopAnimaton();
    }

    IEnumerator startAnim()
    {
        var isFirst = Device.IsFirstStart;
        var timing = isFirst ? firstStart : laterStart;
        Sail(SailTime);
        if (!isFirst)
        {
            Horn.Play();
            StartRoutine(WaveFromTheBoat());
        }
        yield return new Wait(timing.UntilLogo);
        ShowLogo();
        GameController.Instance.DisableInputForDelay(timing.GateTime);
        if (!isFirst)
        {
            Jingle.Play();
            MoreAppButtonAnim();
        }
        yield return new Wait(timing.UntilHelp);
        IntialHelpController.Instance.CheckForHelpEnable();
    }

    IEnumerator WaveFromTheBoat()
    {
        yield return new Wait(UntilWave);
        Lion.LionImGladUHere();
    }

    void Sail(float seconds)
    {
        Boat.Move(Anchored.X, 0, seconds).Ease(Ease.SineOut);
        if (!IsOn || Boat.Anchored.X == 0) return;
        // It glides in slowly, and the water is calm again when it lies still.
        var atSpeed = seconds * 0.75f;
        Funnel.ShowEffect("boat_steam").Lasts = atSpeed;
        Bow.ShowEffect("boat_spray").Lasts = atSpeed;
        foreach (var keel in Keels) keel.ShowEffect("boat_wake").Lasts = atSpeed;
    }

    void ShowLogo()
    {
        if (Logo.Object.On) return;
        Logo.Object.On = Particles.On = true;
        Logo.Play("Drop");
    }
}
