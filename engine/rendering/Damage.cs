using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>An area of the window in which one sprite has to be drawn.</summary>
/// <param name="IsGround">Nothing lies behind it there, or shows through it.</param>
readonly record struct Patch(int Sprite, Rect Area, bool IsGround = false);

/// <summary>
/// Finds what has to be drawn to turn the last frame into this one. The window is cut into cells, and each remembers a
/// fingerprint of the sprites that show in it. Only cells whose fingerprint changed are drawn, and in those only the sprites
/// that have ink there and are not hidden behind an opaque one.
/// </summary>
sealed class Damage(Vector2 window)
{
    const int CellSize = 32;
    const ulong Scatter = 0x9E3779B97F4A7C15;

    readonly int columns = CellsAcross(window.X);
    readonly Cell[] cells = new Cell[CellsAcross(window.X) * CellsAcross(window.Y)];
    readonly List<(int Sprite, int Column, int Row)> inked = [];
    readonly List<Patch> patches = [];
    readonly HashSet<int> unseen = [];
    readonly bool[] covered = new bool[CellsAcross(window.X) * CellsAcross(window.Y)];
    int rested, restedBefore;

    /// <summary>How often the window could be filled with what rested: the more of the last two frames.</summary>
    public float Rested => (float)Math.Max(rested, restedBefore) / cells.Length;

    /// <param name="Hindmost">The first sprite that can be seen in it.</param>
    record struct Cell(ulong Shown, ulong Wanted, int Hindmost);

    /// <summary>From back to front; the first sprite must hide the whole window. The list holds until the next call.</summary>
    /// <param name="everywhere">Also where nothing has changed.</param>
    public ReadOnlySpan<Patch> Of(ReadOnlySpan<Sprite> sprites, bool everywhere = false)
    {
        inked.Clear();
        patches.Clear();
        (restedBefore, rested) = (rested, 0);
        FindUnseen(sprites);
        for (var i = 0; i < sprites.Length; i++)
            if (!unseen.Contains(i)) Lay(sprites[i], i);
        foreach (var (sprite, column, row) in inked)
        {
            var cell = cells[row * columns + column];
            if (sprite < cell.Hindmost) continue;
            if (cell.Wanted == cell.Shown) rested++;
            if (everywhere || cell.Wanted != cell.Shown)
                Add(new Patch(sprite, Area(column, row).Cut(sprites[sprite].Bounds), sprite == cell.Hindmost));
        }
        foreach (ref var cell in cells.AsSpan()) cell.Shown = cell.Wanted;
        return CollectionsMarshal.AsSpan(patches);
    }

    static int CellsAcross(float pixels) => (int)MathF.Ceiling(pixels / CellSize);

    Rect Area(int column, int row) =>
        new Rect(column * CellSize, row * CellSize, CellSize, CellSize).Cut(Rect.Between(default, window));

    void Lay(in Sprite sprite, int index)
    {
        var (left, bottom, right, top) = CellsOf(sprite.Bounds);
        if (left == right) return;
        var (coverage, isUpright, hides) = (sprite.Raster.Coverage, sprite.Quad.IsUpright, sprite.Hides);
        var fingerprint = (uint)sprite.Fingerprint + 1UL;
        // In an upright picture the cells of a column show the same columns, and those of a row the same rows.
        Span<Blocks> across = stackalloc Blocks[right - left];
        for (var column = left; column < right; column++) across[column - left] = sprite.BlocksIn(Area(column, bottom));
        for (var row = bottom; row < top; row++)
        {
            var down = sprite.BlocksIn(Area(left, row));
            for (var column = left; column < right; column++)
            {
                var blocks = isUpright
                    ? across[column - left] with { Top = down.Top, Bottom = down.Bottom }
                    : sprite.BlocksIn(Area(column, row));
                var cover = coverage.Of(blocks);
                if (cover == Cover.None) continue;
                ref var cell = ref cells[row * columns + column];
                if (cover == Cover.All && hides && sprite.Covers(Area(column, row))) (cell.Wanted, cell.Hindmost) = (0, index);
                cell.Wanted = cell.Wanted * Scatter + fingerprint;
                inked.Add((index, column, row));
            }
        }
    }

    // What isn't painted yet holds up no frame if it lies behind something opaque, or may come late.
    void FindUnseen(ReadOnlySpan<Sprite> sprites)
    {
        unseen.Clear();
        var first = 0;
        while (first < sprites.Length && sprites[first].Raster.IsPainted) first++;
        if (first == sprites.Length) return;
        Array.Clear(covered);
        for (var i = sprites.Length - 1; i >= first; i--)
        {
            ref readonly var sprite = ref sprites[i];
            if (!sprite.Raster.IsPainted)
            {
                if (sprite.Quad.Picture.ComesLate || IsCovered(sprite.Bounds)) unseen.Add(i);
            }
            else if (sprite.Hides) MarkCovered(sprite);
        }
    }

    bool IsCovered(Rect bounds)
    {
        var (left, bottom, right, top) = CellsOf(bounds);
        for (var row = bottom; row < top; row++)
            if (covered.AsSpan(row * columns + left, right - left).Contains(false)) return false;
        return true;
    }

    void MarkCovered(in Sprite sprite)
    {
        var (left, bottom, right, top) = CellsOf(sprite.Bounds);
        for (var row = bottom; row < top; row++)
            for (var column = left; column < right; column++)
            {
                var area = Area(column, row);
                covered[row * columns + column] |=
                    sprite.Covers(area) && sprite.Raster.Coverage.Of(sprite.BlocksIn(area)) == Cover.All;
            }
    }

    (int Left, int Bottom, int Right, int Top) CellsOf(Rect bounds)
    {
        bounds = bounds.Cut(Rect.Between(default, window));
        return bounds.IsEmpty ? default
            : ((int)bounds.X / CellSize, (int)bounds.Y / CellSize, CellsAcross(bounds.Max.X), CellsAcross(bounds.Max.Y));
    }

    // Neighbours in a row become one patch.
    void Add(Patch patch)
    {
        if (patches is [.., var last] && (last.Sprite, last.IsGround) == (patch.Sprite, patch.IsGround)
            && last.Area.Min.WithX(last.Area.Max.X) == patch.Area.Min)
            patches[^1] = last with { Area = last.Area.Join(patch.Area) };
        else patches.Add(patch);
    }
}
