using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Orlenta.Engine;

/// <summary>Turns the quads of a frame into sprites: decides at which size each picture is needed, and has it painted.</summary>
sealed class Sprites : IDisposable
{
    // What is blown up beyond this is left a little soft rather than let it eat the memory.
    const float LongestSide = 6400, MostWindowsOfArea = 4;

    readonly RasterStore store = new();
    readonly Stillness stillness = new();
    readonly List<Sprite> sprites = [];
    readonly List<Raster> foreseen = [], unseen = [];
    Vector2 window;

    /// <summary>The background comes first. The list holds until the next call.</summary>
    public ReadOnlySpan<Sprite> Of(ReadOnlySpan<Quad> quads, Vector2 windowSize, Color background)
    {
        window = windowSize;
        sprites.Clear();
        var all = Rect.Between(Vector2.Zero, window);
        Add(new(Picture.White, Picture.White.Bounds, Matrix3x2.CreateScale(window), background with { A = 1 }, 1, all, default));
        foreach (ref readonly var quad in quads) Add(quad);
        stillness.EndFrame();
        store.EndFrame();
        return CollectionsMarshal.AsSpan(sprites);
    }

    /// <summary>Has pictures painted before they are shown, so that no frame of a scroll waits for them.</summary>
    public void Foresee(ReadOnlySpan<Quad> quads, Vector2 windowSize)
    {
        window = windowSize;
        foreseen.Clear();
        foreseen.AddRange(unseen);
        unseen.Clear();
        store.AddWaitingTo(foreseen);
        foreach (ref readonly var quad in quads)
            if (quad.Picture != Picture.White) foreseen.Add(store.Near(quad.Picture, NeedOf(quad)));
    }

    /// <summary>Makes textures of what is painted by now, until the time is up. True when none is missing any more.</summary>
    public bool MakeTexturesAhead(GraphicsDevice device, TimeSpan atMost)
    {
        var began = Stopwatch.GetTimestamp();
        foreach (var raster in foreseen)
            while (raster.IsPainted && !raster.IsLoaded && Stopwatch.GetElapsedTime(began) < atMost) raster.LoadStrip(device);
        return foreseen.TrueForAll(static raster => raster.IsLoaded);
    }

    /// <summary>False while something lies unseen behind the others that is not ready to be shown. It will be, in the next frames.</summary>
    public bool AreLoaded(ReadOnlySpan<Sprite> shown)
    {
        foreach (ref readonly var sprite in shown)
            if (!sprite.Raster.IsLoaded) unseen.Add(sprite.Raster);
        return unseen.Count == 0;
    }

    public void Dispose() => store.Dispose();

    static Vector2 ShownSize(Picture picture, Matrix3x2 toWindow) => Rect.Rounded(picture.Size * toWindow.Stretch());

    void Add(in Quad quad)
    {
        var mask = quad.Mask.Picture is { } shape
            ? store.Near(shape, Need.Whole(shape, Affordable(ShownSize(shape, quad.Mask.ToWindow))) with { InOnePiece = true })
            : null;
        if (quad.IsUpright && quad.Picture == Picture.White)
            sprites.Add(new Sprite(quad, store.Exact(quad.Picture, Need.Whole(quad.Picture, Vector2.One)), mask, meetsPixels: true));
        else if (quad.IsUpright && stillness.Rests(quad)) sprites.Add(Resting(quad.OnWholePixels(), mask));
        else sprites.Add(new Sprite(quad, store.Near(quad.Picture, NeedOf(quad)), mask));
    }

    Sprite Resting(in Quad quad, Raster? mask)
    {
        var raster = store.Exact(quad.Picture, NeedOf(quad));
        return new Sprite(quad, raster, mask, meetsPixels: raster.Size == ShownSize(quad.Picture, quad.ToWindow));
    }

    // Also of what moves: it may come to rest there, and would be painted anew for a single pixel.
    Need NeedOf(in Quad quad)
    {
        var resting = quad.OnWholePixels();
        return Need.Of(resting, SharpSize(resting), window);
    }

    // The stretched middle of a sliced picture needs no more detail than its ends.
    Vector2 SharpSize(in Quad quad)
    {
        var (shown, detailed) = (ShownSize(quad.Picture, quad.ToWindow), Vector2.Round(quad.Picture.Size * quad.Detail));
        return Affordable(Vector2.ConditionalSelect(Vector2.GreaterThan(shown, detailed + Vector2.One), detailed, shown));
    }

    Vector2 Affordable(Vector2 size)
    {
        size = Vector2.Clamp(size, Vector2.One, new Vector2(LongestSide));
        var share = MathF.Sqrt(MostWindowsOfArea * window.X * window.Y / (size.X * size.Y));
        return share >= 1 ? size : Vector2.Max(Vector2.Round(size * share), Vector2.One);
    }
}
