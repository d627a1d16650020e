/*
 * Checks which reward follows which word, when a word is scored, and what is left on the stage
 * afterwards. A word is spelled, Next is pressed, and then Sequence.Current holds the reward, or
 * null if that word has none; the reward has to be passed before the next word comes. FinishWord
 * leads straight to a chosen word of the cycle, while the longer tests play through the words one
 * by one. Scores, toys and the report are read from the child's document and compared with what
 * was played.
 */
namespace Orlenta.Tests;

public class RewardSequenceTests
{
    readonly GameDriver game = GameDriver.AtHome();

    static RewardSequence Sequence => RewardSequence.Instance;

    [Fact]
    public void Balloons_go_on_bursting_around_the_toy_until_Next()
    {
        const string Pop = "Sound/air/party-balloon";
        game.FinishWord(6);
        game.WaitUntil(() => game.Heard.Count(clip => clip == Pop) > 8, atMost: 40);
        game.PressNext();
        // Leaves a second for balloons that were already bursting, so that only new ones would be
        // heard after the list is emptied.
        game.Wait(1);
        game.Heard.Clear();
        game.Wait(6);
        Assert.DoesNotContain(Pop, game.Heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_word_is_scored_at_Next_and_not_before(bool withReport)
    {
        (game.Child[ChildSetting.GenerateReport], game.Child[ChildScore.FinalScore]) = (withReport, 40);
        game.Play(Mode.Learning);
        game.Spell();
        game.WaitForNext();
        // The bar has filled by one step, but neither score has moved, since Next has not been
        // pressed.
        Assert.Equal((0, 40, 1), (game.Child[ChildScore.Learning], game.Child[ChildScore.FinalScore], BarFilling.Instance.Step));

        game.PressNext();
        // Read after a restart, so the score and the report must have been saved and not merely
        // held in memory.
        var child = game.Restart().Child;
        Assert.Equal((1, 41), (child[ChildScore.Learning], child[ChildScore.FinalScore]));
        Assert.Equal(withReport ? [("cat", "Spelling")] : [], child.Report.Select(entry => (entry.Spelling, entry.Mode)));
    }

    [Fact]
    public void Two_cycles_bring_their_rewards_score_each_word_once_and_pile_nothing_up()
    {
        List<string> words = [], rewards = [];
        List<int> objects = [];
        game.Play(Mode.Learning);
        for (var word = 1; word <= 2 * RewardSequence.WordsInCycle; word++)
        {
            words.Add(game.Spell());
            game.PressNext();
            if (Sequence.Current is { } reward)
            {
                // The banner comes when the old word is out of its way.
                if (reward is GoodJob) game.WaitUntil(() => !Gameplay.Instance.Game.Raft!.Object.IsMoving(), atMost: 0.8);
                // Gives the reward a step to begin, so that its banner already has an animation to
                // name.
                game.World.Step();
                // A good job is listed by its banner's animation, because the two praises share
                // one type; other rewards are listed by the name of their type.
                rewards.Add($"{word} {(reward as GoodJob)?.Banner.Current?.Name ?? reward.GetType().Name}");
                game.PassReward();
            }
            game.WaitForWord();
            Assert.Equal(word % RewardSequence.WordsInCycle, BarFilling.Instance.Step);
            // The score returns to 0 when a cycle is complete, so objects are counted once in each
            // of the two rounds, at the same point.
            if (Sequence.CelebrationScore == 0) objects.Add(LastingObjects());
        }
        Assert.Equal(
            "2 Good_Job_Animation, 4 StickerReward, 6 GiftBox, 8 Parade, "
            + "10 Great_Job_Animation, 12 StickerReward, 14 GiftBox, 16 Parade", string.Join(", ", rewards));
        string[] praises = ["Voice/zibbo/good-job", "Voice/zibbo/great-job"];
        // Intersect drops repeats but keeps the order of hearing, so good job must come before
        // great job.
        Assert.Equal(praises, game.Heard.Intersect(praises));
        Assert.Equal(PictureTable.Learning.Words().Take(16), words);
        // The report and the collected words have the newest first and are turned round to match
        // the order of playing.
        Assert.Equal(words, game.Child.Report.Select(entry => entry.Spelling).Reverse());
        Assert.Equal(words, Enumerable.Reverse(game.Child.CollectedWords));
        Assert.Equal(objects[0], objects[1]);
    }

    [Fact]
    public void Ten_easy_words_bring_the_same_rewards() =>
        Assert.Equal("2 GoodJob, 4 StickerReward, 6 GiftBox, 8 Parade, 10 GoodJob", RewardsOf(Mode.LearnToSpellEasy, words: 10));

    /// <summary>
    /// The event grants two sticker rewards in all. With none used they come at words 2 and 5, with
    /// one used only at word 2, and with both used the usual order returns.
    /// </summary>
    [Theory]
    [InlineData(0, "2 StickerReward, 5 StickerReward, 8 Parade, 10 GoodJob")]
    [InlineData(1, "2 StickerReward, 5 GoodJob, 8 Parade, 10 GoodJob")]
    [InlineData(2, "2 GoodJob, 4 StickerReward, 6 GiftBox, 8 Parade, 10 GoodJob")]
    public void An_event_brings_stickers_in_place_of_the_good_job_twice(int usedBefore, string rewards)
    {
        game.World.Preferences.SetInt("StickerEventGamePlay", usedBefore);
        Constants.isSpawnSpecialScreenForEvent = true;
        Assert.Equal(rewards, RewardsOf(Mode.Learning, words: 10));
        // The count is kept in the preferences and stops at two, also where it stood at two from
        // the start.
        Assert.Equal(2, game.World.Preferences.GetInt("StickerEventGamePlay", 0));
    }

    [Theory]
    [InlineData(4, typeof(StickerReward))]
    [InlineData(8, typeof(Parade))]
    public void A_certificate_comes_before_the_large_rewards_and_takes_nothing_from_them(int word, Type reward)
    {
        game.Child.UpdateCertificate(1, 30 - word, isEarned: false);
        game.FinishWord(word);
        Assert.Equal("CertificateGetPopup", game.TopScreen);
        // Names in the order of drawing, where later means further in front; the lion must
        // therefore come after the last shade.
        var drawn = new DrawOrder().Of(game.World).ToArray().Select(shown => shown.Graphic.Object.Name).ToList();
        Assert.True(drawn.LastIndexOf("Lion") > drawn.LastIndexOf("Shade"), "Zibbo cheers in the shade.");
        // The certificate goes by itself, and the reward that the word would have brought anyway
        // has to follow it.
        game.WaitUntil(() => Sequence.Current is not CertificateReward);
        Assert.IsType(reward, Sequence.Current);
        game.PassReward();
        game.WaitForWord();
        // Two rewards for one word must still leave a single entry in the report.
        Assert.Single(game.Child.Report);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_gift_opens_once_by_taps_or_by_itself(int taps)
    {
        game.Child[ChildScore.GiftScore] = 4;
        game.FinishWord(6);
        game.WaitFor("Gift/handhelp");
        // Three taps may open the gift only once; without a tap it opens by itself, about four and
        // a half seconds later than with one.
        for (var tap = 0; tap < taps; tap++) game.Press("GiftBox/Box");
        Assert.Equal(taps > 0 ? 0.95 : 5.45, game.WaitFor("Toy/toy"), tolerance: 0.15);

        // Long enough for the gift to have opened by itself as well, which would make the score 6
        // or add a second toy.
        game.Wait(10);
        Assert.Equal(5, game.Child[ChildScore.GiftScore]);
        Assert.Equal($"{Assert.Single(game.Child.Toys)}", game["Toy/toy"].Need<Image>().Picture!.Name);
        game.PressNext();
        game.WaitForWord();
        Assert.False(game.Shows("GiftBox") || game.Shows("confetti") || game.Shows("handhelp"));
    }

    [Fact]
    public void The_gift_answers_as_soon_as_it_has_floated_in()
    {
        game.FinishWord(6);
        game.WaitFor("GiftBox");
        game.WaitUntil(() => game["GiftBox/Box"].Need<Button>().Answers);
        game.Press("GiftBox/Box");
        // Tapped as soon as the button answers, the gift must open without making the child wait
        // for the helping hand.
        game.WaitFor("Toy/toy", atMost: 1.1);
    }

    [Theory]
    [InlineData(1, 2)] // on the dolphin, in the middle of the pan
    [InlineData(2, 3)] // under the banner
    [InlineData(4, 0.5)] // before the sticker board has come
    [InlineData(4, 2)] // before its strip
    [InlineData(4, 6)] // while the hand shows the drag
    [InlineData(6, 5)] // before the shut gift
    [InlineData(6, 14)] // among the balloons
    [InlineData(8, 20.3)] // while the parade is being taken away
    public void A_visit_that_ends_in_the_middle_of_things_leaves_the_next_one_clean(int word, double secondsAfterNext)
    {
        game.Play(Mode.Learning);
        // Taken from an undisturbed visit, as the measure for the one that follows the broken
        // visit.
        var (lion, objects) = (game["LionSpine/Lion"].StagePlace, LastingObjects());
        game.LeaveGame();
        game.FinishWord(word);
        // The moment after Next decides what is cut short, as noted beside each case.
        game.Wait(secondsAfterNext);
        Gameplay.Instance.IsCloseButtonPressed();
        game.Wait(2);

        game.Play(Mode.Learning);
        Assert.Equal((lion, Vector2.Zero), (game["LionSpine/Lion"].StagePlace, game["WaterParent"].Place));
        // As many lasting objects as in the undisturbed visit, and a bar that starts again from
        // nothing.
        Assert.Equal((objects, 0), (LastingObjects(), BarFilling.Instance.Step));
        Assert.True(game.Shows("BottomGrassParent") && game["LionSpine"].Need<Group>().Alpha == 1);
        Assert.False(game.Shows("GoodJob") || game.Shows("AboveWater/Dolphin") || game.Shows("AboveWater/Body"));
        game.Spell();
        game.PressNext();
        // Had the old cycle gone on, this word could have brought a reward; as the first of a new
        // cycle it has none.
        Assert.Null(Sequence.Current);
        // One point for the word before the broken visit ended and one for this word, so leaving
        // neither lost the first nor counted it twice.
        Assert.Equal(2, game.Child[ChildScore.Learning]);
    }

    // Each reward must give way to a new word, and no word may be scored twice.
    string RewardsOf(Mode mode, int words)
    {
        List<string> rewards = [];
        game.Play(mode);
        for (var word = 1; word <= words; word++)
        {
            var spelled = game.Spell();
            game.PressNext();
            if (Sequence.Current is { } reward)
            {
                rewards.Add($"{word} {reward.GetType().Name}");
                game.PassReward();
            }
            game.WaitForWord();
            // The word must have changed and the score must equal the number of words played, so a
            // reward that swallows a word or scores it again fails at that very word.
            Assert.NotEqual(spelled, game.Board.Word);
            Assert.Equal(word, game.Child[ChildScore.FinalScore]);
        }
        return string.Join(", ", rewards);
    }

    // The fish and the small dolphin splash when they like, and the game's own objects depend on its word.
    int LastingObjects() => game["Gameplay"].Children
        .Where(layer => layer.Name is not ("Background" or "Games"))
        .Sum(layer => layer.Tree(alsoOff: true).Count());
}
