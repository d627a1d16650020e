namespace Orlenta.CharacterSpace.Garden;

/// <summary>What a friend does while nobody plays with him: he stands about for a while, walks for a while, and again.</summary>
public sealed class IdleLife : Component
{
    public const string Greeting = "Front_Hi";

    const float StepSeconds = 0.3f;

    // He walks off after the act that ends then, so both last about as long. Any later, Zibbo would walk into Obbi.
    const float StandSeconds = 14, WalkSeconds = 15;

    // Where he turns round, from the two ends of the garden.
    const float LeftEnd = 500, RightEnd = 200;

    // He passes behind a trunk, but turns round before what would hide him on so long a way. He looks some steps ahead.
    const float LongWay = 160, Ahead = 130;

    float speed;

    /// <summary>Whether the next walk is a merry one; they take turns.</summary>
    public bool Skips { get; set; }

    /// <summary>World units a second: to the right and to the left, then the same for merry walks.</summary>
    public float[] Speeds { get; set; } = [1, 1, 2, 2];

    public bool IsWalking => speed != 0;

    static BackGroundMoving Garden => BackGroundMoving.Instance;

    GardenFriend Friend => Get<GardenFriend>()!;

    float X => Object.Anchored.X;

    // The line on which he stands, by a hair.
    GroundLine Line => Garden.LineBelow(Object.Anchored.Y + 1);

    public void Begin(string? animation = null)
    {
        End();
        StartRoutine(Live(animation));
    }

    public void End()
    {
        StopRoutines();
        speed = 0;
    }

    /// <summary>To the nearest place where he is seen and stands beside the other friend.</summary>
    public Tween StepAside(float from = 0) =>
        Object.Move(Anchored.X, Garden.Sight.FreeX(Object, X + from, Line), StepSeconds);

    /// <summary>Hops aside if he stands in the very place where the other friend begins to play.</summary>
    public void MakeRoom(SceneObject seat, float awayFrom)
    {
        const float Near = 80, HopWidth = 100, RunUpSeconds = 0.3f;
        if (Friend.CurrentStatus != Status.Idle || IsWalking || Vector2.Distance(Object.StagePlace, seat.StagePlace) > Near) return;
        Friend.Rest("Toy_Garden/Happy_Jumping");
        StepAside(from: X < awayFrom ? -HopWidth : HopWidth).Delay(RunUpSeconds).Ease(Ease.Linear);
    }

    // His steps are as long as he is drawn large.
    protected override void Frame() =>
        Object.Anchored += Vector2.UnitX * speed * World.Unit * Object.Scale.Y * World.DeltaTime;

    IEnumerator Live(string? first)
    {
        string[] acts =
            ["Idle", "Idle", "Idle", "Idle", "Idle_EB", Greeting, Friend.IsZibbo ? "Zb_Brave" : "Brave", "Idle_New"];
        var standsUntil = World.GameTime + StandSeconds;
        if (first != null) yield return Acts(first);
        // A walk comes between two acts, and the next one after it: so each has its turn.
        for (var i = 0; ; i++)
        {
            if (World.HasReached(standsUntil) && NextWay() is not 0 and var way)
            {
                yield return Walk(way);
                standsUntil = World.GameTime + StandSeconds;
            }
            yield return Acts(acts[i % acts.Length]);
        }
    }

    Entry? Acts(string animation)
    {
        if (animation == Greeting) Friend.Says("Hello4");
        return Friend.Acts(animation);
    }

    // Towards the middle. Zibbo stays near the plane until the child has carried somebody.
    int NextWay() => X >= Garden.Content.Size.X / 2 ? -1
        : Friend.IsZibbo && !Device.KnowsCarrying.Value ? 0 : 1;

    IEnumerator Walk(int way)
    {
        var (skips, end) = (Skips, World.GameTime + WalkSeconds);
        bool MayStop() => World.HasReached(end) && Garden.Sight.CanStay(Object, X, Line)
            && Garden.Sight.FreeX(Object, X, Line) == X;
        Skips = !skips;
        for (way = IsAtEnd(way) ? -way : way; ; way = -way)
        {
            // Left and right are his own.
            var (gait, side) = (skips ? "Happy_Walk" : "Walk", way > 0 ? "Left" : "Right");
            var (folder, walk) = ($"Common/{gait}/Zb_", $"{gait}_{side}");
            yield return Friend.Acts($"{folder}Idle_To_{walk}");
            speed = way * Speeds[(skips ? 2 : 0) + (way > 0 ? 0 : 1)];
            do yield return Friend.Acts(folder + walk);
            while (!MayStop() && !IsAtEnd(way));
            speed = 0;
            yield return Friend.Acts($"{folder}{walk}_R");
            if (MayStop()) yield break;
        }
    }

    bool IsAtEnd(int way)
    {
        if (way > 0 ? X > Garden.Content.Size.X - RightEnd : X < LeftEnd) return true;
        return Shows(0) && !Shows(way * Ahead) && !Shows(way * (Ahead + LongWay));
    }

    bool Shows(float ahead) => Garden.Sight.Shows(Object, X + ahead, Line);
}
