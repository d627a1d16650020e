/*
 * Checks that changes are gathered in memory, written beside the frames, and not lost when
 * something cuts in. The constructor starts a store in background mode with Mia current at a score
 * of 3 and saves once, so tests begin with nothing waiting. After that, Save or Quit brings
 * changes to the disk, and a new store over the reopened folder shows what really arrived.
 */
using static Orlenta.Data.xdocument_handling;

namespace Orlenta.Tests;

/// <summary>The game saves beside its frames.</summary>
public sealed class SavingTests : IDisposable
{
    readonly ScratchFolder folder = new();
    readonly xdocument_handling store;

    public SavingTests()
    {
        BareStore.WithChildren(folder.Files, "Sam", "Mia");
        store = BareStore.Start(folder.Files, inBackground: true);
        Save();
    }

    [Fact]
    public void A_finished_word_is_one_write_for_each_file()
    {
        var writes = 0;
        for (var change = 0; change < 3; change++)
        {
            // The outer function counts how often content is collected. Three requests for one
            // name must be joined into one, so the count is 1 after Save.
            folder.Files.Write("Zoe.xml", () =>
            {
                writes++;
                return () => [];
            });
        }
        var before = File.ReadAllText(folder["Mia.xml"]);
        StudentData[ChildScore.Learning]++;
        StudentData.CollectWord("cat");
        StudentData.AddToReport("cat", "Spelling");
        // No step has run since the changes, so the file must still be the old one.
        Assert.Equal(before, File.ReadAllText(folder["Mia.xml"]));
        Save();
        Assert.Equal(1, writes);
        Assert.Contains("\"cat\"", File.ReadAllText(folder["Mia.xml"]));
    }

    [Theory, InlineData("rename"), InlineData("delete"), InlineData("quit")]
    public void What_was_reached_just_before_is_kept(string act)
    {
        StudentData[ChildScore.FinalScore]++;
        if (act == "rename") store.Rename("Mia", "Zoe");
        if (act == "delete") store.OnDeleteXml("Sam");
        // One point before the act and one after it: 3 + 1 + 1 = 5 shows that neither was lost,
        // under the new name either.
        StudentData[ChildScore.FinalScore]++;
        if (act == "quit") store.World.Quit();
        else Save();
        var expected = act switch
        {
            "rename" => "Child 1=1, Sam=2, Zoe=5",
            "delete" => "Child 1=1, Mia=5",
            _ => "Child 1=1, Sam=2, Mia=5",
        };
        Assert.Equal(expected, BareStore.Start(folder.Reopen()).Everybody());
    }

    [LinuxFact]
    public void What_still_waits_to_be_saved_counts_for_more_than_a_file_that_cannot_be_read_any_more()
    {
        File.Delete(folder["Mia.xml"]);
        // A link to itself cannot be read, so coming back to Mia has to use the waiting 3 + 1 = 4
        // and not the disk.
        File.CreateSymbolicLink(folder["Mia.xml"], folder["Mia.xml"]);
        StudentData[ChildScore.FinalScore]++;
        store.SwitchTo("Sam");
        store.SwitchTo("Mia");
        Save();
        Assert.Equal("Child 1=1, Sam=2, Mia=4", BareStore.Start(folder.Reopen()).Everybody());
    }

    [Fact]
    public void What_is_reached_is_saved_although_every_frame_breaks_off()
    {
        var before = File.ReadAllText(folder["Mia.xml"]);
        StudentData[ChildScore.FinalScore]++;
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // The callback makes this very step throw, yet the write has to get through within ten
            // seconds.
            store.World.After(0, Clock.Real, () => throw new InvalidOperationException());
            Assert.Throws<InvalidOperationException>(() => store.World.Step());
            return File.ReadAllText(folder["Mia.xml"]) != before;
        }, TimeSpan.FromSeconds(10)));
    }

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The step has to come first: it passes the changes on, and Flush then sees them written.
    /// </summary>
    void Save()
    {
        store.World.Step();
        folder.Files.Flush();
    }
}
