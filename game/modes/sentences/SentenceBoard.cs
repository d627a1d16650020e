namespace Orlenta.Modes.Sentences;

/// <summary>The places of a sentence in order, and its words on as many logs below them, mixed.</summary>
public sealed class SentenceBoard : Component
{
    const float EntriesApart = 0.1f, BeforeLogs = 0.5f;

    public SceneObject DropAreas { get; set; } = null!;
    public SceneObject Slots { get; set; } = null!;

    /// <summary>From left to right.</summary>
    public DropArea[] Places { get; private set; } = [];

    /// <summary>In the order of the sentence.</summary>
    public DraggableLogObject[] Logs { get; private set; } = [];

    public bool IsComplete => Places.All(place => place.IsTaken);

    /// <summary>The log of the first open place.</summary>
    public DraggableLogObject? NextLog => Array.Find(Logs, log => !log.IsPlaced);

    public void Lay(string[] words)
    {
        foreach (var (place, word) in Places.Zip(words)) place.Show(word);
        World.Random.Shuffle(Logs);
        foreach (var (log, place) in Logs.Zip(Places)) log.Show(place);
    }

    public IEnumerator Enter(Action each)
    {
        foreach (var place in Places)
        {
            place.Enter();
            each();
            yield return new Wait(EntriesApart);
        }
        yield return new Wait(BeforeLogs);
        foreach (var log in World.Random.Mixed(Logs))
        {
            log.Enter();
            each();
            yield return new Wait(EntriesApart);
        }
    }

    public DropArea? PlaceAt(Vector2 point) => Array.Find(Places, place => place.Object.Covers(point));

    protected override void Wake()
    {
        Places = [.. DropAreas.Children.Select(child => child.Need<DropArea>())];
        Logs = [.. Slots.Children.Select(child => child.Need<DraggableLogObject>())];
    }
}
