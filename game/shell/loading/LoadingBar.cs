/*
 * BarFill runs as a routine: it draws random stops, waits, shows the bar and then climbs from stop
 * to stop within a fixed total time.
 */
namespace Orlenta.Shell;

/// <summary>Fills in uneven spurts, and takes as long as the friends' greeting.</summary>
public sealed class LoadingBar : Component
{
    const float BeforeShowing = 1.6f, BeforeFilling = 0.05f, FillTime = 6.7f, ComeTime = 0.25f;
    const int FewestSpurts = 9, MostSpurts = 14, Full = 100;

    public Text txtPercentage { get; set; } = null!;
    public Image PercentageFill { get; set; } = null!;

    /// <summary>Rides on the end of the fill.</summary>
    public SceneObject Sparkle { get; set; } = null!;

    public IEnumerator BarFill()
    {
        var spurts = World.Random.Range(FewestSpurts, MostSpurts + 1);
        var step = Full / spurts;
        // One stop from each equal slice keeps them ascending: 9 spurts give steps of 11, so stops
        // in 0–10, 11–21 and so on, then 100.
        int[] stops = [.. Enumerable.Range(0, spurts).Select(k => World.Random.Range(k * step, (k + 1) * step)), Full];
        yield return new Wait(BeforeShowing);
        Show(0);
        Object.On = true;
        Object.ScaleTo(1, ComeTime).Ease(Ease.BackOut);
        yield return new Wait(BeforeFilling);
        var began = World.GameTime;
        for (var k = 0; k < spurts; k++)
        {
            // Measured from the common start, so late frames don't add up.
            var end = began + FillTime * (k + 1) / spurts;
            for (var percent = stops[k]; !World.HasReached(end); percent++)
            {
                // Climbs one percent a frame, then holds below the next stop until the spurt's
                // time is up.
                if (percent < stops[k + 1]) Show(percent);
                yield return null;
            }
        }
        Show(Full);
    }

    void Show(int percent)
    {
        txtPercentage.Value = $"{percent}%";
        PercentageFill.Fill = (float)percent / Full;
        Sparkle.Anchored = new(PercentageFill.Fill * PercentageFill.Object.Size.X, 0);
    }
}
