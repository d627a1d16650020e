namespace Orlenta.Shell;

/// <summary>Raises the shore, and all that stands on it, in squarer windows.</summary>
public sealed class LoadingLayout : Component
{
    // Down between the friends, the logo must clear the lion's mane.
    const float ShareBetweenFriends = 0.86f;

    public SceneObject Ground { get; set; } = null!;
    public SceneObject mainContent { get; set; } = null!;
    public SceneObject Logo { get; set; } = null!;

    protected override void Enable() => Resized();

    protected override void Resized()
    {
        var (ground, content, logo) = (Object.Size.X / Object.Size.Y) switch
        {
            < 1.2f => (300, 450, 450),
            <= 1.35f => (250, 400, 400),
            _ => (177, 320, 367),
        };
        Ground.Size = Ground.Size with { Y = ground };
        mainContent.Anchored = mainContent.Anchored with { Y = content };
        Logo.Anchored = Logo.Anchored with { Y = logo };
        Logo.Size = Logo.Need<Image>().Picture!.Size * (logo > content ? 1 : ShareBetweenFriends);
    }
}
