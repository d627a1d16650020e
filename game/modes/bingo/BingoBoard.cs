using Orlenta.WordGame;

namespace Orlenta.Modes.Bingo;

/// <summary>The floating board with its sixteen fields, and the stars that run along a full line.</summary>
public sealed class BingoBoard : Component
{
    const float StarsApart = 0.15f, WavePause = 0.7f, BeforeWaves = 2, BetweenWaves = 1.4f;

    /// <summary>Holds the fields, row by row.</summary>
    public SceneObject MainPanel { get; set; } = null!;

    /// <summary>Neighbours never share one: each three fields have all of them.</summary>
    public Color[] WordColors { get; set; } = [];

    public BingoField[] Fields { get; private set; } = [];

    public void Fill(IEnumerable<string> words)
    {
        var colors = WordColors;
        foreach (var (cell, word) in words.Index())
        {
            if (cell % colors.Length == 0) colors = World.Random.Mixed(WordColors);
            Fields[cell].Fill(word, colors[cell % colors.Length]);
        }
    }

    public void Allow(Func<int, bool> isAllowed)
    {
        foreach (var (cell, field) in Fields.Index()) field.CanBeTapped = isAllowed(cell);
    }

    public IEnumerator ShowStars(int[] line)
    {
        foreach (var cell in line)
        {
            Fields[cell].ShowStar();
            yield return new Wait(StarsApart);
        }
    }

    public IEnumerator WaveAnimation(int[] line)
    {
        for (var pass = 0; pass < 2; pass++)
        {
            foreach (var cell in line)
            {
                Fields[cell].Wave();
                yield return new Wait(StarsApart);
            }
            yield return new Wait(WavePause);
        }
    }

    /// <summary>Lets the stars wave again and again until the child goes on.</summary>
    public void WaveOn(int[] line) => StartRoutine(WaveTopObj(line));

    public void EndWaves() => StopRoutines();

    protected override void Wake() => Fields = [.. MainPanel.Children.Select(child => child.Need<BingoField>())];

    IEnumerator WaveTopObj(int[] line)
    {
        yield return new Wait(BeforeWaves);
        while (true)
        {
            yield return WaveAnimation(line);
            yield return new Wait(BetweenWaves);
        }
    }
}
