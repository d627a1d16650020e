namespace Orlenta.WordGame;

/// <summary>A small fish that leaps out of the water now and then, each time in another colour.</summary>
public sealed class FishAnimation : Component
{
    const float FirstJump = 5.2f, Pause = 5, AirTime = 1.1f, DriftTime = 1.8f;

    static readonly string[] jumps = ["Fish_Jump_Orange", "Fish_Jump_Purple", "Fish_Jump_Red"];

    int colorCounter;

    public Character Figure { get; set; } = null!;
    public Source Plop { get; set; } = null!;

    /// <summary>The x at which it may come up.</summary>
    public float[] Places { get; set; } = [];

    /// <summary>How far a leap carries it, to the left and to the right.</summary>
    public Vector2 Reach { get; set; }

    /// <summary>How far its rings then drift the same way.</summary>
    public Vector2 Drift { get; set; }

    /// <summary>While this holds, it lets its turn pass.</summary>
    public Func<bool>? StaysUnder { get; set; }

    protected override void Enable() => StartRoutine(Live());

    protected override void Disable()
    {
        StopRoutines();
        Figure.Drawn = false;
    }

    IEnumerator Live()
    {
        for (var pause = FirstJump; ; pause = Pause - AirTime)
        {
            yield return new Wait(pause);
            while (StaysUnder?.Invoke() == true) yield return new Wait(Pause);
            var isToTheRight = Constants.GetRandomBoolean;
            var side = isToTheRight ? 1 : -1;
            var (reach, drift) = isToTheRight ? (Reach.Y, Drift.Y) : (-Reach.X, -Drift.X);
            Object.Anchored = Object.Anchored.WithX(World.Random.Pick(Places));
            Object.Scale = Object.Scale.WithX(side * Object.Scale.Y);
            Figure.Drawn = true;
            Figure.Play(jumps[colorCounter++ % jumps.Length]);
            Splash(drift);
            yield return Object.Move(Anchored.X, reach, AirTime).By().Ease(Ease.Linear);
            Splash(drift);
        }
    }

    void Splash(float drift)
    {
        var rings = Object.Parent!.ShowEffect("fish_wave", Object.Place).Object;
        rings.Move(Local.X, drift, DriftTime).By().Ease(Ease.Linear);
        // The welcome of a first start is not to be disturbed.
        if (!Device.IsFirstStart) Plop.Play();
    }
}
