/*
 * Runs a visit of popping balloons level by level. Each level draws an ending, shows it on the
 * board, sends it into the ring and only then lets the stream send balloons. A pressed balloon
 * comes back here through OnPressed, and a right one runs its own Collect routine, so several may
 * overlap and share the counters. The one that fills the ring goes on into EndLevel, and NextWord
 * starts the next level after a pause.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Balloons;

/// <summary>Balloons rise with words, and the child pops those of one family, until eight to ten have filled a ring.</summary>
public sealed class BubbleGameMode : WordMode
{
    /// <summary>
    /// The draw leaves out its upper bound, so MostToFind + 1 gives 8, 9 or 10.
    /// </summary>
    const int FewestToFind = 8, MostToFind = 10, MissesBeforeReminder = 3;
    const float SecondsUntilNextLevel = 3;

    readonly List<string> collectedWordsLst = [];
    BalloonWords words = null!;
    /// <summary>
    /// popped rises at the press, winCount only when the balloon reaches the ring, so popped may
    /// run ahead. missed counts right balloons that left unpressed since the last right pop or
    /// reminder.
    /// </summary>
    int requireWinCount, winCount, popped, missed;
    bool hasErred;

    public BalloonHost Host { get; set; } = null!;
    public BalloonHelp Help { get; set; } = null!;
    public BalloonStream Stream { get; set; } = null!;
    public RimeRing Ring { get; set; } = null!;
    public WordFamilyBoard WordBoard { get; set; } = null!;
    public SceneObject NearClouds { get; set; } = null!;
    public SceneObject FarClouds { get; set; } = null!;
    public SceneObject Confetti { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip DefaultSound1 { get; set; } = null!;
    public Clip correntBlastSound { get; set; } = null!;
    public Clip objectMoveCorner { get; set; } = null!;
    public Clip objectMoveToBoard { get; set; } = null!;
    public Clip lastObjectCollectedSound { get; set; } = null!;
    public Clip allCollectSound { get; set; } = null!;
    public Clip PopWordWithAtSound { get; set; } = null!;

    /// <summary>Those that fill the ring.</summary>
    public IEnumerable<BalloonExplosion> RightBalloons =>
        Stream.Balloons.Where(balloon => !balloon.IsDone && words.Fits(balloon.WordName));

    /// <summary>What the words of the level end in.</summary>
    public string Ending => words.Ending;

    /// <summary>The ring is full.</summary>
    public bool IsLevelOver { get; private set; }

    public override void Begin()
    {
        Host.Begin();
        words = new([.. CVCWordsController.Instance.getAllWordsLst().Select(entry => entry.word)], World.Random);
        Stream.Gone += idleCheck;
        WordBoard.Raft.Moor();
        StartRoutine(startGame());
    }

    public override void NextWord() => StartRoutine(startGame(SecondsUntilNextLevel));

    public override void ClearAway()
    {
        Confetti.EndEffects();
        WordBoard.Raft.SailOff();
    }

    /// <summary>The clouds pass under his propeller.</summary>
    public override void Drift(float seconds, Ease ease, bool bringsNext = true)
    {
        // The far clouds go a third as far in the same time, which makes them look deeper.
        NearClouds.Move(Local.X, -Pond.PanWidth, seconds).By().Ease(ease);
        FarClouds.Move(Local.X, -Pond.PanWidth / 3, seconds).By().Ease(ease);
    }

    public override void SayWord() => StartRoutine(playPopWordClip());

    public override void Close()
    {
        base.Close();
        Stream.Stop();
        Sound.Stop();
    }

    public void OnPressed(BalloonExplosion balloon)
    {
        if (!GameController.canInput) return;
        // While the first help is under way a wrong balloon does nothing at all, so it can still
        // be pressed later.
        if (words.Fits(balloon.WordName)) StartRoutine(Collect(balloon));
        else if (!Help.IsUnderWay) Refuse(balloon);
    }

    /// <summary>Zibbo leans in to point at the balloons, and says again what to look for.</summary>
    public void Remind()
    {
        Host.Point();
        SayWord();
    }

    IEnumerator startGame(float delay = 0)
    {
        yield return new Wait(delay);
        (requireWinCount, winCount, popped, missed) = (World.Random.Range(FewestToFind, MostToFind + 1), 0, 0, 0);
        hasErred = IsLevelOver = false;
        collectedWordsLst.Clear();
        // Must come before Announce, which reads the ending drawn here.
        words.NextLevel();
        WordBoard.Announce(Ending);
        WordBoard.Raft.SlideIn();
        Gameplay.Instance.CloseButton.On = true;
        yield return new Wait(1.5f);

        Lion.EnterNewSceneAnimationCall();
        SayWord();
        yield return new Wait(3.5f);

        Sound.PlayOnce(objectMoveCorner);
        Host.SideStepOut();
        yield return WordBoard.SendEndingTo(Ring, Ending);
        WordBoard.Raft.SailOff();
        GameController.Instance.EndTimedLock();
        Stream.Begin(words);
        // Comes after the stream has begun, since the help waits for its first balloon to rise to
        // the middle.
        Help.Begin();
    }

    IEnumerator playPopWordClip()
    {
        Sound.PlayOnce(PopWordWithAtSound);
        yield return new Wait(PopWordWithAtSound.Length + 0.4f);
        Sound.PlayOnce(WordMedia.Rime(Ending));
    }

    void Refuse(BalloonExplosion balloon)
    {
        balloon.Refuse();
        Sound.PlayOnce(DefaultSound1);
        if (!hasErred) Host.Comfort();
        hasErred = true;
    }

    IEnumerator Collect(BalloonExplosion balloon)
    {
        missed = 0;
        balloon.Pop();
        // Must come before OnPopped, which may set each listed balloon rising again and would pull
        // this one off its way to the ring.
        Stream.Release(balloon);
        Help.OnPopped();
        Say(balloon.WordName);
        Sound.PlayOnce(correntBlastSound);
        if (++popped is 3 or 6) Host.Cheer();
        // A word popped twice fills the ring twice but stands on the board once.
        if (!collectedWordsLst.Contains(balloon.WordName)) collectedWordsLst.Add(balloon.WordName);
        yield return new Wait(0.2f);

        balloon.OverClickAnim();
        yield return new Wait(0.05f);
        // The ring may have filled during the two short waits above; then this balloon bursts
        // instead of flying.
        if (winCount >= requireWinCount)
        {
            Burst(balloon);
            yield break;
        }
        yield return Ring.Take(balloon.Object, scale: 0.6f);
        balloon.Object.Destroy();
        // Without the cast the whole-number division would give 0 until the ring is full; 3 of 8
        // gives 0.375.
        Ring.Fill((float)++winCount / requireWinCount);
        Sound.PlayOnce(winCount < requireWinCount ? allCollectSound : lastObjectCollectedSound);
        // Balloons already in flight may still land after the last needed one. With 8 required, a
        // ninth gets here too, and IsLevelOver keeps it from ending the level twice.
        if (winCount < requireWinCount || IsLevelOver) yield break;
        IsLevelOver = true;
        yield return new Wait(1);
        yield return EndLevel();
    }

    IEnumerator EndLevel()
    {
        // BurstAll runs until the list is empty, so no new balloon may join it.
        Stream.Stop();
        yield return new Wait(0.1f);
        yield return Stream.BurstAll(Burst);
        // Filled while the raft is still away; ReadWords later goes through the slots switched on
        // here.
        WordBoard.ShowWords(Ending, collectedWordsLst);
        After(1.4f, Ring.Leave);
        StartRoutine(Host.FlyIn());
        yield return new Wait(1.2f);

        WordBoard.Raft.SlideIn();
        Sound.PlayOnce(objectMoveToBoard);
        After(0.6f, WordBoard.Sparkle);
        GamePlay_Sound.Instance.StartFunTimeSounds();
        yield return new Wait(1);

        Lion.FunTimeLionDance();
        yield return WordBoard.ReadWords(Say);
        After(2, () => Confetti.ShowEffect("confetti"));
        yield return WordCelebration.Instance.CallLevelCompleteAnimation(board: null);
    }

    void Burst(BalloonExplosion balloon)
    {
        balloon.DistroyMe();
        if (balloon.IsInView) Sound.PlayOnce(DefaultSound1);
    }

    void idleCheck(BalloonExplosion balloon)
    {
        // The order matters: missed goes up only for a right balloon that was not pressed, and the
        // third one brings the reminder.
        if (balloon.IsDone || !words.Fits(balloon.WordName) || ++missed < MissesBeforeReminder) return;
        missed = 0;
        Remind();
    }

    void Say(string word) => Sound.PlayOnce(WordMedia.Word(word));
}
