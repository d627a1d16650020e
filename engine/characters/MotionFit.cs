using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>
/// Refuses a motion that names what its pictures don't have. It would be left out, and the thing would move wrongly without
/// a word.
/// </summary>
sealed class MotionFit(Assets assets, Motion motion, params Rig[] pictures)
{
    static readonly string[] ofAnyLine = ["pose", "t", "until", "ease", "holds", "front", "back", Channel.Look, Channel.Cross];

    public void Check()
    {
        var bones = motion.Channels.Select(channel => channel.Bone)
            .Concat(motion.Poses.SelectMany(pose => (string[])[.. pose.Front ?? [], .. pose.Back ?? []]));
        foreach (var bone in bones.Except([Channel.Look, Channel.Cross]))
            if (!Has(bone)) throw Fault(bone, null, ofAnyLine.Concat(pictures.SelectMany(picture => picture.Joints)));
        foreach (var (part, variant) in motion.Poses.SelectMany(pose => pose.Drawings))
            if (!SidesOf(part).Any(side => pictures.Any(picture => picture.CanShow(picture.JointOf(side), variant))))
                throw Fault(part, variant, pictures.SelectMany(picture => SidesOf(part).SelectMany(picture.VariantsOf)));
    }

    // Motions are shared: a creature seen from the side has only one of a pair, and not everybody has a mane.
    bool Has(string bone) => SidesOf(bone).Any(side => pictures.Any(picture => picture.JointOf(side) >= 0))
        || Array.Exists(pictures[0].Bones.All, known => known.Name == bone);

    static string[] SidesOf(string bone)
    {
        var stem = bone.EndsWith("-left", StringComparison.Ordinal) ? bone[..^"-left".Length]
            : bone.EndsWith("-right", StringComparison.Ordinal) ? bone[..^"-right".Length] : null;
        return stem == null ? [bone] : [bone, stem, $"{stem}-left", $"{stem}-right"];
    }

    // No running game needs to know on which line a pose stands, so the file is read again.
    FileFault Fault(string bone, string? variant, IEnumerable<string> choices)
    {
        var top = XmlFile.Load(motion.File);
        var own = top.Elements("Motion").First(element => (string?)element.Attribute("name") == motion.Name);
        var shared = assets.Find($"{MotionFile.Folder}{(string?)top.Attribute("poses")}", ".xml");
        var where = own.Elements().Concat(top.Elements("Pose"))
            .Concat(shared == null ? [] : XmlFile.Load(shared).Elements("Pose")).Attributes().FirstOrDefault(Says);
        var unknown = variant ?? SidesOf(bone).FirstOrDefault(side => where?.ToString().Contains(side) == true) ?? bone;
        return new FileFault((XObject?)where ?? own, variant == null
            ? $"{pictures[0].Name} has no bone \"{unknown}\"{Spelling.Help(unknown, choices)}"
            : $"{pictures[0].Name} has no {bone} \"{variant}\"{Spelling.Help(variant, choices)}");

        bool Says(XAttribute attribute)
        {
            var (name, words) = (attribute.Name.LocalName.Split('.')[0], attribute.Value.Split(' ', '.'));
            return variant == null
                ? SidesOf(bone).Any(side => name == side || words.Contains(side))
                : SidesOf(bone).Contains(name) && words.Contains(variant);
        }
    }
}
