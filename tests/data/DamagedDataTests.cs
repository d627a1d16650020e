/*
 * Breaks a data folder in many ways, starts a store on it again and checks which children and
 * scores come back. The constructor saves three children with the scores 1, 2 and 4, so a line
 * such as "Child 1=1, Sam=2, Mia=4" tells who was lost, reset or mixed up. Damage spoils a file
 * and, if asked, its twin behind the back of the running store. StudentData is static and belongs
 * to the current child, so a test that changes a score depends on who is current at that moment.
 */
using System.Runtime.Versioning;
using static Orlenta.Data.xdocument_handling;

namespace Orlenta.Tests;

/// <summary>Whatever happened to a real data folder, the game is playable and the other children keep what they have.</summary>
public sealed class DamagedDataTests : IDisposable
{
    /// <summary>
    /// Missing is no text for a file but the sign for Damage to delete it.
    /// </summary>
    const string Missing = "(missing)", HalfWritten = "<StudentData><Prefference><isMus", Foreign = "<recipe><egg /></recipe>";

    readonly ScratchFolder folder = new();

    public DamagedDataTests()
    {
        BareStore.WithChildren(folder.Files, "Sam", "Mia");
        // WithChildren leaves Mia current with 3, the number of names. With 4 she has a score that
        // no count of the children gives.
        StudentData[ChildScore.FinalScore] = 4;
    }

    /// <summary>
    /// Five damages, each to the file alone and to file and twin, make ten cases.
    /// </summary>
    public static IEnumerable<object[]> Damages =>
        from damage in (string[])[Missing, "", "\0\0\0", HalfWritten, Foreign]
        from twinToo in (bool[])[false, true]
        select new object[] { damage, twinToo };

    [Theory, MemberData(nameof(Damages))]
    public void A_lost_document_comes_back_from_its_twin_else_from_the_template(string damage, bool twinToo)
    {
        // Taken before the start, since a start that rewrote a healthy document would show in this
        // time.
        var sibling = File.GetLastWriteTimeUtc(folder["Sam.xml"]);
        Damage("Mia.xml", damage, twinToo);
        var store = BareStore.Start(folder.Files);
        Assert.Equal("Mia", store.CurrentName);
        // With the twin intact Mia keeps 4, and without it she begins at 0.
        Assert.Equal($"Child 1=1, Sam=2, Mia={(twinToo ? 0 : 4)}", store.Everybody());
        Assert.Equal(sibling, File.GetLastWriteTimeUtc(folder["Sam.xml"]));
        if (damage != Missing) Assert.Equal(damage, folder.Files.ReadText("Mia.xml.1.aside"));
    }

    [Fact]
    public void A_twin_that_has_fallen_behind_catches_up_at_the_next_start()
    {
        // Sam's document is sound but holds 2, so a twin left like this would give Mia 2 instead
        // of 4 once her own file is deleted below.
        folder.Put(DataFolder.Twin("Mia.xml"), folder.Files.ReadText("Sam.xml")!);
        BareStore.Start(folder.Files);
        File.Delete(folder["Mia.xml"]);
        Assert.Equal("Child 1=1, Sam=2, Mia=4", BareStore.Start(folder.Reopen()).Everybody());
    }

    [Theory, MemberData(nameof(Damages))]
    public void A_lost_list_names_every_child_again(string damage, bool twinToo)
    {
        // Now two names differ only in case, and mia with 2 has to stay apart from Mia with 4.
        BareStore.Start(folder.Files).Rename("Sam", "mia");
        folder.Put("Shopping.xml", Foreign);
        // Two that are alike may be two children.
        folder.Put("Zoe.xml", folder.Files.ReadText("Mia.xml")!);
        Damage("UserData.xml", damage, twinToo);
        var store = BareStore.Start(folder.Files);
        Assert.Equal("Mia", store.CurrentName);
        // From the list's twin the children keep their order, and Zoe, found in the folder, comes
        // last. With the twin gone too, the files alone give the names, capitals before small
        // letters. Shopping.xml has a foreign root and is no child.
        Assert.Equal(twinToo ? "Child 1=1, Mia=4, Zoe=4, mia=2" : "Child 1=1, mia=2, Mia=4, Zoe=4", store.Everybody());
    }

    [Theory, InlineData(HalfWritten, true), InlineData(Missing, false)]
    public void A_child_whose_document_was_damaged_along_with_the_list_is_still_found(string damage, bool twinOfListToo)
    {
        // In the first case no list is left to name Sam, only Sam's own files. In the second the
        // list's twin still does.
        Damage("UserData.xml", Missing, twinOfListToo);
        Damage("Sam.xml", damage, twinToo: false);
        Assert.Contains("Sam", BareStore.Start(folder.Files).Names);
    }

    [Theory, MemberData(nameof(Damages))]
    public void Lost_preferences_cost_no_child(string damage, bool twinToo)
    {
        Damage("preferences.json", damage, twinToo);
        var store = BareStore.Start(folder.Files);
        // With both versions gone, the name of the current child has to come from outside the
        // preferences.
        if (twinToo) Assert.Equal("Mia", store.CurrentName);
        Assert.Equal("Child 1=1, Sam=2, Mia=4", store.Everybody());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_document_nested_or_long_without_end_is_set_aside(bool isNested)
    {
        // A reader that calls itself for every level could overflow the stack here, which .NET
        // code cannot catch.
        const int Depth = 30_000;
        folder.Put("Mia.xml", "<StudentData><Prefference>" + string.Concat(Enumerable.Repeat("<a>", Depth))
            + string.Concat(Enumerable.Repeat("</a>", Depth)) + "</Prefference></StudentData>");
        // The L matters: 3L << 30 is 3221225472, more bytes than one .NET array can hold, while 3
        // << 30 as an int would be negative.
        if (!isNested)
            using (var file = File.OpenWrite(folder["Mia.xml"])) file.SetLength(3L << 30);
        Assert.Equal("Child 1=1, Sam=2, Mia=4", BareStore.Start(folder.Files).Everybody());
        Assert.True(folder.Files.Exists("Mia.xml.1.aside"));
    }

    [Theory]
    [InlineData("Learning", "a"), InlineData("LearnToSpellEasy", ""), InlineData("LearnToSpellMedium", "x,A")]
    public void A_score_below_zero_or_a_choice_without_a_vowel_still_gives_a_word(string mode, string vowels)
    {
        var game = GameDriver.InMainScene(new WorldSetup { Files = folder.Files });
        game.Child[ChildScore.Learning] = -3;
        game.Child[ChildPreference.SelectedVowels] = vowels;
        game.Play(Mode.FromText(mode));
        Assert.Equal(3, game.Spell().Length);
    }

    [Theory]
    [InlineData("Mia", "Mia"), InlineData("Mia", "Mira", "UserData.xml")]
    [InlineData("Sam", "Sam"), InlineData("Sam", "Mira", "UserData.xml")]
    public void A_rename_that_was_cut_short_leaves_one_child_also_when_the_list_is_lost_later(
        string oldName, string name, params string[] written)
    {
        // The files that count as changed last, after the new document is on the disk. Those named
        // in written were done before the cut.
        string[] last = ["UserData.xml", "preferences.json", $"{oldName}.xml", $"{oldName}.xml.before"];
        // ToDictionary reads the old texts now, before Rename changes them. Putting them back
        // below leaves the folder as the cut would have.
        var notYet = last.Except(written).ToDictionary(file => file, file => folder.Files.ReadText(file)!);
        xdocument_handling.Instance.Rename(oldName, "Mira");
        foreach (var (file, text) in notYet) folder.Put(file, text);

        var store = BareStore.Start(folder.Files);
        // The list decides: if it was not yet written the old name stands, else Mira does, even
        // though the preferences still say Mia.
        Assert.Equal(oldName == "Mia" ? name : "Mia", store.CurrentName);
        var everybody = store.Everybody();
        Assert.Equal("Child 1=1, Sam=2, Mia=4".Replace(oldName, name), everybody);
        // Now only the files can name the children, so a leftover document under the other name
        // would turn up as a fourth child. The order may differ, hence the sorting.
        Damage("UserData.xml", Missing, twinToo: true);
        Assert.Equal(everybody.Split(", ").Order(), BareStore.Start(folder.Files).Everybody().Split(", ").Order());
    }

    [Fact]
    public void A_copy_that_the_family_has_made_of_a_document_stays()
    {
        // While the list is sound a copy gains no place among the children, unlike Zoe's above,
        // which is found because the list was lost.
        folder.Put("Mia copy.xml", folder.Files.ReadText("Mia.xml")!);
        Assert.Equal("Child 1=1, Sam=2, Mia=4", BareStore.Start(folder.Files).Everybody());
        Assert.True(File.Exists(folder["Mia copy.xml"]));
    }

    [Fact]
    public void The_current_child_is_listed_again_when_an_older_list_was_put_back()
    {
        // Mia is still current in the preferences, so she is added behind Sam. Child 1 is neither
        // in this list nor current and stays out.
        folder.Put("UserData.xml", """<UserData><StudentName Name="Sam" IsActive="true" /></UserData>""");
        Assert.Equal("Sam=2, Mia=4", BareStore.Start(folder.Files).Everybody());
    }

    [Fact]
    public void A_current_name_that_is_gone_gives_way_to_the_first_child_with_a_file()
    {
        new Preferences(folder.Files).SetString("CurrentActiveFile", "Nobody");
        // Child 1 stands first in the list and has to be skipped for want of a document.
        folder.Files.Delete("Child 1.xml");
        Assert.Equal("Sam", BareStore.Start(folder.Files).CurrentName);
    }

    [Fact]
    public void A_disk_that_refuses_loses_nothing_and_gets_the_changes_when_it_takes_them_again()
    {
        // A folder in the way refuses even a user who may write everywhere.
        var obstacle = Directory.CreateDirectory(folder["Zoe.xml.new"]);
        var store = BareStore.Start(folder.Files);
        // The new document cannot be written, so the old one and the list that names it must stay
        // on the disk: a game that ended here would still find Mia. In memory she is already Zoe.
        store.Rename("Mia", "Zoe");
        Assert.True(folder.Files.IsReadOnly);
        Assert.Equal("Child 1=1, Sam=2, Zoe=4", store.Everybody());
        Assert.True(File.Exists(folder["Mia.xml"]));
        Assert.Contains("Mia", File.ReadAllText(folder["UserData.xml"]));

        obstacle.Delete();
        // Everybody switched to each child in turn and left Zoe, the last, current. This change
        // takes her from 4 to 5 and brings the refused rename along.
        StudentData[ChildScore.FinalScore]++;
        Assert.Equal("Child 1=1, Sam=2, Zoe=5", BareStore.Start(folder.Reopen()).Everybody());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_last_change_that_the_disk_refused_goes_out_by_itself_and_at_the_end(bool isEnd)
    {
        var store = BareStore.Start(folder.Files);
        var obstacle = Directory.CreateDirectory(folder["Mia.xml.new"]);
        StudentData[ChildScore.FinalScore]++;
        obstacle.Delete();

        // Quit has to write what is still waiting. Running for 1.1 leaves time for another try
        // without a new change.
        if (isEnd) store.World.Quit();
        else store.World.Run(1.1);
        Assert.False(folder.Files.IsReadOnly);
        Assert.Equal("Child 1=1, Sam=2, Mia=5", BareStore.Start(folder.Reopen()).Everybody());
    }

    [LinuxTheory]
    [InlineData("Mia.xml"), InlineData("Mia.xml.before"), InlineData("Sam.xml"), InlineData("UserData.xml")]
    [InlineData("preferences.json"), InlineData("cipher.key"), InlineData("in-use")]
    public void A_file_that_can_never_be_read_again_costs_nothing_and_keeps_nothing_from_being_saved(string file)
    {
        folder.Files.Write("cipher.key", "old");
        foreach (var score in (int[])[5, 6])
        {
            File.Delete(folder[file]);
            // Not even a user who may read everything comes to the end of this link.
            File.CreateSymbolicLink(folder[file], folder[file]);
            // The first time it happened while she played.
            if (score != 5) BareStore.Start(folder.Reopen()).SwitchTo("Mia");
            // In the first round this goes to the store from the constructor, 4 to 5, and in the
            // second to one started on the damage, 5 to 6.
            StudentData[ChildScore.FinalScore]++;
            folder.Files.Write("cipher.key", $"{score}");

            Assert.EndsWith($"Mia={score}", BareStore.Start(folder.Reopen()).Everybody());
            Assert.Equal($"{score}", folder.Files.ReadText("cipher.key"));
            Assert.False(folder.Files.IsReadOnly);
        }
    }

    // A user who may read everything never notices.
    [LinuxFact, UnsupportedOSPlatform("windows")]
    public void A_child_who_comes_while_the_folder_cannot_be_read_keeps_what_she_had()
    {
        var store = BareStore.Start(folder.Files);
        var mode = File.GetUnixFileMode(folder.Location);
        File.SetUnixFileMode(folder.Location, UnixFileMode.None);
        // The folder can be neither read nor written now. The point that Sam gains must later come
        // on top of the saved 2, making 3, and not replace it with a bare 1.
        store.SwitchTo("Sam");
        StudentData[ChildScore.FinalScore]++;
        File.SetUnixFileMode(folder.Location, mode);
        store.World.Run(1.1);
        Assert.Equal("Child 1=1, Sam=3, Mia=4", BareStore.Start(folder.Reopen()).Everybody());
    }

    // Only Windows minds.
    [Fact]
    public void What_a_backup_gives_back_as_read_only_can_be_saved_again_and_deleted()
    {
        // Windows neither overwrites nor deletes a read-only file, so a save and a deletion are
        // both tried.
        foreach (var file in Directory.GetFiles(folder.Location)) File.SetAttributes(file, FileAttributes.ReadOnly);
        var store = BareStore.Start(folder.Reopen());
        StudentData[ChildScore.FinalScore]++;
        store.OnDeleteXml("Sam");
        Assert.Equal("Child 1=1, Mia=5", BareStore.Start(folder.Reopen()).Everybody());
        Assert.False(File.Exists(folder["Sam.xml"]));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_played_from_memory()
    {
        // Sam.xml is a file, so no folder can be made below it. Open still gives an object that a
        // store can play on.
        using var refusing = DataFolder.Open(folder["Sam.xml/below a file"])!;
        Assert.True(refusing.IsReadOnly);
        Assert.Equal("Child 1=1, Sam=2", BareStore.WithChildren(refusing, "Sam").Everybody());
    }

    /// <summary>
    /// The files that the constructor opened still hold the folder. Null stands for a folder in
    /// use, unlike the read-only object for one that cannot be written.
    /// </summary>
    [Fact]
    public void A_second_copy_of_the_game_does_not_get_the_folder() => Assert.Null(DataFolder.Open(folder.Location));

    public void Dispose() => folder.Dispose();

    void Damage(string file, string damage, bool twinToo)
    {
        foreach (var version in twinToo ? [file, DataFolder.Twin(file)] : (string[])[file])
        {
            if (damage == Missing) File.Delete(folder[version]);
            else folder.Put(version, damage);
        }
    }
}
