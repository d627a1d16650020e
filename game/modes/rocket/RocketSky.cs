namespace Orlenta.Modes.Rocket;

/// <summary>The scenery from the launch pad up to the stars. It sinks past the rocket, and ends in no window's view.</summary>
public sealed class RocketSky : Component
{
    float flown;

    /// <summary>Its upper edge, from the middle of the window while the rocket stands.</summary>
    public float Top { get; set; }

    /// <summary>Holds what is to be seen in the middle of the window at the end of a flight.</summary>
    public SceneObject TopSky { get; set; } = null!;

    public Tween Fly(float seconds) => Object.Change("flown", () => flown, Show, 1, seconds).Ease(Ease.Linear);

    public void Return() => Show(0);

    protected override void Enable() => Show(flown);
    protected override void Resized() => Show(flown);

    void Show(float share)
    {
        flown = share;
        var height = Top - World.StageSize.Y / 2;
        TopSky.Place = new(0, height);
        Object.Place = new(0, -height * flown);
    }
}
