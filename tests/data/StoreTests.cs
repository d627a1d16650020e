/*
 * Checks what the store keeps for each child: documents, settings, scores, collections and
 * pictures, through creating, switching, renaming, deleting and restarting. A test changes the
 * static StudentData, which belongs to the current child, and then looks at the stored text or
 * starts again over the same DataFolder. BareStore.WithChildren gives the children scores of 1, 2,
 * 3 by place and leaves the last one current, so Everybody reveals a swapped or lost document.
 * SwitchTo must therefore come before any change that is meant for another child.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using System.Xml.Linq;
using static Orlenta.Data.xdocument_handling;

namespace Orlenta.Tests;

public class StoreTests
{
    readonly DataFolder files = new();

    [Fact]
    public void A_first_start_makes_one_child_and_a_second_start_changes_nothing()
    {
        var game = GameDriver.InMainScene(new WorldSetup { Files = files });
        var listed = Assert.Single(XElement.Parse(files.ReadText("UserData.xml")!).Elements());
        Assert.Equal("""<StudentName Name="Child 1" IsActive="true" />""", listed.ToString());
        Assert.Equal("Child 1", game.World.Preferences.GetString("CurrentActiveFile"));
        Assert.Equal(52, game.World.Preferences.GetInt("CurrentGameVersionCode"));
        Assert.Equal(1, game.World.Preferences.GetInt("IsNewUser"));
        // The stored word list is encrypted, so the plain parser has to give null for it.
        Assert.Null(XMLParser.ParseXML(files.ReadText("CVCWords.xml")!));

        string[] documents = ["Child 1.xml", "UserData.xml", "CVCWords.xml"];
        var written = documents.Select(files.Read).ToList();
        game.Restart();
        // Comparing by reference also catches a file that was written again with the same content.
        Assert.Equal(written, documents.Select(files.Read), ReferenceEqualityComparer.Instance);
    }

    [Fact]
    public void A_new_child_is_current_and_complete_without_a_restart()
    {
        var store = BareStore.WithChildren(files, "Sam");
        var sam = XElement.Parse(files.ReadText("Sam.xml")!);
        Assert.Equal("Sam", store.CurrentName);
        string[] games =
        [
            "Tracing", "Learning", "FillTheBlanks", "RhymingWordsMode", "WordSentences", "FishMode", "EggAndDinoMode", "FlashCardsMode",
            "CVCWord", "SpellCVCMode", "BuildWordCVCMode", "FillTheBlanksCVCMode", "BubbleCVCMode", "MemoryCardCVCMode", "CVCCWordsMode",
            "DiagraphsRocket",
        ];
        string[] scores =
        [
            "Montessori", "Learning", "FillTheBlank", "FinalScore", "StickerScore", "GiftScore", "LearnToSpellCount",
            "LearnToSpellMediumCount", "LearnToSpellHelpShow", "FillBlankCVCCount", "FillBlankCVCHelpShow",
            "MontessoriHelp", "LearningHelp", "FillTheBlankHelp",
        ];
        // The first argument is the larger set: the document may hold more names than are listed
        // here, but must not lack one.
        Assert.Subset(Below("VisibleMode", "true"), games.ToHashSet());
        Assert.Subset(Below("Score"), scores.ToHashSet());
        Assert.Equal("""<IsPlayLetSayAgain value="0" />""", sam.Descendants("IsPlayLetSayAgain").Single().ToString());
        Assert.Equal(Enumerable.Range(1, 11), StudentData.Certificates.Select(certificate => certificate.Id));

        // Without a value, the names of all entries below the branch count; with one, only those
        // whose value attribute equals it.
        HashSet<string> Below(string branch, string? value = null) => [.. sam.Descendants(branch).Elements()
            .Where(entry => value == null || entry.Attribute("value")!.Value == value).Select(entry => entry.Name.LocalName)];
    }

    [Fact]
    public void A_childs_last_picture_is_renamed_and_deleted_with_her()
    {
        var store = BareStore.WithChildren(files, "Sam");
        files.Export(store.CurrentPicture, [1]);
        store.Rename("Sam", "Samira");
        Assert.Equal(["Samira.jpg"], files.Names(".jpg"));
        Assert.Equal("Samira.jpg", store.CurrentPicture);
        store.OnDeleteXml("Samira");
        Assert.Empty(files.Names(".jpg"));
    }

    [Theory, InlineData("Child 1"), InlineData("Sam")]
    public void A_collection_that_is_cleared_takes_nothing_else_along(string name)
    {
        var store = BareStore.WithChildren(files, "Sam");
        store.SwitchTo(name);
        StudentData.AddSticker(new(5, "Sky"), Vector2.Zero);
        StudentData.AddToy(7);
        // Sam is current when the collection is cleared, so the two cases cover clearing another
        // child and clearing the current one.
        store.SwitchTo("Sam");
        store.DeleteXMLData(name);

        store.SwitchTo(name);
        Assert.Equal((0, 0, 0, 0), (StudentData.Stickers.Count, StudentData.Toys.Count,
            StudentData[ChildScore.StickerScore], StudentData[ChildScore.GiftScore]));
        Assert.Equal("Child 1=1, Sam=2", store.Everybody());
    }

    [Fact]
    public void Every_declared_value_has_a_place_of_its_own()
    {
        BareStore.Start(files);
        var ofDevice = KeysOf(typeof(Device)).ToList();
        // Writing a value back puts its key into the file. Two keys with one name would share an
        // entry and make the count too small. The keys hold values of different types, hence
        // dynamic.
        foreach (dynamic key in ofDevice) key.Value = key.Value;
        Assert.Equal(ofDevice.Count, JsonNode.Parse(files.ReadText("preferences.json")!)!.AsObject().Count);

        var ofChild = KeysOf(
            typeof(ChildSetting), typeof(VisibleMode), typeof(ChildPreference), typeof(ChildScore), typeof(FirstHelp));
        var document = XElement.Parse(files.ReadText("Child 1.xml")!);
        // These two entries repeat settings under a second name and have no key of their own, so
        // the document has two more leaves than there are keys.
        string[] copies = ["isMusicEnabled", "isSoundEnabled"];
        Assert.Equal(ofChild.Count() + copies.Length, document.Elements("Prefference").Concat(document.Elements("SettingMenu"))
            .Descendants().Count(entry => !entry.HasElements));

        static IEnumerable<object> KeysOf(params Type[] tables) =>
            tables.SelectMany(table => table.GetFields()).Select(field => field.GetValue(null)!);
    }

    [Fact]
    public void What_a_child_reaches_is_there_after_a_restart_in_English_whatever_the_language()
    {
        // German writes 1,5 and März. The expected 1.5 and March show that neither gets into the
        // files.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        BareStore.Start(files);
        StudentData.AddToReport("cat", "Spelling");
        StudentData.AddToReport("dog", "Spelling");
        StudentData[ChildSetting.GenerateReport] = false;
        // The report is switched off at this point, so hen must be missing. The newest entry comes
        // first: dog with Id 1 stands before cat with Id 0.
        StudentData.AddToReport("hen", "Spelling");
        StudentData.AddSticker(new(7, "place 3"), new(1.5f, 2));
        StudentData.AddToy(45);
        StudentData.UpdateCertificate(2, 30, isEarned: true);
        // XML 1.0 does not allow the character U+0001; it has to be dropped without harming the
        // rest of the name.
        StudentData[ChildPreference.NameOnCertificates] = "Zoë\u0001-Ann";
        StudentData[ChildSetting.BackgroundSound] = false;

        BareStore.Start(files);
        var dog = new ReportEntry(1, "dog", "Spelling", "05 March, 2024", "02:30:00 PM");
        Assert.Equal([dog, dog with { Id = 0, Spelling = "cat" }], StudentData.Report);
        Assert.Contains("""<sticker name="7" x="1.5" y="2" parent="place 3" />""", files.ReadText("Child 1.xml"));
        Assert.Equal((45, 1, 1),
            (StudentData.Toys.Single(), StudentData[ChildScore.GiftScore], StudentData[ChildScore.StickerScore]));
        // Certificate ids begin at 1, so id 2 stands at index 1.
        Assert.Equal(new(2, "March/2024", 30), StudentData.Certificates[1]);
        Assert.Equal("Zoë-Ann", StudentData[ChildPreference.NameOnCertificates]);
        Assert.False(StudentData[ChildSetting.BackgroundSound]);
        Assert.Contains("""<isMusicEnabled Value="0" />""", files.ReadText("Child 1.xml"));
    }

    /// <summary>
    /// Quit clears the words at the end of a run. Without it, the next start has to clear them, for
    /// children who are not current too.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Collected_words_last_for_one_run_however_it_ends(bool inOrder)
    {
        var store = BareStore.WithChildren(files, "Sam");
        StudentData.CollectWord("cat");
        store.SwitchTo("Child 1");
        StudentData.CollectWord("dog");
        store.SwitchTo("Sam");
        // Within one run the words survive switching to another child and back.
        Assert.Equal(["cat"], StudentData.CollectedWords);
        if (inOrder) store.World.Quit();
        else BareStore.Start(files);
        Assert.DoesNotContain("\"cat\"", files.ReadText("Sam.xml"));
        Assert.DoesNotContain("\"dog\"", files.ReadText("Child 1.xml"));
    }

    /// <summary>
    /// "sam" differs from Sam only in case, "userdata" and "CVCWords" meet files of the game, "con
    /// " resembles a device name reserved by Windows, and "../x" would leave the folder.
    /// </summary>
    [Theory]
    [InlineData("sam"), InlineData("userdata"), InlineData("CVCWords")]
    [InlineData("ReportCard"), InlineData("con "), InlineData("../x")]
    public void A_name_that_would_collide_gets_a_file_of_its_own(string name)
    {
        BareStore.WithChildren(files, "Sam", name);
        Assert.Equal($"Child 1=1, Sam=2, {name}=3", BareStore.Start(files).Everybody());
        // The child keeps the name as typed; only the file has to be called something else, unique
        // even where case is ignored.
        Assert.DoesNotContain(name + ".xml", files.Names());
        Assert.Equal(files.Names().Count, files.Names().Distinct(StringComparer.OrdinalIgnoreCase).Count());
    }

    /// <summary>
    /// Mia is current and Sam is not, so both situations are covered. The second case changes
    /// nothing but the case of a letter, where old and new name are the same file on some disks.
    /// </summary>
    [Theory]
    [InlineData("Mia", "Zoe", "Child 1=1, Sam=2, Zoe=3")]
    [InlineData("Sam", "sam", "Child 1=1, sam=2, Mia=3")]
    public void A_renamed_child_takes_the_document_and_its_version_before_along(string oldName, string name, string expected)
    {
        BareStore.WithChildren(files, "Sam", "Mia").Rename(oldName, name);
        Assert.DoesNotContain(files.Names(), file => file.StartsWith(oldName));
        // Two files: the document and the version before it.
        Assert.Equal(2, files.Names().Count(file => file.StartsWith(name)));
        var store = BareStore.Start(files);
        Assert.Equal(store.Names[2], store.CurrentName);
        Assert.Equal(expected, store.Everybody());
    }

    [Fact]
    public void Deleting_the_current_child_passes_on_to_the_first_whose_file_exists()
    {
        var store = BareStore.WithChildren(files, "Sam", "Mia", "Zoe");
        // Child 1 is still first in the list but has no document, so the choice must fall on Sam
        // with his 2 points.
        files.Delete("Child 1.xml");
        store.OnDeleteXml("Zoe");
        Assert.Equal(("Sam", 2), (store.CurrentName, StudentData[ChildScore.FinalScore]));
        Assert.DoesNotContain(files.Names(), file => file.StartsWith("Zoe"));
    }

    [Fact]
    public void A_file_that_lies_around_under_a_new_name_is_set_aside()
    {
        var store = BareStore.WithChildren(files);
        // Both strays carry Child 1's score of 1. The 0 expected for Mia shows that neither
        // creating nor renaming took one over.
        foreach (var name in (string[])["Sam.xml", "Mia.xml"]) files.Write(name, files.ReadText("Child 1.xml")!);
        store.CreateNewStudent("Sam");
        store.Rename("Sam", "Mia");
        Assert.Equal("Child 1=1, Mia=0", store.Everybody());
        Assert.Equal(["Mia.xml.1.aside", "Sam.xml.1.aside"], files.Names(".xml.1.aside"));
    }
}
