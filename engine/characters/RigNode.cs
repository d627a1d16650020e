namespace Orlenta.Engine;

/// <summary>A group of a rig that moves, switches or cuts, or else a piece that is drawn.</summary>
sealed record RigNode
{
    public const int None = -1;

    public Matrix3x2 Transform { get; init; } = Matrix3x2.Identity;
    public float Opacity { get; init; } = 1;

    /// <summary>The index of the joint that moves it or chooses among its variants.</summary>
    public int Joint { get; init; } = None;

    /// <summary>Only a bone has one, in its own units.</summary>
    public Vector2? Pivot { get; init; }

    public string? Variant { get; init; }
    public bool ShowsAtRest { get; init; } = true;

    public RigClip? Clip { get; init; }
    public RigPiece? Piece { get; init; }
    public RigNode[] Children { get; init; } = [];

    public IEnumerable<RigNode> Tree => Children.SelectMany(child => child.Tree).Prepend(this);

    public bool IsBone(int joint) => Joint == joint && Pivot != null;

    public bool Shows(Joint[] joints) =>
        Variant == null || (joints[Joint].Drawing is { } chosen ? chosen == Variant : ShowsAtRest);

    public Matrix3x2 ToParent(Joint[] joints) => Pivot is { } pivot ? joints[Joint].About(pivot) * Transform : Transform;

    /// <summary>A copy in which a change was made to every node; the pieces stay shared.</summary>
    public RigNode Changed(Func<RigNode, RigNode> change) =>
        change(this with { Children = [.. Children.Select(child => child.Changed(change))] });
}
