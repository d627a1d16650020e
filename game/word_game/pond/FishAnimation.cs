namespace Orlenta.WordGame;

/// <summary>A small fish that leaps out of the water now and then, each time in another colour.</summary>
public sealed class FishAnimation : Component
{
    const float FirstJump = 5.2f, Pause = 5, AirTime = 1.1f;

    static readonly string[] jumps = ["Fish_Jump_Orange", "Fish_Jump_Purple", "Fish_Jump_Red"];

    public Character Figure = null!;
    public Source Plop = null!;

    /// <summary>The x at which it may come up.</summary>
    public float[] Places = [];

    /// <summary>How far a leap carries it.</summary>
    public float Reach;

    int colorCounter;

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
            var side = Constants.GetRandomBoolean ? 1 : -1;
            Object.Anchored = Object.Anchored.WithX(World.Random.Pick(Places));
            Object.Scale = Object.Scale.WithX(side * Object.Scale.Y);
            Figure.Drawn = true;
            Figure.Play(jumps[colorCounter++ % jumps.Length]);
            Splash();
            yield return Object.Move(Anchored.X, Object.Anchored.X + side * Reach, AirTime).Ease(Ease.Linear);
            Splash();
        }
    }

    void Splash()
    {
        Object.Parent!.ShowEffect("fish_wave", Object.Place);
        // The welcome of a first start is not to be disturbed.
        if (!Device.IsFirstStart) Plop.Play();
    }
}
