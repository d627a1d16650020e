namespace Orlenta.Engine;

/// <summary>A loose bone whose weight hangs on a spring, so that it follows its parent a moment later.</summary>
sealed class Trail
{
    const float Stiffness = 220, Damping = 11;
    const float SpringStep = 1 / 120f;
    const float LongestGap = 0.1f;

    readonly RigNode bone;
    readonly RigNode[] parents;
    readonly Vector2 restingWeight;
    readonly Bone kind;
    Vector2 weight, speed, lastGoal;
    double lastTime = double.NegativeInfinity;

    Trail(Rig rig, Bone kind)
    {
        this.kind = kind;
        bone = rig.Bone(kind.Name)!;
        parents = [.. Around(bone, rig.Root)!];
        restingWeight = bone.Tree.Select(node => node.Piece).OfType<RigPiece>()
            .Select(piece => piece.Corner + piece.Size / 2).First();
    }

    /// <summary>Only for those who stand upright: the tails of swimmers and fliers are their motions' business.</summary>
    public static Trail[] Of(Rig rig) =>
        rig.JointOf("hips") < 0 ? []
            : [.. rig.Bones.All.Where(kind => kind.Loose > 0 && rig.JointOf(kind.Name) >= 0).Select(kind => new Trail(rig, kind))];

    public void Follow(Joint[] joints, double now)
    {
        var toFile = Matrix3x2.Identity;
        foreach (var parent in parents) toFile = parent.ToParent(joints) * toFile;
        Pull(Vector2.Transform(restingWeight, toFile), (float)(now - lastTime));
        lastTime = now;

        var lag = (toFile.Undo(weight) - restingWeight) * kind.Loose;
        var lever = restingWeight - bone.Pivot!.Value;
        var turn = float.RadiansToDegrees(Vector2.Cross(lever, lag) / Math.Max(1, lever.LengthSquared()));
        if (kind.Shifts) joints[bone.Joint].Shift += new Vector2(Limited(lag.X), Limited(lag.Y));
        else joints[bone.Joint].Turn += Limited(turn);
    }

    // From the outermost to its own parent; null where it isn't.
    static IEnumerable<RigNode>? Around(RigNode bone, RigNode node)
    {
        if (ReferenceEquals(node, bone)) return [];
        foreach (var child in node.Children)
            if (Around(bone, child) is { } inner) return inner.Prepend(node);
        return null;
    }

    float Limited(float amount) => kind.Most * MathF.Tanh(amount / kind.Most);

    void Pull(Vector2 goal, float seconds)
    {
        // A character that was not drawn for a while comes back at rest.
        if (seconds > LongestGap + SpringStep) (weight, speed) = (goal, Vector2.Zero);
        else
        {
            var steps = MathF.Ceiling(seconds / SpringStep);
            for (var step = 1; step <= steps; step++)
            {
                var stretch = Vector2.Lerp(lastGoal, goal, step / steps) - weight;
                speed += (stretch * Stiffness - speed * Damping) * (seconds / steps);
                weight += speed * (seconds / steps);
            }
        }
        lastGoal = goal;
    }
}
