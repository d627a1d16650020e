using System.Runtime.CompilerServices;

namespace Orlenta.Engine;

/// <summary>How much of what lies behind an area is hidden.</summary>
enum Cover { None, Some, All }

/// <summary>Some blocks of a picture; those at the end are no longer among them.</summary>
readonly record struct Blocks(int Left, int Top, int Right, int Bottom);

/// <summary>Where a painted picture is empty and where it is opaque, to the nearest block of pixels.</summary>
sealed class Coverage
{
    const int Block = 8;
    const uint AlphaBits = 0xFF000000;

    readonly int columns, rows;

    // Running totals of all blocks above and to the left, so that any area is counted from its four corners.
    readonly (int Inked, int Opaque)[] totals;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Coverage(ReadOnlySpan<uint> pixels, int width, int height)
    {
        (columns, rows) = ((width + Block - 1) / Block, (height + Block - 1) / Block);
        totals = new (int, int)[(columns + 1) * (rows + 1)];
        for (var row = 0; row < rows; row++)
        {
            var (inked, opaque) = (0, 0);
            for (var column = 0; column < columns; column++)
            {
                var (any, all) = (0u, AlphaBits);
                for (var y = row * Block; y < Math.Min((row + 1) * Block, height); y++)
                    foreach (var pixel in pixels.Slice(y * width + column * Block, Math.Min(Block, width - column * Block)))
                        (any, all) = (any | pixel, all & pixel);
                if (any != 0) inked++;
                if (all == AlphaBits) opaque++;
                var above = Total(column + 1, row);
                Total(column + 1, row + 1) = (above.Inked + inked, above.Opaque + opaque);
            }
        }
    }

    /// <summary>Beyond the picture its edge counts, as it does for a texture.</summary>
    public Blocks BlocksOf(Rect pixels) => new(
        BlockAt(pixels.X, columns), BlockAt(pixels.Y, rows), BlockAt(pixels.Max.X, columns) + 1, BlockAt(pixels.Max.Y, rows) + 1);

    public Cover Of(Blocks blocks)
    {
        var (left, top, right, bottom) = blocks;
        var (a, b, c, d) = (Total(right, bottom), Total(left, bottom), Total(right, top), Total(left, top));
        if (a.Inked - b.Inked - c.Inked + d.Inked == 0) return Cover.None;
        return a.Opaque - b.Opaque - c.Opaque + d.Opaque == (right - left) * (bottom - top) ? Cover.All : Cover.Some;
    }

    /// <summary>The rows of pixels between which all ink lies, with an empty one above and below unless the picture ends there.</summary>
    public (int Top, int End) InkedRows(int height)
    {
        var (first, last) = (0, rows - 1);
        while (first < last && Total(columns, first + 1).Inked == 0) first++;
        while (last > first && Total(columns, last).Inked == Total(columns, rows).Inked) last--;
        return (Math.Max(first * Block - 1, 0), Math.Min((last + 1) * Block + 1, height));
    }

    static int BlockAt(float pixel, int count) => Math.Clamp((int)pixel / Block, 0, count - 1);

    ref (int Inked, int Opaque) Total(int column, int row) => ref totals[row * (columns + 1) + column];
}
