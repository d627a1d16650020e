namespace Orlenta.Parents;

/// <summary>A page of the menu, and the header button that leads to it.</summary>
public sealed class MenuPage
{
    const float ComeTime = 0.3f;

    static readonly Color chosenInk = Color.FromText("#5B3A1E"), otherInk = Color.FromText("#8C6A45");

    public SceneObject Button { get; set; } = null!;
    public SceneObject Content { get; set; } = null!;

    /// <summary>Of the ring around a finger that presses something on the page.</summary>
    public Color Ring { get; set; }

    public void Show(bool isChosen)
    {
        if (isChosen && !Content.On) Content.FadeIn(ComeTime);
        Button["Plate"].On = Content.On = isChosen;
        Button["Label"].Need<Text>().Color = isChosen ? chosenInk : otherInk;
    }
}
