using SkiaSharp;

namespace Orlenta.Tests;

public class PictureTests
{
    [Fact]
    public void Every_picture_can_be_painted_and_shows_something()
    {
        var shippedAndPacked = new Assets(AppContext.BaseDirectory);
        string[] paths = [.. shippedAndPacked.Paths("", ".svg"), .. shippedAndPacked.Paths("", ".jpg")];
        Assert.DoesNotContain(paths, path => IsEmpty(shippedAndPacked.Picture(path)!));
    }

    static bool IsEmpty(Picture picture)
    {
        const int Side = 64;
        using var bitmap = new SKBitmap(Side, Side);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Side / picture.Size.X, Side / picture.Size.Y);
        picture.Paint(canvas);
        return !bitmap.GetPixelSpan().ContainsAnyExcept((byte)0);
    }
}
