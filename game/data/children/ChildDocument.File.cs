using System.Xml.Linq;

namespace Orlenta.Data;

// How a document is read, completed, saved and moved.
public sealed partial class ChildDocument
{
    const string Template = "xml/Child 1";

    /// <summary>
    /// Reads the file, else its version before, else starts from the template. After <paramref name="migrate"/> it gets
    /// every declared value and whatever of the template it still lacks, so no reader needs a default.
    /// </summary>
    internal static ChildDocument Load(World world, string file, Action<ChildDocument>? migrate = null)
    {
        var stored = world.Files.Recover(file, Parse);
        var document = new ChildDocument(world, file, stored ?? XMLParser.Packaged(Template)) { savedText = stored?.ToString() };
        migrate?.Invoke(document);
        document.AddMissingValues();
        AddMissing(document.root, XMLParser.Packaged(Template));
        document.CopySoundSettings();
        document.Save();
        return document;
    }

    /// <summary>Null for a text that is not a child's document.</summary>
    internal static XElement? Parse(string? text) =>
        XMLParser.ParseXML(text) is { } parsed && (parsed.Element("Prefference") ?? parsed.Element("SettingMenu")) != null
            ? parsed
            : null;

    /// <summary>Writes it and its version before under another name. The old file stays until nothing lists it.</summary>
    internal void CopyTo(string file)
    {
        if (world.Files.Read(DataFolder.Before(File)) is { } before) world.Files.Write(file, before);
        (File, savedText) = (file, null);
        Save();
    }

    // Saving what has not changed would only push the version before out.
    void Save()
    {
        var text = root.ToString();
        if (text != savedText) world.Files.Write(File, savedText = text);
    }

    void AddMissingValues()
    {
        foreach (var entry in StoredKeys.OfChild)
            if (At(entry.Branch).Element(entry.Name)?.Attribute(entry.Attribute) == null) Put(entry, entry.First);
    }

    static void AddMissing(XElement branch, XElement template)
    {
        foreach (var attribute in template.Attributes())
            if (branch.Attribute(attribute.Name) == null) branch.Add(attribute);
        foreach (var entry in template.Elements())
        {
            var present = branch.Elements(entry.Name).FirstOrDefault(own => own.Text("id") == entry.Text("id"));
            if (present == null) branch.Add(entry);
            else AddMissing(present, entry);
        }
    }
}
