namespace Orlenta.Shell;

public enum ClickSound { Button, Mode, Paper, None }

/// <summary>The click of nearly every button.</summary>
public sealed class soundplay : Singleton<soundplay>
{
    public void onClickSound() => Get<Source>()?.Play();
}

/// <summary>The brighter click of the buttons that lead to a game.</summary>
public sealed class ModeSoundPlay : Singleton<ModeSoundPlay>
{
    public void onClickSound() => Get<Source>()?.Play();
}

/// <summary>The quiet click of everything for grown-ups, and a ring where the finger pressed.</summary>
public sealed class PaperClick : Singleton<PaperClick>
{
    /// <summary>The menu for grown-ups gives each of its pages a colour.</summary>
    public Color Ring { get; set; }

    public void onClickSound()
    {
        Get<Source>()?.Play();
        if (World.Touches.Now is [.., var finger] && StackManager.Instance.PeekScreen() is { } screen)
            screen.ShowEffect("ClickRingAnimation", screen.FromStage(World.StageToWindow.Undo(finger.Place))).Color = Ring;
    }
}
