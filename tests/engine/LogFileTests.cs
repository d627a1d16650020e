/*
 * Checks that a log keeps its newest text within a fixed size over several runs, and that a log
 * which cannot be written throws nothing.
 */
namespace Orlenta.Tests;

public class LogFileTests
{
    [Fact]
    public void It_keeps_the_newest_lines_and_stays_small()
    {
        using var folder = new ScratchFolder();
        // Each run opens the log anew and adds over 100,000 characters, then one line of a
        // million. All files of the folder together may still hold no more than 66,000 bytes.
        for (var run = 1; run <= 3; run++)
        {
            var log = new LogFile(folder["data/log.txt"]);
            for (var line = 1; line <= 1000; line++) log.Add($"{run}:{line} {new string('x', 100)}");
            log.Add($"{run} ends with {new string('x', 1_000_000)}");
        }
        Assert.Contains("3 ends with", File.ReadAllText(folder["data/log.txt"]));
        Assert.InRange(Directory.GetFiles(folder["data"]).Sum(file => new FileInfo(file).Length), 1, 66_000);
    }

    [Fact]
    public void A_place_that_refuses_it_stops_nobody()
    {
        using var folder = new ScratchFolder();
        // A file called data stands where the log needs a folder, so the folder cannot be made.
        // The test passes if neither the constructor nor Add throws.
        folder.Put("data", "a file where the folder should be");
        new LogFile(folder["data/log.txt"]).Add("lost");
    }
}
