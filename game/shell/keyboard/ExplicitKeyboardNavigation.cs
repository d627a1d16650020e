namespace Orlenta.Shell;

/// <summary>
/// The focus of one screen. The keys reach every control that a finger could press now, so a screen needs no list; it
/// gets this component by itself, and names it in its file only to change a setting.
/// </summary>
public sealed class ExplicitKeyboardNavigation : Component
{
    const float FirstFocusDelay = 0.6f, ReturnDelay = 0.4f, LookInterval = 0.1f, ScrollSeconds = 0.15f, NotchesToAnArrow = 4;

    readonly List<Control> reachable = [];
    Control? lastSelected;
    double nextLook;
    bool wasOnTop, isDismissed, hadNextButton;

    /// <summary>Where the focus begins: on the first that can be pressed.</summary>
    public Control[] lstOfDefaultSelectables { get; set; } = [];

    /// <summary>Takes the focus whenever it appears.</summary>
    public Control? NextButton { get; set; }

    public Control[] Skipped { get; set; } = [];

    /// <summary>A list to be read: up and down scroll it, and lead on only at its ends.</summary>
    public ScrollList? ReadingList { get; set; }

    /// <summary>For screens on which the frame's own colour would not stand out.</summary>
    public Color? FrameColor { get; set; }

    Focus Focus => World.Interface.Focus;

    public void SelectFirstSelectable()
    {
        Look();
        if (reachable.Count == 0) return;
        var first = lstOfDefaultSelectables.Prepend(lastSelected).Prepend(NextButton)
            .FirstOrDefault(control => reachable.Contains(control!));
        FocusOn(first ?? reachable.MinBy(IsWayOut)!);
    }

    public void DeselectSelectable()
    {
        isDismissed = true;
        Focus.Clear();
    }

    internal void FocusOn(Control control)
    {
        isDismissed = false;
        control.Select();
        ScrollList.Around(control)?.ScrollToCeneter(control.Object, ScrollSeconds);
    }

    internal void ComeOnTop()
    {
        nextLook = World.RealTime + (wasOnTop ? ReturnDelay : FirstFocusDelay);
        (wasOnTop, isDismissed) = (true, false);
        if (Focus.Selected?.Object.IsInside(Object) != true) Focus.Clear();
    }

    internal void HandleHotKeySelect(Direction direction)
    {
        Look();
        if (HasMoreToRead(direction)) ReadingList!.OnWheel(direction == Direction.Up ? NotchesToAnArrow : -NotchesToAnArrow);
        else if (Focus.Selected is not { } current) SelectFirstSelectable();
        else if (current.TakesArrow(direction)) return;
        else if (current.Neighbour(direction, reachable) is { } next) FocusOn(lastSelected = next);
    }

    /// <summary>Tab goes round through all as the page is read, with the way out at the end.</summary>
    internal void SelectNext(bool isBackwards)
    {
        Look();
        if (Focus.Selected is not { } current)
        {
            SelectFirstSelectable();
            return;
        }
        var round = ReadingOrder.Of(World, reachable).OrderBy(IsWayOut).ToList();
        if (isBackwards) round.Reverse();
        FocusOn(lastSelected = round[(round.IndexOf(current) + 1) % round.Count]);
    }

    internal void InvokeMethod()
    {
        Look();
        World.Interface.Submit();
    }

    /// <summary>Controls come and go by themselves: the focus leaves one that is gone, and finds one that has come.</summary>
    internal void KeepFocus()
    {
        if (World.RealTime < nextLook) return;
        nextLook = World.RealTime + LookInterval;
        Look();
        var hasNextButton = NextButton != null && reachable.Contains(NextButton);
        if (hasNextButton && !hadNextButton) FocusOn(NextButton!);
        hadNextButton = hasNextButton;
        if (Focus.Selected == null && !isDismissed) SelectFirstSelectable();
    }

    // Leaving is the last thing to suggest.
    static bool IsWayOut(Control control) => control.Object.Name is "BackButton" || control.Object.Name.Contains("Close");

    bool HasMoreToRead(Direction direction)
    {
        const float End = 0.001f;
        if (ReadingList is not { IsOn: true } list || list.ShownShare.Y >= 1) return false;
        return direction == Direction.Up ? list.Position.Y < 1 - End : direction == Direction.Down && list.Position.Y > End;
    }

    void Look()
    {
        reachable.Clear();
        for (var i = 0; i < Focus.Controls.Count; i++)
            if (CanBePressed(Focus.Controls[i])) reachable.Add(Focus.Controls[i]);
        if (Focus.Selected is { } selected && !reachable.Contains(selected)) Focus.Clear();
    }

    bool CanBePressed(Control control)
    {
        var bounds = control.Object.StageBounds;
        var isBackdrop = bounds.Width >= World.StageSize.X - 1 && bounds.Height >= World.StageSize.Y - 1;
        if (!control.Answers || isBackdrop || Array.IndexOf(Skipped, control) >= 0) return false;
        // A row that is scrolled out of sight counts as long as its list can be touched.
        var list = ScrollList.Around(control);
        var point = (list?.Shown ?? bounds).Middle;
        return World.Interface.TopAt(World.ToWindow(point))?.IsInside(list?.Object ?? control.Object) == true;
    }
}
