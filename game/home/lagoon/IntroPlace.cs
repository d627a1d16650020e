namespace Orlenta.Home;

/// <summary>A place at the window's edge where friends lean in.</summary>
public sealed class IntroPlace : Component
{
    public Vector2 HidesAt { get; set; }
    public Vector2 LeansAt { get; set; }

    /// <summary>Of who leans in.</summary>
    public float Tilt { get; set; }

    /// <summary>While this shows, they come up higher, so as not to stand behind it.</summary>
    public SceneObject? Obstacle { get; set; }

    public float Higher { get; set; }

    public Vector2 Showing => LeansAt + new Vector2(0, Obstacle is { IsOn: true } ? Higher : 0);
}
