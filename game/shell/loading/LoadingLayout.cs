namespace Orlenta;

/// <summary>Raises the shore, and all that stands on it, in squarer windows.</summary>
public sealed class LoadingLayout : Component
{
    // Any lower, and the lion's mane covers the first letter.
    const float LogoAboveContent = 47;

    public SceneObject Ground = null!, mainContent = null!, Logo = null!;

    protected override void Enable() => Resized();

    protected override void Resized()
    {
        var (ground, content) = (Object.Size.X / Object.Size.Y) switch
        {
            < 1.2f => (300, 450),
            <= 1.35f => (250, 400),
            _ => (177, 320),
        };
        Ground.Size = Ground.Size with { Y = ground };
        mainContent.Anchored = mainContent.Anchored with { Y = content };
        Logo.Anchored = Logo.Anchored with { Y = content + LogoAboveContent };
    }
}
