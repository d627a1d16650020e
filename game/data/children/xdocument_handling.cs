namespace Orlenta.Data;

/// <summary>The store of the children's data: who they are, who is playing, and that child's document.</summary>
public sealed class xdocument_handling : Singleton<xdocument_handling>
{
    public const int CurrentGameVersionCode = 52;

    const string FirstChild = "Child 1";
    const float AnnouncementDelay = 0.6f;

    /// <summary>A moment after a child's document was loaded: at the start and after every change of child.</summary>
    public static readonly PerWorldEvent OnLoadUser = new();

    /// <summary>A yes or no of the current child was set, also to the value it had.</summary>
    public static readonly PerWorldEvent<ChildFlag> OnSwitched = new();

    // Those whose files can't be read yet: they hold what is to be carried over.
    readonly List<ChildDocument> unread = [];

    ChildList children = null!;
    ChildDocument current = null!;

    /// <summary>The current child's document. Ask for it each time: it is another one after a change of child.</summary>
    public static ChildDocument StudentData => Instance.current;

    public string CurrentName { get; private set; } = "";

    /// <summary>The file for what is printed or shared of the current child. It goes with her.</summary>
    public string CurrentPicture => ChildFiles.PictureBeside(children.FileOf(CurrentName));

    /// <summary>In the order they were added.</summary>
    public IReadOnlyList<string> Names => children.Names;

    internal bool Holds(ChildDocument document) => document == current;

    public bool IsStudentAddAlready(string name) => children.Has(name);

    /// <summary>Makes a listed child the current one.</summary>
    public void SwitchTo(string name)
    {
        current = Load(name);
        NameCurrent(name);
        CancelCalls(nameof(OnFireLoadUserEvent));
        CallIn(nameof(OnFireLoadUserEvent), AnnouncementDelay);
    }

    /// <summary>Adds a child with a fresh document and makes it the current one.</summary>
    public void CreateNewStudent(string name)
    {
        if (children.Has(name)) return;
        children.Add(name, ClearedFileFor(name));
        SwitchTo(name);
    }

    /// <summary>The old file goes last, so that a stop at any step leaves the child with a document.</summary>
    public void Rename(string oldName, string name)
    {
        if (!children.Has(oldName) || children.Has(name)) return;
        var oldFile = children.FileOf(oldName);
        var document = DocumentOf(oldName);
        // What can't be read can't be copied, and keeps its file.
        var file = World.Files.IsUnread(oldFile) ? oldFile : ClearedFileFor(name);
        if (file != oldFile) document.CopyTo(file);
        children.Rename(oldName, name, file);
        NameCurrent(oldName == CurrentName ? name : CurrentName);
        if (file == oldFile) return;
        World.Files.Move(ChildFiles.PictureBeside(oldFile), ChildFiles.PictureBeside(file));
        children.Discard(oldFile);
    }

    /// <summary>Deletes a child, but never the only one.</summary>
    public void OnDeleteXml(string name)
    {
        if (!children.Has(name) || Names.Count < 2) return;
        var file = children.FileOf(name);
        children.Remove(name);
        if (name == CurrentName) SwitchTo(FirstWithDocument());
        else children.Save(CurrentName);
        children.Discard(file);
    }

    /// <summary>Lets a child begin her collection anew. All else of hers stays.</summary>
    public void DeleteXMLData(string name)
    {
        if (children.Has(name)) DocumentOf(name).ClearCollection();
    }

    protected override void Wake()
    {
        base.Wake();
        if (Device.CurrentChild.Value == "") BeginFirstRun();
        // Every desktop counts as a modern device.
        Device.SupportsVideo.Value = Device.IsModern.Value = true;

        children = new ChildList(World.Files, TakeOverList);
        var name = Listed(Device.CurrentChild.Value is { Length: > 0 } last ? last : children.MarkedActive ?? FirstChild);
        var copies = children.FindLeftCopies();
        PrepareDocuments(name);
        SwitchTo(name);
        copies.ForEach(children.Discard);
    }

    protected override void Quitting()
    {
        current.ClearCollectedWords();
        foreach (var name in Names.Where(name => name != CurrentName && HasDocument(name)))
            Load(name).ClearCollectedWords();
    }

    // A new family has nothing to be told as news.
    static void BeginFirstRun()
    {
        Device.DataVersion.Value = CurrentGameVersionCode;
        Device.IsNewUser.Value = Device.OpenedStickers.Value = true;
        Device.OpenedRhymes.Value = Device.OpenedSentences.Value = true;
    }

    void OnFireLoadUserEvent() => OnLoadUser.Raise();

    // The child to start with, given the one that played last.
    string Listed(string name)
    {
        if (children.Has(name)) return name;
        // A rename that was cut short has listed the new name, and left the same document under the old one.
        if (children.MarkedActive is { } renamed && children.IsCopy(children.FreeFileFor(name), renamed)) return renamed;
        if (!children.IsDocument(children.FreeFileFor(name)))
        {
            if (Names.Count > 0) return FirstWithDocument();
            name = FirstChild;
            Device.HasNamedChildren.Value = false;
        }
        children.Add(name, children.FreeFileFor(name));
        return name;
    }

    void PrepareDocuments(string currentName)
    {
        var migration = new Migration(World);
        foreach (var name in Names.Where(name => name == currentName || HasDocument(name)))
        {
            Load(name, child =>
            {
                if (name == currentName) migration.TakeOldData(child);
                migration.Update(child);
            }).ClearCollectedWords();
        }
        // One that can't be read just now is migrated at the next start.
        if (!Names.Any(name => World.Files.IsUnread(children.FileOf(name)))) migration.Finish(CurrentGameVersionCode);
    }

    ChildDocument DocumentOf(string name) => name == CurrentName ? current : Load(name);

    ChildDocument Load(string name, Action<ChildDocument>? migrate = null)
    {
        var file = children.FileOf(name);
        unread.RemoveAll(document => !World.Files.IsUnread(document.File));
        if (unread.Find(document => document.File == file) is { } waiting) return waiting;
        var loaded = ChildDocument.Load(World, file, migrate);
        if (World.Files.IsUnread(file)) unread.Add(loaded);
        return loaded;
    }

    bool HasDocument(string name) => children.IsThere(children.FileOf(name));

    string FirstWithDocument() => Names.FirstOrDefault(HasDocument, Names[0]);

    // The stored list may spell the current child differently from the one that was played with, or lack her.
    void TakeOverList()
    {
        if (children.NameOf(current.File) == null) children.Add(CurrentName, current.File);
        NameCurrent(children.NameOf(current.File) ?? CurrentName);
        OnLoadUser.Raise();
    }

    void NameCurrent(string name)
    {
        children.Save(CurrentName = name);
        Device.CurrentChild.Value = name;
    }

    // What lies there under that name belongs to no listed child, but may be somebody's all the same.
    string ClearedFileFor(string name)
    {
        var file = children.FreeFileFor(name);
        World.Files.SetAside(file);
        World.Files.SetAside(DataFolder.Twin(file));
        return file;
    }
}
