using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>Carries documents between memory and text: UTF-8, without mark or declaration.</summary>
public static class XMLParser
{
    // Three times as deep as any document of the game. Written out with its indents, a bottomless one would fill the memory.
    const int Deepest = 16;

    /// <summary>The root of a text; null when it is not XML, or no document of a game.</summary>
    public static XElement? ParseXML(string? text)
    {
        try { return text == null || IsTooDeep(text) ? null : XElement.Parse(text); }
        catch (XmlException) { return null; }
    }

    /// <summary>A fresh copy of a document that ships with the game. A damaged one is a mistake, and counts as empty.</summary>
    public static XElement Packaged(string path, string root)
    {
        if (ParseXML(World.Current.Resources.Text(path)) is { } document) return document;
        World.Current.Fault($"the document \"{path}\" is missing or damaged");
        return new XElement(root);
    }

    /// <summary>An attribute's text; empty when it is missing.</summary>
    public static string Text(this XElement? element, string attribute) => element?.Attribute(attribute)?.Value ?? "";

    /// <summary>An attribute's whole number; 0 when it is missing or no number.</summary>
    public static int Number(this XElement? element, string attribute) =>
        int.TryParse(element.Text(attribute), CultureInfo.InvariantCulture, out var number) ? number : 0;

    static bool IsTooDeep(string text)
    {
        using var reader = XmlReader.Create(new StringReader(text));
        while (reader.Read())
            if (reader.Depth > Deepest) return true;
        return false;
    }

    /// <summary>The text without the characters that XML can't hold.</summary>
    public static string Storable(string text) =>
        string.Concat(text.EnumerateRunes().Where(rune => !rune.IsBmp || XmlConvert.IsXmlChar((char)rune.Value)));
}
