/*
 * Turns the attributes of one XML line into numbers for channels, variants for parts, and lists of
 * what is held, in front and behind. The constructor first takes over the poses that the line
 * names, then Set lays the line's own attributes over them, asking Channel.Named which bones and
 * which aspect a name stands for. Numbers holds just what was said; Channel.Rest is the value of a
 * channel at rest.
 */
using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>What one line of a motion file says, by name. What it doesn't name is at rest.</summary>
sealed class Pose
{
    public Pose(XElement line, IReadOnlyDictionary<string, Pose> known, Bones bones)
    {
        // Later names win over earlier ones, and the line's own attributes over both, wherever
        // they stand: if "stand" sets arm-left to 10 and "wave" to 20, then pose="stand wave"
        // arm-left="30" ends at 30.
        foreach (var name in Words((string?)line.Attribute("pose")))
            Take(known.GetValueOrDefault(name) ?? throw new FileFault(
                line.Attribute("pose")!, $"there is no pose \"{name}\"{Spelling.Help(name, known.Keys)}"));
        foreach (var attribute in line.Attributes())
        {
            try { Set(attribute.Name.LocalName, Words(attribute.Value), bones); }
            catch (Exception fault) { throw FileFault.At(attribute, fault); }
        }
    }

    public Dictionary<Channel, float> Numbers { get; } = [];

    /// <summary>The variant that a part shows.</summary>
    public Dictionary<string, string> Drawings { get; } = [];

    /// <summary>
    /// Null means unsaid and leaves the list of a named pose in force. An empty attribute gives an
    /// empty list, which replaces it: holds="" drops what a named pose holds.
    /// </summary>
    public string[]? Holds { get; private set; }
    public string[]? Front { get; private set; }
    public string[]? Back { get; private set; }

    /// <summary>Equal for poses that hold the same things, and have the same parts in front and behind.</summary>
    public string Order => string.Join(' ', [.. Holds ?? [], "|", .. Front ?? [], "|", .. Back ?? []]);

    static string[] Words(string? text) => text?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    void Take(Pose other)
    {
        foreach (var (channel, number) in other.Numbers) Numbers[channel] = number;
        foreach (var (part, variant) in other.Drawings) Drawings[part] = variant;
        (Holds, Front, Back) = (other.Holds ?? Holds, other.Front ?? Front, other.Back ?? Back);
    }

    void Set(string name, string[] words, Bones bones)
    {
        switch (name)
        {
            case "pose" or "name" or "t" or "until" or "ease": break;
            case "holds": Holds = words; break;
            case "front": Front = [.. words.SelectMany(bones.Sides)]; break;
            case "back": Back = [.. words.SelectMany(bones.Sides)]; break;
            case Channel.Look:
                if (words.Length is not (1 or 2)) throw new FormatException("it takes one or two numbers");
                Numbers[new(name, Aspect.X)] = Values.Number(words[0]);
                // Y is written even when left out, so that look="0.5" also sets a Y taken from a
                // named pose back to 0.
                Numbers[new(name, Aspect.Y)] = Values.Number(words.ElementAtOrDefault(1) ?? "0");
                break;
            default:
                // One word may begin with a letter and one with anything else: "fist 30" is a
                // variant and a number, while "10 20" is refused. Words drops empty entries, so
                // word[0] exists.
                if (words is [] || words.CountBy(word => char.IsLetter(word[0])).Any(kind => kind.Value > 1))
                    throw new FormatException("it takes a variant, a number, or one of each");
                foreach (var channel in Channel.Named(name, bones))
                    foreach (var word in words)
                    {
                        // Variants are kept by bone alone, so the aspect in the attribute's name
                        // makes no difference to them.
                        if (char.IsLetter(word[0])) Drawings[channel.Bone] = word;
                        else Numbers[channel] = Values.Number(word);
                    }
                break;
        }
    }
}

enum Aspect { Turn, X, Y, Wide, Tall }

/// <summary>One number that a motion changes: "arm-left", "hips.y".</summary>
readonly record struct Channel(string Bone, Aspect Aspect)
{
    /// <summary>No bones, but shorthands that move several.</summary>
    public const string Look = "look", Cross = "cross";

    public bool IsScale => Aspect is Aspect.Wide or Aspect.Tall;
    /// <summary>
    /// A scale of 1 leaves the size as it is, as 0 does for a turn or a shift.
    /// </summary>
    public float Rest => IsScale ? 1 : 0;

    public static IEnumerable<Channel> Named(string name, Bones bones)
    {
        var parts = name.Split('.');
        // "hips.y" gives Y, "arm-left" Turn, and a bare "look" X.
        var aspect = parts.Length > 1 ? Values.OneOf<Aspect>(parts[1])
            : parts[0] == Look ? Aspect.X : Aspect.Turn;
        return bones.Sides(parts[0]).Select(bone => new Channel(bone, aspect));
    }
}
