/*
 * Gathers what an element says about its looks, from its surroundings, its attributes and its
 * "style", into one array with a slot for each property. The constructor fills the slots through
 * Take, which also refuses what can't be drawn and names that look misspelt. Read later turns a
 * slot's text into a value, or the usual text if the slot is empty.
 */
using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>How an element of a picture looks: by attributes or a "style", its own or those of the elements around it.</summary>
sealed class SvgStyle
{
    /// <summary>
    /// These take the first slots, as the constructor copies exactly that many from the surrounding
    /// style.
    /// </summary>
    static readonly string[] inherited =
    [
        "fill", "fill-opacity", "fill-rule", "clip-rule", "stroke", "stroke-width", "stroke-opacity", "stroke-linecap",
        "stroke-linejoin", "stroke-miterlimit", "stroke-dasharray", "stroke-dashoffset",
    ];

    /// <summary>
    /// Not handed down: a group's node already applies its opacity, and a child that took over 0.5
    /// as well would end at 0.25.
    /// </summary>
    static readonly string[] own = ["opacity", "display", "transform", "clip-path", "stop-color", "stop-opacity", "offset"];

    // Drawing programs write many more that change nothing; these tell which of the others are slips.
    static readonly string[] readElsewhere =
    [
        "class", "data-pivot", "data-soft", "gradientTransform", "gradientUnits", "height", "href", "spreadMethod", "style",
        "viewBox", "width",
    ];

    /// <summary>
    /// Must stay below the three lists, since static fields are set in the order they are written.
    /// A name may stand in only one list, or ToDictionary throws.
    /// </summary>
    static readonly Dictionary<string, int> places =
        inherited.Concat(own).Concat(readElsewhere).Index().ToDictionary(name => name.Item, name => name.Index);

    /// <summary>
    /// Keeps the attribute beside the text, so that a fault in an inherited value points to the
    /// element that wrote it.
    /// </summary>
    readonly (string Text, XAttribute Where)[] said = new (string, XAttribute)[inherited.Length + own.Length];

    public SvgStyle(XElement element, SvgStyle? around = null)
    {
        // The order sets the rank: surroundings first, then attributes, then "style", each writing
        // over the one before.
        if (around != null) Array.Copy(around.said, said, inherited.Length);
        foreach (var attribute in element.Attributes())
            if (attribute.Name.Namespace == XNamespace.None) Take(attribute, attribute.Name.LocalName, attribute.Value);
        if (element.Attribute("style") is not { } style) return;
        foreach (var line in style.Value.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // Splits at the first colon only, so a value may hold colons itself.
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is [var name, var value]) Take(style, name, value);
            else throw new FileFault(style, $"style: \"{line}\" is not written as name:value");
        }
    }

    /// <summary>
    /// The name must be one of the inherited or own ones; those read elsewhere have no slot.
    /// </summary>
    public T Read<T>(string name, string usual, Func<string, T> read)
    {
        var (text, where) = said[places[name]];
        if (text == null) return read(usual);
        try { return read(text); }
        catch (Exception fault) { throw FileFault.At(where, fault); }
    }

    // Left out, any of these would let the picture look wrong.
    static bool IsDrawn(string name, string value) => name switch
    {
        "filter" or "mask" or "marker" or "marker-start" or "marker-mid" or "marker-end" or "vector-effect" => value == "none",
        "mix-blend-mode" => value == "normal",
        "visibility" => value == "visible",
        "paint-order" => !value.StartsWith("stroke", StringComparison.Ordinal),
        "clipPathUnits" => value == "userSpaceOnUse",
        _ => true,
    };

    void Take(XAttribute where, string name, string value)
    {
        if (places.TryGetValue(name, out var place))
        {
            // Names from readElsewhere have places past the end of the array. They count as known
            // but aren't stored, as other code reads them from the element.
            if (place < said.Length && value != "inherit") said[place] = (value, where);
        }
        else if (!IsDrawn(name, value)) throw new FileFault(where, $"{name}: \"{value}\" can't be drawn");
        else if (places.Keys.FirstOrDefault(known => Spelling.IsAlmost(name, known)) is { } meant)
            throw new FileFault(where, $"there is no \"{name}\"; was \"{meant}\" meant?");
    }
}
