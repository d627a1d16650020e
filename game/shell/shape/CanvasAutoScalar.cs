/*
 * Derives each canvas's reference size and match from the window's ratio and the rules of the open
 * screens. This runs on enabling, on screen events and in every frame, so a resized window is
 * followed too. While loadingScene is set, the screens' rules are left out.
 */
namespace Orlenta.Shell;

/// <summary>Keeps the canvases 1136 wide, so that a squarer window shows more height and a wider one more width.</summary>
public sealed class CanvasAutoScalar : Singleton<CanvasAutoScalar>
{
    const float Width = 1136, LeastHeight = 640, HeightBetweenBars = 850;
    const float screenDefaultAspect = 1.775f;

    public Canvas[] Canvases { get; set; } = [];
    public bool loadingScene { get; set; }

    public float currentCanvasScalerHeight { get; private set; }

    public void UpdateCanvasScale()
    {
        currentCanvasScalerHeight = WantedHeight();
        foreach (var canvas in Canvases)
        {
            var (reference, match) = (new Vector2(Width, currentCanvasScalerHeight), WantedMatch(canvas));
            if (canvas.Reference != reference) canvas.Reference = reference;
            if (canvas.Match != match) canvas.Match = match;
        }
    }

    protected override void Enable()
    {
        UpdateCanvasScale();
        // In the same frame, so that nothing is seen in the scale of the screen before.
        Listen(StackManager.OnScreenStatusUpdatedEvent, (_, _) => UpdateCanvasScale());
    }

    protected override void Frame() => UpdateCanvasScale();

    float WantedMatch(Canvas canvas)
    {
        if (loadingScene) return 1;
        // The top screen's rules come first, so the uppermost screen on this canvas that names a
        // match decides.
        foreach (var rules in StackManager.Instance.Rules())
            if (rules.Match is { } match && rules.Object.IsInside(canvas.Object)) return match;
        return 1;
    }

    float WantedHeight()
    {
        var ratio = Math.Max(Letterbox.Ratio(World), Letterbox.Squarest);
        // 1136 / 1.775 is 640, so the height doesn't jump at this limit. A ratio of 1.42 gives 800
        // unless a screen keeps the least height.
        if (ratio >= screenDefaultAspect) return LeastHeight;
        if (loadingScene) return Width / ratio;
        foreach (var rules in StackManager.Instance.Rules())
            if (rules.KeepsLeastHeight) return LeastHeight;
        return Letterbox.IsAboveAndBelow(World) ? HeightBetweenBars : Width / ratio;
    }
}
