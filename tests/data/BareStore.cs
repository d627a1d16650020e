namespace Orlenta.Tests;

/// <summary>The store alone in a world. Starting it again on the same folder plays a restart.</summary>
static class BareStore
{
    public static xdocument_handling Start(DataFolder? files = null, bool inBackground = false) =>
        new World(new WorldSetup { Files = files, WorksInBackground = inBackground }).Make("Data").Add<xdocument_handling>();

    /// <summary>"Child 1" and the others, who have finished 1, 2, 3… words. The last one is current.</summary>
    public static xdocument_handling WithChildren(DataFolder files, params string[] others)
    {
        var store = Start(files);
        xdocument_handling.StudentData[ChildScore.FinalScore] = 1;
        foreach (var name in others)
        {
            store.CreateNewStudent(name);
            xdocument_handling.StudentData[ChildScore.FinalScore] = store.Names.Count;
        }
        return store;
    }

    /// <summary>Each listed child with its finished words, such as "Child 1=1, Sam=2".</summary>
    public static string Everybody(this xdocument_handling store) => string.Join(", ", store.Names.ToArray().Select(name =>
    {
        store.SwitchTo(name);
        return $"{name}={xdocument_handling.StudentData[ChildScore.FinalScore]}";
    }));
}
