using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>
/// Something that can be painted at any size, from any thread. It never changes, so what was made of it can be kept.
/// Its own units count from the upper left, y down.
/// </summary>
public abstract class Picture
{
    static readonly SKColorFilter greys = SKColorFilter.CreateColorMatrix(
        [0.3f, 0.59f, 0.11f, 0, 0, 0.3f, 0.59f, 0.11f, 0, 0, 0.3f, 0.59f, 0.11f, 0, 0, 0, 0, 0, 1, 0]);

    /// <summary>A plain area, to be tinted.</summary>
    public static Picture White { get; } =
        new Painted("white", Vector2.One, canvas => canvas.DrawColor(SKColors.White, SKBlendMode.SrcOver));

    /// <summary>The file's name without folder and ending.</summary>
    public abstract string Name { get; }

    public abstract Vector2 Size { get; }

    /// <summary>What stays when a new picture takes its place, as one does wherever something is painted on.</summary>
    internal virtual object Lasting => this;

    public Rect Bounds => Rect.Between(Vector2.Zero, Size);

    public Picture Grey => field ??= new Painted(Name, Size, canvas =>
    {
        using var paint = new SKPaint { ColorFilter = greys };
        canvas.SaveLayer(paint);
        Paint(canvas);
        canvas.Restore();
    });

    /// <summary>Painted with more pixels to a unit, it would look no better.</summary>
    internal virtual float MostDetail => float.PositiveInfinity;

    /// <summary>It is shown again and again, so that it pays to keep it painted for a while.</summary>
    internal virtual bool ComesBack => true;

    /// <summary>A picture of the resources. One that is missing is a mistake, but nothing to stop a child's game for.</summary>
    public static Picture FromText(string path)
    {
        if (World.Current.Resources.Picture(path) is { } picture) return picture;
        World.Current.FaultOfMissing("picture", path, ".svg");
        return new Painted(path, Vector2.One, static _ => { });
    }

    /// <summary>One that is named while playing. It may still have to come with its pack; if no pack has it, that is a fault.</summary>
    public static Picture? OfPack(string path) =>
        World.Current.Resources.Picture(path) ?? World.Current.Awaited<Picture>(path, "picture", ".svg", ".jpg");

    /// <summary>It takes so long to paint that the frames go on without it until then.</summary>
    internal virtual bool ComesLate => false;

    public abstract void Paint(SKCanvas canvas);

    /// <summary>Some can fill a bitmap of the right size themselves, which spares the memory for a second one.</summary>
    internal virtual bool TryFill(SKBitmap bitmap) => false;

    /// <summary>A broken one is reported, and leaves its place empty.</summary>
    /// <param name="whole">Behind the canvas, if that shows nothing but the picture.</param>
    internal void TryPaint(SKCanvas canvas, SKBitmap? whole = null)
    {
        try
        {
            if (whole == null || !TryFill(whole)) Paint(canvas);
        }
        catch (Exception fault) { Log.Error($"the picture \"{Name}\" can't be painted: {fault.Message}"); }
    }

    /// <summary>The share of it that a clock's hand has swept since twelve.</summary>
    internal Picture Sector(float share) => new Painted(Name, Size, canvas =>
    {
        var (middle, reach) = (Size / 2, Size.Length());
        using var wedge = new SKPathBuilder();
        wedge.MoveTo(middle.X, middle.Y);
        wedge.ArcTo(SKRect.Create(middle.X - reach, middle.Y - reach, 2 * reach, 2 * reach), -90, 360 * share, false);
        using var path = wedge.Detach();
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        Paint(canvas);
        canvas.Restore();
    });
}

/// <summary>A picture that a function paints.</summary>
public sealed class Painted(string name, Vector2 size, Action<SKCanvas> paint) : Picture
{
    public override string Name => name;
    public override Vector2 Size => size;

    public override void Paint(SKCanvas canvas) => paint(canvas);
}
