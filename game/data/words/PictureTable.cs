using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>The words of the three picture games, each in the order it asks them.</summary>
public enum PictureTable { Tracing, Learning, FillTheBlank }

public static class PictureTables
{
    public static string Path(this PictureTable table) => $"xml/ImageData_{table}";

    /// <summary>In small letters; a word's place in the list is its id.</summary>
    public static IReadOnlyList<string> Words(this PictureTable table) =>
        World.Current.Read(table.Path(), Read, ".xml") ?? [];

    static string[] Read(string file)
    {
        var entries = new List<(float Id, string Word)>();
        World.Current.ReadRows(XmlFile.Load(file).Descendants("ImgData"),
            entry => entries.Add((XmlFile.Number(entry, "id"), XmlFile.Text(entry, "name"))));
        return [.. entries.OrderBy(entry => entry.Id).Select(entry => entry.Word)];
    }
}
