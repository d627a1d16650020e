/*
 * Puts shell scripts named lp, lpstat and xdg-open at the front of PATH and checks which of them
 * the platform runs, with what arguments, and what it answers. The constructor installs all three
 * as scripts that fail; a test replaces those it needs before it calls the platform. Each script
 * adds its name and arguments to one file, which the tests read back through Calls. Dispose puts
 * the old PATH back before it disposes of the folder.
 */
using System.Runtime.Versioning;

namespace Orlenta.Tests;

/// <summary>The real platform, with scripts in place of the system's programs. Each notes how it was called.</summary>
[SupportedOSPlatform("linux")]
// Alone, because they change the search path of the whole process.
[Collection(nameof(DesktopPlatformTests)), CollectionDefinition(nameof(DesktopPlatformTests), DisableParallelization = true)]
public sealed class DesktopPlatformTests : IDisposable
{
    readonly ScratchFolder folder = new();
    readonly DesktopPlatform platform = new(new DataFolder());
    /// <summary>
    /// Field initialisers run before the constructor's body, so this is still the path without the
    /// scripts' folder.
    /// </summary>
    readonly string? path = Environment.GetEnvironmentVariable("PATH");
    readonly string picture;

    public DesktopPlatformTests()
    {
        // The space, the $(a) and the semicolon would be split or expanded if the path went
        // through a shell unquoted, and the noted call would differ.
        folder.Put("Zoë $(a); b.jpg", "picture");
        picture = folder["Zoë $(a); b.jpg"];
        // The old path stays behind the folder because the scripts themselves need programs such
        // as sleep.
        Environment.SetEnvironmentVariable("PATH", $"{folder.Location}:{path}");
        foreach (var program in (string[])["lp", "lpstat", "xdg-open"]) Fake(program, "exit 1");
    }

    string[] Calls => File.Exists(folder["calls"]) ? File.ReadAllLines(folder["calls"]) : [];
    string Job => $"[-t][Orlenta Certificate][-o][fit-to-page][-o][landscape][{picture}]";

    public void Dispose()
    {
        Environment.SetEnvironmentVariable("PATH", path);
        folder.Dispose();
    }

    [LinuxFact]
    public async Task Links_mails_and_folders_go_to_the_opener_as_one_argument()
    {
        Fake("xdg-open", "exit 0");
        Assert.True(await platform.OpenLink("https://example.com/a b?c=1&d=2"));
        // The line break and the &bcc= must arrive encoded as %0A and %26bcc%3D, or the text of
        // the mail could add a field of its own.
        Assert.True(await platform.WriteMail("", "A & B", "Zoë\n&bcc=x"));
        Assert.True(await platform.ShowInFolder(picture));
        foreach (var refused in (string[])["file:///etc/passwd", ""]) Assert.False(await platform.OpenLink(refused));
        Assert.False(await platform.ShowInFolder(folder["none"]));
        // Each script writes its note in a process of its own, so the lines may come late and in
        // any order. Equivalent ignores the order, while strict fails on an extra line.
        SpinWait.SpinUntil(() => Calls.Length == 3, 30_000);
        Assert.Equivalent((string[])
        [
            "xdg-open[https://example.com/a%20b?c=1&d=2]",
            "xdg-open[mailto:?subject=A%20%26%20B&body=Zo%C3%AB%0A%26bcc%3Dx]",
            $"xdg-open[{folder.Location}]",
        ], Calls, strict: true);
    }

    // One that looks for a browser everywhere takes its time.
    [LinuxFact]
    public async Task An_opener_that_finds_no_browser_is_a_refusal()
    {
        Fake("xdg-open", "sleep 0.8; exit 3");
        Assert.False(await platform.OpenLink("https://example.com"));
    }

    [LinuxFact]
    public async Task A_print_fills_the_printers_own_paper_and_ends_when_the_spooler_has_it()
    {
        // The script notes its call at once and "taken" 0.2 seconds later. Finding both right
        // after Print returns shows that Print waited for lp to end.
        Fake("lp", $"sleep 0.2; echo taken >> '{folder["calls"]}'");
        Assert.Equal(Printed.Sent, await Print());
        Assert.Equal([$"lp{Job}", "taken"], Calls);
    }

    [LinuxFact]
    public async Task Without_a_default_printer_the_only_one_is_taken()
    {
        // Succeeds only if the first argument is -d, so Sent can come only from a call that names
        // a printer.
        Fake("lp", "test \"$1\" = -d");
        Fake("lpstat", "echo Attic");
        Assert.Equal(Printed.Sent, await Print());
        Assert.Equal($"lp[-d][Attic]{Job}", Calls[^1]);
    }

    [LinuxFact]
    public async Task Among_several_printers_the_viewer_shows_the_picture()
    {
        // lp still fails as the constructor left it, and two names leave no single printer to
        // choose.
        Fake("lpstat", "echo Attic; echo Office");
        Fake("xdg-open", "exit 0");
        Assert.Equal(Printed.Shown, await Print());
        Assert.Equal($"xdg-open[{picture}]", Calls[^1]);
    }

    [LinuxFact]
    public async Task A_spooler_that_never_answers_is_ended_and_the_viewer_shows_the_picture()
    {
        // The script starts sleep as a child, writes down the child's process number and waits, so
        // lp hangs far beyond the 2 seconds of TimeToSpool.
        Fake("lp", $"sleep 600 & echo $! > '{folder["helper"]}'; wait");
        Fake("xdg-open", "exit 0");
        Assert.Equal(Printed.Shown, await Print(new(new DataFolder()) { TimeToSpool = TimeSpan.FromSeconds(2) }));
        Assert.Equal([$"lp{Job}", $"xdg-open[{picture}]"], Calls);
        var commandLine = $"/proc/{File.ReadAllText(folder["helper"]).Trim()}/cmdline";
        // A process that has ended has no folder in /proc or, until its parent collects it, an
        // empty cmdline. Looking at the child and not at lp shows that the helpers of the script
        // were ended too.
        Assert.True(SpinWait.SpinUntil(() => !File.Exists(commandLine) || File.ReadAllText(commandLine) == "", 5000));
    }

    [LinuxFact]
    public async Task With_neither_printer_nor_viewer_a_print_fails() => Assert.Equal(Printed.Failed, await Print());

    Task<Printed> Print(DesktopPlatform? other = null) => (other ?? platform).Print(picture, "Orlenta Certificate", landscape: true);

    /// <summary>
    /// Writes an executable script that notes its call before it does the deed. The inner printf
    /// repeats its format for each argument, so lp with -d and Attic notes "lp[-d][Attic]", and an
    /// argument that was split would show as two brackets.
    /// </summary>
    void Fake(string program, string deed)
    {
        folder.Put(program, $"#!/bin/sh\nprintf '%s\\n' \"{program}$(printf '[%s]' \"$@\")\" >> '{folder["calls"]}'\n{deed}\n");
        File.SetUnixFileMode(folder[program], UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
