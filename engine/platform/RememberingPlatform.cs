namespace Orlenta.Engine;

/// <summary>A machine for tests: it answers what it is told and only remembers what it was asked to do.</summary>
public sealed class RememberingPlatform : IPlatform
{
    public bool IsOnline { get; set; } = true;
    public bool HasBrowser { get; set; } = true;
    public bool RefusesPosts { get; set; }
    public long FreeMegabytes { get; set; } = 10_000;

    /// <summary>What the disk says of all its files, as one that OneDrive keeps does.</summary>
    public FileAttributes DiskAttributes { get; set; }

    public string SystemName => "Test";
    public string Region { get; set; } = "US";
    public string Language { get; set; } = "en";
    public DateTime Now { get; set; } = new(2024, 3, 5, 14, 30, 0);

    public string StartLink { get; set; } = "";

    public List<string> OpenedLinks { get; } = [];
    public List<(string To, string Subject, string Body)> Mails { get; } = [];
    public List<string> ShownFiles { get; } = [];
    public List<string> CopiedTexts { get; } = [];
    public List<int> Vibrations { get; } = [];
    public List<(string File, string Title, bool Landscape)> Prints { get; } = [];

    /// <summary>Whatever was handed to the system or sent away.</summary>
    public int Deeds => OpenedLinks.Count + Mails.Count + ShownFiles.Count + CopiedTexts.Count + Prints.Count + Posts.Count;

    /// <summary>Links, mails, folders and posts are answered when this has ended.</summary>
    public Task Pause { get; set; } = Task.CompletedTask;

    /// <summary>How a print ends, and when.</summary>
    public Task<Printed> PrintEnd { get; set; } = Task.FromResult(Printed.Sent);

    public List<(string Address, IReadOnlyDictionary<string, string> Fields)> Posts { get; } = [];

    /// <summary>The store's window for a rating, if it has one.</summary>
    public Func<Task>? Review { get; set; }

    /// <summary>What can be fetched, by address.</summary>
    public Dictionary<string, Func<Stream>> Web { get; } = [];

    public FileAttributes AttributesOf(FileSystemInfo entry) => entry.Attributes | DiskAttributes;

    public Task<bool> OpenLink(string address) =>
        Answer(HasBrowser && Links.Web(address) != null && Remember(OpenedLinks, address));

    public Task<bool> WriteMail(string to, string subject, string body) => Answer(Remember(Mails, (to, subject, body)));
    public Task<bool> ShowInFolder(string file) => Answer(Remember(ShownFiles, file));
    public bool CopyText(string text) => Remember(CopiedTexts, text);
    public bool Vibrate(int milliseconds) => Remember(Vibrations, milliseconds);
    public Task<Func<Task>?> RequestReview() => Task.FromResult(Review);

    public Task<Printed> Print(string file, string title, bool landscape)
    {
        Prints.Add((file, title, landscape));
        return PrintEnd;
    }

    public Task<(Stream Content, long? Length)> Fetch(Uri address, CancellationToken stop) =>
        IsOnline && Web.GetValueOrDefault(address.AbsoluteUri)?.Invoke() is { } content
            ? Task.FromResult<(Stream, long?)>((content, content.Length))
            : Task.FromException<(Stream, long?)>(new HttpRequestException($"Nothing answers at {address}."));

    public Task<bool> Post(string address, IReadOnlyDictionary<string, string> fields) =>
        Answer(IsOnline && !RefusesPosts && Remember(Posts, (address, fields)));

    async Task<bool> Answer(bool isDone)
    {
        await Pause;
        return isDone;
    }

    static bool Remember<T>(List<T> deeds, T deed)
    {
        deeds.Add(deed);
        return true;
    }
}
