namespace Orlenta.Shell;

/// <summary>Fits one object to the window's shape: when it is switched on, and whenever the shape changes.</summary>
public abstract class ShapeAdapter : Component
{
    protected static ScreenType Shape => ResolutionDetector.Instance.screenType;
    protected static float Ratio => ResolutionDetector.Instance.AspectRatio;

    protected abstract void UpdateResolution();

    protected override void Enable()
    {
        UpdateResolution();
        Listen(ResolutionDetector.OnResolutionChangedEvent, _ => UpdateResolution());
    }
}
