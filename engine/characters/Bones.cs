using System.Xml.Linq;
using static Orlenta.Engine.XmlFile;

namespace Orlenta.Engine;

/// <summary>What a bone of that name does by itself in every drawing that has it.</summary>
/// <param name="Aside">How far it goes along when the character looks to a side, in file units.</param>
/// <param name="Up">The same when it looks up.</param>
/// <param name="Loose">The share of its lag that shows; 0 for a bone that never trails.</param>
/// <param name="Most">The limit of that: degrees, or file units for what shifts instead of turning.</param>
sealed record Bone(string Name, float Aside, float Up, float Loose, float Most, bool Shifts);

/// <summary>The table of bones that the game keeps beside its motions.</summary>
sealed class Bones
{
    static readonly Bones none = new(new XElement("Bones"));

    readonly HashSet<string> paired;

    Bones(XElement table)
    {
        paired = [.. table.Elements().Where(line => line.Attribute("sides") != null).Select(NameOf)];
        All = [.. table.Elements().SelectMany(line => Sides(NameOf(line)).Select(name => Read(name, line)))];
    }

    public Bone[] All { get; }

    public static Bones Of(Assets assets) =>
        assets.Load(MotionFile.Folder + "bones", file => new Bones(XmlFile.Load(file)), ".xml") ?? none;

    /// <summary>"arm" stands for both arms.</summary>
    public string[] Sides(string bone) => paired.Contains(bone) ? [$"{bone}-left", $"{bone}-right"] : [bone];

    static string NameOf(XElement line) => Text(line, "name");

    static Bone Read(string name, XElement line)
    {
        AllowAttributes(line, "name", "sides", "aside", "up", "loose", "most", "shifts");
        return new(name, Number(line, "aside", 0), Number(line, "up", 0), Number(line, "loose", 0), Number(line, "most", 0),
            line.Attribute("shifts") != null);
    }
}
