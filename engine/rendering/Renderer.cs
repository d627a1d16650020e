using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Orlenta.Engine;

/// <summary>Draws a world with the graphics device. It keeps the last frame and draws only what has changed since.</summary>
public sealed class Renderer : IDisposable
{
    // What a frame has left is spent on textures for the next ones.
    const double FrameMilliseconds = 12, LeastAhead = 1, MostAhead = 4;

    readonly GraphicsDevice device;
    readonly DrawList list = new();
    readonly Sprites sprites;
    readonly PatchBatch batch;
    readonly SpriteBatch copier;
    (RenderTarget2D Pixels, Damage Damage)? kept;

    // To keep a frame costs as much as filling the window once. While less than that rests, frames go straight into it.
    bool isKept;

    readonly bool sharesProcessor = GraphicsCard.IsMissing;
    int rehearsed;
    long began;
    TimeSpan drawing;

    public Renderer(GraphicsDevice device) : this(device, new Sprites()) { }

    /// <param name="sprites">May already have had pictures painted.</param>
    internal Renderer(GraphicsDevice device, Sprites sprites)
    {
        (this.device, this.sprites) = (device, sprites);
        (batch, copier) = (new PatchBatch(device), new SpriteBatch(device));
    }

    /// <summary>Draws a single pixel, because whatever is drawn first takes the driver a while.</summary>
    internal void WarmUp()
    {
        // The driver still draws at the size the library opened the window with, until something was presented.
        device.Present();
        using var plain = new Sprites();
        batch.Draw(plain.Of([], Vector2.One, Color.Black), [new Patch(0, new Rect(0, 0, 1, 1))]);
    }

    /// <summary>Says whether anything has changed since the last frame.</summary>
    /// <param name="keeps">Whatever it costs, for <see cref="Png"/>.</param>
    public bool Draw(World world, bool keeps = false)
    {
        if (sharesProcessor) Painters.All.Pause();
        var (pixels, damage) = KeptAt(world.ScreenSize);
        if (rehearsed < PatchBatch.Ways) batch.Rehearse(rehearsed++);
        var quads = list.Of(world);
        sprites.Foresee(list.Nearby, world.ScreenSize);
        var spare = Math.Clamp(FrameMilliseconds - drawing.TotalMilliseconds, LeastAhead, MostAhead);
        var isReady = sprites.MakeTexturesAhead(device, atMost: TimeSpan.FromMilliseconds(spare));
        if (spare > LeastAhead) batch.Room.Take();
        began = Stopwatch.GetTimestamp();
        var shown = sprites.Of(quads, world.ScreenSize, world.Background);
        var wasKept = isKept;
        isKept = keeps || damage.Rested >= 1;
        var patches = damage.Of(shown, everywhere: !(wasKept && isKept));
        if (!patches.IsEmpty)
        {
            if (isKept) device.SetRenderTarget(pixels);
            batch.Draw(shown, patches);
            device.SetRenderTarget(null);
        }
        else Painters.All.GoOn();
        world.Coming.Drawn(isReady & sprites.AreLoaded(shown));
        return !patches.IsEmpty;
    }

    /// <summary>Shows the frame in the window.</summary>
    public void Present()
    {
        if (kept is not var (pixels, _)) return;
        if (isKept)
        {
            copier.Begin(blendState: BlendState.Opaque, samplerState: SamplerState.PointClamp);
            copier.Draw(pixels, Xna.Vector2.Zero, Xna.Color.White);
            copier.End();
        }
        device.Present();
        Painters.All.GoOn();
        drawing = Stopwatch.GetElapsedTime(began);
    }

    /// <summary>The last frame that was kept.</summary>
    public byte[] Png()
    {
        var pixels = kept?.Pixels ?? throw new InvalidOperationException("Nothing has been drawn yet.");
        using var file = new MemoryStream();
        pixels.SaveAsPng(file, pixels.Width, pixels.Height);
        return file.ToArray();
    }

    public void Dispose()
    {
        Painters.All.GoOn();
        kept?.Pixels.Dispose();
        copier.Dispose();
        batch.Dispose();
        sprites.Dispose();
    }

    (RenderTarget2D, Damage) KeptAt(Vector2 size)
    {
        if (kept is var (old, _) && new Vector2(old.Width, old.Height) == size) return kept.Value;
        kept?.Pixels.Dispose();
        var pixels = new RenderTarget2D(
            device, (int)size.X, (int)size.Y, false, SurfaceFormat.Color, DepthFormat.None, 0,
            RenderTargetUsage.PreserveContents);
        kept = (pixels, new Damage(size));
        return kept.Value;
    }
}
