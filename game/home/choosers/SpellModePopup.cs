namespace Orlenta.Home;

/// <summary>The spelling games.</summary>
public sealed class SpellModePopup : ModeChooser, IAnswersBack
{
    public bool StepBack()
    {
        Object.Fade(0, FadeTime).Ease(Ease.QuadIn);
        return false;
    }
}
