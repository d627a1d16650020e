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

    // Between pixels a picture looks soft unless it is painted finer, which only small ones can afford.
    const float SmallArea = 512 * 512;
    static readonly (float Least, float Painted) fineness = (1.2f, 1.5f), largeFineness = (0.95f, 1.25f);

    const long MostIdleBytes = 16 << 20;
    const int MostIdleFrames = 60 * 60, FramesBetweenSweeps = 15;

    readonly Dictionary<Picture, List<Raster>> rasters = [];
    readonly List<(long LastUse, Picture Picture, Raster Raster)> idle = [];
    long frame;

    /// <summary>For a picture that rests on whole pixels: exactly this size.</summary>
    public Raster Exact(Picture picture, Vector2 size)
    {
        var sizes = SizesOf(picture);
        return Use(Find(sizes, size) ?? Begin(sizes, picture, size), sizes, size);
    }

    /// <summary>For a picture that moves or is turned: any size that looks well, so that scaling seldom repaints it.</summary>
    public Raster Near(Picture picture, Vector2 size)
    {
        var sizes = SizesOf(picture);
        var isSmall = size.X * size.Y <= SmallArea;
        var (least, painted) = isSmall ? fineness : largeFineness;
        Raster? best = null;
        foreach (var raster in sizes)
            if (Fineness(raster, size) is var fine and <= Jagged && fine >= least && (best == null || raster.Bytes < best.Bytes))
                best = raster;
        // A large newcomer is most likely a background that stays as it is.
        if (!isSmall && sizes.Count == 0) painted = 1;
        return Use(best ?? Begin(sizes, picture, Vector2.Round(size * painted)), sizes, size);
    }

    /// <summary>Lets go of what has not been shown for long, and of the oldest when too much lies idle.</summary>
    public void EndFrame()
    {
        if (frame++ % FramesBetweenSweeps != 0) return;
        foreach (var (picture, sizes) in rasters)
            foreach (var raster in sizes)
                if (raster.LastUse < frame - 1) idle.Add((raster.LastUse, picture, raster));
        idle.Sort(static (a, b) => b.LastUse.CompareTo(a.LastUse));
        var bytes = 0L;
        foreach (var (lastUse, picture, raster) in idle)
        {
            bytes += raster.Bytes;
            if (bytes <= MostIdleBytes && frame - lastUse <= MostIdleFrames) continue;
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

    static Raster? Find(List<Raster> sizes, Vector2 size)
    {
        foreach (var raster in sizes)
            if (raster.Size == size) return raster;
        return null;
    }

    static Raster Begin(List<Raster> sizes, Picture picture, Vector2 size)
    {
        sizes.Add(new Raster(picture, size));
        return sizes[^1];
    }

    static Raster? StandIn(List<Raster> sizes, Vector2 size)
    {
        Raster? best = null;
        foreach (var raster in sizes)
            if (raster.IsPainted && Fineness(raster, size) >= Smeared && (best == null || Misfit(raster) < Misfit(best)))
                best = raster;
        return best;

        float Misfit(Raster raster) => Math.Abs(MathF.Log(Fineness(raster, size)));
    }

    List<Raster> SizesOf(Picture picture) => CollectionsMarshal.GetValueRefOrAddDefault(rasters, picture, out _) ??= [];

    Raster Use(Raster wanted, List<Raster> sizes, Vector2 size)
    {
        var used = wanted.IsPainted ? wanted : StandIn(sizes, size) ?? wanted;
        wanted.LastUse = used.LastUse = frame;
        return used;
    }
}
