namespace Orlenta.Shell;

/// <summary>Makes its screen a popup: the content slides in from the right while the backdrop darkens.</summary>
public sealed class WindowTransition : Component
{
    const float OutsideX = 1200, FadeTime = 0.4f;

    public SceneObject? WindowContent;
    public Image? imgBlackBG;
    public bool doAnimateOnSpawn = true, doAnimateOnDespawn;
    public bool doShowOpacityOnSpawn = true, doShowOpacityOnDespawn = true;
    public bool RemoveOnDespawn = true;

    /// <summary>The grown-up gate, whose backdrop is darker.</summary>
    public bool ParentSectionPopUp;

    public float SlideInTime = 0.4f;

    /// <summary>For the popup's own buttons. It does nothing once the popup is no longer on top.</summary>
    public void Close() => StackManager.Instance.Close(Object);

    public void OnWindowSpawn()
    {
        if (doShowOpacityOnSpawn) imgBlackBG?.Fade(ParentSectionPopUp ? 0.9f : 0.75f, FadeTime);
        if (!doAnimateOnSpawn || WindowContent == null) return;
        WindowContent.Anchored = WindowContent.Anchored with { X = OutsideX };
        WindowContent.Move(Anchored.X, 0, SlideInTime).Ease(Ease.Linear);
    }

    public void OnWindowDespawn()
    {
        if (doShowOpacityOnDespawn) imgBlackBG?.Fade(0, FadeTime);
        if (doAnimateOnDespawn && WindowContent != null)
            WindowContent.Move(Anchored.X, OutsideX, FadeTime).Ease(Ease.Linear).OnEnd(Go);
        else Go();
    }

    void Go()
    {
        if (RemoveOnDespawn) StackManager.Instance.Dismiss(Object);
        else Object.On = false;
    }
}
