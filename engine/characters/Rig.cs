namespace Orlenta.Engine;

/// <summary>A drawing taken apart at its bones. It never changes, so all characters of all worlds share it.</summary>
sealed class Rig
{
    /// <summary>Units of a rig's file to one canvas unit.</summary>
    public const float FileUnits = 2;

    readonly List<string> joints = [];
    readonly HashSet<(int Joint, string Variant)> drawings = [];

    Rig(string file, Bones bones)
    {
        Bones = bones;
        var svg = Svg.Load(file);
        Name = Path.GetFileNameWithoutExtension(file);
        ViewBox = svg.ViewBox;
        Root = Read(svg.Root);
        Origin = RestingPlace(Root, JointOf("root")) ?? ViewBox.Middle;
    }

    public string Name { get; }
    public Rect ViewBox { get; }
    public RigNode Root { get; }
    public Bones Bones { get; }

    /// <summary>The point of the file that lies on the object's place.</summary>
    public Vector2 Origin { get; }

    public int JointCount => joints.Count;
    public IEnumerable<string> Joints => joints;

    public static Rig Load(Assets assets, string path) =>
        assets.Load(path, (file, own) => new Rig(file, Bones.Of(own)), ".svg") ?? throw assets.Lacks("picture", path, ".svg");

    /// <summary>A bone and a part of one name share their joint.</summary>
    public int JointOf(string name) => joints.IndexOf(name);

    public RigNode? Bone(string name) => Root.Tree.FirstOrDefault(node => node.IsBone(JointOf(name)));

    public bool CanShow(int joint, string variant) => drawings.Contains((joint, variant));

    public IEnumerable<string> VariantsOf(string part) =>
        drawings.Where(drawing => drawing.Joint == JointOf(part)).Select(drawing => drawing.Variant);

    static bool IsLive(SvgNode node) =>
        node.Pivot != null || node.Id.Contains(':') || node.Children.Any(IsLive);

    // A drawing program may have moved the layers that a bone lies in.
    static Vector2? RestingPlace(RigNode node, int bone)
    {
        var place = node.IsBone(bone) ? node.Pivot : null;
        foreach (var child in node.Children) place ??= RestingPlace(child, bone);
        return place == null ? null : Vector2.Transform(place.Value, node.Transform);
    }

    RigNode Read(SvgNode group)
    {
        var node = new RigNode
        {
            Transform = group.Transform,
            Opacity = group.Opacity,
            Clip = group.Clip == null ? null : new RigClip(group.Clip),
            Children = [.. ReadChildren(group)],
        };
        if (group.Id.Split(':') is [var part, var variant])
        {
            drawings.Add((Register(part), variant));
            return node with { Joint = JointOf(part), Variant = variant, ShowsAtRest = !group.IsHidden };
        }
        // What follows a dot only keeps ids apart: "iris-left.wide" moves with "iris-left".
        return group.Pivot is { } pivot
            ? node with { Joint = Register(group.Id.Split('.')[0]), Pivot = pivot }
            : node;
    }

    IEnumerable<RigNode> ReadChildren(SvgNode group)
    {
        for (var i = 0; i < group.Children.Length;)
        {
            var still = group.Children.Skip(i).TakeWhile(child => !IsLive(child)).ToArray();
            if (still.Length == 0) yield return Read(group.Children[i]);
            else yield return new RigNode { Piece = new RigPiece($"{Name}/{group.Id}", still) };
            i += Math.Max(1, still.Length);
        }
    }

    int Register(string joint)
    {
        if (!joints.Contains(joint)) joints.Add(joint);
        return JointOf(joint);
    }
}
