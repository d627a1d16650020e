/*
 * Works out the joints of one character afresh for each moment it is asked about. Pose fills the
 * shared array from the act and blends it with the pose before; Draw and PlaceOf then put life on
 * top. HasVanished, Breathe and PlaceIn read that same array, so Pose has to run before them.
 */
namespace Orlenta.Engine;

/// <summary>The pose of one character. It is worked out only when it is drawn or asked for, or when its act changes.</summary>
sealed class Figure(Rig rig)
{
    const float BlendSeconds = 0.15f;

    // Motions hide a creature by shrinking its root to next to nothing.
    const float Vanished = 0.01f;

    readonly RigPainter painter = new();
    Life life = new(rig);
    /// <summary>
    /// Begin swaps these two: the last pose becomes the earlier one, and the old array is used
    /// again if its length fits.
    /// </summary>
    Joint[] joints = new Joint[rig.JointCount], earlier = [];
    Act? act;
    double begin, heldAt = double.PositiveInfinity;
    bool loops, blends, wasDrawn, isLookReset;

    public Rig Rig { get; private set; } = rig;

    public void Begin(Act next, bool loop, double time)
    {
        // Catches the pose of the old act, even halfway through a blend, before anything below
        // replaces act, Rig or joints.
        Pose(time);
        // There is nothing to blend from where nothing was to be seen.
        blends = next.Rig == Rig && (act != null || wasDrawn) && !HasVanished();
        (earlier, joints) = (joints, earlier.Length == next.JointCount ? earlier : new Joint[next.JointCount]);
        if (next.Rig != Rig) (Rig, life) = (next.Rig, new Life(next.Rig));
        (act, loops, begin, heldAt, isLookReset) = (next, loop, time, double.PositiveInfinity, false);
    }

    /// <summary>
    /// The first hold counts: held at 2 and again at 5, it stays at 2 until Begin.
    /// </summary>
    public void Hold(double now) => heldAt = Math.Min(heldAt, now);

    public void ResetLook(double now) => isLookReset = !IsMoving(now);

    public Vector2 PlaceOf(string bone, double now)
    {
        var tree = Pose(now);
        // Breath moves the body and so the place; the lag of loose parts is left out.
        life.Breathe(joints, now);
        return PlaceIn(tree, act?.JointOf(bone) ?? Rig.JointOf(bone))
            ?? throw new NotFound($"{Rig.Name} has no bone \"{bone}\".");
    }

    public void Draw(DrawList list, Matrix3x2 fileToObject, Color tint, double now)
    {
        wasDrawn = true;
        var tree = Pose(now);
        if (HasVanished()) return;
        // The act is null only when nothing moves, and then the right side isn't evaluated.
        life.Add(joints, now, mayBlink: !IsMoving(now) || !act!.ShowsEyes);
        painter.Draw(list, tree, joints, fileToObject, tint);
    }

    bool IsMoving(double now) => act != null && now < heldAt && (loops || now - begin < act.Motion.Length);

    bool HasVanished() => Rig.JointOf("root") is >= 0 and var root && Math.Abs(joints[root].Scale.Y) < Vanished;

    RigNode Pose(double now)
    {
        Array.Fill(joints, Joint.Rest);
        if (act == null) return Rig.Root;
        // A single play stops at its length, while a loop wraps: 5 seconds into a motion of 2 show
        // second 1.
        var played = Math.Max(0, Math.Min(now, heldAt) - begin);
        var tree = act.Pose((float)(loops ? played % act.Motion.Length : Math.Min(played, act.Motion.Length)), joints);
        var isBlending = blends && played < BlendSeconds;
        for (var i = 0; i < Rig.JointCount; i++)
        {
            // Props don't blend. After 0.03 of the 0.15 seconds the share is 0.2, so four fifths
            // of the earlier pose still show.
            if (isBlending) joints[i] = joints[i].BlendedFrom(earlier[i], (float)played / BlendSeconds);
            if (isLookReset) joints[i].Drawing = null;
        }
        return isLookReset ? Rig.Root : tree;
    }

    /// <summary>
    /// Each return carries the pivot one parent further up, out to file units; null means that the
    /// bone isn't in this branch.
    /// </summary>
    Vector2? PlaceIn(RigNode node, int bone)
    {
        var place = node.IsBone(bone) ? node.Pivot : null;
        foreach (var child in node.Children) place ??= PlaceIn(child, bone);
        return place == null ? null : Vector2.Transform(place.Value, node.ToParent(joints));
    }
}
