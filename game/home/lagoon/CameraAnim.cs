namespace Orlenta.Home;

/// <summary>
/// Begins the launch close to the water and draws back while the boat sails in. The screen file leaves it off: without a
/// graphics card it stutters, and all it shows is painted once more in large.
/// </summary>
public sealed class CameraAnim : Component
{
    const float FlightTime = 3, HurryTime = 0.4f, WaveDelay = 1, Closest = 4.2f;

    static readonly Vector2 beginning = new(378, -22);

    float share = 1;

    /// <summary>All that the view shows.</summary>
    public SceneObject[] View { get; set; } = [];

    /// <summary>He waves when it has landed.</summary>
    public MainMenuLionAnimation Lion { get; set; } = null!;

    public void startAnimation()
    {
        Show(0);
        FlyOn(FlightTime).OnEnd(() => After(WaveDelay, Lion.LionHiAnimation));
    }

    public void stopAnimaton() => FlyOn(HurryTime);

    protected override void Enable() => startAnimation();

    Tween FlyOn(float seconds) => Object.Change("flight", () => share, Show, 1, seconds).Ease(Ease.SineInOut);

    void Show(float way)
    {
        share = way;
        var closeness = MathF.Pow(Closest, 1 - share);
        foreach (var thing in View) (thing.Scale, thing.Place) = (new(closeness), beginning * (share - 1) * closeness);
    }
}
