namespace Orlenta.WordGame;

/// <summary>
/// The seconds after the last letter: cubes tumble in, pads rise, lotus flowers or the frog send each letter home, and Next
/// comes up. A game with a show of its own puts it together from the public steps.
/// </summary>
public sealed class WordCelebration : Singleton<WordCelebration>
{
    const float PadsApart = 0.2f;

    readonly List<LotusPad> pads = [];

    public Vector2[] PadPlaces { get; set; } = [];

    static Gameplay_lionSound Cues => Gameplay_lionSound.Instance;
    static LionAnimationGameplay Lion => LionAnimationGameplay.Instance;

    /// <summary>The whole celebration of tracing, learning and fill the blank.</summary>
    /// <param name="praises">Zibbo has a word for the child first.</param>
    public void spell_complete_anim(LetterBoard board, bool praises) => StartRoutine(fun_time_anim(board, praises));

    /// <summary>Lowers the tray, and takes the close control away for the time of the show.</summary>
    public IEnumerator Open(LetterBoard board)
    {
        yield return new Wait(0.3f);
        board.LowerTray();
        yield return new Wait(1);
        Gameplay.Instance.CloseButton.On = false;
    }

    /// <summary>The word takes its colour, dances and is spoken.</summary>
    public static void Cheer(LetterBoard board, FinalColor color, bool chimes = true)
    {
        board.SpellingFinalColor(color);
        board.Dance();
        board.Pronounce();
        if (chimes) Cues.LastBrickMusic();
    }

    /// <summary>The cubes, unless they are switched off; then the pads, and with the last of them the dolphin.</summary>
    public IEnumerator BringPads(string word, bool withFlowers = true)
    {
        GameController.Instance.CallLotusAnim = withFlowers;
        if (xdocument_handling.StudentData[ChildSetting.IsPlayLetSayAgain])
        {
            World.Template("Prefab/Pond/fun_time", Object, "funtime").Need<LetterCubes>().Tumble(word, withFlowers);
            yield return new Wait(LetterCubes.Seconds);
        }
        pads.Clear();
        foreach (var place in PadPlaces)
        {
            if (pads.Count > 0) yield return new Wait(PadsApart);
            var pad = World.Template("Prefab/Pond/lotus_parent", Object, $"lotusparent{pads.Count + 1}").Need<LotusPad>();
            pad.Object.Place = place;
            pad.Rise(pads.Count, withFlowers);
            pads.Add(pad);
        }
        DolphinClapAnimation.Instance.Dance();
        yield return new Wait(1);
    }

    /// <summary>Opens a flower, and gives the point of the stage from which its letter flies.</summary>
    public Vector2 OpenLotus(int index) => pads[index].Open();

    /// <summary>Each flower in turn sends its letter home.</summary>
    public IEnumerator CallLotusAnim(LetterBoard board)
    {
        for (var i = 0; i < Math.Min(pads.Count, board.Boxes.Count); i++)
        {
            board.PlaySoundForLetter(i, OpenLotus(i));
            yield return new Wait(1);
        }
    }

    /// <summary>When the letters are home: the word once more, and the flowers close.</summary>
    public IEnumerator CloseLotuses(LetterBoard board, bool chimes = true)
    {
        Cheer(board, FinalColor.Orange, chimes);
        yield return new Wait(1.5f);
        for (var i = 0; i < pads.Count; i++) pads[i].Close(rippleDelay: i * PadsApart);
    }

    /// <summary>The ending of every celebration: the pads sink, Zibbo jumps for joy and Next comes up.</summary>
    /// <param name="saysWord">A game that has just said its words leaves this one out.</param>
    public IEnumerator CallLevelCompleteAnimation(LetterBoard? board, bool saysWord = true)
    {
        yield return new Wait(1);
        foreach (var pad in pads) pad.Sink();
        pads.Clear();
        yield return new Wait(1);
        yield return Finish(board, saysWord);
    }

    /// <summary>Its last part, for a game that had no pads to sink.</summary>
    public static IEnumerator Finish(LetterBoard? board = null, bool saysWord = true)
    {
        board?.SpellingFinalColor(FinalColor.Violet);
        board?.Settle();
        if (saysWord) board?.Pronounce();
        Cues.LastBrickMusic();
        Lion.ObjectiveCompleteAnimation();
        GamePlay_Sound.Instance.EndFuntimeSounds();
        yield return new Wait(0.2f);

        RewardSequence.Instance.NextFun(isFromGamePlay: true);
        GamePlay_Sound.Instance.PlayTaskCompleteSound();
        yield return new Wait(0.5f);
        Gameplay.Instance.CloseButton.On = true;
        yield return new Wait(0.5f);
        Cues.letterCorrectAudience();
    }

    /// <summary>Goes no further; what is on the water stays until the screen is switched off.</summary>
    public void Stop()
    {
        StopRoutines();
        CancelCalls();
    }

    protected override void Disable()
    {
        pads.Clear();
        Object.DestroyChildren();
    }

    IEnumerator fun_time_anim(LetterBoard board, bool praises)
    {
        if (praises) After(0.6f, Cues.LetterCompleteSound);
        yield return Open(board);
        if (praises) yield return new Wait(0.8f);
        var isLotus = !GameController.Instance.CallLotusAnim;
        Cheer(board, isLotus ? FinalColor.Magenta : FinalColor.Orange);
        GamePlay_Sound.Instance.StartFunTimeSounds();
        Lion.FunTimeLionDance();
        yield return new Wait(0.5f);

        yield return BringPads(board.Word, withFlowers: isLotus);
        if (isLotus)
        {
            yield return CallLotusAnim(board);
            yield return CloseLotuses(board);
            pads[0].PlayAudienceSound();
        }
        else yield return CallFrogAnim(board);
        yield return CallLevelCompleteAnimation(board);
    }

    IEnumerator CallFrogAnim(LetterBoard board)
    {
        var frog = World.Template("Prefab/Pond/FrogSpine", Object, "FrogSpine").Need<FrogAnimation>();
        for (var i = 0; i < Math.Min(pads.Count, board.Boxes.Count); i++)
        {
            yield return frog.HopOnto(pads[i]);
            board.PlaySoundForLetter(i, frog.Mouth.StagePlace);
            yield return frog.SayLetter();
        }
        board.Pronounce();
        board.Dance();
        yield return frog.Dive();
        foreach (var pad in pads) pad.Ripple();
    }
}
