using Orlenta.WordGame;

namespace Orlenta.Modes.Rocket;

/// <summary>Helps a child who taps no right balloon for a while: in turn a hand shows one, and Zibbo says what to tap.</summary>
public sealed class RocketHelp : GameHelp
{
    const float Patience = 15;

    string digraph = "";
    bool asksNext;

    public BalloonSet Balloons { get; set; } = null!;
    public RocketModeAudio Audio { get; set; } = null!;

    /// <summary>The count towards the next help begins.</summary>
    public void Begin(string digraph)
    {
        End();
        this.digraph = digraph;
        After(Patience, Show);
    }

    public void Show()
    {
        CancelCalls();
        (var asks, asksNext) = (asksNext, !asksNext);
        // A hand stays until the child has understood it.
        if (!asks && Balloons.NextRight is { } balloon) RaiseHand().ShowTap(balloon.Fingertip);
        else After(Patience, Show);
        if (asks) Ask();
    }

    void Ask()
    {
        if (Audio.Say("Voice/zibbo/tap-the-words-that-start-or-end-with") is { } line)
            After(line.Length, () => Audio.Say("Voice/zibbo/" + digraph.ToLowerInvariant()));
    }
}
