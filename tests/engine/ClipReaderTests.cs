/*
 * Checks that a ClipReader delivers a clip's samples whole, from a chosen second on and without a
 * gap when it repeats, and that a clip keeps its file's path. The helper Read gathers the pieces
 * of one reader into an array, whose length and bytes the tests compare.
 */
namespace Orlenta.Tests;

public class ClipReaderTests
{
    static readonly Clip clip = Assets.Shipped.Clip("Sound/water/boat-lapping")!;

    [Fact]
    public void A_loop_repeats_the_clip_sample_for_sample()
    {
        var once = Read(from: 0, loop: false, atMost: int.MaxValue);
        Assert.Equal([.. once, .. once], Read(from: 0, loop: true, atMost: 2 * once.Length));
    }

    [Fact]
    public void A_paused_clip_goes_on_where_it_was()
    {
        var (whole, rest) = (Read(from: 0, loop: false, int.MaxValue), Read(from: 1, loop: false, int.MaxValue));
        // The bytes missing from the second reading, as a share of the whole, are turned into
        // seconds and must come to about the 1 that was skipped.
        Assert.Equal(1, clip.Length * (whole.Length - rest.Length) / whole.Length, tolerance: 0.03);
    }

    [Fact]
    public void A_clip_can_go_on_just_before_its_end()
    {
        var horn = Assets.Shipped.Clip("Sound/ride/ship-horn")!;
        using var reader = new ClipReader(horn, then: null, horn.Length - 0.2f);
        reader.ReadPiece();
        // Bytes become seconds through two bytes a sample, two channels and the rate. One piece
        // must hold all that is left.
        Assert.Equal(0.2, (double)reader.Filled / sizeof(short) / 2 / reader.Rate, tolerance: 0.03);
    }

    [Fact]
    public void A_clip_has_the_path_of_its_file_however_it_was_first_asked_for()
    {
        // A fresh Assets has not met this clip yet, so the capitals are its first request.
        var resources = new Assets(Path.Combine(AppContext.BaseDirectory, "resources"));
        Assert.Equal("Sound/music/home", resources.Clip("SOUND/MUSIC/HOME")!.Path);
    }

    static byte[] Read(float from, bool loop, int atMost)
    {
        // A loop is a clip followed by itself. It has no end, so atMost is what stops the reading;
        // otherwise an empty piece does.
        using var reader = new ClipReader(clip, loop ? clip : null, from);
        var all = new List<byte>();
        do
        {
            reader.ReadPiece();
            // Only the filled part of the buffer belongs to this piece.
            all.AddRange(reader.Piece.AsSpan(0, reader.Filled));
        }
        while (reader.Filled > 0 && all.Count < atMost);
        return [.. all.Take(atMost)];
    }
}
