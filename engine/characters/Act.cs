/*
 * Turns the bone names of one motion into joint numbers, once, in the constructor. Out of that
 * come links from channels to joints, each with a factor, and for every pose its drawings and its
 * tree. Pose then only samples the motion, sends the numbers through the links, sets the drawings
 * and hands back the tree. Cast keeps one act for a role and name, which its characters share, so
 * nothing here may change after construction.
 */
namespace Orlenta.Engine;

/// <summary>A motion fitted to one rig, mirrored or not: names have become joints, so posing looks nothing up.</summary>
sealed class Act
{
    const float FaceNarrowing = 0.06f;

    readonly bool isMirrored;
    /// <summary>
    /// FirstJoint is where a prop's joints start in the common array: with 20 joints in the rig and
    /// 3 in the first prop, the props start at 20 and 23.
    /// </summary>
    readonly Dictionary<string, (Rig Rig, int FirstJoint)> props = [];
    readonly (int Channel, int Joint, Aspect Aspect, float Factor)[] links;
    readonly (int Joint, string Variant)[][] drawings;
    readonly RigNode[] trees;
    readonly int mouth, face, look;

    public Act(Assets assets, Rig rig, Motion motion, bool isMirrored)
    {
        (Rig, Motion, this.isMirrored, JointCount) = (rig, motion, isMirrored, rig.JointCount);
        foreach (var (name, prop) in motion.Props)
        {
            try { props[name] = (Rig.Load(assets, prop.Picture), JointCount); }
            catch (FileNotFoundException fault) { throw prop.Fault(fault.Message, fault); }
            JointCount += props[name].Rig.JointCount;
        }
        new MotionFit(assets, motion, [rig, .. props.Values.Select(prop => prop.Rig)]).Check();
        links = [.. motion.Channels.SelectMany((channel, i) => Link(channel).Select(to => (i, to.Joint, to.Aspect, to.Factor)))];
        drawings = [.. motion.Poses.Select(DrawingsOf)];
        var arranged = new Dictionary<string, RigNode>();
        // Poses with an equal Order share one tree, so Order has to differ wherever Holds, Back or
        // Front, which Arrange reads, would give another tree.
        trees = [.. motion.Poses.Select(pose => arranged.GetValueOrDefault(pose.Order) ?? (arranged[pose.Order] = Arrange(pose)))];
        (mouth, face) = (rig.JointOf("mouth"), rig.JointOf("face"));
        look = Array.IndexOf(motion.Channels, new Channel(Channel.Look, Aspect.X));
        ShowsEyes = motion.Poses.Any(pose => pose.Drawings.ContainsKey("eyes"));
    }

    public Rig Rig { get; }
    public Motion Motion { get; }

    /// <summary>The rig's joints come first, then those of the props.</summary>
    public int JointCount { get; }

    public bool ShowsEyes { get; }

    /// <summary>The joint of a bone of the rig, or else of a thing that is held.</summary>
    public int JointOf(string bone)
    {
        // The rig's own bone hides one of the same name in a prop.
        if (Rig.JointOf(bone) is >= 0 and var own) return own;
        foreach (var (held, firstJoint) in props.Values)
            if (held.JointOf(bone) is >= 0 and var joint) return firstJoint + joint;
        return RigNode.None;
    }

    /// <summary>Moves joints that are at rest. Gives the tree to draw, with what is held at that time.</summary>
    public RigNode Pose(float time, Span<Joint> joints)
    {
        Span<float> numbers = stackalloc float[Motion.Channels.Length];
        Motion.Sample(time, numbers);
        // Apply adds turns and shifts and multiplies scales, so several channels may meet in one
        // joint. Joints that were not at rest would gather up old numbers.
        foreach (var (channel, joint, aspect, factor) in links) joints[joint].Apply(aspect, numbers[channel] * factor);
        // A full look of 1 or -1 leaves the face 0.94 as wide, mirrored or not.
        if (look >= 0 && face >= 0) joints[face].Apply(Aspect.Wide, 1 - FaceNarrowing * Math.Abs(numbers[look]));

        var pose = Motion.PoseAt(time);
        foreach (var (joint, variant) in drawings[pose]) joints[joint].Drawing = variant;
        // Comes after the pose's drawings, so that a talking mouth wins over the pose's own.
        if (Motion.MouthAt(time) is { } talking && Rig.CanShow(mouth, talking)) joints[mouth].Drawing = talking;
        return trees[pose];
    }

    static int SideOf(string bone) =>
        bone.EndsWith("-left", StringComparison.Ordinal) ? 1 : bone.EndsWith("-right", StringComparison.Ordinal) ? -1 : 0;

    static string Stem(string sidedBone) => sidedBone[..sidedBone.LastIndexOf('-')];

    string Played(string bone) => isMirrored && SideOf(bone) != 0 ? Stem(bone) + (SideOf(bone) > 0 ? "-right" : "-left") : bone;

    IEnumerable<(int Joint, Aspect Aspect, float Factor)> Link(Channel channel)
    {
        var (bone, aspect, mirror) = (Played(channel.Bone), channel.Aspect, isMirrored ? -1 : 1);
        if (bone == Channel.Look)
        {
            return Rig.Bones.All.Select(part => (part.Name, Way: aspect == Aspect.X ? part.Aside * mirror : part.Up))
                .Where(part => part.Way != 0).SelectMany(part => To(part.Name, aspect, part.Way));
        }
        if (bone == Channel.Cross)
        {
            // With pivots at 10 and -10 this is 20: a number of 1 makes the legs trade places, 0.5
            // brings them together. If either leg is missing it is 0 and nothing moves.
            var apart = Rig.Bone("leg-left")?.Pivot?.X - Rig.Bone("leg-right")?.Pivot?.X ?? 0;
            return [.. To("leg-left", Aspect.X, -apart), .. To("leg-right", Aspect.X, apart)];
        }
        // A creature seen from the side has only one of a pair.
        if (SideOf(bone) > 0 && Rig.JointOf(bone) < 0 && Rig.JointOf(Stem(bone)) >= 0) return To(Stem(bone), aspect, 1);

        // Bones with a side count outwards; the character's left is the viewer's right.
        var side = SideOf(bone);
        // A turn of 30 on "arm-left" becomes -30, outwards for an arm at the viewer's right, as
        // turns run clockwise. Mirrored, Played has already made it "arm-right" and it stays 30,
        // so only bones without a side need the sign of the mirror.
        return To(bone, aspect, aspect switch
        {
            Aspect.Turn => side == 0 ? mirror : -side,
            Aspect.X => side == 0 ? mirror : side,
            _ => 1,
        });
    }

    /// <summary>
    /// The rig's bone and those of that name in props move together. A name that none of them has
    /// gives no link and no fault.
    /// </summary>
    IEnumerable<(int, Aspect, float)> To(string bone, Aspect aspect, float factor) => props.Values.Prepend((Rig, FirstJoint: 0))
        .Where(owner => owner.Rig.JointOf(bone) >= 0)
        .Select(owner => (owner.FirstJoint + owner.Rig.JointOf(bone), aspect, factor));

    (int, string)[] DrawingsOf(Pose pose) => [.. pose.Drawings
        .Select(drawing => (Joint: Rig.JointOf(Played(drawing.Key)), Variant: drawing.Value))
        .Where(drawing => Rig.CanShow(drawing.Joint, drawing.Variant))];

    RigNode Arrange(Pose pose)
    {
        // Props are hung in first, so that a bone sent to the back or front also passes the things
        // held beside it.
        var tree = (pose.Holds ?? []).Aggregate(Rig.Root, Holding);
        foreach (var bone in pose.Back ?? []) tree = Reordered(tree, bone, rank: -1);
        foreach (var bone in pose.Front ?? []) tree = Reordered(tree, bone, rank: 1);
        return tree;
    }

    /// <summary>
    /// Moves a bone only among the children of its own parent. OrderBy is stable, so the others
    /// keep their order, and of several bones in Front the last one named ends up foremost.
    /// </summary>
    RigNode Reordered(RigNode tree, string bone, int rank)
    {
        var joint = Rig.JointOf(Played(bone));
        return tree.Changed(node => node with { Children = [.. node.Children.OrderBy(child => child.IsBone(joint) ? rank : 0)] });
    }

    RigNode Holding(RigNode tree, string name)
    {
        var (prop, (picture, firstJoint)) = (Motion.Props[name], props[name]);
        var bone = Rig.Bone(Played(prop.Bone))
            ?? throw prop.Fault($"{Rig.Name} has no bone \"{prop.Bone}\" for \"{name}\"{Spelling.Help(prop.Bone, Rig.Joints)}");
        var joined = picture.Root.Changed(node => node.Joint < 0 ? node : node with { Joint = firstJoint + node.Joint });
        // Read from left to right: the picture's middle goes to zero, the prop's placing applies,
        // the mirror flips it there, and only then does it move to the bone's pivot. Flipping
        // after that move would throw it to the other side of the drawing.
        var held = joined with
        {
            Transform = Matrix3x2.CreateTranslation(-picture.ViewBox.Middle) * prop.Placing
                * Matrix3x2.CreateScale(isMirrored ? -1 : 1, 1) * Matrix3x2.CreateTranslation(bone.Pivot!.Value),
        };
        return tree.Changed(node => !node.IsBone(bone.Joint) ? node
            : node with { Children = prop.IsBehind ? [held, .. node.Children] : [.. node.Children, held] });
    }
}
