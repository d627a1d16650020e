namespace Orlenta.Engine;

/// <summary>The pictures or the sound of a film: where in the file each piece lies, and how long it lasts.</summary>
sealed class FilmTrack
{
    public const int Jpeg = 0x6C, Mp3 = 0x6B;

    // What stands in the description of a track before its boxes.
    const int PictureHead = 78, SoundHead = 28;

    readonly int[] ends;
    readonly float unitsPerSecond;

    FilmTrack(Mp4Box track)
    {
        var (media, table) = (track["mdia"], track["mdia", "minf", "stbl"]);
        unitsPerSecond = media["mdhd"].Number(12);
        LeadIn = track["edts", "elst"].Number(12);
        Pieces = [.. PiecesIn(table)];
        var end = 0;
        ends = [.. table["stts"].Rows(4, 2).SelectMany(row => Enumerable.Repeat(row[1], row[0])).Take(Pieces.Length)
            .Select(length => end = checked(end + length))];
        if (ends.Length < Pieces.Length || ends.Length == 0) throw new InvalidDataException("A track has no length.");
    }

    public (long Place, int Length)[] Pieces { get; }

    /// <summary>In units of the track, which for a sound are samples: so much comes before the film begins.</summary>
    public int LeadIn { get; }

    public float Length => (ends[^1] - LeadIn) / unitsPerSecond;

    /// <summary>The one track of that coding.</summary>
    public static FilmTrack Of(Mp4Box index, int coding) => new(index.All("trak").First(track => CodingOf(track) == coding));

    public int PieceAt(float time)
    {
        var place = Array.BinarySearch(ends, (int)(time * unitsPerSecond) + LeadIn);
        return Math.Min(place < 0 ? ~place : place + 1, ends.Length - 1);
    }

    static int? CodingOf(Mp4Box track)
    {
        var entry = track["mdia", "minf", "stbl", "stsd"].From(8);
        var head = entry.All("mp4v").Select(box => box.From(PictureHead)).Concat(entry.All("mp4a").Select(box => box.From(SoundHead)));
        return head.SelectMany(box => box.All("esds")).Select(Coding).FirstOrDefault();
    }

    // One descriptor holds the other; each begins with a tag and a length of one to four bytes.
    static int? Coding(Mp4Box descriptors)
    {
        const int Outer = 3, OuterHead = 3, Inner = 4;
        var bytes = descriptors.Content.Span[4..];
        if (!Enter(ref bytes, Outer)) return null;
        bytes = bytes[OuterHead..];
        return Enter(ref bytes, Inner) ? bytes[0] : null;

        static bool Enter(ref ReadOnlySpan<byte> bytes, int tag)
        {
            const int GoesOn = 0x80;
            if (bytes[0] != tag) return false;
            var at = 1;
            while ((bytes[at] & GoesOn) != 0) at++;
            bytes = bytes[(at + 1)..];
            return true;
        }
    }

    // Pieces lie one behind the other in chunks. A row of runs holds from its chunk on until the next row's.
    static IEnumerable<(long, int)> PiecesIn(Mp4Box table)
    {
        var (chunks, runs, sizes) = (table["stco"].Rows(4, 1), table["stsc"].Rows(4, 3), table["stsz"].Rows(8, 1));
        var (run, piece) = (0, 0);
        for (var chunk = 0; chunk < chunks.Length; chunk++)
        {
            while (run + 1 < runs.Length && runs[run + 1][0] <= chunk + 1) run++;
            long place = (uint)chunks[chunk][0];
            for (var left = runs[run][1]; left > 0; left--, piece++)
            {
                yield return (place, sizes[piece][0]);
                place += sizes[piece][0];
            }
        }
    }
}
