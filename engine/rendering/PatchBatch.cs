using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Orlenta.Engine;

/// <summary>Hands patches to the graphics device as triangles, in as few calls as their textures allow.</summary>
sealed class PatchBatch(GraphicsDevice device) : IDisposable
{
    static readonly VertexDeclaration layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(12, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(20, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 1));

    readonly SpriteEffect plain = new(device);

    // This effect doubles its colours.
    readonly DualTextureEffect masked = new(device) { VertexColorEnabled = true, DiffuseColor = new Xna.Vector3(0.5f) };

    // Fading into nothing beyond the edge smooths the outline of what is turned.
    readonly SamplerState fading = new()
    {
        AddressU = TextureAddressMode.Border, AddressV = TextureAddressMode.Border, BorderColor = Xna.Color.Transparent,
    };

    readonly Vertex[] vertices = new Vertex[3 * 1024];
    int count;
    (Texture2D Texture, Texture2D? Mask, SamplerState Sampler) material;

    readonly record struct Vertex(Vector2 Place, Xna.Color Tint, Vector2 InRaster, Vector2 InMask);

    public void Draw(ReadOnlySpan<Sprite> sprites, ReadOnlySpan<Patch> patches)
    {
        var (width, height) = (device.Viewport.Width, device.Viewport.Height);
        plain.TransformMatrix = Xna.Matrix.CreateScale(1, -1, 1) * Xna.Matrix.CreateTranslation(0, height, 0);
        masked.Projection = Xna.Matrix.CreateOrthographicOffCenter(0, width, 0, height, 0, -1);
        device.RasterizerState = RasterizerState.CullNone;
        device.DepthStencilState = DepthStencilState.None;
        // Between two pieces of drawing, a new texture would wait until the first one is done.
        foreach (var patch in patches) MakeTextures(sprites[patch.Sprite]);
        // What lies behind all others needs no blending, which costs as much as the picture itself.
        Draw(sprites, patches, ground: true, BlendState.Opaque);
        Draw(sprites, patches, ground: false, BlendState.AlphaBlend);
    }

    void Draw(ReadOnlySpan<Sprite> sprites, ReadOnlySpan<Patch> patches, bool ground, BlendState blending)
    {
        device.BlendState = blending;
        foreach (var patch in patches)
            if (patch.IsGround == ground) Add(sprites[patch.Sprite], patch.Area);
        Flush();
    }

    public void Dispose()
    {
        plain.Dispose();
        masked.Dispose();
        fading.Dispose();
    }

    // The outer edges reach a pixel further, where they fade; inner ones meet the next slice and stay.
    static Rect TurnedSource(in Sprite sprite, in Strip strip)
    {
        var (source, whole) = (sprite.Quad.Source, sprite.Quad.Picture.Size);
        var pixel = whole / sprite.Raster.Size;
        var reach = Rect.Between(
            Vector2.ConditionalSelect(Vector2.LessThan(source.Min, pixel / 2), -pixel, source.Min),
            Vector2.ConditionalSelect(Vector2.GreaterThan(source.Max, whole - pixel / 2), whole + pixel, source.Max));
        return reach.Cut(Rect.Between(reach.Min.WithY(strip.Top * pixel.Y), reach.Max.WithY(strip.End * pixel.Y)));
    }

    void MakeTextures(in Sprite sprite)
    {
        sprite.Raster.Load(device);
        sprite.Mask?.Load(device);
    }

    void Add(in Sprite sprite, Rect area)
    {
        var toWindow = sprite.ToRaster.Inverse();
        foreach (var strip in sprite.Raster.Strips)
        {
            if (sprite.Quad.IsUpright)
            {
                // Both strips find the same whole pixel where they meet.
                var (one, other) = (Row(strip.Top), Row(strip.End));
                var part = area.Cut(Rect.Between(area.Min.WithY(Math.Min(one, other)), area.Max.WithY(Math.Max(one, other))));
                if (!part.IsEmpty) Add(sprite, strip, part);
            }
            else Add(sprite, strip, area);
        }

        float Row(float inRaster) => MathF.Round(Vector2.Transform(new(0, inRaster), toWindow).Y);
    }

    void Add(in Sprite sprite, in Strip strip, Rect area)
    {
        ref readonly var quad = ref sprite.Quad;
        var sampler = !quad.IsUpright ? fading : sprite.MeetsPixels ? SamplerState.PointClamp : SamplerState.LinearClamp;
        var wanted = (strip.Texture, sprite.Mask?.Strips[0].Texture, sampler);
        if (material != wanted || count + 3 * Polygon.MostCorners > vertices.Length) Flush();
        material = wanted;

        Span<Vector2> corners = stackalloc Vector2[Polygon.MostCorners];
        var cornerCount = quad.IsUpright
            ? Polygon.Corners(area, Matrix3x2.Identity, corners)
            : Polygon.Cut(corners, Polygon.Corners(TurnedSource(sprite, strip), quad.ToWindow, corners), area);
        var tint = Xna.Color.FromNonPremultiplied(new Xna.Vector4(quad.Tint.R, quad.Tint.G, quad.Tint.B, quad.Tint.A));
        var toTexture = sprite.ToRaster * InTexture(strip);
        var toMask = quad.Mask.Picture is { } mask
            ? quad.Mask.ToWindow.Inverse() * Matrix3x2.CreateScale(sprite.Mask!.Size / mask.Size) * InTexture(sprite.Mask.Strips[0])
            : default;
        for (var i = 2; i < cornerCount; i++)
            foreach (var corner in (ReadOnlySpan<Vector2>)[corners[0], corners[i - 1], corners[i]])
                vertices[count++] = new(corner, tint, Vector2.Transform(corner, toTexture), Vector2.Transform(corner, toMask));
    }

    // From pixels of the whole picture to shares of the texture.
    static Matrix3x2 InTexture(in Strip strip) =>
        Matrix3x2.CreateTranslation(-strip.Area.Min) * Matrix3x2.CreateScale(Vector2.One / strip.Area.Size);

    void Flush()
    {
        if (count == 0) return;
        var (texture, mask, sampler) = material;
        (mask == null ? plain.CurrentTechnique : masked.CurrentTechnique).Passes[0].Apply();
        (device.Textures[0], device.SamplerStates[0]) = (texture, sampler);
        (device.Textures[1], device.SamplerStates[1]) = (mask, fading);
        device.DrawUserPrimitives(PrimitiveType.TriangleList, vertices, 0, count / 3, layout);
        count = 0;
    }
}
