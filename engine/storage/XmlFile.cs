using System.Xml;
using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>Reads an XML file that ships with the game.</summary>
public static class XmlFile
{
    /// <summary>Every element knows its line, for a <see cref="FileFault"/>.</summary>
    /// <param name="name">What a fault calls the file; without one, its place on disk.</param>
    public static XElement Load(string file, string? name = null)
    {
        try { return XElement.Load(file, LoadOptions.SetLineInfo); }
        catch (XmlException fault) { throw new FileFault(name ?? file, fault.LineNumber, fault.Message, fault); }
    }
}
