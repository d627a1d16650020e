namespace Orlenta.Home;

/// <summary>The launch intro: the boat sails in, the logo drops, the side buttons pop up.</summary>
public sealed class MainScreenAnim : Component
{
    const float SailTime = 3;
    const float PopTime = 0.3f, PopGap = 0.06f;

    /// <summary>A first start is short and quiet, and leaves the stage to the welcome.</summary>
    sealed record Timing(float UntilLogo, float GateTime, float UntilHelp);

    static readonly Timing firstStart = new(0.5f, 4, 1), laterStart = new(SailTime, 0.6f, 4);

    public SceneObject Boat = null!;
    public Animator Logo = null!;
    public SceneObject[] SideGroups = [];
    public MainScreenParticleSpawner Particles = null!;
    public Source Horn = null!, Jingle = null!;

    Tween? sailing;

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

    /// <summary>Shows the screen as the intro would have left it.</summary>
    public void stopAnimaton()
    {
        StopRoutines();
        sailing?.Stop();
        Horn.Stop();
        Boat.Anchored = Boat.Anchored.WithX(0);
        Logo.Object.On = Particles.On = true;
        MoreAppButtonAnim();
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
        sailing = Boat.Move(Anchored.X, 0, SailTime).Ease(Ease.SineOut);
        if (!isFirst) Horn.Play();
        yield return new Wait(timing.UntilLogo);
        Logo.Object.On = Particles.On = true;
        Logo.Play("Drop");
        GameController.Instance.DisableInputForDelay(timing.GateTime);
        if (!isFirst)
        {
            Jingle.Play();
            MoreAppButtonAnim();
        }
        yield return new Wait(timing.UntilHelp);
        IntialHelpController.Instance.CheckForHelpEnable();
    }
}
