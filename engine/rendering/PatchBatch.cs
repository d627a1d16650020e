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
    (Raster Raster, Raster? Mask, SamplerState Sampler) material;

    readonly record struct Vertex(Vector2 Place, Xna.Color Tint, Vector2 InRaster, Vector2 InMask);

    public void Draw(ReadOnlySpan<Sprite> sprites, ReadOnlySpan<Patch> patches)
    {
        var (width, height) = (device.Viewport.Width, device.Viewport.Height);
        plain.TransformMatrix = Xna.Matrix.CreateScale(1, -1, 1) * Xna.Matrix.CreateTranslation(0, height, 0);
        masked.Projection = Xna.Matrix.CreateOrthographicOffCenter(0, width, 0, height, 0, -1);
        (device.BlendState, device.RasterizerState) = (BlendState.AlphaBlend, RasterizerState.CullNone);
        device.DepthStencilState = DepthStencilState.None;
        // Between two pieces of drawing, a new texture would wait until the first one is done.
        foreach (var patch in patches) MakeTextures(sprites[patch.Sprite]);
        foreach (var patch in patches) Add(sprites[patch.Sprite], patch.Area);
        Flush();
    }

    public void Dispose()
    {
        plain.Dispose();
        masked.Dispose();
        fading.Dispose();
    }

    // The outer edges reach a pixel further, where they fade; inner ones meet the next slice and stay.
    static Rect TurnedSource(in Sprite sprite)
    {
        var (source, whole) = (sprite.Quad.Source, sprite.Quad.Picture.Size);
        var pixel = whole / sprite.Raster.Size;
        return Rect.Between(
            Vector2.ConditionalSelect(Vector2.LessThan(source.Min, pixel / 2), -pixel, source.Min),
            Vector2.ConditionalSelect(Vector2.GreaterThan(source.Max, whole - pixel / 2), whole + pixel, source.Max));
    }

    void MakeTextures(in Sprite sprite)
    {
        sprite.Raster.TextureOn(device);
        sprite.Mask?.TextureOn(device);
    }

    void Add(in Sprite sprite, Rect area)
    {
        ref readonly var quad = ref sprite.Quad;
        var sampler = !quad.IsUpright ? fading : sprite.MeetsPixels ? SamplerState.PointClamp : SamplerState.LinearClamp;
        if (material != (sprite.Raster, sprite.Mask, sampler) || count + 3 * Polygon.MostCorners > vertices.Length) Flush();
        material = (sprite.Raster, sprite.Mask, sampler);

        Span<Vector2> corners = stackalloc Vector2[Polygon.MostCorners];
        var cornerCount = quad.IsUpright
            ? Polygon.Corners(area, Matrix3x2.Identity, corners)
            : Polygon.Cut(corners, Polygon.Corners(TurnedSource(sprite), quad.ToWindow, corners), area);
        var tint = Xna.Color.FromNonPremultiplied(new Xna.Vector4(quad.Tint.R, quad.Tint.G, quad.Tint.B, quad.Tint.A));
        var toRaster = sprite.ToRaster * Matrix3x2.CreateScale(Vector2.One / sprite.Raster.Size) * sprite.Raster.ToTexture;
        var toMask = quad.Mask.Picture is { } mask
            ? quad.Mask.ToWindow.Inverse() * Matrix3x2.CreateScale(Vector2.One / mask.Size) * sprite.Mask!.ToTexture
            : default;
        for (var i = 2; i < cornerCount; i++)
            foreach (var corner in (ReadOnlySpan<Vector2>)[corners[0], corners[i - 1], corners[i]])
                vertices[count++] = new(corner, tint, Vector2.Transform(corner, toRaster), Vector2.Transform(corner, toMask));
    }

    void Flush()
    {
        if (count == 0) return;
        var (texture, mask) = (material.Raster.TextureOn(device), material.Mask?.TextureOn(device));
        (mask == null ? plain.CurrentTechnique : masked.CurrentTechnique).Passes[0].Apply();
        (device.Textures[0], device.SamplerStates[0]) = (texture, material.Sampler);
        (device.Textures[1], device.SamplerStates[1]) = (mask, fading);
        device.DrawUserPrimitives(PrimitiveType.TriangleList, vertices, 0, count / 3, layout);
        count = 0;
    }
}
