using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A picture painted at one size in pixels. Painting begins at once, on another thread.</summary>
sealed class Raster : IDisposable
{
    readonly Task painting;
    uint[]? pixels;
    Coverage? coverage;
    Texture2D? texture;

    public Raster(Picture picture, Vector2 size)
    {
        Size = size;
        painting = Task.Run(() =>
        {
            pixels = Paint(picture, size);
            coverage = new Coverage(pixels, (int)size.X, (int)size.Y);
        });
    }

    public Vector2 Size { get; }
    public long Bytes => (long)(Size.X * Size.Y) * sizeof(uint);
    public bool IsPainted => painting.IsCompleted;

    /// <summary>The frame that last showed it.</summary>
    public long LastUse { get; set; }

    /// <summary>Waits for the painting.</summary>
    public Coverage Coverage
    {
        get
        {
            if (coverage == null) painting.Wait();
            return coverage!;
        }
    }

    /// <summary>Red, green, blue and alpha, from the top row down. A broken picture is reported and stays empty.</summary>
    public static uint[] Paint(Picture picture, Vector2 size, bool premultiplied = true)
    {
        var alpha = premultiplied ? SKAlphaType.Premul : SKAlphaType.Unpremul;
        var info = new SKImageInfo((int)size.X, (int)size.Y, SKColorType.Rgba8888, alpha);
        var pixels = new uint[info.Width * info.Height];
        using var pin = new PinnedGCHandle<uint[]>(pixels);
        using var surface = SKSurface.Create(info, Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0));
        surface.Canvas.Scale(size.X / picture.Size.X, size.Y / picture.Size.Y);
        try { picture.Paint(surface.Canvas); }
        catch (Exception fault) { Log.Error($"the picture \"{picture.Name}\" can't be painted: {fault.Message}"); }
        return pixels;
    }

    public Texture2D TextureOn(GraphicsDevice device)
    {
        if (texture != null) return texture;
        painting.Wait();
        texture = new Texture2D(device, (int)Size.X, (int)Size.Y);
        texture.SetData(pixels);
        pixels = null;
        return texture;
    }

    public void Dispose() => texture?.Dispose();
}
