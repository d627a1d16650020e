/*
 * Reads one film of the game and checks its sound, its pictures and that broken copies are
 * refused. The tests of sound and pictures read the film itself. Those that need damage go through
 * Changed, which alters a copy in the scratch folder, and expect null from Film.Read.
 */
using System.Text;

namespace Orlenta.Tests;

public sealed class FilmTests : IDisposable
{
    static readonly string whole = Path.Combine(new WorldSetup().PackDelivery, "wendaroeducation", "wendaroeducation.mp4");

    readonly ScratchFolder folder = new();

    [Fact]
    public void Its_sound_begins_at_exactly_the_sample_that_is_asked_for()
    {
        using var reader = Film.Read(whole)!.Sound.Open();
        // The reference for the parts below, read in one go from the start. It has to reach beyond
        // the last place plus 5000, that is 104,999, and must not be silent, or wrong places would
        // compare as equal.
        var begin = new float[reader.Rate * 4];
        reader.Read(begin);
        Assert.True(begin.Max() > 0.1f);
        foreach (var place in (int[])[0, 1, 47, 30_000, 99_999])
        {
            var part = new float[5000];
            reader.SeekTo(place);
            reader.Read(part);
            Assert.Equal(begin[place..(place + part.Length)], part);
        }
        reader.SeekTo(reader.Length);
        Assert.Equal(0, reader.Read(begin));
    }

    [Fact]
    public void A_picture_shows_from_its_own_moment_on()
    {
        var film = Film.Read(whole)!;
        Assert.Equal(100, film.Length);
        // The second picture begins between 0.066 and 0.067, which fits 1/15 of a second. Same
        // compares the objects and not their pixels, so a picture must also be kept while it is
        // shown.
        Assert.Same(film.PictureAt(0), film.PictureAt(0.066f));
        Assert.NotSame(film.PictureAt(0), film.PictureAt(0.067f));
        Assert.Same(film.PictureAt(50, ahead: 1), film.PictureAt(50.07f));
        Assert.Same(film.PictureAt(99.99f), film.PictureAt(200));
    }

    [Fact]
    public void A_picture_looks_alike_at_its_own_size_and_at_any_other()
    {
        var picture = Film.Read(whole)!.PictureAt(50);
        var (own, other) = (MeanColor(picture.Size), MeanColor(picture.Size / 2));
        // Two black pictures would be alike at any size, so the colour must be clearly above
        // black.
        Assert.True(own.Length() > 0.2f);
        Assert.True(Vector3.Distance(own, other) < 0.01f, $"{own} and {other}");

        // Adds up the three low bytes of each pixel and divides by 255 and the number of pixels,
        // so each part lies between 0 and 1 whatever the size.
        Vector3 MeanColor(Vector2 size) => Raster.Paint(picture, size)
            .Aggregate(Vector3.Zero, (sum, pixel) => sum + new Vector3(pixel & 0xFF, pixel >> 8 & 0xFF, pixel >> 16 & 0xFF))
            / (255 * size.X * size.Y);
    }

    [Theory]
    [InlineData(0), InlineData(7), InlineData(20_000), InlineData(3_000_000)]
    public void A_film_that_is_cut_short_is_none(int length) => Assert.Null(Film.Read(Changed(film => film.SetLength(length))));

    [Theory]
    [InlineData("esds", 21, 0x20), InlineData("\xFF\xD8\xFF", 1, 0), InlineData("stsc", 19, 0xFF), InlineData("trak", -4, 0x7F)]
    public void A_film_that_is_damaged_or_of_another_coding_is_none(string after, int offset, byte value) => Assert.Null(Film.Read(Changed(film =>
    {
        var begin = new byte[60_000];
        film.ReadExactly(begin);
        // Latin1 turns each character into one byte, which keeps \xFF whole. The offset counts
        // from the start of the marker; -4 reaches the length that an MP4 box keeps before its
        // name, and 0x7F makes it huge.
        film.Position = begin.AsSpan().IndexOf(Encoding.Latin1.GetBytes(after)) + offset;
        film.WriteByte(value);
    })));

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The copy is closed as the method returns, so the caller gets the path of a finished file.
    /// </summary>
    string Changed(Action<FileStream> change)
    {
        File.Copy(whole, folder["film.mp4"], overwrite: true);
        using var film = File.Open(folder["film.mp4"], FileMode.Open);
        change(film);
        return film.Name;
    }
}
