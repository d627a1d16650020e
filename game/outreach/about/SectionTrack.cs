namespace Orlenta.Outreach;

/// <summary>
/// The track beside a long page: a dot for each section, which leads there, and a handle that follows the scrolling. It is
/// as high as the way of the handle.
/// </summary>
public sealed class SectionTrack : Component, IDrag
{
    const float GlideTime = 0.5f, LeastGap = 0.08f;

    SceneObject[] dots = [];

    public ScrollList List { get; set; } = null!;
    public SceneObject[] Sections { get; set; } = [];

    /// <summary>The pattern of all dots, switched off.</summary>
    public SceneObject Dot { get; set; } = null!;

    public SceneObject Handle { get; set; } = null!;

    /// <summary>All dots are equally far apart, because the page is so short that its last sections show together.</summary>
    public bool IsEven { get; set; }

    /// <summary>To so great a share of the whole way down.</summary>
    public void GlideTo(float share) =>
        Object.Change("glide", () => 1 - List.Position.Y, Scroll, share, GlideTime).Ease(Ease.Linear);

    void IDrag.OnDrag(Pointer pointer)
    {
        if (GameController.canInput) Scroll((Object.Rect.Max.Y - Object.FromStage(pointer.StagePlace).Y) / Object.Size.Y);
    }

    protected override void Wake()
    {
        dots = [.. Sections.Select((section, index) => Dot.Copy(Object, $"page{index + 1}_dot"))];
        foreach (var (index, dot) in dots.Index())
        {
            dot.Need<ButtonPress>().Acted += () => GlideTo(ShareOf(index));
            dot.On = true;
        }
        Handle.BringToFront();
    }

    protected override void Frame()
    {
        foreach (var (index, dot) in dots.Index()) Stand(dot, ShareOf(index));
        Stand(Handle, 1 - List.Position.Y);
    }

    void Stand(SceneObject thing, float share) => thing.Anchored = thing.Anchored.WithY(-share * Object.Size.Y);

    void Scroll(float share) => List.ScrollTo(new(0, 1 - Math.Clamp(share, 0, 1)));

    // How far the page has scrolled when a section begins at its top. The last ones never get there, and still have their dots.
    float ShareOf(int index)
    {
        if (IsEven) return index / (Sections.Length - 1f);
        var (content, view) = (List.Content, List.Content.Parent!);
        var above = content.BoundsOf(Sections[0]).Max.Y - content.BoundsOf(Sections[index]).Max.Y;
        var hidden = content.Size.Y - view.Size.Y;
        var share = hidden > 0 ? above / hidden : 0;
        return Math.Clamp(share, index * LeastGap, 1 - (Sections.Length - 1 - index) * LeastGap);
    }
}
