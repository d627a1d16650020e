namespace Orlenta.Shell;

/// <summary>Keeps the canvases 1136 wide, so that a squarer window shows more height and a wider one more width.</summary>
public sealed class CanvasAutoScalar : Singleton<CanvasAutoScalar>
{
    const float Width = 1136, LeastHeight = 640, HeightBetweenBars = 850;
    const float screenDefaultAspect = 1.775f;

    // These scroll sideways, and show less of their width instead.
    static readonly string[] screensOfLeastHeight = ["ZibboRoomRewamp", "NewActivityCC", "FishingMode_GamePlay"];

    public Canvas[] Canvases = [];
    public bool loadingScene;

    public float currentCanvasScalerHeight { get; private set; }

    public void UpdateCanvasScale()
    {
        var height = WantedHeight();
        if (height == currentCanvasScalerHeight) return;
        currentCanvasScalerHeight = height;
        foreach (var canvas in Canvases) canvas.Reference = new(Width, height);
    }

    protected override void Enable() => UpdateCanvasScale();
    protected override void Frame() => UpdateCanvasScale();

    float WantedHeight()
    {
        var ratio = Math.Max(Letterbox.Ratio(World), Letterbox.Squarest);
        if (ratio >= screenDefaultAspect) return LeastHeight;
        if (loadingScene) return Width / ratio;
        foreach (var screen in screensOfLeastHeight)
            if (StackManager.Instance.Holds(screen)) return LeastHeight;
        return Letterbox.IsAboveAndBelow(World) ? HeightBetweenBars : Width / ratio;
    }
}
