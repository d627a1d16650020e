namespace Orlenta.Shell;

public enum ClickSound { Button, Mode, None }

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
