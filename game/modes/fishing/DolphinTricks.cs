namespace Orlenta.Modes.Fishing;

/// <summary>A dolphin is never hooked: when it is tapped it shows a trick, and Zibbo cheers. Then it swims on.</summary>
public sealed class DolphinTricks : Component
{
    public enum DolphinState { Dance, Rotate1, Rotate2, LowJump }

    const float RestTime = 1.5f;

    // From the window's left edge to where the line hangs.
    const float BoatWidth = 540;

    /// <summary>From a time on and for so many seconds, it is carried so far ahead, or to a height.</summary>
    readonly record struct Leg(float At, float Seconds, float To, Ease? Ease = null);

    /// <param name="Splashes">When it breaks the surface, and how far ahead of its place.</param>
    /// <param name="SwimsOn">When, and how fast in units a second.</param>
    sealed record Trick(
        string[] States, string[] Voices, Leg[] Ways, Leg[] Heights, (float At, float Ahead)[] Splashes,
        (float At, string Name) Bubbles, (float At, float Speed) SwimsOn);

    static readonly Dictionary<DolphinState, Trick> tricks = new()
    {
        [DolphinState.LowJump] = new(["Base.LowJump"], ["jump-rising", "jump-clicks-squeal", "jump-laugh"],
            [new(0, 0.9f, 120, Ease.Linear), new(0.9f, 0.5f, 80, Ease.Linear), new(1.7f, 0.5f, 120)],
            [new(0.9f, 0.2f, -70), new(1.7f, 0.5f, -20)],
            [(0.2f, 60), (1.2f, 90)], (1.4f, "JumpBubble"), (2, 150)),
        [DolphinState.Dance] = new(["Base.DanceP", "Base.Dance", "Base.Dance_EB", "Base.DanceR"], ["dance-song"],
            [new(0, 0.3f, 40, Ease.Linear), new(2.95f, 0.6f, 120)],
            [new(0, 0.3f, -30), new(2.95f, 0.25f, -50), new(3.2f, 0.3f, -20)],
            [(0.25f, 0), (3.15f, 30)], (0.8f, "DanceBubble"), (3.9f, 150)),
        [DolphinState.Rotate1] = new(["Base.Rotate1"], ["trill", "trill-high"],
            [new(0, 1, 350, Ease.QuadOut)], [], [], (0, "JumpBubble"), (1.1f, 200)),
        [DolphinState.Rotate2] = new(["Base.Rotate2"], ["trill-slow"],
            [new(1.6f, 0.7f, 250, Ease.SineInOut)], [new(1.6f, 0.25f, -50), new(1.85f, 0.4f, -20)], [],
            (0, "JumpBubble"), (2.2f, 150)),
    };

    static readonly string[] cheering = ["Fish/Zb_N_Dolphin_Jump"];
    static readonly string[] dancing = ["Fish/Zb_N_Dolphin_Dance_P", "Fish/Zb_N_Dolphin_Dance", "Fish/Zb_N_Dolphin_Dance_R"];

    readonly Dictionary<DolphinState, int> shown = [];

    public FunLevel Fun { get; set; } = null!;
    public Angler Zibbo { get; set; } = null!;
    public Source Sound { get; set; } = null!;

    /// <summary>The height of the water's surface among the fish.</summary>
    public float SurfaceY { get; set; }

    /// <summary>Leaps need room ahead, and no boat in the way; near its end it turns on the spot.</summary>
    /// <param name="x">From the middle of the window.</param>
    /// <param name="left">How far it still has to swim.</param>
    public static DolphinState Choose(bool facesLeft, float x, float left, float width, Chance chance)
    {
        if (facesLeft && x > 150 && x < width / 2 - 200)
            return left > width / 2 + 350 && chance.Range(0, 2) == 0 ? DolphinState.LowJump : DolphinState.Dance;
        if (facesLeft ? left > width / 2 + 350 : left > width / 2 + 100 && x > BoatWidth - width / 2) return DolphinState.LowJump;
        return left < 100 || chance.Range(0, 2) == 1 ? DolphinState.Rotate2 : DolphinState.Rotate1;
    }

    public void OnDolphinClick(FishController dolphin)
    {
        Fun.RestFor(RestTime);
        Fun.CountCatch();
        Fun.UpdateProgressBar();
        var thing = dolphin.Object;
        dolphin.StopTakingTaps();
        thing.StopMoves();
        var state = Choose(dolphin.Facing > 0, thing.Anchored.X, dolphin.WayLeft, thing.Parent!.Size.X, World.Random);
        Zibbo.Perform(state == DolphinState.Dance ? dancing : cheering);
        Show(dolphin, state);
    }

    void Show(FishController dolphin, DolphinState state)
    {
        var (trick, thing, turn) = (tricks[state], dolphin.Object, shown.GetValueOrDefault(state));
        shown[state] = turn + 1;
        Play($"animals/dolphin-{trick.Voices[turn % trick.Voices.Length]}");
        dolphin.Perform([.. trick.States, "Swim"]);
        foreach (var leg in trick.Ways)
            thing.Move(Anchored.X, -dolphin.Facing * leg.To, leg.Seconds).By().Delay(leg.At).Ease(leg.Ease ?? Ease.ExpoOut);
        foreach (var leg in trick.Heights) thing.Move(Anchored.Y, leg.To, leg.Seconds).Delay(leg.At);
        foreach (var (i, (at, ahead)) in trick.Splashes.Index())
            dolphin.After(at, () =>
            {
                thing.Parent!.ShowEffect("dolphin_wave", new(thing.Place.X - dolphin.Facing * ahead, SurfaceY));
                Play(i == 0 ? "water/leaves-the-water" : "water/falls-back");
            });
        dolphin.After(trick.Bubbles.At, () => thing.ShowEffect(trick.Bubbles.Name));
        dolphin.After(trick.SwimsOn.At, () => dolphin.SwimAt(trick.SwimsOn.Speed));
    }

    void Play(string sound) => Sound.PlayOnce(Clip.FromText("Sound/" + sound));
}
