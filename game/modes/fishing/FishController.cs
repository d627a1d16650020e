namespace Orlenta.Modes.Fishing;

/// <summary>Something that swims through the game. It is drawn facing left, and mirrored to swim to the right.</summary>
public sealed class FishController : Component
{
    public enum FishType { Normal, Dark, Electric, Crab, Puffer, Whale, Dolphin }

    /// <summary>From the window's edge to where a fish is out of sight.</summary>
    const float Outside = 150;

    const float LetterFadeSeconds = 0.3f;

    /// <summary>-1 to the left, 1 to the right.</summary>
    float heading;

    public FishType Type { get; set; }

    /// <summary>How long it takes from one side to the other.</summary>
    public float SmoothTime { get; set; } = 15;

    public Character Body { get; set; } = null!;

    /// <summary>The letter it carries.</summary>
    public Text? AnsVal { get; set; }

    /// <summary>Where the helping hand taps without hiding the letter.</summary>
    public SceneObject? Fingertip { get; set; }

    public string txtVal => AnsVal?.Value ?? "";

    /// <summary>It looks at the child whichever way it goes.</summary>
    public bool NeverTurns { get; set; }

    /// <summary>The height at which it always swims.</summary>
    public float? OwnTrack { get; set; }

    /// <summary>1 while it faces left, -1 while it faces right.</summary>
    public float Facing => Object.Scale.X;

    public Vector2 Mouth => Vector2.Transform(Body.PlaceOf("hook"), Body.Object.ToStage);

    /// <summary>Told when it has swum out of the window.</summary>
    public Action? Replaced { get; set; }

    /// <summary>How far it has to go until it is out of sight.</summary>
    public float WayLeft => Math.Abs(heading * OutsideX - Object.Anchored.X);

    /// <summary>More than half of it is within the window.</summary>
    public bool IsInView => Math.Abs(Object.Anchored.X) < Object.Parent!.Size.X / 2;

    float OutsideX => Object.Parent!.Size.X / 2 + Outside;

    public void Enter(float y, bool isFromLeft)
    {
        heading = isFromLeft ? 1 : -1;
        Object.Anchored = new(-heading * OutsideX, OwnTrack ?? y);
        Object.Scale = new(NeverTurns ? 1 : -heading, 1);
        AnsVal?.Object.Scale = Object.Scale;
        StartRoutine(SetOff());
    }

    public void Swim(float haste = 1) => SwimAt(haste * 2 * OutsideX / SmoothTime);

    /// <summary>To the far edge, wherever the window has that by now.</summary>
    public void SwimAt(float speed) =>
        Object.Move(Anchored.X, heading * OutsideX, speed).AtSpeed().Ease(Ease.Linear).OnEnd(() =>
        {
            if (WayLeft > 1) SwimAt(speed);
            else Leave();
        });

    /// <summary>Plays animations in a row; the last one goes on.</summary>
    public void Perform(params ReadOnlySpan<string> chain)
    {
        Body.Play(chain[0], loop: chain.Length == 1);
        for (var i = 1; i < chain.Length; i++) Body.Queue(chain[i], loop: i == chain.Length - 1);
    }

    public void ShowTap() => Object.Parent!.ShowEffect("fishTapParticle", Object.Place);

    public void HideLetter() => AnsVal?.Object.ScaleTo(0, LetterFadeSeconds);

    public bool TakesTaps => Get<Button>() is { On: true };

    /// <summary>They reach the fish behind it from now on.</summary>
    public void StopTakingTaps()
    {
        Get<Button>()?.On = false;
        Get<Graphic>()?.Catches = false;
    }

    /// <summary>Takes its mouth to where the hook is.</summary>
    public void HangFrom(Vector2 hook) => Object.StagePlace += hook - Mouth;

    protected override void Frame()
    {
        if (AnsVal != null) AnsVal.Object.Place = Body.Object.Place + Body.PlaceOf("letter") * Body.Object.Scale;
    }

    // Close behind another one it would cover that, or be covered, for as long as both swim.
    IEnumerator SetOff()
    {
        yield return Wait.Until(() => !Object.Parent!.Children.TakeWhile(earlier => earlier != Object).Any(IsInTheWay));
        Swim();
    }

    bool IsInTheWay(SceneObject earlier) =>
        earlier.Get<FishController>()?.heading == heading && earlier.StageBounds.Overlaps(Object.StageBounds);

    void OnFishButtonClick() => Object.Above<FishingModeContent>()!.OnTapped(this);

    void Leave()
    {
        Object.Destroy();
        Replaced?.Invoke();
    }
}
