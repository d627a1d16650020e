using Orlenta.Rewards;

namespace Orlenta.WordGame;

/// <summary>
/// What Next brings. The finished word is scored once; then comes the first reward that is due for it, or else the ride to the
/// next word. A cycle has eight words and never outlasts a visit.
/// </summary>
public sealed class RewardSequence : Singleton<RewardSequence>
{
    public const int WordsInCycle = 8;

    const float GateSeconds = 5, RideDelay = 0.34f, SecondsIntoPan = 0.8f;

    // Given for the word on screen, so that the next press goes past them.
    readonly HashSet<Reward> given = [];
    bool isScored;

    /// <summary>In the order in which they are asked.</summary>
    public Reward[] Rewards { get; set; } = [];

    public StickerEvent StickerEvent { get; set; } = null!;

    /// <summary>The words finished in this cycle.</summary>
    public int CelebrationScore { get; private set; }

    /// <summary>A word is done, and Next has not been called for yet.</summary>
    public bool IsCelebrating { get; private set; }

    /// <summary>The reward on show.</summary>
    public Reward? Current { get; private set; }

    static Gameplay Hub => Gameplay.Instance;
    static LionAnimationGameplay Lion => LionAnimationGameplay.Instance;

    /// <summary>A word is done. It is scored only when the child goes on.</summary>
    public void CountWord()
    {
        Lion.IsWordCompleted = IsCelebrating = true;
        BarFilling.Instance.ScoreBarFill(++CelebrationScore);
        if (Hub.Game.CertifiesAtOnce) CertificatesManager.Instance.CountToward(Hub.Game.Certificates);
    }

    /// <summary>Brings Next up in a moment; after a word, Reload with it.</summary>
    public void NextFun(bool isFromGamePlay, float? delay = null)
    {
        IsCelebrating = false;
        if (isFromGamePlay && !Hub.Game.CertifiesAtOnce) CertificatesManager.Instance.CountToward(Hub.Game.Certificates);
        ButterflyAnim.Instance.setVal();
        After(delay ?? (isFromGamePlay ? 1.6f : 1.1f), () => Hub.Buttons.Raise(isFromGamePlay && Hub.Game.HasReplay));
    }

    public void nextupdate()
    {
        CancelCalls();
        GameController.Instance.DisableInputForDelay(GateSeconds);
        Gameplay_lionSound.Instance.Stop();
        DolphinClapAnimation.Instance.EndDance();
        Lion.IdleAnimation();
        BarFilling.Instance.HideBar();

        var cleared = Current;
        cleared?.Clear();
        if (cleared is Parade) BeginCycle();
        else if (cleared == null && Constants.isSpawnSpecialScreenForEvent) StickerEvent.Rearrange(CelebrationScore);
        if (!isScored)
        {
            Hub.Game.ClearAway();
            ScoreUpdate(Hub.Game);
        }
        isScored = true;

        Current = Array.Find(Rewards, reward => reward.IsDue(CelebrationScore) && !given.Contains(reward));
        if (Current == null) StartRoutine(NextScreenAnim(cleared));
        else
        {
            given.Add(Current);
            try { Current.Give(); }
            catch
            {
                Skip();
                throw;
            }
        }
    }

    /// <summary>The reward on show has failed, and the child goes on without it.</summary>
    public void Skip()
    {
        var failed = Current!;
        Current = null;
        failed.Remove();
        if (failed is Parade) BeginCycle();
        nextupdate();
    }

    /// <summary>Zibbo sets off, and the pond begins to pan; the routine ends there.</summary>
    /// <param name="bringsWord">The board for the next word comes with the water.</param>
    public static IEnumerator Travel(bool bringsWord)
    {
        yield return new Wait(RideDelay);
        yield return new Wait(Lion.Rides.LionTransactionAnimation());
        Pond.Instance.Pan();
        Hub.Game.Drift(Pond.PanSeconds, Pond.PanEase, bringsWord);
    }

    /// <summary>The curtain is closing on the visit.</summary>
    public void Stop()
    {
        StopRoutines();
        CancelCalls();
        Current?.Stop();
    }

    protected override void Disable()
    {
        CancelCalls();
        given.Clear();
        (Current, isScored, IsCelebrating) = (null, false, false);
        BeginCycle();
    }

    void BeginCycle()
    {
        CelebrationScore = 0;
        foreach (var reward in Rewards) reward.MovedTo = null;
    }

    static void ScoreUpdate(WordMode game)
    {
        var child = xdocument_handling.StudentData;
        if (game.ReportName != null) child.AddToReport(game.Word, game.ReportName);
        if (game.CollectsPictures) child.CollectWord(game.Word);
        game.StoreProgress();
        child[ChildScore.FinalScore]++;
    }

    IEnumerator NextScreenAnim(Reward? cleared)
    {
        given.Clear();
        isScored = false;
        // The parade leaves behind the curtain, so there is no ride.
        if (cleared is Parade) yield return new Wait(0.5f);
        else
        {
            GamePlay_Sound.Instance.PlayGameBackground();
            yield return Travel(bringsWord: true);
            yield return new Wait(SecondsIntoPan);
        }
        // After a reward, the star that earned it comes back ahead of the word.
        if (cleared is GoodJob or StickerReward or GiftBox) BarFilling.Instance.ShowBar();
        Hub.NextFunction();
    }
}
