using Orlenta.WordGame;

namespace Orlenta.Modes.Balloons;

/// <summary>
/// A child's first balloons: when one has risen to the middle, all of them stop and a hand taps it. Until she has popped a right
/// one, wrong ones take no press.
/// </summary>
public sealed class BalloonHelp : GameHelp
{
    const float FirstReminder = 10, RemindersApart = 13;

    public BalloonStream Stream { get; set; } = null!;

    public bool IsUnderWay { get; private set; }

    BubbleGameMode Game => Object.Need<BubbleGameMode>();

    public void Begin()
    {
        if (Child[ChildPreference.KnowsBalloons]) return;
        IsUnderWay = true;
        StartRoutine(showHandHelp());
        StartRoutine(LionIdleHelpCondition());
    }

    /// <summary>A right balloon was popped.</summary>
    public void OnPopped()
    {
        if (!IsUnderWay) return;
        IsUnderWay = false;
        Child[ChildPreference.KnowsBalloons] = true;
        if (Game.HasHand) Stream.GoOn();
        End();
    }

    IEnumerator showHandHelp()
    {
        yield return Wait.Until(() => Stream.Balloons is [var first, ..] && first.Object.Place.Y >= 0);
        Stream.Hover();
        RaiseHand().ShowTap(Stream.Balloons[0].HandContainer);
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
