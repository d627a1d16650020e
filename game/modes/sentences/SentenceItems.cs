namespace Orlenta.Modes.Sentences;

/// <summary>The stump on which another thing waits for each sentence.</summary>
public sealed class SentenceItems : Component
{
    const float Patience = 10;

    int selected;
    SentenceItem? shown;

    /// <summary>Holds them all, switched off.</summary>
    public SceneObject AllItems { get; set; } = null!;

    /// <summary>Where a thing plays along at the party.</summary>
    public SceneObject ActivityPlace { get; set; } = null!;

    public SentenceItem Selected => AllItems.Children[selected].Need<SentenceItem>();

    /// <summary>Never the same one twice running.</summary>
    public void BringNext()
    {
        var index = World.Random.Range(0, AllItems.Children.Count);
        selected = index == selected ? (index + 1) % AllItems.Children.Count : index;
        shown = Show(Object);
        // It grows behind a puff.
        Object.ShowEffect("TransitionParticle", new(0, shown.Object.Size.Y / 2));
        shown.Object.Scale = Vector2.Zero;
        shown.Object.ScaleTo(1, 0.3f).Delay(0.15f).Ease(Ease.BackOut);
        BeginQuiet();
    }

    /// <summary>After a while the thing beckons.</summary>
    public void BeginQuiet()
    {
        EndQuiet();
        CallIn(nameof(Beckon), Patience);
    }

    public void EndQuiet() => CancelCalls();

    public void MoveToParty()
    {
        Object.DestroyChildren();
        if (Selected.Figure != null) Show(ActivityPlace).PlayAlong();
    }

    public void EndParty() => ActivityPlace.DestroyChildren();

    void Beckon() => shown.Alive()?.Beckon();

    SentenceItem Show(SceneObject place)
    {
        var item = Selected.Object.Copy(place, "Item");
        (item.Place, item.On) = (Vector2.Zero, true);
        return item.Need<SentenceItem>();
    }
}
