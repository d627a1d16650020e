namespace Orlenta.Engine;

/// <summary>From back to front.</summary>
public enum Layer { Back, Front }

/// <summary>
/// Gives its object and all below it an own drawing order, which no clip above cuts. On a root it also makes the object
/// cover the window.
/// </summary>
public sealed class Canvas : Component
{
    public Layer Layer { get; set; }
    public int Order { get; set; }

    public Vector2 Reference
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    } = new(1136, 640);

    /// <summary>1 fits the reference's height into the window, 0 its width.</summary>
    public float Match
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    } = 1;

    protected override void Wake() => Fit();

    internal float PixelsPerUnit(Vector2 pixels) =>
        MathF.Pow(pixels.X / Reference.X, 1 - Match) * MathF.Pow(pixels.Y / Reference.Y, Match);

    void Fit()
    {
        if (Object is { Parent: null, IsOn: true }) World.FitCanvases();
    }
}
