/*
 * Turns the attributes of an element into properties of a scene object. Apply looks each name up
 * in the settings table and runs its action in the order written, with margins held back to the
 * end; SetAnchor and SetMargins do the conversions that take more than one step. An unknown name
 * or an unreadable value ends as a FileFault that names the attribute's place.
 */
using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>The attributes of an <c>Object</c> in a screen file.</summary>
static class Placement
{
    /// <summary>
    /// Left, bottom, right, top as shares of the parent, with y upwards, so top is 1. Equal pairs
    /// make a point, while fill spans 0 to 1 on both axes.
    /// </summary>
    static readonly Dictionary<string, Vector4> anchors = new()
    {
        ["top-left"] = new(0, 1, 0, 1), ["top"] = new(0.5f, 1, 0.5f, 1), ["top-right"] = new(1, 1, 1, 1),
        ["left"] = new(0, 0.5f, 0, 0.5f), ["middle"] = new(0.5f), ["right"] = new(1, 0.5f, 1, 0.5f),
        ["bottom-left"] = new(0, 0, 0, 0), ["bottom"] = new(0.5f, 0, 0.5f, 0), ["bottom-right"] = new(1, 0, 1, 0),
        ["fill"] = new(0, 0, 1, 1),
    };

    static readonly Dictionary<string, Action<SceneObject, string>> settings = new()
    {
        ["name"] = (thing, text) => thing.Name = text,
        ["on"] = (thing, text) => thing.On = Values.Flag(text),
        ["tag"] = (thing, text) => thing.Tag = text,
        ["keep"] = (thing, text) => thing.Keep = Values.Flag(text),
        ["at"] = (thing, text) => thing.Anchored = Values.Pair(text),
        ["size"] = (thing, text) => thing.SizeDelta = Values.Pair(text),
        ["pivot"] = (thing, text) => thing.Pivot = Values.Pair(text),
        ["scale"] = (thing, text) => thing.Scale = Values.Pair(text),
        ["turn"] = (thing, text) => thing.Turn = Values.Number(text),
        ["anchor"] = SetAnchor,
        ["margins"] = SetMargins,
        // Its file is read before the object's own settings.
        ["use"] = (_, _) => { },
    };

    public static void Apply(SceneObject thing, XElement element)
    {
        foreach (var attribute in element.Attributes())
            if (attribute.Name != "margins") Apply(thing, attribute);
        // They place the pivot, so it must be known.
        if (element.Attribute("margins") is { } margins) Apply(thing, margins);
    }

    static void Apply(SceneObject thing, XAttribute attribute)
    {
        var name = attribute.Name.LocalName;
        if (!settings.TryGetValue(name, out var set))
            throw new FileFault(attribute, $"an object has no \"{name}\"{Spelling.Help(name, settings.Keys)}");
        try { set(thing, attribute.Value); }
        catch (Exception fault) { throw FileFault.At(attribute, fault); }
    }

    static void SetAnchor(SceneObject thing, string text)
    {
        if (!anchors.TryGetValue(text, out var corners))
        {
            // Text without letters is taken as four numbers, so a mistyped name gets spelling help
            // and not a number error.
            if (text.Any(char.IsLetter)) throw new FormatException($"there is no \"{text}\"{Spelling.Help(text, anchors.Keys)}");
            corners = Values.Four(text);
        }
        (thing.AnchorMin, thing.AnchorMax) = (new(corners.X, corners.Y), new(corners.Z, corners.W));
    }

    static void SetMargins(SceneObject thing, string text)
    {
        // The last two are negated, so that a positive margin points inwards on each side: 10, 20,
        // 30, 40 gives (10, 20) and (-30, -40).
        var margins = Values.Four(text);
        thing.SetOffsets(new(margins.X, margins.Y), new(-margins.Z, -margins.W));
    }
}
