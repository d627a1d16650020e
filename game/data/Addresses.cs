using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>The addresses outside the game, from the one file in which its publisher sets them.</summary>
public static class Addresses
{
    /// <summary>Empty when none is set.</summary>
    public static string Of(string name) =>
        World.Current.Resources.Load("Addresses", file => XmlFile.Load(file), ".xml")?.Element(name)?.Value.Trim() ?? "";
}
