namespace Orlenta.Shell;

/// <summary>Some words side by side, one of them chosen: a plate slides behind it. All share the width.</summary>
public sealed class Switcher : Component
{
    const float SlideTime = 0.2f, PageTime = 0.3f;

    static readonly Color chosenInk = Color.FromText("#FFFDF5"), otherInk = Color.FromText("#7A5A34");

    /// <summary>The words are its siblings.</summary>
    public SceneObject Plate { get; set; } = null!;

    /// <summary>What belongs to each word and shows while that is chosen; words alone have none.</summary>
    public SceneObject[] Pages { get; set; } = [];

    public SceneObject? Chosen { get; private set; }

    IEnumerable<SceneObject> Words => Plate.Parent!.Children.Where(word => word != Plate);

    /// <summary>What a word does as a button.</summary>
    public void Choose(SceneObject word)
    {
        if (word == Chosen) return;
        var shown = Words.Where(other => other.On).ToList();
        foreach (var (place, other) in shown.Index())
        {
            Stand(other, place, shown.Count);
            other["Label"].Need<Text>().Tint(other == word ? chosenInk : otherInk, Chosen == null ? 0 : SlideTime);
        }
        var to = shown.IndexOf(word);
        if (Chosen == null) Stand(Plate, to, shown.Count);
        else Plate.Change("slide", () => Plate.AnchorMin.X * shown.Count, place => Stand(Plate, place, shown.Count), to, SlideTime);
        foreach (var (page, owner) in Pages.Zip(Words))
        {
            if (owner == word && Chosen != null) page.FadeIn(PageTime);
            page.On = owner == word;
        }
        Chosen = word;
    }

    protected override void Wake()
    {
        if (Chosen == null) Choose(Words.First(word => word.On));
    }

    static void Stand(SceneObject thing, float place, int places) =>
        (thing.AnchorMin, thing.AnchorMax) = (new(place / places, 0), new((place + 1) / places, 1));
}
