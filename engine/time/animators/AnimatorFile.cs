using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>The states of an animator and the ways between them. The first state is where it begins.</summary>
public sealed class AnimatorFile
{
    internal sealed record State(string Name, float Seconds, bool Loops, AnimatorKeys[] Keys, Event[] Events);

    internal sealed record Event(float At, string Method, string? Argument);

    /// <summary>Without <c>From</c> it leads from every state; without a trigger it is taken when the state ends.</summary>
    internal sealed record Way(State? From, State To, string? Trigger);

    AnimatorFile(string file)
    {
        var top = XmlFile.Load(file);
        States = [.. top.Elements("State").Select(state => FileFault.Guard(file, state, () => ReadState(file, state)))];
        Ways = [.. top.Elements("Go").Select(way => FileFault.Guard(file, way, () => ReadWay(way)))];
    }

    internal State[] States { get; }
    internal Way[] Ways { get; }

    public static AnimatorFile FromText(string path) =>
        World.Current.Resources.Load(path, file => new AnimatorFile(file), ".xml")
        ?? throw new FileNotFoundException($"there is no animator \"{path}\"");

    internal State Named(string? name) =>
        Array.Find(States, state => state.Name == name) ?? throw new KeyNotFoundException($"there is no state \"{name}\"");

    static State ReadState(string file, XElement state)
    {
        var keys = state.Elements("Keys").Select(keys => FileFault.Guard(file, keys, () => new AnimatorKeys(keys))).ToArray();
        var events = state.Elements("Event")
            .Select(cue => new Event((float)cue.Attribute("at")!, (string)cue.Attribute("call")!, (string?)cue.Attribute("with")))
            .OrderBy(cue => cue.At);
        var seconds = (float?)state.Attribute("seconds") ?? keys.Select(value => value.LastTime).DefaultIfEmpty().Max();
        return new State((string)state.Attribute("name")!, seconds, (bool?)state.Attribute("loop") ?? false, keys, [.. events]);
    }

    Way ReadWay(XElement way) => new(
        way.Attribute("from") is { } from ? Named(from.Value) : null,
        Named((string?)way.Attribute("to")),
        (string?)way.Attribute("when"));
}
