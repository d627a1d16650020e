namespace Orlenta.Engine;

/// <summary>Everything that leaves the program or is asked of the machine. False means that nothing happened.</summary>
public interface IPlatform
{
    /// <summary>A network interface is up.</summary>
    bool IsOnline { get; }

    /// <summary>On the drive with the data folder.</summary>
    long FreeMegabytes { get; }

    /// <summary>What the disk tells of a file or folder.</summary>
    FileAttributes AttributesOf(FileSystemInfo entry);

    /// <summary>Such as "Linux".</summary>
    string SystemName { get; }

    /// <summary>Two capitals, such as "US"; empty when the system names none.</summary>
    string Region { get; }

    /// <summary>Two small letters, such as "en".</summary>
    string Language { get; }

    /// <summary>Local date and time.</summary>
    DateTime Now { get; }

    /// <summary>The link by which the program was started; empty without one.</summary>
    string StartLink { get; }

    /// <summary>Opens an http or https address in the browser, and no other kind.</summary>
    Task<bool> OpenLink(string address);

    /// <summary>Opens the mail program with a new message.</summary>
    Task<bool> WriteMail(string to, string subject, string body);

    Task<bool> ShowInFolder(string file);

    bool CopyText(string text);

    bool Vibrate(int milliseconds);

    /// <summary>Prepares the store's own window for a rating. Calling the result shows it; null where there is none.</summary>
    Task<Func<Task>?> RequestReview();

    /// <summary>Hands a picture to the print service. Another program may read the file a little later.</summary>
    Task<Printed> Print(string file, string title, bool landscape);

    /// <summary>Opens an https address for reading. The length is null when the server doesn't tell it.</summary>
    Task<(Stream Content, long? Length)> Fetch(Uri address, CancellationToken stop);

    /// <summary>Sends a form to an https address. False when it didn't arrive.</summary>
    Task<bool> Post(string address, IReadOnlyDictionary<string, string> fields);
}
