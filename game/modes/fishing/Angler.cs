/*
 * Queues animations on the body and picks the next one whenever a chain runs out. Perform is the
 * way in for others and restarts the count of rests; Play does the queuing without touching it.
 * The body's events drive the rest: OnStarted handles the sounds, and OnCompleted chooses what
 * follows.
 */
namespace Orlenta.Modes.Fishing;

/// <summary>Zibbo in his fishing boat. Whatever happens to him leads back to waiting by itself.</summary>
public sealed class Angler : Component
{
    public const string Waiting = "Common/Zb_N_Idle";

    const string Watching = "Common/Zb_N_Idle_EB", Laughing = "Common/Zb_N_Laugh";
    const string Reeling = "Fish/Zb_N_Collect_Right_Loop", SwingingOver = "Fish/Zb_N_Collect_Right_R";

    const int RestsBeforeWatching = 5;

    static readonly string[] glances =
    [
        "Common/Zb_N_Lookaround_Wow", "Common/Zb_N_Look_Down", "Common/Zb_N_Point_Fishing", "Common/Zb_N_Look_Left",
        "Common/Zb_N_Look_Right",
    ];

    /// <summary>
    /// The final entry of the current chain. Earlier entries complete too, but only this one may
    /// lead on, or the chain would be cut short.
    /// </summary>
    Entry? last;
    int rests, glance;

    public Character Body { get; set; } = null!;
    public Source Voice { get; set; } = null!;

    /// <summary>Sounds for as long as he reels in.</summary>
    public Source Reel { get; set; } = null!;

    public Clip[] Fish_Happy { get; set; } = [];

    /// <summary>Plays animations in a row.</summary>
    public void Perform(params ReadOnlySpan<string> chain)
    {
        rests = 0;
        Play(chain);
    }

    protected override void Enable()
    {
        Body.Started += OnStarted;
        Body.Completed += OnCompleted;
        Perform(Waiting);
    }

    protected override void Disable()
    {
        // Undone here because Enable subscribes each time, and every event would otherwise be
        // handled twice after a second Enable.
        Body.Started -= OnStarted;
        Body.Completed -= OnCompleted;
    }

    void Play(params ReadOnlySpan<string> chain)
    {
        Body.Clear();
        foreach (var name in chain) last = Body.Queue(name);
    }

    void OnStarted(Entry entry)
    {
        if (entry.Name == Reeling) Reel.Play();
        else Reel.Stop();
        if (entry.Name == SwingingOver) Voice.PlayOnce(World.Random.Pick(Fish_Happy));
    }

    void OnCompleted(Entry entry)
    {
        if (entry != last) return;
        switch (entry.Name)
        {
            // Nothing is queued after reeling, so the next Perform has to come from outside.
            case Reeling: break;
            case SwingingOver: Perform(World.Random.Pick(["Fish/Zb_N_Right", "Common/Zb_N_Yes"])); break;
            case "Fish/Zb_N_BigFish_Push" or "Fish/Zb_N_Crab" or "Fish/Zb_N_Water_Face":
                Perform(World.Random.Pick([Laughing, Waiting]));
                break;
            default: Rest(); break;
        }
    }

    void Rest()
    {
        // After Perform(Waiting) he waits five more times, watches on the sixth rest and glances
        // on the seventh. That glance goes through Perform, which sets the count back to zero.
        if (++rests <= RestsBeforeWatching) Play(Waiting);
        else if (rests == RestsBeforeWatching + 1) Play(Watching);
        else Perform(glances[glance++ % glances.Length]);
    }
}
