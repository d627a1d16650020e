namespace Orlenta.Shell;

/// <summary>Looks over the upper edge of a popup once that has opened, and ducks when it is closed by a button.</summary>
public sealed class PeekingFriend : Component
{
    const float Delay = 0.55f, PawTime = 0.15f, RiseTime = 0.4f, DuckTime = 0.15f, CheerHeight = 36;

    float upright;

    /// <summary>Behind the edge, in an area that is cut there.</summary>
    public SceneObject Friend { get; set; } = null!;

    /// <summary>Over the edge.</summary>
    public SceneObject Paws { get; set; } = null!;

    /// <summary>How far it ducks to be out of sight.</summary>
    public float Depth { get; set; } = 130;

    public Button[] Closers { get; set; } = [];

    protected override void Wake()
    {
        upright = Friend.Anchored.Y;
        Friend.Anchored = Friend.Anchored.WithY(upright - Depth);
        Paws.Scale = Vector2.Zero;
        foreach (var closer in Closers) closer.Clicked += Duck;
    }

    protected override void Start()
    {
        Paws.ScaleTo(1, PawTime).Delay(Delay).Ease(Ease.BackOut);
        Friend.Move(Anchored.Y, upright, RiseTime).Delay(Delay + PawTime).Ease(Ease.BackOut);
    }

    /// <summary>Comes up to where the laugh can be seen.</summary>
    public void Cheer()
    {
        Friend.Move(Anchored.Y, upright + CheerHeight, RiseTime).Ease(Ease.BackOut);
        Friend.Need<Character>().Play("Greet", loop: true);
    }

    void Duck()
    {
        Friend.Move(Anchored.Y, upright - Depth, DuckTime).Ease(Ease.QuadIn);
        Paws.ScaleTo(0, PawTime).Delay(DuckTime).Ease(Ease.QuadIn);
    }
}
