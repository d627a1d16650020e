/*
 * Plays the easy spelling game, in which a child hears a word and drags its letters from a tray
 * into boxes. Playing can set stored child values before the game starts, which is how tests pick
 * a word, a letter style or the word order rule. Spell fills the boxes, after which the word is
 * read, perhaps danced to, and read again from the lotuses until Next appears. Only then do
 * GoToNextBoard or PressNext lead on.
 */
using static Orlenta.Tests.LetterDragSteps;

namespace Orlenta.Tests;

public class LearnToSpellEasyTests
{
    [Fact]
    public void A_new_child_hears_the_word_and_is_shown_the_b()
    {
        var game = GameDriver.InMainScene();
        game.StartMode(Mode.LearnToSpellEasy);
        Assert.DoesNotContain("beach-board", game.Pictures);
        game.WaitForWord();
        Assert.Contains("beach-board", game.Pictures);
        Assert.Equal(("bat", "(b)(a)(t)"), (game.Spoken(), game.Row()));
        // Both orders have b in the middle of the tray, so the letter that the hand fetches always
        // lies in the same spot.
        Assert.Contains(game.Tiles(), (string[])["abt", "tba"]);
        game.WaitFor("handhelp/grip", atMost: 1);
        Assert.Equal("b", game.TextOf("handhelp/grip"));

        game.Drop("b", 0);
        game.Wait(0.4);
        Assert.Equal(("bbb", "b(a)(t)", "Clapping"), (game.Spoken(), game.Row(), game.LionMove));
        Assert.Contains("brick-pink-first", game.Pictures);
        Assert.True(DolphinBigAnimation.Instance.IsOut && !game.Shows("handhelp"));
    }

    [Theory, InlineData(1, "c"), InlineData(33, "c")]
    public void Unless_the_word_begins_with_b_the_hand_takes_its_first_letter(int position, string carried)
    {
        var game = Playing(Easy, child => child[ChildScore.LearnToSpellCount] = position);
        game.WaitFor("handhelp/grip", atMost: 1);
        Assert.Equal(carried, game.TextOf("handhelp/grip"));
    }

    /// <summary>
    /// Four seeds are tried, since a tray in random order would have c in the middle now and then
    /// by luck.
    /// </summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void The_word_after_the_hands_has_its_first_letter_in_the_middle_too(int seed)
    {
        var game = GameDriver.InMainScene(new WorldSetup { Seed = seed });
        game.Play(Mode.LearnToSpellEasy);
        game.GoToNextBoard();
        Assert.Equal(("cat", 'c'), (game.Board.Word, game.Tiles()[1]));
    }

    [Fact]
    public void The_last_letter_starts_Zibbos_dance_without_the_sound_of_a_jump_he_never_makes()
    {
        var game = Playing(Easy);
        foreach (var (box, letter) in "bat".Index())
        {
            // Three seconds between letters let each answer finish, so the dance is checked after
            // the last letter alone.
            game.Wait(3);
            game.Drop(letter.ToString(), box);
        }
        game.Wait(0.4);
        // The counter of right letters is back at 0 once the dance begins.
        Assert.Equal(("Dance_Pose", 0), (game.LionMove, LionAnimationGameplay.Instance.CorrectMatchCounter));
        Assert.DoesNotContain(game.Heard, clip => clip.EndsWith("spring-jump"));
    }

    [Fact]
    public void A_wrong_letter_goes_home_and_a_right_one_lands_from_a_hundred_units_away()
    {
        var game = Playing(Easy);
        game.Drop("t", 0);
        Assert.Equal(("Saying_No", "Swing"), (game.LionMove, game.Board.Boxes[0].Answer.StateName));
        game.Wait(0.32);
        Assert.True(game.Tile("t").IsHome());
        // The tile is let go 100 units from the middle of the box and still lands, so a child
        // needn't aim exactly.
        game.Drag(game.Tile("b").Object, game.Board.Boxes[0].Object.StagePlace - new Vector2(0, 100));
        Assert.Equal("b(a)(t)", game.Row());
    }

    /// <summary>
    /// Position 18 is "dad". Either d goes to the last box first and the other to the first box;
    /// both rows must end as "d(a)d", so the tiles count by letter and not by the place they were
    /// made for.
    /// </summary>
    [Theory, InlineData(0), InlineData(1)]
    public void Without_word_order_either_d_of_dad_fits_either_end(int firstTaken)
    {
        var game = Playing(Easy, child => (child[ChildScore.LearnToSpellCount], child[ChildSetting.ForceToOrder]) = (18, false));
        var ds = game.Board.Tray.Tiles.Where(tile => tile.Letter == "d").ToList();
        game.Drag(ds[firstTaken].Object, game.Board.Boxes[2].Object.StagePlace);
        game.Drag(ds[1 - firstTaken].Object, game.Board.Boxes[0].Object.StagePlace);
        Assert.Equal("d(a)d", game.Row());
    }

    [Theory, InlineData(false, true), InlineData(true, false)]
    public void The_finished_word_is_read_as_first_letter_and_ending_and_again_from_the_lotuses(bool capitals, bool dances)
    {
        var game = Playing(Easy, child => (child[ChildSetting.HasCapitalLetters], child[ChildSetting.IsPlayLetSayAgain]) = (capitals, dances));
        Assert.Equal(capitals ? "BAT" : "bat", game.Spell());
        game.Heard.Clear();
        // Measures the space between the first two boxes beyond 99, the distance at which they
        // stand side by side. It is 60 while "b" and "-at" are read apart and 0 when the word has
        // closed up again.
        float Gap() => game.Board.Boxes[1].Object.Place.X - game.Board.Boxes[0].Object.Place.X - 99;

        game.Wait(2.5);
        Assert.Equal(("bbb -at", 60), (game.Spoken(), MathF.Round(Gap())));
        game.Wait(2);
        Assert.Equal(("bat", 0, dances), (game.Spoken(), MathF.Round(Gap()), game.Shows("funtime")));
        // 4.5 seconds have passed since the word was finished. The letters must rise to the
        // lotuses at 8 seconds with the dance or 5.5 without it, at most 0.2 late.
        Assert.InRange(4.5 + game.WaitFor("txt_abc1") - (dances ? 8 : 5.5), 0, 0.2);
        Assert.False(game.Shows("funtime"));
        game.WaitForNext();
        Assert.Equal("bbb -at bat", game.Spoken());
        Assert.True(game.Shows("Btn_Reload") && !game.Shows("lotusparent1"));
    }

    [Fact]
    public void From_the_first_word_to_the_lagoon_each_letter_comes_once_the_bar_grows_and_the_air_is_heard_again()
    {
        var game = Playing(Easy);
        float Bar() => BarFilling.Instance.ScoreBarFiller.Size.X;
        for (var word = 1; word <= 2; word++)
        {
            // The last box that a letter comes near is the one that it flies to.
            var (before, spelled, flights) = (Bar(), game.Spell(), new Dictionary<SceneObject, string>());
            // The condition does the recording: at each check it writes down the nearest box of
            // each flying letter, over the earlier entry. What remains is one entry per letter
            // object, so a letter that flew twice would make the list too long. For "bat" it must
            // read b to 0, a to 1, t to 2.
            game.WaitUntil(() =>
            {
                foreach (var letter in game.Board.Object.Children.Where(thing => thing.Name == "txt_abc1"))
                    flights[letter] = $"{letter.Below<Text>().First().Value} to {NearestBox(letter)}";
                return Gameplay.Instance.Buttons.AreReady;
            });
            Assert.Equal(spelled.Select((letter, box) => $"{letter} to {box}"), flights.Values);
            Assert.True(Bar() > before, "A finished word doesn't fill the progress bar.");
            game.PressNext();
            // A reward may follow a finished word and has to be passed before the next word can be
            // spelled.
            if (RewardSequence.Instance.Current != null) game.PassReward();
        }
        game.LeaveGame();
        game.Wait(1);
        Assert.Contains(game.World.Sound.Audible, clip => clip.Name == "pond-air");

        int NearestBox(SceneObject letter) =>
            game.Board.Boxes.Index().MinBy(box => Vector2.Distance(box.Item.Object.StagePlace, letter.StagePlace)).Index;
    }

    /// <summary>
    /// Leaving with Next in view stores nothing, so "bat" and its hand return. Next stores position
    /// 1 at once, but the help counter stays 0 until "cat" has come. The restart shows that both
    /// values are kept.
    /// </summary>
    [Fact]
    public void Only_Next_stores_the_word_and_only_the_next_word_ends_the_help()
    {
        var game = Playing(Easy);
        game.Spell();
        game.WaitForNext();
        game.LeaveGame();
        game.PlayAgain("Btn_Easy");
        Assert.True(game.Shows("handhelp"));
        Assert.Equal("bat", game.Spell());
        game.PressNext();
        Assert.Equal((1, 0), (game.Child[ChildScore.LearnToSpellCount], game.Child[ChildScore.LearnToSpellHelpShow]));
        game.WaitForWord();
        Assert.Equal(("cat", false), (game.Board.Word, game.Shows("handhelp")));

        game = game.Restart();
        Assert.Equal((1, 1), (game.Child[ChildScore.LearnToSpellCount], game.Child[ChildScore.LearnToSpellHelpShow]));
    }

    // The words with e are eighteen.
    [Theory, InlineData(17, "beg", "bed"), InlineData(18, "bed", "red"), InlineData(70, "bed", "red")]
    public void At_and_past_the_end_of_the_list_the_first_word_comes_once(int position, string word, string next)
    {
        // Positions 0 to 17 are the eighteen words. At 17 comes the last, "beg", and then "bed" as
        // the first of the next round. At 18 or 70 the list starts over with "bed", and "red" must
        // follow, not "bed" a second time.
        var game = Playing(Easy, child =>
        {
            child[ChildPreference.SelectedVowels] = "e";
            child[ChildScore.LearnToSpellCount] = position;
        });
        Assert.Equal(word, game.Board.Word);
        game.GoToNextBoard();
        Assert.Equal(next, game.Board.Word);
    }
}
