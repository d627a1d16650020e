namespace Orlenta.Shell;

/// <summary>Some words side by side, one of them chosen: a plate slides behind it. All share the width.</summary>
public sealed class Switcher : Component
{
    const float SlideTime = 0.2f;

    static readonly Color chosenInk = Color.FromText("#FFFDF5"), otherInk = Color.FromText("#7A5A34");

    /// <summary>The words are its siblings.</summary>
    public SceneObject Plate = null!;

    SceneObject? chosen;

    IEnumerable<SceneObject> Words => Plate.Parent!.Children.Where(word => word.On && word != Plate);

    public void Choose(SceneObject word)
    {
        if (word == chosen) return;
        var words = Words.ToList();
        foreach (var (place, other) in words.Index())
        {
            Stand(other, place, words.Count);
            other["Label"].Need<Text>().Color = other == word ? chosenInk : otherInk;
        }
        var to = words.IndexOf(word);
        if (chosen == null) Stand(Plate, to, words.Count);
        else Plate.Change("slide", () => Plate.AnchorMin.X * words.Count, place => Stand(Plate, place, words.Count), to, SlideTime);
        chosen = word;
    }

    static void Stand(SceneObject thing, float place, int places) =>
        (thing.AnchorMin, thing.AnchorMax) = (new(place / places, 0), new((place + 1) / places, 1));
}
