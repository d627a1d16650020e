using Orlenta.WordGame;

namespace Orlenta.Modes.Balloons;

/// <summary>
/// A child's first balloons: when one has risen to the middle, all of them stop and a hand taps it. Until she has popped a right
/// one, wrong ones take no press.
/// </summary>
public sealed class BalloonHelp : Component
{
    const float FirstReminder = 10, RemindersApart = 13;

    HelpHand? hand;

    public BubbleGameMode Game { get; set; } = null!;
    public BalloonStream Stream { get; set; } = null!;

    public bool IsUnderWay { get; private set; }

    static ChildDocument Child => xdocument_handling.StudentData;

    public void Begin()
    {
        if (Child[ChildPreference.KnowsBalloons]) return;
        IsUnderWay = true;
        StartRoutine(showHandHelp());
        StartRoutine(LionIdleHelpCondition());
    }

    /// <summary>A right balloon was popped.</summary>
    public void End()
    {
        if (!IsUnderWay) return;
        IsUnderWay = false;
        Child[ChildPreference.KnowsBalloons] = true;
        if (hand != null) Stream.GoOn();
        Stop();
    }

    public void Stop()
    {
        StopRoutines();
        hand.Alive()?.Leave();
    }

    IEnumerator showHandHelp()
    {
        yield return Wait.Until(() => Stream.Balloons is [var first, ..] && first.Object.Place.Y >= 0);
        Stream.Hover();
        hand = Game.MakeHand();
        hand.ShowTap(Stream.Balloons[0].HandContainer);
    }

    IEnumerator LionIdleHelpCondition()
    {
        yield return new Wait(FirstReminder);
        while (true)
        {
            Game.Remind();
            yield return new Wait(RemindersApart);
        }
    }
}
