using Orlenta.Rewards;

namespace Orlenta.Home;

// The way of a game: coach, chooser, curtain, hand-over, and back.
public sealed partial class Main_menu
{
    const float StartGateTime = 5;
    const float CertificateNoticeDelay = 0.5f;
    const string CertificateNotice = "CertificateGotMaskPopup";

    SceneObject? boardParticle;

    public Coach[] Coaches { get; set; } = [];
    public Source Sounds { get; set; } = null!;
    public Clip? LeavesCloseRight { get; set; }
    public Clip? LeavesCloseLeft { get; set; }

    /// <summary>The game of this visit, from the closing of the leaves until <see cref="GameplayClose"/>.</summary>
    public Mode? Chosen { get; private set; }

    SceneObject WordGame => Object["../Gameplay"];

    /// <summary>The leaves, and what they will open on; at best at the press that starts the game.</summary>
    public void Prepare(Mode mode)
    {
        LeafCurtain.Instance.Prepare();
        World.Coming.Add(WordGame);
        World.Coming.Add(StackManager.ScreenFolder + mode.Screen);
    }

    /// <summary>Closes the leaves and hands over behind them. False when the game can't start, or not yet.</summary>
    public bool StartMode(Mode mode)
    {
        if (Chosen != null || (mode.Pack is { } pack && !PackGate.Admits(pack))) return false;
        if (!StackManager.IsBuilt(mode.Screen))
        {
            FailedOpening.SayOfGame();
            return false;
        }
        Chosen = mode;
        GameController.Instance.DisableInputForDelay(StartGateTime);
        SwitchCoaches(false);
        // The lagoon goes before the game comes.
        LeafCurtain.Instance.StartRoutine(UpdateLetterPanel(mode));
        return true;
    }

    /// <summary>Takes the child back: to the word-family chooser where the game came from there, else to the lagoon.</summary>
    public void GameplayClose()
    {
        if (Chosen is not { } ended || IsOn) return;
        Chosen = null;
        MainScreen.On = Object.On = true;
        Sounds.PlayOnce(LeavesCloseRight);
        // The leaves alone hold it up now.
        GameController.Instance.EnableInput();
        SwitchCoaches(true);
        if (CertificatesManager.Instance.IsMaskPopupDue)
            After(CertificateNoticeDelay, () => Open(CertificateNotice));
        else if (ended.Chooser == Mode.WordFamilyChooser) showCVCWordsPopup();
    }

    public void showCVCWordsPopup() => Open(Mode.WordFamilyChooser);

    /// <summary>The sparks of a pressed coach. There is only ever one burst.</summary>
    public void Burst(SceneObject on)
    {
        ReturnBoardParticle();
        boardParticle = World.Effects.Take("board_particles", on);
    }

    void SpawnSpellModePopup()
    {
        Device.OpenedSpellingGames.Value = true;
        Open(Mode.SpellingChooser);
    }

    void OpenDiagraphsRocketMode() => StartMode(Mode.DigraphsRocket);

    IEnumerator UpdateLetterPanel(Mode mode)
    {
        Prepare(mode);
        if (mode.StartDelay > 0) yield return new Wait(mode.StartDelay);
        yield return LeafCurtain.Instance.Close();
        Sounds.PlayOnce(LeavesCloseRight);
        // With the chooser, or it would be drawn once more for nobody.
        yield return new Wait(LeafCurtain.Hidden);
        MainScreen.On = Object.On = false;
        yield return new Wait(LeafCurtain.HidesUntil - LeafCurtain.Hidden);
        WordGame.On = true;
        var screen = WordGame.Need<IWordGame>().GameplayStart(mode.Screen, GameplayClose);
        // Not before: a game that can't start leads back, and the leaves sound there.
        Sounds.PlayOnce(LeavesCloseLeft);
        mode.OpenedKey?.Value = true;
        if (mode.Pack != null) StackManager.Instance.PushScreen(screen);
    }

    void SwitchCoaches(bool on)
    {
        foreach (var coach in Coaches) coach.Answers = on;
    }

    void ReturnBoardParticle() => World.Effects.Give(boardParticle);
}
