using System.Globalization;
using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>Everything that belongs to one child. Every change is saved as it is made.</summary>
public sealed partial class ChildDocument
{
    readonly World world;
    readonly Action<ChildDocument>? migrate;
    XElement root = null!;

    ChildDocument(World world, string file, Action<ChildDocument>? migrate) =>
        (this.world, File, this.migrate) = (world, file, migrate);

    /// <summary>Its name in the data folder.</summary>
    public string File { get; private set; }

    public bool this[ChildFlag flag]
    {
        get => Read(flag.Entry) == flag.WordFor(true);
        set
        {
            Change(() => Put(flag.Entry, flag.WordFor(value)));
            if (xdocument_handling.Existing?.Holds(this) == true) xdocument_handling.OnSwitched.Raise(flag);
        }
    }

    public int this[ChildNumber number]
    {
        get => int.TryParse(Read(number.Entry), CultureInfo.InvariantCulture, out var stored) ? Math.Max(stored, 0) : 0;
        set
        {
            // What is counted goes on from whatever the document holds.
            if (value == this[number] + 1) Change(() => Count(number));
            else Change(() => Put(number, value));
        }
    }

    public string this[ChildText text]
    {
        get => Read(text.Entry);
        set => Change(() => Put(text.Entry, value));
    }

    string Read(ChildEntry entry) => At(entry.Branch).Element(entry.Name).Text(entry.Attribute);

    void Count(ChildNumber number) => Put(number, this[number] + 1);

    void Put(ChildNumber number, int value) => Put(number.Entry, value.ToString(CultureInfo.InvariantCulture));

    void Put(ChildEntry entry, string value) =>
        At([.. entry.Branch, entry.Name]).SetAttributeValue(entry.Attribute, XMLParser.Storable(value));

    // Music and sound stand twice in a document, and the settings hold.
    void CopySoundSettings()
    {
        Copy(ChildSetting.BackgroundSound, ChildPreference.MusicCopy);
        Copy(ChildSetting.LetterSound, ChildPreference.SoundCopy);

        void Copy(ChildFlag from, ChildFlag to) => Put(to.Entry, to.WordFor(this[from]));
    }

    // Old documents lack whole branches until they are brought up to date.
    XElement At(params ReadOnlySpan<string> path)
    {
        var branch = root;
        foreach (var name in path)
        {
            if (branch.Element(name) == null) branch.Add(new XElement(name));
            branch = branch.Element(name)!;
        }
        return branch;
    }
}
