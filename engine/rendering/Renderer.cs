using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Orlenta.Engine;

/// <summary>Draws a world with the graphics device. It keeps the last frame and draws only what has changed since.</summary>
public sealed class Renderer : IDisposable
{
    readonly GraphicsDevice device;
    readonly DrawList list = new();
    readonly Sprites sprites;
    readonly PatchBatch batch;
    readonly SpriteBatch copier;
    (RenderTarget2D Pixels, Damage Damage)? kept;

    // While all moves, frames go straight into the window: to keep them would cost as much again.
    bool isKept = true;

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
        using var plain = new Sprites();
        batch.Draw(plain.Of([], Vector2.One, Color.Black), [new Patch(0, new Rect(0, 0, 1, 1))]);
    }

    /// <summary>Brings the kept frame up to date, and says whether anything in it changed.</summary>
    public bool Draw(World world)
    {
        var (pixels, damage) = KeptAt(world.ScreenSize);
        var quads = list.Of(world);
        sprites.Foresee(list.Nearby, world.ScreenSize);
        var shown = sprites.Of(quads, world.ScreenSize, world.Background);
        var allMoved = damage.IsTotal;
        var patches = damage.Of(shown, everywhere: !isKept);
        if (patches.IsEmpty) return false;
        isKept = !(allMoved && damage.IsTotal);
        if (isKept) device.SetRenderTarget(pixels);
        batch.Draw(shown, patches);
        device.SetRenderTarget(null);
        return true;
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
    }

    /// <summary>The last frame that was kept: while all moves, none is until a frame is drawn again.</summary>
    public byte[] Png()
    {
        var pixels = kept?.Pixels ?? throw new InvalidOperationException("Nothing has been drawn yet.");
        using var file = new MemoryStream();
        pixels.SaveAsPng(file, pixels.Width, pixels.Height);
        return file.ToArray();
    }

    public void Dispose()
    {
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
