/*
 * Plays out who may write to a data folder and what happens while the disk refuses. An opened
 * DataFolder holds a claim, in-use or else in-use.2; without one it holds its writes back, and
 * Open gives null if another copy has the folder. The tests make a refusal with a link to itself,
 * a folder in the way, a lock or Refuse, whose returned action ends it. InAMoment takes such a
 * step after 0.1 seconds on another thread, while the test is already in the call it checks.
 */
using System.Diagnostics;

namespace Orlenta.Tests;

/// <summary>Who gets a folder, and what another program sees of it meanwhile.</summary>
public sealed class DataFolderTests : IDisposable
{
    readonly ScratchFolder folder = new();

    [Fact]
    public Task Of_two_copies_that_make_the_folder_at_the_same_moment_one_plays_and_saves() => StartPairs(_ => { });

    /// <summary>
    /// As a link to itself in-use can be opened by neither copy, so the two have to settle it
    /// without that file.
    /// </summary>
    [LinuxFact]
    public Task Of_two_copies_that_start_together_one_plays_and_saves_also_where_the_claim_cannot_be_read() => StartPairs(place =>
    {
        Directory.CreateDirectory(place);
        File.CreateSymbolicLink(Path.Combine(place, "in-use"), Path.Combine(place, "in-use"));
    });

    [Theory, InlineData("in-use"), InlineData("in-use.2")]
    public void A_scanner_that_looks_at_the_folder_for_a_moment_is_no_second_copy(string claim)
    {
        folder.Put(claim, "");
        var scanner = File.Open(folder[claim], FileMode.Open, FileAccess.Read, FileShare.None);
        // The scanner still has the claim when Files is asked for, so opening has to outwait it
        // instead of taking it for another copy.
        InAMoment(scanner.Dispose);
        Assert.False(folder.Files.IsReadOnly);
    }

    [LinuxTheory, InlineData(true), InlineData(false)]
    public async Task A_second_copy_stays_out_also_when_the_claim_was_refused_at_first(bool isSoonOver)
    {
        File.CreateSymbolicLink(folder["in-use"], folder["in-use"]);
        var end = isSoonOver ? InAMoment(() => File.Delete(folder["in-use"])) : Task.CompletedTask;
        Assert.False(folder.Files.IsReadOnly);
        await end;
        // The first claim is free now and a second copy could take it, but in-use.2, which the
        // first copy holds in this case, must keep it out.
        if (!isSoonOver) File.Delete(folder["in-use"]);
        Assert.Null(DataFolder.Open(folder.Location));
        Assert.Equal(isSoonOver, !File.Exists(folder["in-use.2"]));
    }

    [LinuxFact]
    public void A_copy_that_was_let_at_no_claim_at_the_start_saves_as_soon_as_it_is()
    {
        string[] claims = ["in-use", "in-use.2"];
        foreach (var claim in claims) folder.Put(claim, "");
        // ToArray makes the refusals happen now, since Select alone would put them off until the
        // loop below.
        var ends = claims.Select(folder.Refuse).ToArray();
        folder.Files.Write("Sam.xml", "late");
        Assert.False(File.Exists(folder["Sam.xml"]));
        foreach (var end in ends) end();
        // Flush has to get a claim first and can then write what was held back.
        Assert.True(folder.Files.Flush());
        Assert.Equal("late", File.ReadAllText(folder["Sam.xml"]));
        Assert.Null(DataFolder.Open(folder.Location));
    }

    [LinuxFact]
    public void A_folder_that_went_away_before_its_claim_was_let_go_is_not_begun_anew()
    {
        string[] claims = ["in-use", "in-use.2"];
        foreach (var file in (string[])[.. claims, "Sam.xml"]) folder.Put(file, "healthy");
        var ends = claims.Select(folder.Refuse).ToArray();
        var files = folder.Files;
        using (var elsewhere = new ScratchFolder())
        {
            Directory.Move(folder.Location, elsewhere["data"]);
            // The folder is away, so a missing file does not show that Sam has no document. A
            // write that follows from this null must not replace the healthy one.
            Assert.Null(files.Recover("Sam.xml", text => text));
            Directory.Move(elsewhere["data"], folder.Location);
        }
        foreach (var end in ends) end();
        files.Write("Sam.xml", "begun anew");
        Assert.Equal("healthy", File.ReadAllText(folder["Sam.xml"]));
    }

    [LinuxFact]
    public void A_file_that_is_refused_for_a_moment_does_not_give_way_to_an_older_twin()
    {
        folder.Files.Write("Sam.xml", "newest");
        // Put after Write, so that the twin is behind the file.
        folder.Put(DataFolder.Twin("Sam.xml"), "older");
        // Refuse itself runs at once, and just the action it returns waits the 0.1 seconds.
        InAMoment(folder.Refuse("Sam.xml"));
        Assert.Equal("newest", folder.Files.Recover("Sam.xml", text => text));
    }

    [LinuxFact]
    public void A_file_that_is_refused_outlasts_a_damaged_twin_also_while_the_game_ends()
    {
        folder.Files.Write("Sam.xml", "healthy");
        folder.Put(DataFolder.Twin("Sam.xml"), "damaged");
        string? found = null;
        var end = folder.Refuse("Sam.xml");
        // The answer is null for now, and the last argument is called once the file can be read.
        // Here it asks again, and found gets the text.
        Assert.Null(Recover());
        InAMoment(end);
        // No frame runs in this test, so Finish has to see to the waiting call itself.
        folder.Files.Finish();
        Assert.Equal("healthy", found);

        string? Recover() =>
            folder.Files.Recover("Sam.xml", text => text == "damaged" ? null : text, () => found = Recover());
    }

    [LinuxFact]
    public void A_disk_that_takes_long_to_answer_holds_up_no_frame_and_is_still_heard()
    {
        var isRead = false;
        var files = folder.Files;
        files.WritesBesideFrames = true;
        folder.Put("Sam.xml", "");
        folder.Refuse("Sam.xml");
        files.Recover("Sam.xml", text => text, () => isRead = true);
        File.Delete(folder["Sam.xml"]);
        // Whoever opens a pipe to read it waits until somebody writes.
        using (var program = Process.Start("mkfifo", [folder["Sam.xml"]])) program.WaitForExit();
        InAMoment(() => File.WriteAllText(folder["Sam.xml"], "late"));
        // Time enough for another try, which meets the pipe. A read within the frame would hold
        // Step up until the text had come.
        files.Step(1);
        Assert.False(isRead);
        // Step(0) lets no time pass but still hands over an answer that has arrived.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            files.Step(0);
            return isRead;
        }, TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public void A_step_that_is_refused_only_after_long_is_not_tried_again()
    {
        var tries = 0;
        // Insist repeats a refused step for a limited time, and a single try of 0.6 seconds uses
        // that up.
        Assert.False(Disk.Insist(() =>
        {
            tries++;
            Thread.Sleep(TimeSpan.FromSeconds(0.6));
            return false;
        }));
        Assert.Equal(1, tries);
    }

    [Fact]
    public void A_disk_that_refuses_for_a_moment_at_the_end_still_gets_what_was_last()
    {
        // The text goes to Sam.xml.new first, and a folder of that name makes this fail.
        var obstacle = Directory.CreateDirectory(folder["Sam.xml.new"]);
        folder.Files.Write("Sam.xml", "last");
        InAMoment(obstacle.Delete);
        folder.Files.Finish();
        Assert.Equal("last", File.ReadAllText(folder["Sam.xml"]));
    }

    [Fact]
    public void A_folder_that_can_never_exist_is_no_second_copy()
    {
        // A name of 300 characters is longer than common file systems allow, so this fails for
        // good. Null would wrongly tell of another copy.
        using var files = DataFolder.Open(folder[new string('x', 300)]);
        Assert.True(files!.IsReadOnly);
    }

    [Fact]
    public async Task While_a_file_is_written_its_twin_is_never_older_and_neither_is_ever_missing()
    {
        folder.Files.Write("Sam.xml", "0");
        using var stop = new CancellationTokenSource();
        var watching = Task.Factory.StartNew(() =>
        {
            // Arguments are evaluated from left to right, so the file is read before its twin. If
            // the file gave 500, a write in between may show 700 in the twin, but 400 would mean
            // that it was behind. A missing file throws and ends the watch.
            while (!stop.IsCancellationRequested)
                Assert.InRange(TimeIn("Sam.xml"), 0, TimeIn(DataFolder.Twin("Sam.xml")));
        }, TaskCreationOptions.LongRunning);
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < 0.5;)
            folder.Files.Write("Sam.xml", $"{watch.ElapsedTicks}");
        stop.Cancel();
        // Brings a failure from the watching thread into the test.
        await watching;

        long TimeIn(string file) => long.Parse(File.ReadAllText(folder[file]));
    }

    public void Dispose() => folder.Dispose();

    // On a thread of its own, because a busy machine may let the others wait for longer than the game does.
    static Task InAMoment(Action step) => Task.Factory.StartNew(() =>
    {
        Thread.Sleep(TimeSpan.FromSeconds(0.1));
        step();
    }, TaskCreationOptions.LongRunning);

    async Task StartPairs(Action<string> prepare)
    {
        const int Pairs = 40;
        await Task.WhenAll(Enumerable.Range(0, Pairs).Select(async pair =>
        {
            prepare(folder[$"{pair}/data"]);
            // Holds each copy until the other has arrived, so that their calls of Open come as
            // close together as possible.
            using var bothAreThere = new Barrier(2);
            var copies = await Task.WhenAll(Start(), Start());
            // OfType drops the null of the copy that was turned away, so exactly one folder must
            // remain.
            using var first = Assert.Single(copies.OfType<DataFolder>());
            first.Write("Sam.xml", "saved");
            Assert.True(File.Exists(first.PathOf("Sam.xml")));

            Task<DataFolder?> Start() => Task.Factory.StartNew(() =>
            {
                bothAreThere.SignalAndWait();
                return DataFolder.Open(folder[$"{pair}/data"]);
            }, TaskCreationOptions.LongRunning);
        }));
    }
}
