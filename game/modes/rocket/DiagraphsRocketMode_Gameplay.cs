/*
 * Runs the rocket game as an endless chain of levels. NextWord picks the digraph and the number of
 * right words, and PlayLevel teaches the letters, brings ship and tank, and sends the first
 * balloons. Taps enter through OnBalloonClicked and go to Accept or Refuse, which both end in
 * Leave, where an emptied set is replaced. When correctWordsCollected reaches targetCorrectWords,
 * Launch flies the rocket and calls NextWord itself.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Rocket;

/// <summary>
/// Each level teaches two letters that make one sound. Then the child taps the balloons whose words have it, until the tank is
/// full and the rocket flies.
/// </summary>
public sealed class DiagraphsRocketMode_Gameplay : WordMode
{
    const float FirstLevelDelay = 1, CloseButtonDelay = 7;
    const int LeastWords = 6, MostWords = 10;

    // After a right tap and after a wrong one.
    const float RightPause = 1.1f, WrongPause = 0.8f;
    const float SecondsBeforeFirstHelp = 1.5f;

    Digraphs digraphs = null!;
    /// <summary>
    /// The 8 holds only until NextWord draws a target; it keeps IsTankFull false before the first
    /// level, when nothing has been collected.
    /// </summary>
    int levels, targetCorrectWords = 8, correctWordsCollected;

    public RocketSpineController spineController { get; set; } = null!;
    public RocketShip Ship { get; set; } = null!;
    public FuelTank Tank { get; set; } = null!;
    public BalloonSet Balloons { get; set; } = null!;
    public RocketHelp Help { get; set; } = null!;
    public RocketFlight Flight { get; set; } = null!;
    public RocketModeAudio Audio { get; set; } = null!;

    /// <summary>The two letters of this level.</summary>
    public string Digraph => digraphs.Current;

    /// <summary>For a moment after a tap, no balloon answers.</summary>
    public bool TakesTaps { get; private set; } = true;

    public bool IsTankFull => correctWordsCollected == targetCorrectWords;

    public override void Begin()
    {
        digraphs = new(World.Random);
        After(CloseButtonDelay, () => Gameplay.Instance.CloseButton.On = true);
        After(FirstLevelDelay, NextWord);
    }

    public override void NextWord()
    {
        levels++;
        digraphs.Next(isVeryFirst: !Device.KnowsDigraphs.Value);
        // Set after the call above has read it, so only the first level on a device counts as the
        // very first.
        Device.KnowsDigraphs.Value = true;
        (targetCorrectWords, correctWordsCollected) = (World.Random.Range(LeastWords, MostWords + 1), 0);
        StartRoutine(PlayLevel());
    }

    public override void Close()
    {
        base.Close();
        Audio.Object.On = false;
    }

    internal void OnBalloonClicked(RocketBalloon balloon)
    {
        if (!TakesTaps) return;
        TakesTaps = false;
        After(balloon.IsRight ? RightPause : WrongPause, () => TakesTaps = true);
        StartRoutine(balloon.IsRight ? Accept(balloon) : Refuse(balloon));
    }

    IEnumerator PlayLevel()
    {
        yield return spineController.Teach(Digraph, withOpening: levels == 1);
        yield return new Wait(0.25f);
        Ship.Arrive(spineController);
        yield return new Wait(1.33f);
        Tank.Enter();
        yield return new Wait(1.5f);
        Balloons.Send(digraphs.DrawSet(targetCorrectWords), isFirst: true);
        Help.Begin(Digraph);
        // The hand is shown once per child, whereas the flag in NextWord belongs to the device.
        if (Child[ChildPreference.KnowsDigraphsRocket]) yield break;
        yield return new Wait(SecondsBeforeFirstHelp);
        Child[ChildPreference.KnowsDigraphsRocket] = true;
        Help.Show();
    }

    IEnumerator Accept(RocketBalloon balloon)
    {
        balloon.Answer();
        Help.Begin(Digraph);
        var word = WordMedia.Word(balloon.Word);
        Audio.Play(word);
        // A word without a recording gives no wait, and the balloon pops at once.
        yield return new Wait(word?.Length ?? 0, Clock.Real);

        Audio.Play(Audio.NextPop());
        spineController.PlayCorrectAnimation();
        balloon.Pop();
        // The wrong ones leave the set here, while this balloon stays in it until Leave. Removing
        // it there can then empty the set and bring the next.
        if (Balloons.NextRight == null) Balloons.SendOffTheRest();
        Tank.Fill(++correctWordsCollected, targetCorrectWords);
        // Launch runs as a routine of its own, so this one can go on to clear away the last
        // balloon.
        if (IsTankFull) StartRoutine(Launch());
        yield return Leave(balloon);
    }

    IEnumerator Refuse(RocketBalloon balloon)
    {
        balloon.Answer();
        Audio.Play(Audio.WrongBalloonGoingoup);
        Audio.Play(Audio.WrongBalloonZibbo);
        spineController.PlayWrongAnimation();
        balloon.FlyOff();
        yield return Leave(balloon);
    }

    // A set ends with the last balloon that the child has answered.
    IEnumerator Leave(RocketBalloon balloon)
    {
        yield return new Wait(1);
        // Asks only for what is still missing: with a target of 8 and 3 collected, DrawSet gets 5.
        // A full tank gets no new set, because Launch is already under way.
        if (Balloons.Remove(balloon) && !IsTankFull)
            Balloons.Send(digraphs.DrawSet(targetCorrectWords - correctWordsCollected), isFirst: false);
    }

    IEnumerator Launch()
    {
        Help.End();
        yield return Flight.Fly();
        // Both are hidden before NextWord, whose PlayLevel brings them in again after the
        // teaching.
        Ship.Object.On = Tank.Object.On = false;
        NextWord();
    }
}
