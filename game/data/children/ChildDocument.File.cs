using System.Text;
using System.Xml.Linq;

namespace Orlenta.Data;

// How a document is read, completed, saved and moved.
public sealed partial class ChildDocument
{
    // What changed while the file couldn't be read.
    readonly List<Action> changedMeanwhile = [];

    static XElement Template => XMLParser.Packaged("xml/Child 1", "StudentData");

    /// <summary>
    /// Reads the file, else its twin, else starts from the template. After <paramref name="migrate"/> it gets
    /// every declared value and whatever of the template it still lacks, so no reader needs a default.
    /// </summary>
    internal static ChildDocument Load(World world, string file, Action<ChildDocument>? migrate = null)
    {
        var document = new ChildDocument(world, file, migrate);
        document.Read();
        return document;
    }

    /// <summary>Null for a text that is not a child's document.</summary>
    internal static XElement? Parse(string? text) =>
        XMLParser.ParseXML(text) is { } parsed && (parsed.Element("Prefference") ?? parsed.Element("SettingMenu")) != null
            ? parsed
            : null;

    /// <summary>Writes it under another name. The old file stays until nothing lists it.</summary>
    internal void CopyTo(string file)
    {
        File = file;
        Save();
    }

    void Read()
    {
        root = world.Files.Recover(File, Parse, ReadAgain) ?? Template;
        migrate?.Invoke(this);
        AddMissingValues();
        AddMissing(root, Template);
        CopySoundSettings();
        changedMeanwhile.Clear();
        Save();
    }

    void ReadAgain()
    {
        var changes = changedMeanwhile.ToArray();
        Read();
        foreach (var change in changes) Change(change);
        if (xdocument_handling.Existing?.Holds(this) == true) xdocument_handling.OnLoadUser.Raise();
    }

    void Change(Action change)
    {
        change();
        CopySoundSettings();
        if (world.Files.IsUnread(File)) changedMeanwhile.Add(change);
        Save();
    }

    void Save() => world.Files.Write(File, Copy);

    Func<byte[]> Copy()
    {
        var copy = new XElement(root);
        return () => Encoding.UTF8.GetBytes(copy.ToString());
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
