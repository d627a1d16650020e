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

    static string[] Read(string file) =>
    [
        .. XmlFile.Load(file).Descendants("ImgData").OrderBy(entry => XmlFile.Number(entry, "id"))
            .Select(entry => XmlFile.Text(entry, "name")),
    ];
}
