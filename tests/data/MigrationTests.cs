/*
 * Starts a store on files of an older version and checks what the upgrade to version 52 makes of
 * them. StartFrom writes the list, two equal documents and the version before it starts the store,
 * since the start does the upgrading. Whatever else a test needs, such as SettingMenu.xml,
 * therefore has to be there before StartFrom. Scores and reports are then read from the static
 * StudentData of the current child.
 */
using static Orlenta.Data.xdocument_handling;

namespace Orlenta.Tests;

public class MigrationTests
{
    const string OldDocument = """
        <Student>
          <Prefference><isMusicEnabled Value="1" /></Prefference>
          <SettingMenu>
            <Setting>
              <VisibleMode>
                <Tracing value="false" /><Learning value="false" /><FillTheBlanks value="false" /><CVCWord value="false" />
              </VisibleMode>
            </Setting>
            <Score><FinalScore value="9" /><LearnToSpellCount value="4" /></Score>
          </SettingMenu>
          <CertificateData><Certificate id="2" completeDate="May/2020" completeCount="30" /></CertificateData>
          <ReportCard><Report><Spelling id="0" day="new" spelling="hen" /></Report></ReportCard>
        </Student>
        """;

    readonly DataFolder files = new();

    [Fact]
    public void Every_child_of_version_38_gets_what_is_missing_once_also_after_a_stop_half_way()
    {
        var store = StartFrom(38);
        Assert.Equal(52, store.World.Preferences.GetInt("CurrentGameVersionCode"));
        foreach (var name in store.Names)
        {
            store.SwitchTo(name);
            // SpellCVC, CVCCWords and Fish are not in the old document and come out on. So does
            // Learning, although it is stored there as false.
            Assert.All([VisibleMode.SpellCVC, VisibleMode.CVCCWords, VisibleMode.Learning, VisibleMode.Fish],
                mode => Assert.True(mode.Value));
            Assert.All(
                [VisibleMode.BuildWordCVC, VisibleMode.FillTheBlanksCVC, VisibleMode.BubbleCVC, VisibleMode.Tracing],
                mode => Assert.False(mode.Value));
            // The old document holds certificate 2 alone. The other ten are added, and number 2
            // keeps its date and count.
            Assert.Equal(Enumerable.Range(1, 11), StudentData.Certificates.Select(certificate => certificate.Id).Order());
            Assert.Contains(new(2, "May/2020", 30), StudentData.Certificates);
        }
        var migrated = files.ReadText("Sam.xml");
        // With the version turned back, the next start meets documents that are already upgraded,
        // as after a stop before the version was saved. Their text must stay the same.
        store.World.Preferences.SetInt("CurrentGameVersionCode", 38);
        BareStore.Start(files);
        Assert.Equal(migrated, files.ReadText("Sam.xml"));
    }

    /// <summary>
    /// A result of -1 means that the flag is not set. The cases lie on both sides of a limit: 33
    /// still gets a launch count and 34 does not, 51 still gets IsNewUser and 52 does not.
    /// </summary>
    [Theory]
    [InlineData(0, "AutoLaunchStarRatingLaunchCount", 3), InlineData(33, "AutoLaunchStarRatingLaunchCount", 4)]
    [InlineData(34, "AutoLaunchStarRatingLaunchCount", -1), InlineData(40, "StickerEventGamePlay", 10)]
    [InlineData(40, "Sticker_Event", 0)]
    [InlineData(50, "Sticker_Event", -1), InlineData(51, "IsNewUser", 0), InlineData(52, "IsNewUser", -1)]
    public void The_flags_of_the_device_follow_the_version_it_had(int version, string key, int expected) =>
        Assert.Equal(expected, StartFrom(version).World.Preferences.GetInt(key, -1));

    [Fact]
    public void Files_from_before_the_profiles_are_merged_without_replacing_newer_entries()
    {
        new Preferences(files).SetInt("moreappsOnOFF", 1);
        files.Write("SettingMenu.xml", """
            <Old><Setting><Hint value="false" /></Setting>
            <Score><FinalScore value="70" /><StickerScore value="12" /></Score></Old>
            """);
        files.Write("ReportCard.xml", """<Old><Report><Spelling id="0" day="old" spelling="cat" /></Report></Old>""");
        StartFrom(0);
        Assert.False(StudentData[ChildSetting.Hint]);
        // The old file's 70 replaces the document's 9, its sticker score of 12 is not taken over,
        // and the count of 4, which it lacks, stays.
        Assert.Equal([70, 0, 4], ((ChildNumber[])[ChildScore.FinalScore, ChildScore.StickerScore, ChildScore.LearnToSpellCount])
            .Select(score => StudentData[score]));
        // Both entries came with the id 0. The older cat keeps it, and hen moves up to 1.
        Assert.Equal([(1, "hen"), (0, "cat")], StudentData.Report.Select(entry => (entry.Id, entry.Spelling)));
        Assert.True(StudentData[ChildPreference.HidesFamily]);
        Assert.False(files.Exists("SettingMenu.xml") || files.Exists("ReportCard.xml"));
    }

    [Fact]
    public void An_old_file_that_cannot_be_read_is_set_aside()
    {
        files.Write("ReportCard.xml", "<Old><Rep");
        StartFrom(0);
        Assert.Equal("<Old><Rep", files.ReadText("ReportCard.xml.1.aside"));
    }

    xdocument_handling StartFrom(int version)
    {
        files.Write("UserData.xml",
            """<Users><StudentName Name="Mia" /><StudentName Name="Gone" /><StudentName Name="Sam" /></Users>""");
        files.Write("Mia.xml", OldDocument);
        files.Write("Sam.xml", OldDocument);
        var preferences = new Preferences(files);
        preferences.SetString("CurrentActiveFile", "Mia");
        preferences.SetInt("CurrentGameVersionCode", version);
        var store = BareStore.Start(files);
        // Gone is listed without a document and so could not show the old certificate that is
        // checked for each name.
        store.OnDeleteXml("Gone");
        return store;
    }
}
