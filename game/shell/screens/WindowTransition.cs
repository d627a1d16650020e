namespace Orlenta.Shell;

public enum Entrance { Slides, Grows, Fades }

/// <summary>
/// Lets a screen come, and go again the same way: the content slides in from the right or grows while the rest fades in.
/// </summary>
public sealed class WindowTransition : Component
{
    const float OutsideX = 1200, SlideOutTime = 0.4f, DarkenTime = 0.4f;
    const float SmallScale = 0.7f, GrowTime = 0.35f, FadeTime = 0.2f;

    WindowTransition? covered;

    public Entrance Comes { get; set; }
    public SceneObject? WindowContent { get; set; }

    /// <summary>Darkens as the content slides in. A screen of another kind brings its own dark.</summary>
    public Image? imgBlackBG { get; set; }

    public float Darkness { get; set; } = 0.75f;
    public float SlideInTime { get; set; } = 0.4f;

    /// <summary>For the popup's own buttons. It does nothing once the popup is no longer on top.</summary>
    public void Close() => StackManager.Instance.Close(Object);

    /// <summary>Two popups would be in each other's way, so the one below steps aside until this one goes.</summary>
    public void Come(WindowTransition? above = null)
    {
        if (imgBlackBG != null && above?.imgBlackBG != null) (covered = above).Show(false);
        imgBlackBG?.Fade(Darkness, DarkenTime);
        if (Comes == Entrance.Slides)
        {
            if (WindowContent == null) return;
            WindowContent.Anchored = WindowContent.Anchored with { X = OutsideX };
            WindowContent.Move(Anchored.X, 0, SlideInTime).Ease(Ease.Linear);
            return;
        }
        Object.FadeIn(FadeTime).Ease(Ease.Linear);
        if (Object.Get<ScreenRules>() is { KeepsLeastHeight: true }) HoldView();
        if (WindowContent == null) return;
        WindowContent.Scale = new(SmallScale);
        WindowContent.ScaleTo(1, GrowTime).Ease(Ease.BackOut);
    }

    /// <summary>
    /// Leaves only the last look of the screen, which goes by itself: the screen can be destroyed at once. What it covers is
    /// painted before it moves.
    /// </summary>
    public void Leave()
    {
        covered.Alive()?.Show(true);
        var content = WindowContent is { IsOn: true } ? LastLook.Of(WindowContent, beside: Object) : null;
        var rest = LastLook.Of(Object, beside: Object, without: WindowContent);
        rest.Get<LastLook>()!.StartRoutine(Leave(content, rest));
    }

    IEnumerator Leave(SceneObject? content, SceneObject rest)
    {
        yield return rest.World.Coming.UntilPainted();
        var isSliding = Comes == Entrance.Slides;
        if (content != null && isSliding) End(content, content.Move(Anchored.X, content.Anchored.X + OutsideX, SlideOutTime));
        else if (content != null)
        {
            content.ScaleTo(SmallScale, FadeTime).Ease(Ease.QuadIn).RealTime();
            End(content, content.Fade(0, FadeTime));
        }
        // Late, so that the content isn't seen through what lies below, and no light flashes up before the next popup's dark.
        End(rest, rest.Fade(0, isSliding ? DarkenTime : FadeTime), Ease.CubicIn);
    }

    // In a squarer window such a screen gives the canvases another scale. What it covers stays as large as it was.
    void HoldView()
    {
        var view = LastLook.Of(StackManager.Instance.canvas, beside: Object);
        view.Get<LastLook>()!.After(FadeTime, () => view.Destroy());
    }

    void Show(bool isUncovered) => Object.Fade(isUncovered ? 1 : 0, DarkenTime).Ease(Ease.Linear).RealTime();

    // In real time, so that a popup also goes while the game stands still.
    static void End(SceneObject look, Tween move, Ease? ease = null) =>
        move.Ease(ease ?? Ease.Linear).RealTime().OnEnd(() => look.Destroy());
}
