using System.Xml.Linq;
using static Orlenta.Engine.XmlFile;

namespace Orlenta.Engine;

/// <summary>The states of an animator and the ways between them. The first state is where it begins.</summary>
public sealed class AnimatorFile
{
    internal sealed record State(string Name, float Seconds, bool Loops, AnimatorKeys[] Keys, Event[] Events);

    internal sealed record Event(float At, string Method, string? Argument, XElement Where);

    /// <summary>Without <c>From</c> it leads from every state; without a trigger it is taken when the state ends.</summary>
    internal sealed record Way(State? From, State To, string? Trigger);

    // In place of a damaged or missing one. Whatever its object is told to play, it stands still.
    static readonly AnimatorFile still = new();

    AnimatorFile() => (States, Ways) = ([new State("", 0, Loops: false, [], [])], []);

    AnimatorFile(string file)
    {
        var top = XmlFile.Load(file);
        AllowElements(top, "State", "Go");
        if (top.Element("State") == null) throw new FileFault(top, "<Animator> needs a <State>");
        States = [.. top.Elements("State").Select(state => FileFault.Guard(state, () => ReadState(state)))];
        Ways = [.. top.Elements("Go").Select(way => FileFault.Guard(way, () => ReadWay(way)))];
    }

    internal State[] States { get; }
    internal Way[] Ways { get; }

    /// <summary>One that is damaged or missing is a mistake, but nothing to stop a child's game for.</summary>
    public static AnimatorFile FromText(string path)
    {
        var world = World.Current;
        if (world.Resources.Find(path, ".xml") == null) world.FaultOfMissing("animator", path, ".xml");
        return world.Read(path, static file => new AnimatorFile(file), ".xml") ?? still;
    }

    internal State Named(string? name) => this == still ? States[0] : Array.Find(States, state => state.Name == name)
        ?? throw new NotFound($"there is no state \"{name}\"{Spelling.Help(name ?? "", States.Select(state => state.Name))}");

    static State ReadState(XElement state)
    {
        AllowAttributes(state, "name", "seconds", "loop");
        AllowElements(state, "Keys", "Event");
        var keys = state.Elements("Keys").Select(keys => FileFault.Guard(keys, () => new AnimatorKeys(keys))).ToArray();
        var events = state.Elements("Event").Select(ReadEvent).OrderBy(cue => cue.At);
        var seconds = Number(state, "seconds", keys.Select(value => value.LastTime).DefaultIfEmpty().Max());
        if (events.LastOrDefault() is { } last && last.At > seconds)
            throw new FileFault(last.Where, FormattableString.Invariant($"at: the state ends at {seconds}"));
        var name = Text(state, "name");
        if (state.ElementsBeforeSelf("State").Any(other => (string?)other.Attribute("name") == name))
            throw new FormatException($"there already is a state \"{name}\"");
        var loops = state.Attribute("loop") is { } loop && FileFault.Guard(loop, () => Values.Flag(loop.Value));
        return new State(name, seconds, loops, keys, [.. events]);
    }

    static Event ReadEvent(XElement cue)
    {
        AllowAttributes(cue, "at", "call", "with");
        return new Event(Number(cue, "at"), Text(cue, "call"), (string?)cue.Attribute("with"), cue);
    }

    Way ReadWay(XElement way)
    {
        AllowAttributes(way, "from", "to", "when");
        var from = way.Attribute("from") is { } named ? Named(named.Value) : null;
        return new Way(from, Named(Text(way, "to")), (string?)way.Attribute("when"));
    }
}
