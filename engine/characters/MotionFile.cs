/*
 * Reads poses, props and motions from one XML file and hands out its motions by path. Find splits
 * the path at the first slash, so "walk/fast/left" asks for "fast/left" in "walk", and Load gets
 * the file through Assets with the private constructor as its reader. The constructor goes through
 * the sorted elements once, as motions are built from the props and poses read before them.
 * Another such file can lend its poses, but not its props or motions.
 */
using System.Xml;
using System.Xml.Linq;
using static Orlenta.Engine.XmlFile;

namespace Orlenta.Engine;

/// <summary>A picture that a pose can take up. The placing leads from the picture's middle to the joint of its bone.</summary>
sealed record Prop(string Picture, string Bone, Matrix3x2 Placing, bool IsBehind, string File, int Line)
{
    public FileFault Fault(string what, Exception? cause = null) => new(File, Line, what, cause);
}

/// <summary>A file of poses, props and motions. The format is told in docs/characters.md.</summary>
sealed class MotionFile
{
    public const string Folder = "motions/";

    // Each may name those before it.
    static readonly string[] kinds = ["Prop", "Pose", "Motion"];

    readonly Dictionary<string, Pose> poses = [];
    readonly Dictionary<string, Motion> motions = [];

    MotionFile(string file, Assets assets)
    {
        var top = XmlFile.Load(file);
        AllowAttributes(top, "poses");
        AllowElements(top, kinds);
        // The shared poses are copied, so that this file can add or replace some without changing
        // the other file's dictionary. They go in first, so an own pose of the same name replaces
        // the shared one and can still build on it.
        if (top.Attribute("poses") is { } shared) poses = new(FileFault.Guard(shared, () => Load(assets, shared.Value)).poses);
        var bones = Bones.Of(assets);
        var props = new Dictionary<string, Prop>();
        // The sort is stable: elements of one kind keep the file's order, so a pose can name
        // shared poses and those above it, but none below.
        foreach (var element in top.Elements().OrderBy(element => Array.IndexOf(kinds, element.Name.LocalName)))
        {
            try
            {
                // Two props or motions of one name are refused, while a later pose replaces an
                // earlier one. Spaces in a pose's name become hyphens because a "pose" attribute
                // is split at spaces: "arms up" is called as "arms-up".
                if (element.Name == "Prop") Add(props, element, ReadProp(file, element));
                else if (element.Name == "Pose") poses[NameOf(element).Replace(' ', '-')] = new Pose(element, poses, bones);
                else Add(motions, element, new Motion(element, poses, props, bones));
            }
            catch (Exception fault) { throw FileFault.At(element, fault); }
        }
    }

    /// <summary>The motion at "file/name".</summary>
    public static Motion Find(Assets assets, string path) =>
        path.Split('/', 2) is not [var file, var name] ? throw new FormatException($"\"{path}\" is not written as file/motion")
        : Load(assets, file).motions is var motions && motions.TryGetValue(name, out var motion) ? motion
        : throw new NotFound($"there is no motion \"{path}\"{Spelling.Help(name, motions.Keys)}");

    static MotionFile Load(Assets assets, string name) =>
        assets.Load(Folder + name, (file, own) => new MotionFile(file, own), ".xml")
        ?? throw assets.Lacks("motion file", Folder + name, ".xml");

    static void Add<T>(Dictionary<string, T> known, XElement element, T one)
    {
        var name = NameOf(element);
        if (!known.TryAdd(name, one)) throw new FormatException($"there already is a <{element.Name}> \"{name}\"");
    }

    static string NameOf(XElement element) => Text(element, "name");

    static Prop ReadProp(string file, XElement prop)
    {
        AllowAttributes(prop, "name", "picture", "on", "at", "turn", "scale", "behind");
        // The picture is scaled, then turned, then shifted, so "at" is itself neither scaled nor
        // turned.
        return new Prop(
            $"art/{Text(prop, "picture")}",
            Text(prop, "on"),
            Matrix3x2.CreateScale(Number(prop, "scale", Rig.FileUnits))
                * Matrix3x2.CreateRotation(float.DegreesToRadians(Number(prop, "turn", 0)))
                * Matrix3x2.CreateTranslation(Values.Pair((string?)prop.Attribute("at") ?? "0")),
            (string?)prop.Attribute("behind") switch
            {
                null => false,
                "yes" => true,
                var other => throw new FormatException($"behind: \"{other}\" is neither yes nor nothing"),
            },
            file, ((IXmlLineInfo)prop).LineNumber);
    }
}
