using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A film that needs no player of the system: JPEG pictures with MP3 sound in an MP4 file.</summary>
public sealed class Film
{
    readonly FilmTrack track;
    readonly FilmPicture[] pictures;

    Film(string path)
    {
        using var file = File.OpenRead(path);
        var index = Mp4Box.IndexOf(file);
        var sound = FilmTrack.Of(index, FilmTrack.Mp3);
        track = FilmTrack.Of(index, FilmTrack.Jpeg);
        if (track.Pieces.Concat(sound.Pieces).Any(piece => piece.Place + piece.Length > file.Length))
            throw new InvalidDataException("The file is cut short.");

        var first = Content(file, track.Pieces[0]);
        var bounds = SKBitmap.DecodeBounds(first);
        if (bounds.IsEmpty) throw new InvalidDataException("The first picture can't be read.");
        var (name, size) = (Path.GetFileNameWithoutExtension(path), new Vector2(bounds.Width, bounds.Height));
        pictures = Array.ConvertAll(track.Pieces, piece =>
            new FilmPicture(path, name, size, piece.Place, piece.Length, isFirst: piece == track.Pieces[0]));
        var frames = Array.ConvertAll(sound.Pieces, piece => Content(file, piece));
        Sound = new Clip($"Film/{name}", path, () => new Mp3Reader(frames, sound.LeadIn));
        // The first sound is decoded here, so that it isn't late when the film begins.
        using (var reader = Sound.Open()) reader.Read(new float[reader.Rate]);
    }

    public float Length => track.Length;

    internal Clip Sound { get; }

    /// <summary>Null when it is missing, cut short or of another coding. It reads a megabyte or so, which takes a while.</summary>
    public static Film? Read(string path)
    {
        try { return new Film(path); }
        catch (Exception fault)
        {
            Log.Warning($"the film {path} can't be played: {fault.Message}");
            return null;
        }
    }

    /// <param name="ahead">For one of those that follow it.</param>
    public Picture PictureAt(float time, int ahead = 0) => pictures[Math.Min(track.PieceAt(time) + ahead, pictures.Length - 1)];

    static byte[] Content(FileStream file, (long Place, int Length) piece)
    {
        var content = new byte[piece.Length];
        file.Position = piece.Place;
        file.ReadExactly(content);
        return content;
    }
}
