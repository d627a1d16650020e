using System.Diagnostics;
using static Orlenta.Data.xdocument_handling;

namespace Orlenta.Tests;

public class KilledProgramTests
{
    const int Kills = 12;

    [Theory, InlineData(1), InlineData(EndlessSaver.Frames)]
    public void Killed_in_the_middle_of_saves_it_loses_the_last_change_at_most(int unsaved)
    {
        using var folder = new ScratchFolder();
        using (var files = DataFolder.Open(folder.Location)!) BareStore.WithChildren(files, "Sam");
        var sibling = File.ReadAllText(folder["Child 1.xml"]);

        for (var kill = 0; kill < Kills; kill++)
        {
            var saved = KillAfter(saves: 3 + kill, TimeSpan.FromMicroseconds(370 * kill), folder.Location, $"{unsaved}");
            using var files = DataFolder.Open(folder.Location)!;
            var store = BareStore.Start(files);
            Assert.InRange(StudentData[ChildScore.FinalScore], saved, saved + unsaved);
            Assert.StartsWith("Sam", store.CurrentName);
            Assert.Equal(["Child 1", store.CurrentName], store.Names);
            Assert.Empty(files.Names(".aside"));
            Assert.Equal(sibling, files.ReadText("Child 1.xml"));
        }
    }

    /// <summary>The last score that the program had reported as saved.</summary>
    static int KillAfter(int saves, TimeSpan more, params string[] arguments)
    {
        var dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        using var program = Process.Start(
            new ProcessStartInfo(dotnet, [typeof(EndlessSaver).Assembly.Location, .. arguments]) { RedirectStandardOutput = true })!;
        var reports = Enumerable.Range(0, saves).Select(_ => program.StandardOutput.ReadLine()!).ToList();
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < more;) Thread.SpinWait(10);
        Assert.False(program.HasExited);
        program.Kill();
        program.WaitForExit();
        reports.AddRange(program.StandardOutput.ReadToEnd().Split('\n').SkipLast(1));
        return int.Parse(reports[^1]);
    }
}

/// <summary>
/// The program that gets killed: it scores and renames its current child until then. It reports every score, or saves beside
/// its frames and reports after some of them what is on the disk.
/// </summary>
static class EndlessSaver
{
    public const int Frames = 3;

    static void Main(string[] arguments)
    {
        using var files = DataFolder.Open(arguments[0]);
        var changes = int.Parse(arguments[1]);
        var store = BareStore.Start(files, inBackground: changes == Frames);
        // A minute is its limit, should the test die first.
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalMinutes < 1;)
        {
            var score = ++StudentData[ChildScore.FinalScore];
            if (changes == Frames) store.World.Step();
            if (score % changes == 0 && files!.Flush()) Console.WriteLine(score);
            if (score % 2 == 0) store.Rename(store.CurrentName, $"Sam {score}");
        }
    }
}
