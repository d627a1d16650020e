/*
 * Tests what is painted and drawn again from one frame to the next. Shown turns the world into a
 * draw list and that into sprites; Frame passes these to Damage, which compares them with the
 * frame before and returns the patches to draw. Pictures are painted on other threads, so tests
 * call Settle first when they need finished ones. Since sprites, damage and the count of paintings
 * live on through a test, the order of the calls matters.
 */
using SkiaSharp;

namespace Orlenta.Tests;

public sealed class RenderingTests : IDisposable
{
    static readonly Vector2 size = new(640, 640);

    readonly SceneObject canvas = Stage.EmptyCanvas(size);
    readonly DrawList list = new();
    readonly Sprites sprites = new();
    readonly Damage damage = new(size);
    /// <summary>
    /// Counts how often a picture made by Block was really painted; raised from painting threads,
    /// hence Interlocked there.
    /// </summary>
    int paintings;

    /// <summary>
    /// With the reference equal to the window, one canvas unit is one window pixel, which the sizes
    /// in the tests rely on.
    /// </summary>
    public RenderingTests() => canvas.Get<Canvas>()!.Reference = size;

    public void Dispose() => sprites.Dispose();

    [Fact]
    public void Only_the_surroundings_of_what_moves_are_drawn_again()
    {
        Block("ground", size);
        var ball = Block("ball", new Vector2(40));
        Settle();
        Assert.Empty(Frame());

        // Taken before the move, because the ground has to be drawn again where the ball was, not
        // only where it is now.
        var before = ball.StageBounds;
        ball.Place = new Vector2(100, 0);
        var ground = Frame().Where(patch => patch.Name == "ground").Select(patch => patch.Area).ToList();
        Assert.Contains(ground, area => area.Contains(canvas.World.ToWindow(before.Middle)));
        // Two spots of 40 by 40 are 3200 pixels; the limit is 640 * 640 / 20 = 20480, which leaves
        // room for margins but not for a full redraw.
        Assert.InRange(ground.Sum(area => area.Width * area.Height), 1, size.X * size.Y / 20);
    }

    [Fact]
    public void A_frame_after_one_that_was_not_kept_is_drawn_everywhere()
    {
        var ground = Block("ground", size * 2);
        Settle();
        Frame();
        for (var frame = 1; frame <= 2; frame++)
        {
            // Rested is still 1 after the first moved frame and drops to 0 only after the second
            // in a row.
            Assert.Equal(1, damage.Rested);
            ground.Place = new Vector2(5 * frame, 0);
            Frame();
        }
        Assert.Equal(0, damage.Rested);

        var areas = damage.Of(Shown(), everywhere: true).ToArray().Select(patch => patch.Area).ToList();
        Assert.Equal(1, damage.Rested);
        // The ground is larger than the window and covers it even when moved, so the patches have
        // to add up to exactly 640 * 640; a gap or an overlap would spoil the sum.
        Assert.Equal(size.X * size.Y, areas.Sum(area => area.Width * area.Height));
    }

    [Fact]
    public void What_is_hidden_is_not_drawn_until_it_shows_through()
    {
        Block("ball", new Vector2(40));
        var wall = Block("wall", size);
        // A sprite may have several patches, hence Distinct. The ball lies wholly behind the
        // opaque wall and must not appear.
        Assert.Equal(["wall"], Frame().Select(patch => patch.Name).Distinct());

        wall.Get<Image>()!.Alpha = 0.9f;
        // At 0.9 the wall lets through what is behind it, so that comes back, listed from the
        // bottom up.
        Assert.Equal(["white", "ball", "wall"], Frame().Select(patch => patch.Name).Distinct());
    }

    [Fact]
    public void A_frame_waits_for_no_picture_that_is_hidden()
    {
        var wall = Block("wall", size * 2);
        // Turned by 3 degrees, the wall is still large enough to cover the window at twice its
        // size.
        wall.Turn = 3;
        Frame();
        using var mayPaint = new ManualResetEventSlim();
        var image = canvas.World.Make("slow", canvas).Add<Image>();
        // Painting blocks until the test allows it. A frame that waited for this picture would
        // stall for up to 30 seconds and then find it painted.
        image.Picture = new Painted("slow", size, _ => mayPaint.Wait(TimeSpan.FromSeconds(30)));
        image.TakeOwnSize();
        // Puts the slow picture at the very bottom, behind the wall.
        image.Object.Index = 0;
        Assert.DoesNotContain(Frame(), patch => patch.Name == "slow");
        Assert.False(Shown().Single(sprite => sprite.Quad.Picture.Name == "slow").Raster.IsPainted);
        // Releases a painting that may be waiting, before the event is disposed of.
        mayPaint.Set();
    }

    [Fact]
    public void A_growing_picture_is_seldom_painted_and_ends_pixel_for_pixel()
    {
        var ball = Block("ball", new Vector2(100));
        for (var frame = 0; frame <= 60; frame++)
        {
            // Grows from 1 to 1 + 60 / 30 = 3, so the ball of 100 ends at 300 pixels.
            ball.Scale = new Vector2(1 + frame / 30f);
            Frame();
        }
        Settle();
        var sprite = Shown()[^1];
        Assert.Equal((new Vector2(300), true), (sprite.Raster.Size, sprite.MeetsPixels));
        // 61 frames with 61 sizes may cost 8 paintings at most; in between, a raster of another
        // size has to serve.
        Assert.InRange(paintings, 2, 8);
    }

    [Fact]
    public void A_soft_picture_is_painted_small_however_large_it_grows()
    {
        using var folder = new ScratchFolder();
        folder.Put("light.svg", """<svg viewBox="0 0 20 20" data-soft="yes"><circle cx="10" cy="10" r="10"/></svg>""");
        var light = canvas.World.Make("light", canvas);
        (light.Size, light.Add<Image>().Picture) = (size, new Assets(folder.Location).Picture("light"));
        // Shown at 640 pixels, yet painted at no more than 160 and no less than its own 20.
        Assert.InRange(Shown()[^1].Raster.Size.X, 20, size.X / 4);
    }

    [Fact]
    public void A_landscape_is_painted_as_far_as_it_shows_and_whole_once_it_moves()
    {
        var landscape = Block("landscape", size * 1.9f);
        Settle();
        // At 4 bytes a pixel this is 1 to 1.5 windows. The whole landscape of 1216 by 1216 would
        // take about 3.6.
        Assert.InRange(Shown()[^1].Raster.Bytes, size.X * size.Y * 4, size.X * size.Y * 6);

        for (var x = 0f; x > -size.X * 0.7f; x -= 20)
        {
            landscape.Place = new Vector2(x, 0);
            var sprite = Shown()[^1];
            var part = sprite.Quad.Source.Cut(sprite.Raster.Part);
            // The painted part, carried to the window and clipped, has to be as large as the
            // sprite's visible bounds; otherwise a strip would be missing while it moves.
            Assert.Equal(sprite.Bounds.Size, part.Transformed(sprite.Quad.ToWindow).Cut(sprite.Quad.Clip).Size);
        }
        Settle();
        // Once for the part that showed at first, and once for the whole as soon as it moved.
        Assert.Equal(2, paintings);
    }

    [Fact]
    public void A_landscape_is_not_painted_again_where_it_comes_to_rest()
    {
        var landscape = Block("landscape", new Vector2(1000, 1000.5f));
        Settle();
        // A shift of less than a pixel has to be met by the raster there is, without a second
        // painting.
        landscape.Place = new Vector2(0.4f);
        Settle();
        Assert.Equal(1, paintings);
    }

    [Fact]
    public void A_layer_that_repeats_is_painted_once_for_all_its_places()
    {
        // 355 * 1.8 = 639, so the place -639 below is exactly one repeat further. The tile only
        // lends its picture and is switched off before anything is painted.
        var tile = Block("tile", new Vector2(355, 700));
        var layer = canvas.World.Make("layer", canvas).Add<Frieze>();
        layer.Picture = tile.Get<Image>()!.Picture!;
        (tile.On, layer.Object.Scale) = (false, new Vector2(1.8f));
        foreach (var x in new[] { 0, -200, -639, 0.3f })
        {
            layer.Object.Place = new Vector2(x, 0);
            Settle();
        }
        Assert.Equal(1, paintings);
    }

    [Fact]
    public void A_picture_that_made_room_for_others_is_painted_again_when_it_returns()
    {
        var screens = Enumerable.Range(0, 15).Select(number => Block($"{number}", size)).ToList();
        // Shows one screen at a time and then the first again. One painting more than there are
        // screens means that only the first one's raster had been given up when it was needed
        // again.
        foreach (var screen in screens.Append(screens[0]))
        {
            screens.ForEach(other => other.On = other == screen);
            Settle();
            Assert.Equal(screen.Name, Shown()[^1].Quad.Picture.Name);
        }
        Assert.Equal(screens.Count + 1, paintings);
    }

    [Fact]
    public void Tiles_that_meet_inside_a_pixel_leave_no_hairline()
    {
        // The tiles meet at 0.4, inside a pixel. If each edge were smoothed by itself, they would
        // cover 0.4 and 0.6 of it, together only 0.76, and the background would shine through.
        foreach (var x in new[] { -49.6f, 50.4f }) Block("tile", new Vector2(100)).Place = new Vector2(x, 0);
        using var picture = SKBitmap.Decode(Capture.Png(canvas.World));
        Assert.All(Enumerable.Range(300, 40), x => Assert.Equal(SKColors.Red, picture.GetPixel(x, 320)));
    }

    [Fact]
    public void Where_something_is_painted_on_only_that_is_drawn_again_and_stays_sharp()
    {
        var image = canvas.World.Make("painting", canvas).Add<PixelImage>();
        (image.Object.Size, image.Pixels) = (size, new Pixels(1000, 1000, Pixel.White));
        Settle();
        // Changes the pixels in place without setting the image anew, so the change itself has to
        // be noticed.
        image.Pixels[500, 500] = new Pixel(255, 0, 0);
        Assert.InRange(Frame().Sum(patch => patch.Area.Width * patch.Area.Height), 1, size.X * size.Y / 10);
        Assert.All(Shown(), sprite => Assert.True(sprite.MeetsPixels));
        Assert.Empty(Frame());
    }

    /// <summary>
    /// Makes a red picture of its own for each call, which counts its paintings. Later blocks lie
    /// over earlier ones.
    /// </summary>
    SceneObject Block(string name, Vector2 extent)
    {
        var image = canvas.World.Make(name, canvas).Add<Image>();
        image.Picture = new Painted(name, extent, surface =>
        {
            Interlocked.Increment(ref paintings);
            using var red = new SKPaint { Color = SKColors.Red, IsAntialias = true };
            surface.DrawRect(0, 0, extent.X, extent.Y, red);
        });
        image.TakeOwnSize();
        return image.Object;
    }

    Sprite[] Shown() => sprites.Of(list.Of(canvas.World), size, Color.Black).ToArray();

    List<(string Name, Rect Area)> Frame()
    {
        // Taken once and kept, because a patch names its sprite by its index in this very array.
        var shown = Shown();
        return [.. damage.Of(shown).ToArray().Select(patch => (shown[patch.Sprite].Quad.Picture.Name, patch.Area))];
    }

    void Settle()
    {
        // Asks for the sprites again and again until all are painted at the size they are shown.
        var isSettled = SpinWait.SpinUntil(
            () => Shown().All(sprite => sprite.MeetsPixels && sprite.Raster.IsPainted), TimeSpan.FromSeconds(30));
        Assert.True(isSettled);
        // Makes the settled state the last one drawn, so that the next Frame reports only what
        // changes after it.
        Frame();
    }
}
