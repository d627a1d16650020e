using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>Carries documents between memory and text: UTF-8, without mark or declaration.</summary>
public static class XMLParser
{
    /// <summary>The root of a text; null when it is not XML.</summary>
    public static XElement? ParseXML(string? text)
    {
        try { return text == null ? null : XElement.Parse(text); }
        catch (XmlException) { return null; }
    }

    /// <summary>A fresh copy of a document that ships with the game.</summary>
    public static XElement Packaged(string path) =>
        ParseXML(World.Current.Resources.Text(path))
        ?? throw new FileNotFoundException($"The resource {path} is missing or broken.");

    /// <summary>An attribute's text; empty when it is missing.</summary>
    public static string Text(this XElement? element, string attribute) => element?.Attribute(attribute)?.Value ?? "";

    /// <summary>An attribute's whole number; 0 when it is missing or no number.</summary>
    public static int Number(this XElement? element, string attribute) =>
        int.TryParse(element.Text(attribute), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>The text without the characters that XML can't hold.</summary>
    public static string Storable(string text) =>
        string.Concat(text.EnumerateRunes().Where(rune => !rune.IsBmp || XmlConvert.IsXmlChar((char)rune.Value)));
}
