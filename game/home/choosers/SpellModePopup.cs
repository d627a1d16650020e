namespace Orlenta.Home;

/// <summary>The spelling games. It slides away as the leaves come.</summary>
public sealed class SpellModePopup : ModeChooser, IAnswersBack
{
    public bool StepBack()
    {
        Object.Fade(0, FadeTime).Ease(Ease.QuadIn);
        return false;
    }

    protected override void MakeWay() => StackManager.Instance.Close(Object);
}
