using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Orlenta.Engine;

/// <summary>Hands patches to the graphics device as triangles, in as few calls as their textures allow.</summary>
sealed class PatchBatch(GraphicsDevice device) : IDisposable
{
    /// <summary>No more than are needed: with each, a driver without a graphics card also takes some megabytes.</summary>
    public const int Ways = 6;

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

    readonly Texture2D nothing = new(device, 3, 3);
    readonly Vertex[] vertices = new Vertex[3 * 1024];
    int count;
    (Texture2D Texture, Texture2D? Mask, SamplerState Sampler) material;

    public DriverRoom Room { get; } = new();

    readonly record struct Vertex(Vector2 Place, Xna.Color Tint, Vector2 InRaster, Vector2 InMask);

    /// <summary>
    /// Draws nothing in one of the ways there are. Without a graphics card the driver translates each when it first comes up, which
    /// would halt whatever moves by then.
    /// </summary>
    public void Rehearse(int way)
    {
        Begin();
        (device.BlendState, material) = way switch
        {
            0 => (BlendState.AlphaBlend, (nothing, null, fading)),
            1 => (BlendState.AlphaBlend, (nothing, null, SamplerState.LinearClamp)),
            2 => (BlendState.AlphaBlend, (nothing, null, SamplerState.PointClamp)),
            3 => (BlendState.Opaque, (nothing, null, SamplerState.LinearClamp)),
            4 => (BlendState.Opaque, (nothing, null, SamplerState.PointClamp)),
            _ => (BlendState.AlphaBlend, (nothing, nothing, fading)),
        };
        count = 3;
        vertices.AsSpan(0, count).Clear();
        Flush();
    }

    public void Draw(ReadOnlySpan<Sprite> sprites, ReadOnlySpan<Patch> patches)
    {
        Begin();
        Room.BeginFrame();
        // Between two pieces of drawing, a new texture would wait until the first one is done.
        foreach (var patch in patches) MakeTextures(sprites[patch.Sprite]);
        // What lies behind all others needs no blending, which costs as much as the picture itself.
        Draw(sprites, patches, ground: true, BlendState.Opaque);
        Draw(sprites, patches, ground: false, BlendState.AlphaBlend);
    }

    void Begin()
    {
        var (width, height) = (device.Viewport.Width, device.Viewport.Height);
        plain.TransformMatrix = Xna.Matrix.CreateScale(1, -1, 1) * Xna.Matrix.CreateTranslation(0, height, 0);
        masked.Projection = Xna.Matrix.CreateOrthographicOffCenter(0, width, 0, height, 0, -1);
        device.RasterizerState = RasterizerState.CullNone;
        device.DepthStencilState = DepthStencilState.None;
    }

    void Draw(ReadOnlySpan<Sprite> sprites, ReadOnlySpan<Patch> patches, bool ground, BlendState blending)
    {
        device.BlendState = blending;
        while (!patches.IsEmpty)
        {
            var (index, ofOne) = (patches[0].Sprite, 1);
            while (ofOne < patches.Length && patches[ofOne].Sprite == index) ofOne++;
            Add(sprites[index], patches[..ofOne], ground);
            patches = patches[ofOne..];
        }
        Flush();
    }

    public void Dispose()
    {
        plain.Dispose();
        masked.Dispose();
        fading.Dispose();
        nothing.Dispose();
        Room.Dispose();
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

    // Strip by strip: each is a texture of its own, and would cost another call whenever it comes up again.
    void Add(in Sprite sprite, ReadOnlySpan<Patch> patches, bool ground)
    {
        foreach (var strip in sprite.Raster.Strips)
        {
            var shown = InWindow(sprite, strip);
            foreach (var patch in patches)
                if (patch.IsGround == ground && patch.Area.Cut(shown) is { IsEmpty: false } part) Add(sprite, strip, part, ground);
        }
    }

    static Rect InWindow(in Sprite sprite, in Strip strip)
    {
        if (!sprite.Quad.IsUpright) return TurnedSource(sprite, strip).Transformed(sprite.Quad.ToWindow);
        // Both strips find the same whole pixel where they meet.
        var toWindow = sprite.ToRaster.Inverse();
        var (one, other) = (Row(strip.Top), Row(strip.End));
        return Rect.Between(sprite.Bounds.Min.WithY(Math.Min(one, other)), sprite.Bounds.Max.WithY(Math.Max(one, other)));

        float Row(float inRaster) => MathF.Round(Vector2.Transform(new(0, inRaster), toWindow).Y);
    }

    void Add(in Sprite sprite, in Strip strip, Rect area, bool ground)
    {
        ref readonly var quad = ref sprite.Quad;
        // What is ground shows no edge.
        var sampler = sprite.Mask != null || (!quad.IsUpright && !ground) ? fading
            : sprite.MeetsPixels ? SamplerState.PointClamp : SamplerState.LinearClamp;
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
        Room.BeginCall();
        var (texture, mask, sampler) = material;
        (mask == null ? plain.CurrentTechnique : masked.CurrentTechnique).Passes[0].Apply();
        (device.Textures[0], device.SamplerStates[0]) = (texture, sampler);
        (device.Textures[1], device.SamplerStates[1]) = (mask, fading);
        device.DrawUserPrimitives(PrimitiveType.TriangleList, vertices, 0, count / 3, layout);
        count = 0;
    }
}
