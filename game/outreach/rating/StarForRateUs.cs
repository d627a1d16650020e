namespace Orlenta.Outreach;

/// <summary>
/// Five stars to press, or to sweep over with a pressed finger. What stands for a while counts. Once this is off, they stay as
/// they are.
/// </summary>
public sealed class StarForRateUs : Component, IDrag
{
    const float StandsFor = 2, Gap = 0.05f;

    /// <summary>From the first to the fifth; each has a "Lit" look.</summary>
    public SceneObject[] Stars { get; set; } = [];

    public event Action<int>? Rated;

    /// <summary>None at first.</summary>
    public int curr_Star { get; private set; }

    void IDrag.OnDrag(Pointer pointer)
    {
        var under = Array.FindLastIndex(Stars, star => star.StageBounds.X <= pointer.StagePlace.X);
        Light(Math.Max(under, 0) + 1);
        // A finger that rests may still go on.
        CancelCalls();
    }

    void IDrag.OnEndDrag(Pointer pointer) => Light(curr_Star);

    protected override void Wake()
    {
        foreach (var (index, star) in Stars.Index()) star.Need<Button>().Clicked += () => Light(index + 1);
    }

    void Light(int count)
    {
        if (!On) return;
        if (count != curr_Star) soundplay.Instance.onClickSound();
        foreach (var (index, star) in Stars.Index())
        {
            var isNew = index < count && index >= curr_Star;
            if (isNew) GameController.Instance.Object_Scale_Animation(star, (index - curr_Star) * Gap);
            star["Lit"].On = index < count;
        }
        curr_Star = count;
        CancelCalls();
        CallIn(nameof(Report), StandsFor);
    }

    // Whoever presses one just then may choose anew.
    void Report()
    {
        if (Stars.Any(star => star.Need<Button>().IsPressed)) CallIn(nameof(Report), StandsFor);
        else Rated?.Invoke(curr_Star);
    }
}
