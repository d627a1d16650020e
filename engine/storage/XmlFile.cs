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
        catch (XmlException fault)
        {
            throw Unclosed(file) is { } open ? new FileFault(file, open.Line, $"this <{open.Name}> isn't closed", fault)
                : new FileFault(file, fault.LineNumber, fault.Message, fault);
        }
    }

    /// <summary>Refuses an attribute that nobody would read: it is a slip, and something would go wrong without a word.</summary>
    internal static void AllowAttributes(XElement line, params ReadOnlySpan<string> names)
    {
        foreach (var attribute in line.Attributes())
            if (!names.Contains(attribute.Name.LocalName)) throw Unknown(attribute, $"<{line.Name.LocalName}>", attribute.Name.LocalName, names);
    }

    /// <summary>The same for the elements inside one.</summary>
    internal static void AllowElements(XElement line, params ReadOnlySpan<string> names)
    {
        foreach (var inner in line.Elements())
            if (!names.Contains(inner.Name.LocalName)) throw Unknown(inner, $"<{line.Name.LocalName}>", $"<{inner.Name}>", names);
    }

    public static string Text(XElement line, string attribute) =>
        (string?)line.Attribute(attribute) ?? throw new FileFault(line, $"<{line.Name.LocalName}> needs \"{attribute}\"");

    public static float Number(XElement line, string attribute, float? usual = null)
    {
        if (line.Attribute(attribute) == null && usual != null) return usual.Value;
        var text = Text(line, attribute);
        try { return Values.Number(text); }
        catch (FormatException fault) { throw FileFault.At(line.Attribute(attribute)!, fault); }
    }

    // Among elements of one name the parser only finds at the end of the file that one wasn't closed. The indents show which.
    static (string Name, int Line)? Unclosed(string file)
    {
        var open = new Stack<(string Name, int Line, int Column)>();
        using var reader = XmlReader.Create(file);
        var place = (IXmlLineInfo)reader;
        try
        {
            while (reader.Read())
            {
                if (reader is { NodeType: XmlNodeType.Element, IsEmptyElement: false })
                    open.Push((reader.Name, place.LineNumber, place.LinePosition));
                // An end has one more sign before its name.
                else if (reader.NodeType == XmlNodeType.EndElement && open.Pop() is var begin
                    && begin.Line != place.LineNumber && begin.Column != place.LinePosition - 1) return (begin.Name, begin.Line);
            }
        }
        catch (XmlException) { }
        return null;
    }

    static FileFault Unknown(XObject where, string owner, string name, ReadOnlySpan<string> known) =>
        new(where, $"{owner} has no {name}{Spelling.Help(name, known.ToArray())}");
}
