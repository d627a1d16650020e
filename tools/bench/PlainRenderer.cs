/*
 * Draws a world's sprites with one SpriteBatch, as a measure for the game's own renderer. Prepare
 * must come before Draw in every frame: it finds the sprites and fills the table of textures, in
 * which Draw looks each one up by picture and raster size. Textures still in use are carried over
 * from frame to frame and the rest disposed.
 */
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Orlenta.Tools;

/// <summary>The yardstick: every quad of every frame, handed straight to the window library, without clips or masks.</summary>
sealed class PlainRenderer(GraphicsDevice device) : IDisposable
{
    readonly DrawList list = new();
    readonly Sprites sprites = new();
    readonly SpriteBatch batch = new(device);

    // Whole ones: ours leave out what is empty or beyond the window.
    Dictionary<(Picture Picture, Vector2 Size), Texture2D> textures = [];

    /// <summary>The part that is not measured: finding the quads and making their textures.</summary>
    public ReadOnlySpan<Sprite> Prepare(World world)
    {
        var all = sprites.Of(list.Of(world), world.ScreenSize, world.Background)[1..];
        var before = textures;
        textures = [];
        foreach (var sprite in all)
        {
            var key = (sprite.Quad.Picture, sprite.Raster.Size);
            // Remove moves a known texture out of the old table, so whatever is left there after
            // the loop went unused in this frame and can be disposed.
            if (!textures.ContainsKey(key)) textures[key] = before.Remove(key, out var known) ? known : Painted(key);
        }
        foreach (var gone in before.Values) gone.Dispose();
        return all;
    }

    public void Draw(ReadOnlySpan<Sprite> all)
    {
        device.Clear(Xna.Color.Black);
        batch.Begin(blendState: BlendState.NonPremultiplied, rasterizerState: RasterizerState.CullNone);
        foreach (var sprite in all)
        {
            var source = sprite.Quad.Source.Transformed(sprite.Quad.ToWindow * sprite.ToRaster).Rounded();
            // Goes from raster pixels back to window coordinates and then turns y over: with a
            // viewport 720 high, 700 becomes 20.
            var placing = sprite.ToRaster.Inverse() * new Matrix3x2(1, 0, 0, -1, 0, device.Viewport.Height);
            // This call takes a turn and a scale, not a matrix, so placing is split up; mirroring
            // shows as a negative determinant and goes into the y scale.
            batch.Draw(
                textures[(sprite.Quad.Picture, sprite.Raster.Size)], Vector2.Transform(source.Min, placing),
                new Xna.Rectangle((int)source.X, (int)source.Y, (int)source.Width, (int)source.Height),
                Xna.Color.White * sprite.Quad.Tint.A, MathF.Atan2(placing.M12, placing.M11), Xna.Vector2.Zero,
                placing.Stretch() * new Vector2(1, Math.Sign(placing.GetDeterminant())), SpriteEffects.None, 0);
        }
        batch.End();
        device.Present();
    }

    Texture2D Painted((Picture Picture, Vector2 Size) key)
    {
        var texture = new Texture2D(device, (int)key.Size.X, (int)key.Size.Y);
        texture.SetData(Raster.Paint(key.Picture, key.Size));
        return texture;
    }

    public void Dispose()
    {
        foreach (var texture in textures.Values) texture.Dispose();
        batch.Dispose();
        sprites.Dispose();
    }
}
