/*
 * Follows a certificate from the counted word through the popup in the game, the rewards and the
 * rosette at home to the collection. Most tests start with HomeWith, set a count just below the
 * goal or use Earning, and then spell words until the certificate is due. The later tests call the
 * manager directly to check lists, counts per child and damaged stored counts. What is announced
 * depends on order: the popup comes with the press on next, and leaving the game before that press
 * leads to the home screen instead.
 */
using static Orlenta.Tests.CertificateSteps;

namespace Orlenta.Tests;

/// <summary>From the thirtieth word to the certificate on the screen.</summary>
public class CertificateRoadTests
{
    const string Unlock = "CertificateGetPopup", Mask = "CertificateGotMaskPopup";

    /// <summary>
    /// Looked up at each use, so a test does not keep hold of an instance from before a restart.
    /// </summary>
    static CertificatesManager Manager => CertificatesManager.Instance;

    [Fact]
    public void The_thirtieth_word_earns_a_certificate_which_is_announced_before_the_reward_that_is_due()
    {
        var game = HomeWith([]);
        // With 28 words counted, the two spelled below reach exactly 30.
        game.Child.UpdateCertificate(1, 28, isEarned: false);
        game.Play(Mode.Learning);
        game.Spell();
        game.PressNext();
        game.Spell();
        Assert.Equal(new CertificateRecord(1, "March/2024", 30), game.Record(1));
        Assert.Single(game.Child.Report);

        game.PressNext();
        game.Wait(1);
        Assert.Equal(Unlock, game.TopScreen);
        Assert.Superset(new HashSet<string> { "Word Builder", "for spelling 30 words" }, game.Texts.ToHashSet());
        Assert.Contains("Voice/zibbo/you-earned-a-certificate", game.Heard);
        // Collecting lets the waiting reward begin; the certificate only goes in front of it and
        // does not replace it.
        game.Use("btncollect");
        Assert.IsType<GoodJob>(RewardSequence.Instance.Current);
        game.PressNext();
        game.WaitForWord();
        Assert.Equal(2, game.Child.Report.Count);

        // The full record stays at 30 and the extra word goes to the next certificate of the same
        // game, which now has 1.
        game.Spell();
        Assert.Equal((30, 1), (game.Record(1).CompleteCount, game.Record(2).CompleteCount));
        game.LeaveGame();
        game.WaitFor(Mask, atMost: 1);
        game.Wait(1);
        // The opening in the mask has to lie over the gift button, within one unit of distance.
        Assert.Equal(game["Btn_GiftCollection"].StagePlace, game["maskContainer"].StagePlace, (a, b) => (a - b).Length() < 1);
        game.Use("maskContainer/badge");
        Assert.Equal(Zoom, game.TopScreen);
        Assert.Equal("Word Builder", game.TextOf("txt_title"));
        // Closing the full size ends at the tile in the collection, not at the home screen.
        game.Use("btnClose");
        game.WaitFor("Certificate_1", atMost: 1);
    }

    [Theory]
    [InlineData("Tracing", 3), InlineData("Tracing", 4), InlineData("FillTheBlank", 5), InlineData("FillTheBlank", 6)]
    public void A_word_counts_for_its_own_game(string mode, int id)
    {
        // The earlier certificates are filled to 30, so a count of 1 can only come from this word.
        // For id 4, records 1 to 3 are full and a traced word must go to 4.
        var game = HomeWith([.. Enumerable.Range(1, id - 1)]);
        game.Play(Mode.FromText(mode));
        game.Spell();
        game.WaitForNext();
        Assert.Equal([id], game.Child.Certificates.Where(record => record.CompleteCount == 1).Select(record => record.Id));
    }

    [Theory, InlineData(4, typeof(StickerReward)), InlineData(6, typeof(GiftBox)), InlineData(8, typeof(Parade))]
    public void No_reward_is_lost_to_a_certificate(int word, Type reward)
    {
        var game = HomeWith([]);
        // Starts as many words below the goal as will be spelled, so the certificate falls on the
        // very word that brings the reward. For word 4 that is four below maxCount.
        game.Child.UpdateCertificate(1, Certificates.maxCount - word, isEarned: false);
        game.FinishWord(word);
        Assert.Equal(Unlock, game.TopScreen);
        game.Use("btncollect");
        Assert.IsType(reward, RewardSequence.Instance.Current);
        game.PassReward();
        game.WaitForWord();
        Assert.Single(game.Child.Report);
    }

    [Theory, InlineData("wait"), InlineData("btnClose"), InlineData("Escape"), InlineData("Enter"), InlineData("late")]
    public void However_the_unlock_popup_closes_the_game_goes_on_once(string way)
    {
        var game = Earning(Mode.FillTheBlank);
        game.PressNext();
        // The popup closes by itself about five seconds after it opens. Pressing at 4.9 brings the
        // press and that closing close together, which is where the game could be sent on twice.
        game.Wait(way == "late" ? 4.9 : 1);
        Assert.Contains("badge-5", game.Pictures);
        if (way == "btnClose") game.Press("btnClose");
        if (way == "late") game.Press("btncollect");
        if (way == "Escape") game.Press(Key.Escape);
        if (way == "Enter") game.Keys(Key.Tab, Key.Enter);
        // Left alone, the popup has 4.1 more seconds after the first one; any press must close it
        // within 0.3.
        game.WaitUntil(() => game.TopScreen != Unlock, atMost: way == "wait" ? 4.1 : 0.3);

        game.WaitForWord();
        var word = game.Board.Word;
        // Six seconds outlast the popup's own closing time. A second continuation would change the
        // word or the score by then.
        game.Wait(6);
        Assert.True(game.IsPlayable);
        Assert.Equal((word, 1), (game.Board.Word, game.Child[ChildScore.FinalScore]));
    }

    [Fact]
    public void The_home_screen_leads_to_the_tab_of_a_certificate_that_is_not_free_and_shows_its_rosette_only_once()
    {
        var game = Earning(Mode.FillTheBlank);
        game.LeaveGame();
        game.Wait(1.5);
        Assert.True(game.Shows("maskContainer/badge"));
        // The picture of certificate 5 has to be fetched first, so the mask leads to the tab,
        // where the new certificate is the first tile, and not to the full size.
        Assert.Equal("Gift", game.Keys(Key.Tab));
        game.Keys(Key.Enter);
        Assert.Equal("Certificate_5", game["CertificateContainer"].Children[0].Name);
        game.Keys(Key.Escape);

        // The popup that the child left behind is not made up for.
        Manager.isDirectUnlockCertificate = false;
        game.Play(Mode.Learning);
        game.Spell();
        game.PressNext();
        Assert.NotEqual(Unlock, game.TopScreen);
        // A second certificate is earned now, to show that even a new one does not bring the
        // rosette back.
        Manager.isDirectUnlockCertificate = true;
        game.Spell();
        game.LeaveGame();
        game.Wait(1.5);
        Assert.False(game.Shows("maskContainer/badge"));
        // Pressed by place instead of by name, so a mask left lying over the button would catch
        // the press.
        game.PressAt(game["Btn_Spelling"].StagePlace);
        game.Wait(2);
        Assert.True(Main_menu.IsShowing);
    }

    [Fact]
    public void A_restart_brings_no_popup()
    {
        // The certificate is earned, but neither the popup nor the rosette has had its turn. The
        // restart drops that pending announcement.
        var game = Earning(Mode.Learning).Restart();
        game.Play(Mode.Learning);
        game.Spell();
        game.PressNext();
        Assert.NotEqual(Unlock, game.TopScreen);
        game.LeaveGame();
        game.Wait(1);
        Assert.True(Main_menu.IsShowing);
    }

    [Fact]
    public void A_certificate_with_a_list_is_earned_when_each_thing_was_done()
    {
        var game = HomeWith([]);
        // A copy with isIncrement off, so progress is judged by the list of things left and not by
        // a count.
        var friends = Certificates.All[10] with { isIncrement = false };
        game.Child.UpdateCertificate(11, ["cat", "dog", "cat"]);
        // Each thing done strikes out one matching entry: the first cat leaves "dog cat", the
        // second leaves "dog". An empty name or one that is not listed changes nothing.
        foreach (var (done, left) in new[] { ("cat", "dog cat"), ("", "dog cat"), ("pig", "dog cat"), ("cat", "dog") })
        {
            Manager.updateCertificateStauts(friends, done);
            Assert.Equal((left, false), (string.Join(' ', game.Child.ToDoFor(11)), Manager.isCertificateUnlock(11)));
        }
        // Striking out the last entry empties the list, and that earns the certificate.
        Manager.updateCertificateStauts(friends, "dog");
        Assert.Equal((11, true), (Manager.LastUnlocked?.id, Manager.isCertificateUnlock(11)));
    }

    [Fact]
    public void Counts_stay_with_their_child_through_a_change_and_a_deletion()
    {
        var game = HomeWith([]);
        Manager.CountToward([7]);
        xdocument_handling.Instance.CreateNewStudent("Sam");
        // Sam is the current child from here on. The count stops at 30, so the 31st word adds
        // nothing.
        for (var word = 0; word < 31; word++) Manager.CountToward([7]);
        Assert.Equal(new CertificateRecord(7, "March/2024", 30), game.Record(7));

        // Deleting Sam makes the first child current again, whose single word becomes two. The
        // date stays empty because that certificate is not earned.
        xdocument_handling.Instance.OnDeleteXml("Sam");
        Manager.CountToward([7]);
        Assert.Equal(new CertificateRecord(7, "", 2), game.Restart().Record(7));
    }

    [Theory, InlineData("many", 1), InlineData("-4", 1), InlineData("45", 30)]
    public void A_damaged_count_goes_on_from_the_nearest_sound_one(string stored, int expected)
    {
        var files = new DataFolder();
        var fresh = Assets.Shipped.Text("xml/Child 1")!;
        // Text and negative numbers count as 0 and become 1 with the next word; 45 is brought down
        // to 30, which is also taken as earned. The replacement hits all zero counts in the file,
        // but only the first record is checked.
        files.Write("Child 1.xml", fresh.Replace("completeCount=\"0\"", $"completeCount=\"{stored}\""));
        var game = GameDriver.InMainScene(new WorldSetup { Files = files });
        Manager.CountToward([1]);
        Assert.Equal((expected, expected == 30), (game.Record(1).CompleteCount, Manager.isCertificateUnlock(1)));
    }

    /// <summary>
    /// With isDirectUnlockCertificate set, a single word earns the certificate. The game is
    /// returned before next is pressed, so the caller chooses whether popup or home screen comes
    /// first.
    /// </summary>
    static GameDriver Earning(Mode mode)
    {
        var game = HomeWith([]);
        Manager.isDirectUnlockCertificate = true;
        game.Play(mode);
        game.Spell();
        return game;
    }
}
