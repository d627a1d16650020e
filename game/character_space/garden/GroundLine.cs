namespace Orlenta.CharacterSpace.Garden;

/// <summary>
/// A line of the garden on which friends and small things stand. The things before it in the tree lie behind them, those after
/// it in front.
/// </summary>
public sealed class GroundLine : Component
{
    /// <summary>How large a friend is drawn at this distance.</summary>
    public float FriendScale { get; set; } = 1;

    public float Height => Object.Anchored.Y;

    /// <summary>Holds up whoever falls on it.</summary>
    public bool IsSolid { set => Object.Need<HitBox>().Solid = value; }

    /// <summary>Puts a thing in front of all that stands at this distance. It keeps its place.</summary>
    public void Take(SceneObject thing)
    {
        thing.SetParent(Object.Parent);
        thing.Index = Object.Index + 1;
    }
}
