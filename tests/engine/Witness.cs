namespace Orlenta.Tests;

/// <summary>Writes every step it is told into a diary that all witnesses of a world share.</summary>
public sealed class Witness : Component
{
    static readonly PerWorld<List<string>> diary = new(() => []);

    public SceneObject? Friend { get; set; }
    public IList<int> Numbers { get; set; } = [];

    /// <summary>What was written since it was read last.</summary>
    public static string Read()
    {
        var entries = string.Join(", ", diary.Value);
        diary.Value.Clear();
        return entries;
    }

    public static void Write(string entry) => diary.Value.Add(entry);

    public void Ring() => Write("ring");

    public IEnumerator WriteAfter(object? wait)
    {
        Write("begun");
        yield return wait;
        Write("went on");
    }

    protected override void Wake() => Note(nameof(Wake));
    protected override void Enable() => Note(nameof(Enable));
    protected override void Start() => Note(nameof(Start));
    protected override void Resized() => Note(nameof(Resized));
    protected override void Disable() => Note(nameof(Disable));
    protected override void Destroyed() => Note(nameof(Destroyed));

    void Note(string step) => Write($"{Object.Name}.{step}");
}
