using Orlenta.WordGame;

namespace Orlenta.Modes.Rocket;

/// <summary>Helps a child who taps no right balloon for a while: in turn a hand shows one, and Zibbo says what to tap.</summary>
public sealed class RocketHelp : Component
{
    const float Patience = 15;

    string digraph = "";
    bool isVocalHelp;
    HelpHand? hand;

    public BalloonSet Balloons { get; set; } = null!;
    public RocketModeAudio Audio { get; set; } = null!;

    /// <summary>The count towards the next help begins.</summary>
    public void Begin(string digraph)
    {
        End();
        this.digraph = digraph;
        After(Patience, Show);
    }

    public void End()
    {
        CancelCalls();
        hand.Alive()?.Leave();
        hand = null;
    }

    public void Show()
    {
        CancelCalls();
        if (isVocalHelp) Ask();
        else if (Balloons.NextRight is { } balloon) (hand = Object.Need<WordMode>().MakeHand()).ShowTap(balloon.Fingertip);
        isVocalHelp = !isVocalHelp;
        // A hand stays until the child has understood it.
        if (hand == null) After(Patience, Show);
    }

    void Ask()
    {
        if (Audio.Say("Voice/zibbo/tap-the-words-that-start-or-end-with") is { } line)
            After(line.Length, () => Audio.Say("Voice/zibbo/" + digraph.ToLowerInvariant()));
    }
}
