namespace Orlenta.Engine;

/// <summary>A sound that is decoded piece by piece.</summary>
interface ISoundReader : IDisposable
{
    int Rate { get; }

    /// <summary>One or two. Their samples take turns.</summary>
    int Sides { get; }

    /// <summary>Samples of each side.</summary>
    long Length { get; }

    /// <summary>Says how many samples of all sides it filled; none at the end.</summary>
    int Read(Span<float> samples);

    /// <summary>Goes to exactly that sample of each side.</summary>
    void SeekTo(long sample);
}
