namespace Orlenta.Modes.Sentences;

/// <summary>Which sentence comes next, and how long it is.</summary>
public sealed class Sentences(Chance chance, bool fromTheStart)
{
    public const int Short = 3, Long = 4;

    // The child chose both lengths: neither ever gets so far ahead of the other.
    const int TooFarAhead = 3;

    readonly SentenceTrack shorts = new(1, 44, chance, fromTheStart), longs = new(45, 87, chance, fromTheStart);
    int shortsAhead;

    /// <summary>The words of the next sentence.</summary>
    /// <param name="length">None for either length.</param>
    public string[] Next(int? length)
    {
        var track = (length ?? EitherLength()) == Long ? longs : shorts;
        return LocaleManager.Instance.GetTextFromID($"Sentence_{track.Draw()}").Split(' ');
    }

    public int EitherLength()
    {
        var length = chance.Range(Short, Long + 1);
        shortsAhead += length == Short ? 1 : -1;
        if (Math.Abs(shortsAhead) < TooFarAhead) return length;
        shortsAhead = 0;
        return length == Short ? Long : Short;
    }
}
