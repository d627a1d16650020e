namespace Orlenta.Shell;

/// <summary>
/// The frame around the focused control. It follows from above all screens, so no screen can cut or destroy it.
/// </summary>
public sealed class FocusFrame : Component
{
    const float Gap = 10;

    public Image[] Tinted { get; set; } = [];
    public Color defaultColor { get; set; }

    public void Surround(Control? control, Color? color)
    {
        Object.On = control != null;
        if (control == null) return;
        var bounds = FramedAs.Of(control).StageBounds.Grown(Gap);
        (Object.Size, Object.StagePlace) = (bounds.Size, bounds.Middle);
        foreach (var image in Tinted) image.Color = color ?? defaultColor;
    }
}
