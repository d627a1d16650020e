/*
 * Answers questions about the machine and does what leaves the program, by way of .NET, SDL or
 * another program. Links, mails, folders and prints become a start description, mostly from
 * Opener, whose success Programs.Start judges; outside Windows a print tries Spool first. Fetch
 * and Post share one HTTP client and refuse anything but https, where Fetch throws and Post
 * answers false.
 */
using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;

namespace Orlenta.Engine;

/// <summary>Linux, Windows and macOS.</summary>
public sealed class DesktopPlatform(DataFolder data) : IPlatform
{
    const long Megabyte = 1024 * 1024;

    static readonly TimeSpan timeToPost = TimeSpan.FromSeconds(20);

    static readonly Lazy<HttpClient> http = new(() => new HttpClient());

    public bool IsOnline => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>
    /// Whole megabytes, rounded down: 1.9 gives 1. If the data folder has no location, the
    /// program's own drive is measured.
    /// </summary>
    public long FreeMegabytes
    {
        get
        {
            long free = 0;
            Disk.Try(() => free = new DriveInfo(data.Location ?? AppContext.BaseDirectory).AvailableFreeSpace);
            return free / Megabyte;
        }
    }

    public string SystemName => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>For whoever starts the program and knows better than the system.</summary>
    public string? Country { get; init; }

    /// <summary>
    /// A culture name such as "en-US" carries a region; "en" and the invariant culture's empty name
    /// don't, hence the look for a hyphen.
    /// </summary>
    public string Region => Country
        ?? (CultureInfo.CurrentCulture.Name.Contains('-') ? RegionInfo.CurrentRegion.TwoLetterISORegionName : "");
    /// <summary>
    /// For the invariant culture .NET would answer "iv", which is no real language.
    /// </summary>
    public string Language =>
        CultureInfo.CurrentUICulture.Name == "" ? "en" : CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
    public DateTime Now => DateTime.Now;
    public string StartLink { get; init; } = "";

    /// <summary>How long the print service may take to accept a picture.</summary>
    public TimeSpan TimeToSpool { get; init; } = TimeSpan.FromSeconds(15);

    public FileAttributes AttributesOf(FileSystemInfo entry) => entry.Attributes;

    public Task<bool> OpenLink(string address) =>
        Links.Web(address) is { } link ? Programs.Start(Opener(link.AbsoluteUri)) : Task.FromResult(false);

    /// <summary>
    /// Escaping keeps an &amp; in the subject from starting a new field: "a &amp; b" becomes
    /// "a%20%26%20b". The @ of the address is put back.
    /// </summary>
    public Task<bool> WriteMail(string to, string subject, string body) => Programs.Start(Opener(
        $"mailto:{Uri.EscapeDataString(to).Replace("%40", "@")}"
        + $"?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}"));

    public Task<bool> ShowInFolder(string file)
    {
        if (!File.Exists(file)) return Task.FromResult(false);
        // A bare file name has an empty folder part, which would leave Opener nothing to open on
        // Linux.
        file = Path.GetFullPath(file);
        return Programs.Start(OperatingSystem.IsWindows() ? new("explorer.exe", ["/select,", file])
            : OperatingSystem.IsMacOS() ? new("open", ["-R", file])
            : Opener(Path.GetDirectoryName(file)!));
    }

    public bool CopyText(string text) => Sdl.SetClipboardText(text) == 0;

    /// <summary>A desktop has nothing that could.</summary>
    public bool Vibrate(int milliseconds) => false;

    public Task<Func<Task>?> RequestReview() => Task.FromResult<Func<Task>?>(null);

    /// <summary>
    /// Runs on the thread pool, as starting a program can block. Windows skips the spooler for the
    /// shell's print verb. What fails falls through to the viewer; both ways count as Shown, since
    /// nothing tells whether it was printed.
    /// </summary>
    public Task<Printed> Print(string file, string title, bool landscape) => Task.Run(async () =>
    {
        if (!File.Exists(file)) return Printed.Failed;
        file = Path.GetFullPath(file);
        if (!OperatingSystem.IsWindows() && await Spool(file, title, landscape)) return Printed.Sent;
        var isShown =
            (OperatingSystem.IsWindows() && await Programs.Start(new(file) { UseShellExecute = true, Verb = "print" }))
            || await Programs.Start(Opener(file));
        return isShown ? Printed.Shown : Printed.Failed;
    });

    /// <summary>
    /// Returns once the headers are in, while the body may still be arriving. The answer isn't
    /// disposed here, because the caller goes on reading its stream.
    /// </summary>
    public async Task<(Stream Content, long? Length)> Fetch(Uri address, CancellationToken stop)
    {
        if (address.Scheme != Uri.UriSchemeHttps) throw new HttpRequestException($"{address} is not an https address.");
        var answer =
            (await http.Value.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, stop)).EnsureSuccessStatusCode();
        return (await answer.Content.ReadAsStreamAsync(stop), answer.Content.Headers.ContentLength);
    }

    public async Task<bool> Post(string address, IReadOnlyDictionary<string, string> fields)
    {
        // An address that can't be parsed gives null, which differs from https too and ends here.
        if (Links.Web(address)?.Scheme != Uri.UriSchemeHttps) return false;
        try
        {
            // Running out of time surfaces as an OperationCanceledException and is handled below
            // like a failed connection.
            using var stop = new CancellationTokenSource(timeToPost);
            using var form = new HttpRequestMessage(HttpMethod.Post, address) { Content = new FormUrlEncodedContent(fields) };
            // Only its head counts: what follows may be of any length.
            using var answer = await http.Value.SendAsync(form, HttpCompletionOption.ResponseHeadersRead, stop.Token)
                .ConfigureAwait(false);
            return answer.IsSuccessStatusCode;
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException)
        {
            Log.Warning($"Nothing was sent to {address}: {fault.Message}");
            return false;
        }
    }

    static ProcessStartInfo Opener(string target) => OperatingSystem.IsWindows()
        ? new(target) { UseShellExecute = true }
        : new(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [target]);

    // To the default printer, else to the only one, on the paper it is set to. Among several a grown-up has to choose, in the viewer.
    async Task<bool> Spool(string file, string title, bool landscape)
    {
        string[] turned = landscape ? ["-o", "landscape"] : [];
        string[] job = ["-t", title, "-o", "fit-to-page", .. turned, file];
        // One allowance for up to three program runs together, not for each.
        using var stop = new CancellationTokenSource(TimeToSpool);
        try
        {
            // Null means missing or failed; empty output is still a success.
            if (await Programs.Run(stop.Token, "lp", job) != null) return true;
            // One name per line. With none or several the list pattern below fails, and Print goes
            // on to the viewer.
            var printers = (await Programs.Run(stop.Token, "lpstat", "-e"))?.Split('\n', StringSplitOptions.RemoveEmptyEntries);
            return printers is [var only] && await Programs.Run(stop.Token, "lp", ["-d", only, .. job]) != null;
        }
        catch (OperationCanceledException)
        {
            Log.Warning("The print service doesn't answer.");
            return false;
        }
    }
}
