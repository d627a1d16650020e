namespace Orlenta.Parents;

/// <summary>The menu for grown-ups. It opens on its first page, and the way back from the others leads there.</summary>
public sealed class Setting_Panel_New : Component, IAnswersBack
{
    const float SwitchTime = 0.3f, SwitchGate = 1;

    public MenuPage[] Pages { get; set; } = [];

    public MenuPage currentActiveScreen { get; private set; } = null!;

    /// <summary>The back key and the close button lead to the first page, and only from there out of the menu.</summary>
    bool IAnswersBack.StepBack()
    {
        if (currentActiveScreen == Pages[0]) return false;
        GameController.Instance.DisableInputForDelay(SwitchGate);
        GameController.Instance.Object_Scale_Animation(Pages[0].Button);
        Prepare(Pages[0].Button);
        soundplay.Instance.onClickSound();
        After(SwitchTime, () => HeaderButtonClick(Pages[0].Button));
        return true;
    }

    void IAnswersBack.OnClosed() =>
        StackManager.OnScreenStatusUpdatedEvent.Raise(true, StackManager.Instance.GetPeekScreenName());

    protected override void Wake() => HeaderButtonClick(Pages[0].Button);

    void Prepare(SceneObject button) => World.Coming.Add(Pages.First(page => page.Button == button).Content);

    void HeaderButtonClick(SceneObject button)
    {
        foreach (var page in Pages) page.Show(isChosen: page.Button == button);
        currentActiveScreen = Pages.First(page => page.Button == button);
        PaperClick.Instance.Ring = currentActiveScreen.Ring;
    }
}
