/*
 * Tests how SVG files are read and painted, and how a Silhouette is taken from objects. Files go
 * into a scratch folder, come back through Assets.Picture, and are painted by Painted into a
 * bitmap whose pixels are compared. Bad files have to end in a FileFault with file and line, while
 * the shipped pictures must all leave some trace.
 */
using SkiaSharp;

namespace Orlenta.Tests;

public sealed class PictureTests : IDisposable
{
    // As drawing programs save it: with notes of their own, styles in lists, and gradients that share their stops.
    const string Drawn = """
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 1.1//EN" "http://www.w3.org/Graphics/SVG/1.1/DTD/svg11.dtd">
        <svg width="60mm" height="20mm" viewBox="0 0 60 20" version="1.1" xmlns="http://www.w3.org/2000/svg"
            xmlns:xlink="http://www.w3.org/1999/xlink" xmlns:pen="http://example.com/pen">
          <pen:view zoom="2.8" />
          <metadata><pen:work>A row of beads</pen:work></metadata>
          <defs>
            <linearGradient id="stops"><stop style="stop-color:#ff0000;stop-opacity:1" offset="0" /><stop offset="100%" stop-color="blue" /></linearGradient>
            <linearGradient id="old" xlink:href="#stops" gradientUnits="userSpaceOnUse" x1="0" x2="20" y1="0" y2="0" />
            <radialGradient id="new" href="#old" cx="50" cy="10" r="10" fx="50" fy="10" />
            <linearGradient id="single"><stop offset="0" stop-color="lime" /></linearGradient>
            <clipPath id="left"><rect width="35" height="20" /></clipPath>
          </defs>
          <g pen:mode="layer" style="display:inline;stroke:none;font-family:sans-serif">
            <rect style="fill:url(#old);fill-opacity:1" width="20" height="20" rx="2" />
            <circle cx="0" cy="0" r="8px" transform="translate(30,10)" fill="rgb(0, 128, 0)" style="clip-path:none" />
            <ellipse clip-path="url(#left)" cx="35" cy="10" rx="3" ry="8" style="fill:url('#single')" />
            <path d="M40 0h20v20h-20z" style="fill:none;fill:url(#new)" />
            <rect x="58" width="2" height="20" fill="none" stroke="DarkGrey" stroke-width="1mm" stroke-miterlimit="2" />
          </g>
        </svg>
        """;

    readonly ScratchFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The colours follow from the drawing. At x = 1 the gradient, 20 units long, is at 1/20: red
    /// is 255 * 0.95 = 242 (F2) and blue 13 (0D). At 34 the lime ellipse lies over the green
    /// circle, but the clip ends at 35, so at 36 the circle shows again.
    /// </summary>
    [Theory]
    [InlineData(1, "#F2000D"), InlineData(18, "#1900E6"), InlineData(28, "#008000"), InlineData(34, "#00FF00"), InlineData(36, "#008000")]
    [InlineData(50, "#F2000D"), InlineData(59, "#A9A9A9")]
    public void What_a_drawing_program_saves_is_read(int x, string color)
    {
        folder.Put("beads.svg", Drawn);
        // 60 by 20 is the size of the viewBox, so one pixel is one unit of the drawing and x can
        // be read off the SVG.
        using var bitmap = Painted(new Assets(folder.Location).Picture("beads")!, 60, 20);
        var (seen, expected) = (bitmap.GetPixel(x, 10), Color.FromText(color).ToSkia());
        // Allows 30 over the three channels together, because a pixel shows its middle and not its
        // left edge: at 1.5 the gradient gives about 236 and 19, which is already 12 off.
        Assert.True(Math.Abs(seen.Red - expected.Red) + Math.Abs(seen.Green - expected.Green) + Math.Abs(seen.Blue - expected.Blue) < 30,
            $"At {x} it is {seen}.");
    }

    [Theory]
    [InlineData("""<text x="1">Hi</text>""", "<text> can't be drawn"), InlineData("<style>.a{fill:red}</style>", "a <style> isn't read")]
    [InlineData("""<path d="M0 0h9v9z" fil="red"/>""", "was \"fill\" meant?"), InlineData("""<path fill="red"/>""", "needs \"d\"")]
    [InlineData("""<path d="M0 0h9v9z" style="fill:rde"/>""", "\"rde\" is no colour"), InlineData("""<path d="M0 0 9 X9"/>""", "no step \"X\"")]
    [InlineData("""<g data-pivot="5"/>""", "data-pivot: \"5\" is not two numbers")]
    [InlineData("""<circle r="5" fill="url(#sun)"/>""", "sun\" leads nowhere"), InlineData("""<circle r="5x"/>""", "\"5x\" is no number")]
    [InlineData("""<g filter="url(#blur)"/>""", "can't be drawn"), InlineData("""<g transform="turn(5)"/>""", "no transform")]
    public void What_cannot_be_drawn_is_refused_with_file_and_line(string line, string complaint)
    {
        folder.Put("a.svg", $"<svg viewBox=\"0 0 10 10\">\n{line}\n</svg>");
        // Reading and painting are both inside Throws, so the fault may come from either.
        var fault = Assert.Throws<FileFault>(() => Painted(new Assets(folder.Location).Picture("a")!, 10, 10));
        Assert.Contains("a.svg(2): ", fault.Message);
        Assert.Contains(complaint, fault.Message);
    }

    [Fact]
    public void Every_picture_can_be_painted_and_shows_something()
    {
        var shippedAndPacked = new Assets(AppContext.BaseDirectory);
        string[] paths = [.. shippedAndPacked.Paths("", ".svg"), .. shippedAndPacked.Paths("", ".jpg")];
        // A picture that can't be read or painted throws here and fails the test just as an empty
        // one does.
        Assert.DoesNotContain(paths, path => IsEmpty(shippedAndPacked.Picture(path)!));
    }

    [Fact]
    public void A_silhouette_knows_what_an_object_hides()
    {
        var bench = new Workbench();
        var tree = bench.Put("trunk", at: new(300, 50));
        (tree.Scale, tree.Pivot) = (new(0.5f), new(0.5f, 0));
        bench.Put("branch", at: new(150, 0), tree);
        bench.Put("shade", at: new(-150, 0), tree).Need<Image>().Alpha = 0.3f;

        var shape = new Silhouette(tree);
        // Measured in the tree's own units: neither its place nor its scale of 0.5 enters. The
        // blocks are 100 wide, so the branch at 150 reaches 200 and the shade at -150 reaches
        // -200.
        Assert.Equal(Rect.Between(new(-200, 0), new(200, 100)), shape.Bounds);
        Assert.True(shape.Covers(new(0, 95)) && shape.Covers(new(195, 5)));
        // 75 is in the gap between trunk (up to 50) and branch (from 100). The shade counts
        // towards the bounds, but at an alpha of 0.3 it hides nothing.
        Assert.False(shape.Covers(new(75, 50)) || shape.Covers(new(-150, 50)) || shape.Covers(new(0, -5)));
        // Trunk and branch cover 100 by 100 units each, so 200 places come to one for every 10 by
        // 10 units, with none for the shade.
        Assert.Equal(200, shape.Places.Count);
    }

    /// <summary>
    /// A single byte other than zero in the 64 by 64 pixels is enough to count as showing
    /// something.
    /// </summary>
    static bool IsEmpty(Picture picture)
    {
        using var bitmap = Painted(picture, 64, 64);
        return !bitmap.GetPixelSpan().ContainsAnyExcept((byte)0);
    }

    /// <summary>
    /// Stretches the picture to fill the bitmap, whatever its proportions, so both sides of its
    /// size have to be above zero. The caller owns the bitmap and disposes of it.
    /// </summary>
    static SKBitmap Painted(Picture picture, int width, int height)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(width / picture.Size.X, height / picture.Size.Y);
        picture.Paint(canvas);
        return bitmap;
    }
}
