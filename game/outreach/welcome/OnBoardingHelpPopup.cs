/*
 * Shows the children of screenContainer one at a time as pages. Start flies the logo in and brings
 * the first page after a short delay; from then on buttons and swipes go through Turn, which shuts
 * input and starts Change, and Change fades the old page out before Show brings the next. Only
 * Show sets page, so until the fade is over it still names the old one.
 */
namespace Orlenta.Outreach;

/// <summary>Welcomes a new family: a few pages on a board, turned by buttons or a swipe.</summary>
public sealed class OnBoardingHelpPopup : Component, IDrag
{
    public const string Screen = "OnBoardingHelpPopup";

    const float FirstPageDelay = 0.35f, FirstGate = 3, UntilCloseButton = 5;
    const float TurnGate = 0.8f, FadeTime = 0.3f, SwipeLength = 50;
    const float PopFrom = 0.9f, PopTime = 0.25f, PopGap = 0.1f;

    int page;

    /// <summary>Holds the pages. The elements of a page pop in one after the other.</summary>
    public SceneObject screenContainer { get; set; } = null!;

    public PageDots Dots { get; set; } = null!;
    public Button btnPrev { get; set; } = null!;
    public SceneObject closeButtonIcon { get; set; } = null!;
    public SceneObject imgLogo { get; set; } = null!;

    IReadOnlyList<SceneObject> Pages => screenContainer.Children;

    void IDrag.OnDrag(Pointer pointer)
    {
        if (!GameController.canInput || pointer.GoesAlong) return;
        // Only a drag to the left counts: from 300 to 240 is 60 and turns the page, while one to
        // the right gives a negative number.
        if (pointer.PressStagePlace.X - pointer.StagePlace.X <= SwipeLength) return;
        // One swipe turns one page, however long it lasts and whatever other fingers do.
        World.Interface.RefuseDrags();
        GoOn();
    }

    protected override void Wake()
    {
        Dots.Lay(Pages.Count);
        btnPrev.Interactable = false;
    }

    protected override void Start()
    {
        LogoFlight();
        // Input opens after 0.35 + 3 = 3.35 s, the close button comes at 5.35 s.
        GameController.Instance.DisableInputForDelay(FirstPageDelay + FirstGate);
        After(FirstPageDelay, () => Show(0));
        After(FirstPageDelay + UntilCloseButton, () => closeButtonIcon.On = true);
    }

    // From its place on the home screen into the corner.
    void LogoFlight()
    {
        const float Seconds = 0.75f;
        // The laid-out place and size are the flight's goal, so they are kept before the logo is
        // moved and resized.
        var (place, size) = (imgLogo.Anchored, imgLogo.Size);
        imgLogo.StagePlace = new(0, World.StageSize.Y / 4 + 68);
        imgLogo.Size = imgLogo.Need<Image>().Picture!.Size;
        imgLogo.Move(Anchored.XY, place, Seconds).Ease(Ease.CubicOut);
        var from = imgLogo.Size;
        imgLogo.Feed(Seconds, share => imgLogo.Size = Vector2.Lerp(from, size, share)).Ease(Ease.CubicOut);
    }

    void GoOn() => Turn(1);
    void GoBack() => Turn(-1);

    void Turn(int by)
    {
        VibationController.Vibrate();
        // Covers the fade of 0.3 s, during which a second turn would still reckon from the old
        // page.
        GameController.Instance.DisableInputForDelay(TurnGate);
        // With three pages, going on from page 2 closes the board. Going back from page 0 does
        // nothing further.
        if (page + by >= Pages.Count) StackManager.Instance.Close(Object);
        else if (page + by >= 0) StartRoutine(Change(page + by));
    }

    IEnumerator Change(int next)
    {
        foreach (var element in Pages[page].Children) element.Fade(0, FadeTime);
        yield return new Wait(FadeTime);
        Pages[page].On = false;
        Show(next);
    }

    void Show(int next)
    {
        page = next;
        Dots.Mark(page + 1);
        btnPrev.Interactable = page > 0;
        Pages[page].On = true;
        // Each element starts 0.1 s after the one before, so the third begins at 0.2 s and stands
        // at 0.45 s. Alpha is set to 0 first so that it stays unseen during its delay. Every
        // element needs a Group.
        foreach (var (index, element) in Pages[page].Children.Index())
        {
            element.Scale = new(PopFrom);
            element.ScaleTo(1, PopTime).Delay(index * PopGap).Ease(Ease.BackOut);
            element.Need<Group>().Alpha = 0;
            element.Fade(1, PopTime).Delay(index * PopGap).Ease(Ease.SineOut);
        }
    }
}
