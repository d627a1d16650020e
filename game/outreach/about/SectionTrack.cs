namespace Orlenta.Outreach;

/// <summary>
/// The track beside a long page: a dot for each section, which leads there, and a handle that follows the scrolling. It is
/// as high as the way of the handle.
/// </summary>
public sealed class SectionTrack : Component, IDrag
{
    const float GlideTime = 0.5f, LeastGap = 0.08f;

    public ScrollList List { get; set; } = null!;
    public SceneObject[] Sections { get; set; } = [];

    /// <summary>The pattern of all dots, switched off.</summary>
    public SceneObject Dot { get; set; } = null!;

    public SceneObject Handle { get; set; } = null!;

    /// <summary>The dots lead equally far each, because the page is so short that its last sections show together.</summary>
    public bool IsEven { get; set; }

    /// <summary>To so great a share of the whole way down.</summary>
    public void GlideTo(float share) =>
        Object.Change("glide", () => 1 - List.Position.Y, Scroll, share, GlideTime).Ease(Ease.Linear);

    void IDrag.OnDrag(Pointer pointer)
    {
        var share = (Object.Rect.Max.Y - Object.FromStage(pointer.StagePlace).Y) / Object.Size.Y;
        if (GameController.canInput) Scroll(Convert(Math.Clamp(share, 0, 1), from: PlaceOf, to: ShareOf));
    }

    protected override void Wake()
    {
        foreach (var index in Enumerable.Range(0, Sections.Length))
        {
            var dot = Dot.Copy(Object, $"page{index + 1}_dot");
            dot.Need<ButtonPress>().Acted += () => GlideTo(ShareOf(index));
            dot.On = true;
            Stand(dot, PlaceOf(index));
        }
        Handle.BringToFront();
    }

    protected override void Frame() => Stand(Handle, Convert(1 - List.Position.Y, from: ShareOf, to: PlaceOf));

    void Stand(SceneObject thing, float share) => thing.Anchored = thing.Anchored.WithY(-share * Object.Size.Y);

    void Scroll(float share) => List.ScrollTo(new(0, 1 - Math.Clamp(share, 0, 1)));

    // Equally far apart, however long the sections are.
    float PlaceOf(int index) => index / (Sections.Length - 1f);

    // What lies between two dots by one measure lies between the same two by the other.
    float Convert(float share, Func<int, float> from, Func<int, float> to)
    {
        var next = 1;
        while (next < Sections.Length - 1 && from(next) < share) next++;
        return float.Lerp(to(next - 1), to(next), (share - from(next - 1)) / (from(next) - from(next - 1)));
    }

    // How far the page has scrolled when a section begins at its top. The last ones never get there, and still have their dots.
    float ShareOf(int index)
    {
        if (IsEven) return PlaceOf(index);
        var (content, view) = (List.Content, List.Content.Parent!);
        var above = content.BoundsOf(Sections[0]).Max.Y - content.BoundsOf(Sections[index]).Max.Y;
        var hidden = content.Size.Y - view.Size.Y;
        var share = hidden > 0 ? above / hidden : 0;
        return Math.Clamp(share, index * LeastGap, 1 - (Sections.Length - 1 - index) * LeastGap);
    }
}
