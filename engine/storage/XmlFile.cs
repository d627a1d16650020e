using System.Xml;
using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>Reads an XML file that ships with the game.</summary>
public static class XmlFile
{
    /// <summary>Every element knows its file and line, for a <see cref="FileFault"/>.</summary>
    public static XElement Load(string file)
    {
        try { return XElement.Load(file, LoadOptions.SetLineInfo | LoadOptions.SetBaseUri); }
        catch (XmlException fault) { throw new FileFault(file, fault.LineNumber, fault.Message, fault); }
    }

    /// <summary>Refuses an attribute that nobody would read: it is a slip, and something would go wrong without a word.</summary>
    internal static void AllowAttributes(XElement line, params ReadOnlySpan<string> names)
    {
        foreach (var attribute in line.Attributes())
            if (!names.Contains(attribute.Name.LocalName)) throw Unknown(attribute, $"<{line.Name}>", attribute.Name.LocalName, names);
    }

    /// <summary>The same for the elements inside one.</summary>
    internal static void AllowElements(XElement line, params ReadOnlySpan<string> names)
    {
        foreach (var inner in line.Elements())
            if (!names.Contains(inner.Name.LocalName)) throw Unknown(inner, $"<{line.Name}>", $"<{inner.Name}>", names);
    }

    internal static string Text(XElement line, string attribute) =>
        (string?)line.Attribute(attribute) ?? throw new FileFault(line, $"<{line.Name}> needs \"{attribute}\"");

    internal static float Number(XElement line, string attribute, float? usual = null)
    {
        if (line.Attribute(attribute) == null && usual != null) return usual.Value;
        var text = Text(line, attribute);
        try { return Values.Number(text); }
        catch (FormatException fault) { throw FileFault.At(line.Attribute(attribute)!, fault); }
    }

    static FileFault Unknown(XObject where, string owner, string name, ReadOnlySpan<string> known) =>
        new(where, $"{owner} has no {name}{Spelling.Help(name, known.ToArray())}");
}
