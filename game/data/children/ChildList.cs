using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>"UserData.xml": the children in the order they were added, each with its file.</summary>
sealed class ChildList
{
    const string FileName = "UserData.xml";

    readonly DataFolder files;
    readonly Action whenReadAgain;
    readonly OrderedDictionary<string, string> fileByName = [];

    // What was done while the file couldn't be read.
    readonly List<Action> doneMeanwhile = [];

    /// <param name="whenReadAgain">Called when a list that couldn't be read has come, and has taken over what was done since.</param>
    public ChildList(DataFolder files, Action whenReadAgain)
    {
        (this.files, this.whenReadAgain) = (files, whenReadAgain);
        Read();
    }

    public IReadOnlyList<string> Names => fileByName.Keys;

    /// <summary>The current child according to the file as it was read.</summary>
    public string? MarkedActive { get; private set; }

    public string FileOf(string name) => fileByName[name];

    /// <summary>Null for a file that isn't listed.</summary>
    public string? NameOf(string file) => fileByName.FirstOrDefault(child => child.Value == file).Key;

    public bool Has(string name) => fileByName.ContainsKey(name);

    /// <summary>The file that a name not yet listed would get.</summary>
    public string FreeFileFor(string name) => ChildFiles.For(name, fileByName.Values);

    /// <summary>A kill may have left only the twin, when it was about to take the place of a file that was set aside.</summary>
    public bool IsThere(string file) => files.Exists(file) || files.Exists(DataFolder.Twin(file));

    /// <summary>A damaged one counts while its twin can be read, and so does one that can't be read just now.</summary>
    public bool IsDocument(string file) =>
        ChildFiles.IsAllowed(file) && (IsDocumentIn(file) || IsDocumentIn(DataFolder.Twin(file)));

    /// <summary>The file isn't listed, and holds the same document as that child's.</summary>
    public bool IsCopy(string file, string name) =>
        ChildFiles.IsAllowed(file) && NameOf(file) == null && files.ReadText(file) is { } text
        && text == files.ReadText(FileOf(name)) && ChildDocument.Parse(text) != null;

    /// <summary>
    /// What renames that were cut short have left: a list that is made again would take each for one more child. A copy that the
    /// family has made has no twin, and stays.
    /// </summary>
    public List<string> FindLeftCopies() => [.. files.Names(ChildFiles.Ending)
        .Where(file => files.Exists(DataFolder.Twin(file)) && Names.Any(name => IsCopy(file, name)))];

    /// <summary>Deletes a document that is no longer listed, and the picture beside it, once the stored list no longer names it.</summary>
    public void Discard(string file) => Do(() =>
    {
        if (files.IsUnread(FileName)) return;
        files.Delete(file);
        if (files.Exists(ChildFiles.PictureBeside(file))) files.Delete(ChildFiles.PictureBeside(file));
    });

    public void Add(string name, string file) => Do(() => fileByName.TryAdd(name, file));

    public void Rename(string oldName, string name, string file)
    {
        var oldFile = FileOf(oldName);
        Do(() =>
        {
            if (NameOf(oldFile) is { } listed && !Has(name)) fileByName.SetAt(fileByName.IndexOf(listed), name, file);
        });
    }

    public void Remove(string name)
    {
        var file = FileOf(name);
        Do(() =>
        {
            if (NameOf(file) is { } listed) fileByName.Remove(listed);
        });
    }

    public void Save(string current) => Do(() =>
    {
        var root = XMLParser.Packaged("xml/UserData", "UserData");
        foreach (var (name, file) in fileByName)
        {
            root.Add(new XElement("StudentName", new XAttribute("Name", name), new XAttribute("IsActive", name == current),
                file == name + ChildFiles.Ending ? null : new XAttribute("File", file)));
        }
        files.Write(FileName, root.ToString());
    });

    void Do(Action step)
    {
        step();
        if (files.IsUnread(FileName)) doneMeanwhile.Add(step);
    }

    void Read()
    {
        fileByName.Clear();
        var isIntact = Parse(files.ReadText(FileName)) != null;
        foreach (var entry in files.Recover(FileName, Parse, ReadAgain)?.Elements("StudentName") ?? [])
        {
            var (name, file) = (entry.Text("Name"), entry.Text("File"));
            if (!ChildFiles.IsAllowed(file) || fileByName.ContainsValue(file)) file = FormerFileOf(name);
            // An older twin may still name a child that has been renamed or deleted since.
            if (name != "" && (isIntact || IsThere(file))) fileByName.TryAdd(name, file);
            if (Has(name) && entry.Text("IsActive") == "true") MarkedActive = name;
        }
        if (isIntact) return;
        foreach (var file in files.Names(ChildFiles.Ending).Except(fileByName.Values).Where(IsDocument).ToArray())
            fileByName.TryAdd(ChildFiles.NameIn(file), file);
    }

    void ReadAgain()
    {
        var steps = doneMeanwhile.ToArray();
        doneMeanwhile.Clear();
        Read();
        foreach (var step in steps) Do(step);
        whenReadAgain();
    }

    bool IsDocumentIn(string file) =>
        files.ReadText(file) is { } text ? ChildDocument.Parse(text) != null : files.Exists(file);

    // Older versions gave "Sam" and "sam" their plain names, where the system tells the two apart.
    string FormerFileOf(string name)
    {
        var plain = name + ChildFiles.Ending;
        return ChildFiles.IsAllowed(plain) && !fileByName.ContainsValue(plain) && files.Names().Contains(plain)
            ? plain
            : FreeFileFor(name);
    }

    static XElement? Parse(string? text) =>
        XMLParser.ParseXML(text) is { } root && root.Element("StudentName") != null ? root : null;
}
