/*
 * Draws a frieze with a plain red picture, 1136 wide, in windows of several sizes and checks that
 * each pixel of the middle row is pure red. A gap or a half-covered pixel where two pictures meet
 * would change the colour of its column.
 */
using SkiaSharp;

namespace Orlenta.Tests;

public class FriezeTests
{
    [Theory]
    [InlineData(1280, 720, 0)]
    [InlineData(1680, 720, -333.3f)]
    [InlineData(1501, 503, -1135.6f)]
    public void It_covers_the_window_without_a_joint(int width, int height, float x)
    {
        var canvas = Stage.EmptyCanvas(new(width, height));
        var frieze = canvas.World.Make("Frieze", canvas).Add<Frieze>();
        (frieze.Picture, frieze.Object.Place) = (new Painted("red", new(1136, 100), PaintRed), new(x, 0));

        using var shot = SKBitmap.Decode(Capture.Png(canvas.World));
        Assert.All(Enumerable.Range(0, width), column => Assert.Equal(SKColors.Red, shot.GetPixel(column, height / 2)));
    }

    static void PaintRed(SKCanvas canvas)
    {
        // Antialiasing softens an edge that falls between two pixels, which is where a joint would
        // show.
        using var red = new SKPaint { Color = SKColors.Red, IsAntialias = true };
        canvas.DrawRect(0, 0, 1136, 100, red);
    }
}
