namespace Orlenta.Outreach;

/// <summary>Five stars to press, or to sweep over with a pressed finger. What stands for a while counts.</summary>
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
        if (under >= 0) Light(under + 1);
    }

    protected override void Wake()
    {
        foreach (var (index, star) in Stars.Index()) star.Need<Button>().Clicked += () => Light(index + 1);
    }

    void Light(int count)
    {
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

    void Report() => Rated?.Invoke(curr_Star);
}
