/*
 * Reads one motion from XML into keys, swings, talks and events, and gives its state at any time
 * within its length. The constructor's order matters: Length comes before every time that is
 * checked against it, and Poses before Channels, whose order the numbers of keys and swings
 * follow. Sample mixes two neighbouring keys and adds the swings; PoseAt and MouthAt choose
 * drawings, which switch and never mix. Nothing changes after construction.
 */
using System.Xml.Linq;
using static Orlenta.Engine.XmlFile;

namespace Orlenta.Engine;

/// <summary>Poses at their times, with sways, talk and events on top. It knows bones only by name, so it fits any rig.</summary>
sealed class Motion
{
    const float SwingFade = 0.1f;
    const float Syllable = 0.11f;

    static readonly string[] talkingMouths = ["talk-small", "talk-wide", "talk-small", "smile", "talk-wide", "talk-small", "oh"];

    /// <summary>
    /// Sorted by time, never empty, and in step with Poses: the key at an index holds the numbers
    /// of the pose there.
    /// </summary>
    readonly Key[] keys;
    readonly Swing[] swings;
    readonly (float From, float To)[] talks;

    /// <summary>
    /// The pose stands from Time to Until and then moves towards the next key. Ease shapes the way
    /// into this key, not the way out.
    /// </summary>
    sealed record Key(float Time, float Until, Ease Ease, float[] Numbers);

    readonly record struct Swing(int Channel, float By, float Every, float Late, float From, float To, bool Fades);

    public Motion(XElement motion, IReadOnlyDictionary<string, Pose> known, IReadOnlyDictionary<string, Prop> props, Bones bones)
    {
        AllowAttributes(motion, "name", "seconds");
        AllowElements(motion, "At", "Swing", "Talk", "Event");
        (File, Name, Length) = (motion.BaseUri, Text(motion, "name"), Number(motion, "seconds"));
        if (Length <= 0) throw new FormatException("seconds: a motion takes some time");
        // The lines may stand in any order in the file; PoseAt and the check of until need them
        // sorted.
        var lines = motion.Elements("At").OrderBy(line => Number(line, "t")).ToArray();
        if (lines is []) throw new FormatException("<Motion> needs an <At>");
        Poses = [.. lines.Select(line => new Pose(line, known, bones))];
        Props = Poses.SelectMany(pose => pose.Holds ?? []).Distinct().ToDictionary(name => name, Prop);
        // Union drops doubles, so each channel has one index. A channel that is only swayed is
        // here too, and the keys hold its rest.
        Channels = [.. Poses.SelectMany(pose => pose.Numbers.Keys).Union(motion.Elements("Swing").SelectMany(Swayed))];
        // Character walks through these with a running index, so they have to be in order of time.
        Events = [.. motion.Elements("Event").Select(ReadEvent).OrderBy(line => line.Time)];
        keys = [.. lines.Zip(Poses, ReadKey)];
        for (var i = 1; i < keys.Length; i++)
            if (keys[i - 1].Until > keys[i].Time) throw new FileFault(lines[i - 1], "until: the next <At> comes before");
        // A swing on a name that stands for several channels becomes one Swing for each.
        swings = [.. motion.Elements("Swing").SelectMany(line => Swayed(line).Select(channel => ReadSwing(line, channel)))];
        talks = [.. motion.Elements("Talk").Select(ReadTalk)];

        IEnumerable<Channel> Swayed(XElement swing) => Channel.Named(Text(swing, "on"), bones);
        Prop Prop(string name) => props.GetValueOrDefault(name)
            ?? throw new FileFault(lines[Array.FindIndex(Poses, pose => pose.Holds?.Contains(name) == true)],
                $"there is no <Prop> \"{name}\"{Spelling.Help(name, props.Keys)}");
    }

    /// <summary>Where it was read.</summary>
    public string File { get; }

    public string Name { get; }
    public float Length { get; }
    public Pose[] Poses { get; }
    public Channel[] Channels { get; }
    public (float Time, string Name)[] Events { get; }
    public IReadOnlyDictionary<string, Prop> Props { get; }

    /// <summary>The index of the pose whose drawings show at a time.</summary>
    public int PoseAt(float time)
    {
        // Before the first key this stays 0, so the first pose also holds ahead of its time. Of
        // two keys at the same time the later one wins.
        var index = 0;
        while (index + 1 < keys.Length && keys[index + 1].Time <= time) index++;
        return index;
    }

    /// <summary>Writes one number for each of <see cref="Channels"/>.</summary>
    public void Sample(float time, Span<float> numbers)
    {
        // The span has to be exactly as long as Channels. Behind the last key its numbers stand
        // still; nothing leads back to the first.
        var index = PoseAt(time);
        var key = keys[index];
        key.Numbers.CopyTo(numbers);
        if (index + 1 < keys.Length && time > key.Until)
        {
            var next = keys[index + 1];
            // Never divides by zero: the time lies after Until and before the next key. With Until
            // 0.2 and the next key at 0.6, time 0.4 gives 0.5 to the ease.
            var share = next.Ease.At((time - key.Until) / (next.Time - key.Until));
            for (var i = 0; i < numbers.Length; i++)
            {
                // A mirrored drawing switches; it doesn't shrink to nothing on the way.
                var goal = Channels[i].IsScale ? MathF.CopySign(next.Numbers[i], numbers[i]) : next.Numbers[i];
                numbers[i] = float.Lerp(numbers[i], goal, share);
            }
        }
        foreach (var swing in swings)
        {
            if (time < swing.From || time > swing.To) continue;
            // Rises from 0 to 1 in the first 0.1 seconds and falls back in the last, so that a
            // sway doesn't start or stop with a jump; 0.05 seconds in, it is 0.5.
            var strength = swing.Fades ? Math.Min(1, Math.Min(time - swing.From, swing.To - time) / SwingFade) : 1;
            // Counted in whole sways: a Late of 0.25 starts at -0.25, where the sine is -1, so the
            // channel begins at minus By.
            var sways = (time - swing.From) / swing.Every - swing.Late;
            numbers[swing.Channel] += swing.By * strength * MathF.Sin(MathF.Tau * sways);
        }
    }

    /// <summary>The variant of the mouth while it talks.</summary>
    public string? MouthAt(float time)
    {
        // The first talk that covers the time decides. 0.25 seconds into it, 0.25 / 0.11 gives
        // index 2; after seven syllables the row starts over.
        foreach (var (from, to) in talks)
            if (from <= time && time <= to) return talkingMouths[(int)((time - from) / Syllable) % talkingMouths.Length];
        return null;
    }

    static Ease ReadEase(string name) => name switch
    {
        "in" => Ease.QuadIn,
        "out" => Ease.QuadOut,
        "back" => Ease.BackOut,
        "bounce" => Ease.BounceOut,
        _ => Ease.FromText(name),
    };

    // What lies outside the motion would never be seen.
    float Time(XElement line, string name, float? usual = null, float after = 0)
    {
        // Both limits are allowed. The usual value has to lie within them itself, because the
        // fault points at the attribute, which is then absent.
        var time = Number(line, name, usual);
        return time >= after && time <= Length ? time : throw new FileFault(
            line.Attribute(name)!, FormattableString.Invariant($"{name}: {time} is not between {after} and {Length}"));
    }

    (float, float) ReadTalk(XElement line)
    {
        AllowAttributes(line, "from", "to");
        var from = Time(line, "from");
        return (from, Time(line, "to", after: from));
    }

    (float Time, string Name) ReadEvent(XElement line)
    {
        AllowAttributes(line, "at", "name");
        return (Time(line, "at"), Text(line, "name"));
    }

    /// <summary>
    /// A channel that the pose doesn't name goes to its rest; it doesn't keep the number of the key
    /// before. Without until the pose is left at once.
    /// </summary>
    Key ReadKey(XElement line, Pose pose)
    {
        var time = Time(line, "t");
        return new Key(
            time, Time(line, "until", usual: time, after: time),
            line.Attribute("ease") is { } ease ? FileFault.Guard(ease, () => ReadEase(ease.Value)) : Ease.SineInOut,
            [.. Channels.Select(channel => pose.Numbers.GetValueOrDefault(channel, channel.Rest))]);
    }

    Swing ReadSwing(XElement line, Channel channel)
    {
        AllowAttributes(line, "on", "by", "every", "late", "from", "to");
        var (every, from) = (Number(line, "every"), Time(line, "from", usual: 0));
        if (every <= 0) throw new FileFault(line, "every: a sway takes some time");
        var sways = Length / every;
        // Whole sways through the whole motion join up when it repeats.
        var joinsUp = line.Attribute("from") == null && line.Attribute("to") == null
            && MathF.Abs(sways - MathF.Round(sways)) < 0.01f;
        // In a motion of 2 seconds, every 0.5 makes 4 sways and doesn't fade; every 0.6 makes 3.33
        // and does. Giving from or to makes it fade in any case.
        return new Swing(
            Array.IndexOf(Channels, channel), Number(line, "by"), every, Number(line, "late", 0),
            from, Time(line, "to", usual: Length, after: from), Fades: !joinsUp);
    }
}
