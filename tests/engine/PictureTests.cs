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

    [Fact]
    public void A_silhouette_knows_what_an_object_hides()
    {
        var bench = new Workbench();
        var tree = bench.Put("trunk", at: new(300, 50));
        (tree.Scale, tree.Pivot) = (new(0.5f), new(0.5f, 0));
        bench.Put("branch", at: new(150, 0), tree);
        bench.Put("shade", at: new(-150, 0), tree).Need<Image>().Alpha = 0.3f;

        var shape = new Silhouette(tree);
        Assert.Equal(Rect.Between(new(-200, 0), new(200, 100)), shape.Bounds);
        Assert.True(shape.Covers(new(0, 95)) && shape.Covers(new(195, 5)));
        Assert.False(shape.Covers(new(75, 50)) || shape.Covers(new(-150, 50)) || shape.Covers(new(0, -5)));
        Assert.Equal(200, shape.Places.Count);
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
