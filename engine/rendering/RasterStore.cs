using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// Keeps pictures painted at the sizes they are shown. While a better size is being painted the nearest one stands in;
/// only a picture that would be missing or a smear makes the frame wait.
/// </summary>
sealed class RasterStore : IDisposable
{
    // Pixels of a raster to one of the window.
    const float Smeared = 0.5f, Jagged = 2.1f;

    // Of a part's edges, in the picture's units: they are counted back from the window.
    const float Inaccuracy = 0.01f;

    // Between pixels a picture looks soft unless it is painted finer, which only small ones can afford.
    const float SmallArea = 512 * 512;
    static readonly (float Least, float Painted) fineness = (1.2f, 1.5f), largeFineness = (0.95f, 1.25f);

    // More at a time would hold up the frame.
    const long LoadedAtOnce = 1 << 16;

    const long MostIdleBytes = 8 << 20;
    const int MostIdleFrames = 60 * 60;

    // A closed screen leaves hundreds behind.
    const int MostDroppedAtOnce = 8;

    // What changes hands between two screens may be out of sight for a moment.
    const int FramesUntilIdle = 4;

    readonly Dictionary<Picture, List<Raster>> rasters = [];
    readonly List<(long LastUse, Picture Picture, Raster Raster)> idle = [];
    readonly List<Raster> waiting = [];
    long frame;

    /// <summary>Adds what is painted, and used as soon as it has reached the graphics device.</summary>
    public void AddWaitingTo(List<Raster> list)
    {
        list.AddRange(waiting);
        waiting.Clear();
    }

    /// <summary>For a picture that rests on whole pixels: exactly this size.</summary>
    public Raster Exact(Picture picture, in Need need)
    {
        var known = KnownOf(picture);
        Raster? best = null;
        foreach (var raster in known)
            if (raster.Size == need.Size && Suits(raster, need) && IsBetter(raster, best, need)) best = raster;
        return Use(best, known, picture, need.Size, need);
    }

    /// <summary>For a picture that moves or is turned: any size that looks well, so that scaling seldom repaints it.</summary>
    public Raster Near(Picture picture, in Need need)
    {
        var known = KnownOf(picture);
        var isSmall = need.Size.X * need.Size.Y <= SmallArea;
        var (least, painted) = isSmall ? fineness : largeFineness;
        Raster? best = null;
        foreach (var raster in known)
            if (Fineness(raster, need.Size) is var fine and <= Jagged && fine >= least && Suits(raster, need)
                && IsBetter(raster, best, need))
                best = raster;
        // A large newcomer is most likely a background that stays as it is.
        if (!isSmall && known.Count == 0) painted = 1;
        return Use(best, known, picture, Vector2.Round(need.Size * painted), need);
    }

    /// <summary>Lets go of what has not been shown for long, and of the oldest when too much lies idle.</summary>
    public void EndFrame()
    {
        frame++;
        foreach (var (picture, sizes) in rasters)
            foreach (var raster in sizes)
                if (raster.LastUse < frame - FramesUntilIdle) idle.Add((raster.LastUse, picture, raster));
        idle.Sort(static (a, b) => b.LastUse.CompareTo(a.LastUse));
        var (bytes, dropped) = (0L, 0);
        foreach (var (lastUse, picture, raster) in idle)
        {
            if (picture.ComesBack) bytes += raster.Bytes;
            if (picture.ComesBack && bytes <= MostIdleBytes && frame - lastUse <= MostIdleFrames) continue;
            if (++dropped > MostDroppedAtOnce) break;
            raster.Dispose();
            rasters[picture].Remove(raster);
            if (rasters[picture].Count == 0) rasters.Remove(picture);
        }
        idle.Clear();
    }

    public void Dispose()
    {
        foreach (var raster in rasters.Values.SelectMany(sizes => sizes)) raster.Dispose();
    }

    static float Fineness(Raster raster, Vector2 size) => Math.Min(raster.Size.X / size.X, raster.Size.Y / size.Y);

    static bool Suits(Raster raster, in Need need) => raster.IsInOnePiece || !need.InOnePiece;

    static bool Holds(Raster raster, Rect part) => part.IsEmpty || raster.Part.Grown(Inaccuracy).Contains(part);

    static bool IsBetter(Raster raster, Raster? best, in Need need) =>
        best == null || (Holds(raster, need.Soon), best.Bytes).CompareTo((Holds(best, need.Soon), raster.Bytes)) > 0;

    static bool IsReady(Raster raster) => raster.IsPainted && (raster.IsLoaded || raster.Bytes <= LoadedAtOnce);

    static Raster? StandIn(Raster wanted, List<Raster> known, in Need need)
    {
        Raster? best = null;
        var size = need.Size;
        foreach (var raster in known)
            if (raster != wanted && Suits(raster, need) && (wanted.IsPainted ? IsReady(raster) : raster.IsPainted)
                && Fineness(raster, size) >= Smeared && Holds(raster, need.Shown) && (best == null || Misfit(raster) < Misfit(best)))
                best = raster;
        return best;

        float Misfit(Raster raster) => Math.Abs(MathF.Log(Fineness(raster, size)));
    }

    // What has moved on from its painted part will do so again, to the same side or back.
    static Rect MovedOn(Rect part, Rect soon, Rect whole)
    {
        var isInside = (X: soon.X >= part.X && soon.Max.X <= part.Max.X, Y: soon.Y >= part.Y && soon.Max.Y <= part.Max.Y);
        return Rect.Between(
            new(isInside.X ? part.X : whole.X, isInside.Y ? part.Y : whole.Y),
            new(isInside.X ? part.Max.X : whole.Max.X, isInside.Y ? part.Max.Y : whole.Max.Y));
    }

    List<Raster> KnownOf(Picture picture) => CollectionsMarshal.GetValueRefOrAddDefault(rasters, picture, out _) ??= [];

    Raster Use(Raster? best, List<Raster> known, Picture picture, Vector2 newSize, in Need need)
    {
        if (best == null) known.Add(best = new Raster(picture, newSize, need.Painted, need.InOnePiece));
        else if (!Holds(best, need.Soon))
            known.Add(best = new Raster(picture, best.Size, MovedOn(best.Part, need.Soon, picture.Bounds), need.InOnePiece));
        var used = IsReady(best) ? best : StandIn(best, known, need) ?? best;
        if (used != best && best.IsPainted) waiting.Add(best);
        best.LastUse = used.LastUse = frame;
        return used;
    }
}
