using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>Linux, Windows and macOS. Programs are started with a list of arguments, never through a command line.</summary>
public sealed class DesktopPlatform(DataFolder data) : IPlatform
{
    const long Megabyte = 1024 * 1024;

    // Another program opens the file some time after it was started, and doesn't say when.
    static readonly TimeSpan TimeToOpen = TimeSpan.FromSeconds(30);
    static readonly Lazy<HttpClient> Http = new(() => new HttpClient());

    public bool IsOnline => NetworkInterface.GetIsNetworkAvailable();

    public long FreeMegabytes
    {
        get
        {
            long free = 0;
            Disk.Try(() => free = new DriveInfo(data.Location ?? AppContext.BaseDirectory).AvailableFreeSpace);
            return free / Megabyte;
        }
    }

    public string Region => CultureInfo.CurrentCulture.Name.Contains('-') ? RegionInfo.CurrentRegion.TwoLetterISORegionName : "";
    public string Language =>
        CultureInfo.CurrentUICulture.Name == "" ? "en" : CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
    public DateTime Now => DateTime.Now;

    public bool OpenLink(string address) => Links.Web(address) is { } link && Open(link.AbsoluteUri);

    public bool WriteMail(string to, string subject, string body) => Open(
        $"mailto:{Uri.EscapeDataString(to).Replace("%40", "@")}"
        + $"?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    public bool ShowInFolder(string file)
    {
        if (!File.Exists(file)) return false;
        file = Path.GetFullPath(file);
        if (OperatingSystem.IsWindows()) return Launch(new("explorer.exe", ["/select,", file]));
        return OperatingSystem.IsMacOS() ? Launch(new("open", ["-R", file])) : Open(Path.GetDirectoryName(file)!);
    }

    public bool CopyText(string text)
    {
        // The window library has loaded SDL, but offers no way to its clipboard.
        var name =
            OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        return NativeLibrary.TryLoad(name, typeof(DesktopPlatform).Assembly, null, out var sdl)
            && NativeLibrary.TryGetExport(sdl, "SDL_SetClipboardText", out var function)
            && Marshal.GetDelegateForFunctionPointer<SetClipboardText>(function)(text) == 0;
    }

    public async Task<bool> Print(string file, string title, bool landscape)
    {
        if (!File.Exists(file)) return false;
        file = Path.GetFullPath(file);
        string[] turned = landscape ? ["-o", "landscape"] : [];
        // Without a printer lp fails, and the viewer takes over.
        if (!OperatingSystem.IsWindows() && await Succeeds(new("lp", ["-t", title, "-o", "fit-to-page", .. turned, file])))
            return true;
        var isPrinting = OperatingSystem.IsWindows() && Launch(new(file) { UseShellExecute = true, Verb = "print" });
        if (!isPrinting && !Open(file)) return false;
        await Task.Delay(TimeToOpen);
        return true;
    }

    public async Task<(Stream Content, long? Length)> Fetch(Uri address, CancellationToken stop)
    {
        if (address.Scheme != Uri.UriSchemeHttps) throw new HttpRequestException($"{address} is not an https address.");
        var answer =
            (await Http.Value.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, stop)).EnsureSuccessStatusCode();
        return (await answer.Content.ReadAsStreamAsync(stop), answer.Content.Headers.ContentLength);
    }

    static bool Open(string target) => Launch(OperatingSystem.IsWindows()
        ? new(target) { UseShellExecute = true }
        : new(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [target]));

    static bool Launch(ProcessStartInfo program)
    {
        try
        {
            Process.Start(program)?.Dispose();
            return true;
        }
        catch (Win32Exception missing)
        {
            Log.Warning(missing.Message);
            return false;
        }
    }

    static async Task<bool> Succeeds(ProcessStartInfo program)
    {
        try
        {
            using var process = Process.Start(program)!;
            await process.WaitForExitAsync();
            return process.ExitCode == 0;
        }
        catch (Win32Exception) { return false; }
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate int SetClipboardText([MarshalAs(UnmanagedType.LPUTF8Str)] string text);
}
