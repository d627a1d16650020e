namespace Orlenta.Shell;

/// <summary>The keyboard's frame goes around the first of these that is on, where the control itself looks otherwise.</summary>
public sealed class FramedAs : Component
{
    public SceneObject[] Looks { get; set; } = [];

    public static SceneObject Of(Control control) =>
        control.Get<FramedAs>()?.Looks.FirstOrDefault(look => look.IsOn) ?? control.Object;
}
