namespace Orlenta.Tests;

/// <summary>What the program complains of while it goes on: slips in files that stop no screen from opening, for example.</summary>
static class Complaints
{
    static readonly AsyncLocal<List<string>?> heard = new();

    static Complaints() => Log.Complained += text => heard.Value?.Add(text);

    /// <summary>All warnings and errors from now on that come from this test.</summary>
    public static List<string> Heard() => heard.Value = [];
}
