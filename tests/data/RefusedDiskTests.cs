/*
 * Holds files open, or blocks their paths, while the store plays on, and then checks what is on
 * the disk. The constructor prepares Child 1, Sam and Mia; a test refuses one or more files,
 * changes something, and releases them. Where the same World runs on, it must catch up within 1.1
 * of run time. The final check mostly starts a new store over the folder and reads Everybody,
 * which gives names with their FinalScore, so a lost, doubled or mixed-up document shows as a
 * wrong number.
 */
using static Orlenta.Data.xdocument_handling;

namespace Orlenta.Tests;

/// <summary>The disk refuses a file for a while: nothing that was whole is lost by it.</summary>
public sealed class RefusedDiskTests : IDisposable
{
    readonly ScratchFolder folder = new();

    /// <summary>
    /// WithChildren leaves Mia current with a score of 3, after her place in the list. Setting 4
    /// makes her last change differ from that.
    /// </summary>
    public RefusedDiskTests()
    {
        BareStore.WithChildren(folder.Files, "Sam", "Mia");
        StudentData[ChildScore.FinalScore] = 4;
    }

    [Theory, InlineData("Mia.xml"), InlineData("Sam.xml"), InlineData("UserData.xml"), InlineData("preferences.json")]
    public void A_healthy_file_that_another_program_holds_is_played_around_and_left_as_it_was(string file)
    {
        var healthy = File.ReadAllText(folder[file]);
        using (Hold(file))
        {
            var store = BareStore.Start(folder.Files);
            Assert.Equal("Child 1=1, Sam=2, Mia=4", store.Everybody());
            // Switching, scoring and quitting would each be a reason to write. The unchanged text
            // below proves that none of them touched the held file.
            store.SwitchTo("Mia");
            StudentData[ChildScore.GiftScore]++;
            store.World.Quit();
            Assert.True(folder.Files.IsReadOnly);
        }
        Assert.Equal(healthy, File.ReadAllText(folder[file]));
        Assert.Equal("Child 1=1, Sam=2, Mia=4", BareStore.Start(folder.Files).Everybody());
        // A file that is merely held must not be taken for a damaged one and set aside.
        Assert.Empty(folder.Files.Names(".aside"));
    }

    [Theory, InlineData("Mia.xml"), InlineData("UserData.xml"), InlineData("preferences.json")]
    public void Once_the_other_program_lets_go_she_plays_on_with_all_that_she_ever_reached(string file)
    {
        xdocument_handling store;
        // The twin is held as well, so no version of the file can be read at the start.
        using (Hold(file))
        using (Hold(DataFolder.Twin(file)))
        {
            store = BareStore.Start(folder.Files);
            store.CreateNewStudent("Zoe");
            store.Rename("Sam", "Samira");
            store.SwitchTo("Mia");
            StudentData[ChildScore.FinalScore]++;
            StudentData.AddToy(7);
            StudentData.UpdateCertificate(2, 1, isEarned: false);
            Device.Launches.Value = 9;
            store.World.Run(2);
        }
        store.World.Run(1.1);
        Assert.False(folder.Files.IsReadOnly);
        // When her document is held, the point is gained before the stored 4 is known. It has to
        // be added to it, 4 + 1 = 5, and not written over it.
        Assert.Equal((5, 7), (StudentData[ChildScore.FinalScore], StudentData.Toys.Single()));

        store = BareStore.Start(folder.Reopen());
        Assert.Equal(("Mia", 9), (store.CurrentName, Device.Launches.Value));
        Assert.Equal("Child 1=1, Samira=2, Mia=5, Zoe=0", store.Everybody());
    }

    /// <summary>
    /// If the document becomes readable before Quit, the new point joins the stored ones: 4 + 1 =
    /// 5. If it never does, only the point of this run is left: 0 + 1 = 1.
    /// </summary>
    [LinuxTheory, InlineData(true, 5), InlineData(false, 1)]
    public void A_document_without_a_twin_has_time_until_the_end_to_be_read(bool isReadLater, int score)
    {
        File.Delete(folder[DataFolder.Twin("Mia.xml")]);
        var end = folder.Refuse("Mia.xml");
        var store = BareStore.Start(folder.Files);
        StudentData[ChildScore.FinalScore]++;
        store.World.Run(20);
        if (isReadLater) end();
        store.World.Quit();
        Assert.Equal($"Child 1=1, Sam=2, Mia={score}", BareStore.Start(folder.Reopen()).Everybody());
    }

    [Fact]
    public void Old_data_that_another_program_held_is_taken_over_at_the_next_start()
    {
        folder.Put("SettingMenu.xml", """<SettingMenu><Setting><Hint value="false" /></Setting></SettingMenu>""");
        // Makes the next start take over the old settings file.
        Device.IsUpToDate.Value = false;
        xdocument_handling store;
        using (Hold("SettingMenu.xml")) store = BareStore.Start(folder.Files);
        store.World.Run(1.1);
        Assert.False(folder.Files.IsReadOnly);
        // Letting go of the file does not change the running game: Hint stays true until the next
        // start reads the false from SettingMenu.xml.
        Assert.True(StudentData[ChildSetting.Hint]);
        BareStore.Start(folder.Reopen());
        Assert.False(StudentData[ChildSetting.Hint]);
    }

    /// <summary>
    /// With her document held, the new name lasts and still leads to her 4 points. With the list
    /// held, the rename does not last, and her document must still be found under the old name.
    /// </summary>
    [Theory]
    [InlineData("Mia.xml", "Child 1=1, Sam=2, Zoe=4"), InlineData("UserData.xml", "Child 1=1, Sam=2, Mia=4")]
    public void A_child_that_is_renamed_meanwhile_keeps_her_document(string file, string afterwards)
    {
        using (Hold(file)) BareStore.Start(folder.Files).Rename("Mia", "Zoe");
        Assert.Equal(afterwards, BareStore.Start(folder.Files).Everybody());
    }

    [Fact]
    public void A_child_that_is_deleted_meanwhile_leaves_no_document()
    {
        xdocument_handling store;
        // Neither the list nor the document can be changed now, so the deletion has to be
        // remembered and carried out after the release.
        using (Hold("UserData.xml"))
        using (Hold("Sam.xml"))
        {
            store = BareStore.Start(folder.Files);
            store.OnDeleteXml("Sam");
        }
        store.World.Run(1.1);
        Assert.Equal("Child 1=1, Mia=4", store.Everybody());
        Assert.False(File.Exists(folder["Sam.xml"]));
    }

    [LinuxFact]
    public void While_the_whole_folder_is_away_no_child_begins_anew()
    {
        var store = BareStore.Start(folder.Files);
        using (var elsewhere = new ScratchFolder())
        {
            Directory.Move(folder.Location, elsewhere["data"]);
            // A plain file at the folder's path makes access below it fail and also keeps the
            // folder from being created anew.
            File.WriteAllText(folder.Location, "in the way");
            store.Rename("Sam", "Samira");
            store.CreateNewStudent("Zoe");
            store.SwitchTo("Child 1");
            StudentData[ChildScore.FinalScore]++;
            store.World.Run(2);
            File.Delete(folder.Location);
            Directory.Move(elsewhere["data"], folder.Location);
        }
        store.World.Run(1.1);
        Assert.False(folder.Files.IsReadOnly);
        Assert.Equal("Child 1=2, Samira=2, Mia=4, Zoe=0", BareStore.Start(folder.Reopen()).Everybody());
    }

    [Fact]
    public void A_disk_that_takes_one_more_file_gets_no_list_that_is_ahead_of_its_documents()
    {
        var store = BareStore.Start(folder.Files);
        // A directory with the name of the temporary file keeps that file from being written. Only
        // the one for UserData.xml is removed before Quit, so the list could be saved but Zoe.xml
        // could not. A list naming Zoe would then point to a missing document, hence Mia is
        // expected.
        var full = Directory.CreateDirectory(folder["UserData.xml.new"]);
        Directory.CreateDirectory(folder["Zoe.xml.new"]);
        store.SwitchTo("Sam");
        store.Rename("Mia", "Zoe");
        full.Delete();
        store.World.Quit();
        Assert.Equal("Child 1=1, Sam=2, Mia=4", BareStore.Start(folder.Reopen()).Everybody());
    }

    [Fact]
    public void What_changes_again_while_the_disk_refuses_it_is_kept_as_it_was_last()
    {
        using var isChanged = new ManualResetEventSlim();
        var full = Directory.CreateDirectory(folder["Zoe.xml.new"]);
        var files = folder.Files;
        files.WritesBesideFrames = true;
        // The outer function runs when the write is taken up, the inner one beside the frames,
        // where it waits. Step can therefore return while "first" is unfinished, and "second"
        // arrives in the middle of it.
        files.Write("Zoe.xml", () => () =>
        {
            isChanged.Wait();
            return "first"u8.ToArray();
        });
        files.Step(0);
        files.Write("Zoe.xml", "second");
        // Must come before Flush, which would otherwise wait for a write that is itself waiting.
        isChanged.Set();
        Assert.False(files.Flush());
        files.Write("Zoe.xml", "last");
        full.Delete();
        Assert.True(files.Flush());
        Assert.Equal("last", File.ReadAllText(folder["Zoe.xml"]));
    }

    /// <summary>
    /// The loop adds a separator and at most 200 letters at a time until the path has 4084
    /// characters: from 4000, the last name gets 83 letters, 4000 + 1 + 83.
    /// </summary>
    [LinuxFact]
    public void A_second_copy_stays_out_also_while_no_new_file_can_be_made()
    {
        // Below so long a path there is room for the name of the claim, and for no longer one.
        var tight = folder.Location;
        while (tight.Length < 4084) tight = Path.Combine(tight, new string('x', Math.Clamp(4083 - tight.Length, 1, 200)));
        using var first = DataFolder.Open(tight);
        Assert.True(first!.IsReadOnly);
        Assert.Null(DataFolder.Open(tight));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_copy_that_began_without_a_folder_saves_later_unless_another_has_been_there(bool hasOther)
    {
        folder.Put("home", "in the way");
        // A file stands where the parent folder should be, so this copy opens without a folder and
        // has to keep its first write in memory.
        using var late = DataFolder.Open(folder["home/data"])!;
        late.Write("Sam.xml", "late");
        File.Delete(folder["home"]);
        if (hasOther)
            using (var other = DataFolder.Open(folder["home/data"])!) other.Write("Sam.xml", "other");
        // This write reaches the disk again and has to bring the earlier Sam.xml along, unless
        // another copy has saved there meanwhile; then that one's text must stay.
        late.Write("Mia.xml", "late");
        Assert.Equal(hasOther ? "other" : "late", File.ReadAllText(folder["home/data/Sam.xml"]));
    }

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// FileShare.None refuses further opens until the stream is disposed. FileMode.Open creates
    /// nothing, so the file must exist already.
    /// </summary>
    FileStream Hold(string file) => File.Open(folder[file], FileMode.Open, FileAccess.ReadWrite, FileShare.None);
}
