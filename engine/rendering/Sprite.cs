namespace Orlenta.Engine;

/// <summary>A quad together with the pixels it is drawn from.</summary>
readonly struct Sprite
{
    public readonly Quad Quad;
    public readonly Raster Raster;
    public readonly Raster? Mask;

    /// <summary>The whole pixels it can touch.</summary>
    public readonly Rect Bounds;

    /// <summary>From window pixels to those of the raster.</summary>
    public readonly Matrix3x2 ToRaster;

    /// <summary>Each pixel of the raster lies on one of the window, so that it can be copied without smoothing.</summary>
    public readonly bool MeetsPixels;

    public Sprite(in Quad quad, Raster raster, Raster? mask = null, bool meetsPixels = false)
    {
        (Quad, Raster, Mask, MeetsPixels) = (quad, raster, mask, meetsPixels);
        var area = quad.Source.Transformed(quad.ToWindow);
        Bounds = (quad.IsUpright ? area : area.Grown(1)).Cut(quad.Clip).Rounded();
        ToRaster = quad.ToWindow.Inverse() * Matrix3x2.CreateScale(raster.Size / quad.Picture.Size);
    }

    /// <summary>Equal for two sprites that put the same pixels into the window.</summary>
    public int Fingerprint => HashCode.Combine(Quad, Raster, Mask);

    /// <summary>The blocks of the raster that show in a cell. Smooth sampling also reads the neighbours.</summary>
    public Blocks BlocksIn(Rect cell) => Raster.BlocksOf(cell.Cut(Bounds).Transformed(ToRaster).Grown(1));

    /// <summary>Whether what is opaque in its raster hides all that lies behind it.</summary>
    public bool Hides => Quad.Tint.A >= 1 && Mask == null;

    /// <summary>Whether it reaches over a whole cell.</summary>
    public bool Covers(Rect cell)
    {
        if (cell.Cut(Bounds) != cell) return false;
        if (Quad.IsUpright) return true;
        var source = Quad.Source.Transformed(Matrix3x2.CreateScale(Raster.Size / Quad.Picture.Size));
        return source.Contains(cell.Transformed(ToRaster).Grown(1));
    }
}
