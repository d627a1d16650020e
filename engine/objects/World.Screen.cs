namespace Orlenta.Engine;

// The window as a world sees it. Window points are pixels from the lower left; the stage is the main canvas's units
// from the middle of the viewport. Both count y up.
public sealed partial class World
{
    /// <summary>Stage units to one world unit.</summary>
    public const float Unit = 64;

    Vector2 screenSize;
    Rect viewport = new(0, 0, 1, 1);
    bool isLayingOut;

    public Vector2 ScreenSize
    {
        get => screenSize;
        set
        {
            screenSize = Vector2.Max(value, Vector2.One);
            FitCanvases();
        }
    }

    /// <summary>The share of the window that is drawn in; bars fill the rest.</summary>
    public Rect Viewport
    {
        get => viewport;
        set
        {
            viewport = value;
            FitCanvases();
        }
    }

    public Rect ViewportPixels => Rect.Between(viewport.Min * screenSize, viewport.Max * screenSize);

    /// <summary>What shows where nothing is drawn, and in the bars.</summary>
    public Color Background { get; set; } = Color.Black;

    public float PixelsPerUnit { get; private set; } = 1;

    public Vector2 StageSize => ViewportPixels.Size / PixelsPerUnit;

    public Matrix3x2 StageToWindow => Matrix3x2.CreateScale(PixelsPerUnit) * Matrix3x2.CreateTranslation(ViewportPixels.Middle);

    public Vector2 ToStage(Vector2 windowPoint) => (windowPoint - ViewportPixels.Middle) / PixelsPerUnit;
    public Vector2 ToWindow(Vector2 stagePoint) => Vector2.Transform(stagePoint, StageToWindow);

    internal List<Layout> Layouts { get; } = [];
    internal bool LayoutIsDue { get; set; }

    /// <summary>A rectangle may have changed size, or a component have come, since they were told.</summary>
    internal bool SizesAreOld { get; set; }

    /// <summary>The first canvas that covers the window is the main one: its units are the stage's.</summary>
    internal void FitCanvases()
    {
        SizesAreOld = true;
        var canvases = RootList.Select(root => root.Get<Canvas>()).OfType<Canvas>().ToArray();
        if (canvases.Length == 0) return;
        var pixels = ViewportPixels.Size;
        PixelsPerUnit = canvases[0].PixelsPerUnit(pixels);
        foreach (var canvas in canvases)
        {
            canvas.Object.SizeDelta = pixels / canvas.PixelsPerUnit(pixels);
            canvas.Object.Scale = new Vector2(canvas.PixelsPerUnit(pixels) / PixelsPerUnit);
        }
    }

    internal void FinishLayout()
    {
        if (!LayoutIsDue || isLayingOut) return;
        isLayingOut = true;
        try
        {
            Layouts.Sort(static (a, b) => a.Object.Depth - b.Object.Depth);
            for (var i = Layouts.Count - 1; i >= 0; i--) Layouts[i].RunMeasure();
            foreach (var layout in Layouts) layout.RunArrange();
        }
        finally
        {
            isLayingOut = LayoutIsDue = false;
        }
    }
}
