/*
 * Plays the fishing game through the simulated app, from the chooser to the catch of single
 * letters, whole words and the fun round that follows two words. The helpers of GameDriver move
 * time on, wait for a fish and catch it; the tests then read the state of game.Fishing, its shoal,
 * the clips heard and the child's stored FishingIndex. That index carries progress from one visit
 * to the next, so several tests set it or check it. The last theory needs no app and asks
 * DolphinTricks directly.
 */
using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

public class FishingGameTests
{
    [Fact]
    public void A_word_is_fished_letter_by_letter_from_the_chooser_to_the_next_word_and_back()
    {
        var game = Ready();
        game.OpenChooser();
        // The chooser is open before the content pack has to be there, so the test waits for the
        // pack before it presses the button.
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Fishing));
        game.Press("Btn_FishMode");
        game.WaitUntil(() => game.IsInGame);
        Assert.False(game.Shows("WaterParent") || game.Shows("Lion"));
        game.WaitFor("CenterWord");
        Assert.Equal("net", game.Fishing.Word);

        game.Heard.Clear();
        // The elements of the list are evaluated from left to right, so these are three catches in
        // a row and the letters must come in the order of the word.
        Assert.Equal(["n", "e", "t"], [game.CatchLetter(), game.CatchLetter(), game.CatchLetter()]);
        game.WaitUntil(() => game.Fishing.RightAnswer == "s");
        Assert.Equal("sun", game.Fishing.Word);
        foreach (var clip in (string[])["ABCD/nnn", "ABCD/eee", "ABCD/ttt", "WordSound/NET", "fish-in-aquarium"])
            Assert.True(game.HasHeard(clip), clip);
        // Three fish were caught but the aquarium holds one: a finished word adds a single fish.
        Assert.Single(game["BB_Aquarium"].Children, child => child.Get<FishController>() != null);

        game.LeaveGame();
        Assert.Equal("BackGround", game.TopScreen);
    }

    [Fact]
    public void A_caught_fish_says_its_letter_which_lights_up_on_the_board_and_is_not_asked_for_again()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        foreach (var word in (string[])["net", "sun"])
        {
            // Both conditions are needed: the word has been read aloud, and its first letter is
            // the one now wanted. Only then is the board compared with its unlit state.
            game.WaitUntil(() => game.HasHeard($"/{word.ToUpperInvariant()}") && game.Fishing.RightAnswer == word[..1]);
            Assert.Equal("", Lit());
            foreach (var (before, letter) in word.Index())
            {
                Assert.Equal($"{letter}", game.CatchLetter());
                // Clearing here limits the checks below to the four seconds after the catch, in
                // which the letter may be spoken once but not asked for.
                game.Heard.Clear();
                game.Wait(4);
                Assert.False(game.HasHeard("catch-the-fish-with-the-sound"), $"\"{letter}\" is asked for after its catch.");
                Assert.Equal(new string(letter, 3), game.Spoken());
                Assert.Equal(word[..(before + 1)], Lit());
                Assert.False(game.Fishing.Zibbo.Reel.IsPlaying);
            }
        }

        // A letter counts as lit when its colour isn't white. After n and e of "net" this gives
        // "ne", which is also what the slice of the word gives for index 1.
        string Lit() => string.Concat(game["CollectedWordBoard/Letters"].Children.Select(place => place.Need<Text>())
            .Where(place => place.Color != Color.White).Select(place => place.Value));
    }

    /// <summary>
    /// Leaving in the middle of "sun" must not move the child on, so "sun" comes back from its
    /// start. A new student begins with "net", which shows that the place in the list belongs to
    /// the child.
    /// </summary>
    [Fact]
    public void A_word_that_was_left_comes_again_and_another_child_has_her_own()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        game.CatchWord();
        game.CatchLetter();
        game.WaitForGate();
        game.LeaveGame();
        game.WaitForGate();
        game.StartFishing();
        game.WaitUntil(() => game.Fishing.Word == "sun", atMost: 2);
        game.LeaveGame();
        game.WaitForGate();

        xdocument_handling.Instance.CreateNewStudent("Mia");
        game.StartFishing();
        game.WaitUntil(() => game.Fishing.Word == "net", atMost: 2);
    }

    /// <summary>
    /// The settings are made before the game starts, so that the very first word is built with
    /// them. A stored index of 999 lies past the word list and must lead to its first word, hence
    /// the N of "net".
    /// </summary>
    [Fact]
    public void With_capitals_letter_names_no_hints_and_a_lost_place_the_first_word_is_asked_in_that_way()
    {
        var game = GameDriver.AtHome();
        game.Child[ChildSetting.HasCapitalLetters] = true;
        game.Child[ChildSetting.PhonicSound] = game.Child[ChildSetting.Hint] = false;
        game.Child[ChildPreference.FishingIndex] = 999;
        game.StartFishing();
        game.WaitForFish();
        Assert.False(game.Shows("handhelp"));
        Assert.Equal("N", game.CatchLetter());
        Assert.All(game.Fishing.Shoal.Swimming, fish => Assert.Equal(fish.txtVal.ToUpperInvariant(), fish.txtVal));
        game.Wait(2);
        // With PhonicSound off the letter is called by its name, "ABCD/N", and the question speaks
        // of the letter instead of the sound.
        Assert.True(game.HasHeard("catch-the-fish-with-the-letter") && game.HasHeard("ABCD/N"));
    }

    [Fact]
    public void Each_word_has_three_letters_and_can_be_heard()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        Assert.All(game.Fishing._FishModeWords.Words, word => Assert.True(word.Length == 3 && WordMedia.Word(word) != null, word));
    }

    /// <summary>
    /// Whether a fish comes late depends on the seed, so up to a hundred worlds are tried. Select
    /// and First are lazy: one world is built and tested at a time, and the search stops at the
    /// first that fits. The game returned stands at the moment when the n came into view, so the
    /// second question must follow within 0.1 seconds and no third in the next 30.
    /// </summary>
    [Fact]
    public void A_letter_that_was_asked_for_in_an_empty_sea_is_asked_for_once_more_when_its_fish_comes()
    {
        var game = Enumerable.Range(0, 100).Select(AskedOnce).First(BringsItLate);
        game.Wait(0.1);
        Assert.Equal(2, Asked(game));
        game.Wait(30);
        Assert.Equal(2, Asked(game));
        Assert.EndsWith("net nnn nnn", game.Spoken());

        static int Asked(GameDriver game) => game.Heard.Count(clip => clip.Contains("catch-the-fish-with"));

        static GameDriver AskedOnce(int seed)
        {
            var game = GameDriver.AtHome(new WorldSetup { Seed = seed });
            game.StartFishing();
            game.WaitUntil(() => Asked(game) == 1);
            return game;
        }

        // Later than a child remembers what to look for.
        static bool BringsItLate(GameDriver game) => game.WaitUntil(() => game.Fishing.Shoal.Shows("n"), atMost: 60) > 8;
    }

    /// <summary>
    /// The check runs inside the sound event, so a question that comes too early fails at the
    /// moment it is played.
    /// </summary>
    [Fact]
    public void No_letter_is_asked_for_twice_in_one_breath()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        var (last, askedAt) = ("", 0.0);
        game.World.Sound.Played += clip =>
        {
            if (!clip.Path.Contains("catch-the-fish-with")) return;
            // Word and letter together form the key, because the n of "net" and the n of "sun" are
            // different questions and may follow each other closely.
            var (letter, now) = (game.Fishing.Word + game.Fishing.RightAnswer, game.World.RealTime);
            // Times are taken at the start of a clip, so its length plus 3 leaves at least three
            // quiet seconds between two questions for the same letter.
            if (letter == last) Assert.InRange(now - askedAt, clip.Length + 3, double.PositiveInfinity);
            (last, askedAt) = (letter, now);
        };
        // Six letters make up two words. The ten seconds before each catch leave time for the
        // question to be repeated.
        for (var letter = 0; letter < 6; letter++)
        {
            game.WaitForFish();
            game.Wait(10);
            game.CatchLetter();
        }
    }

    [Fact]
    public void A_hand_points_at_the_right_fish_until_the_first_catch()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        game.WaitFor("handhelp");
        // The hand hangs below the fish in the scene tree, so the fish it points at is found among
        // its parents.
        Assert.Equal("n", game["handhelp"].Above<FishController>()!.txtVal);
        game.CatchLetter();
        game.Wait(0.5);
        Assert.False(game.Shows("handhelp"));
        game.WaitForFish();
        Assert.False(game.Shows("handhelp"));
    }

    [Fact]
    public void A_wrong_fish_shakes_its_head_and_swims_on()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        var fish = game.WaitForFish(isRight: false);
        // The place is noted before the press. Half a second later it must have changed, so the
        // fish keeps moving while it shakes its head.
        var x = fish.Object.Place.X;
        game.Press(fish.Object);
        game.Wait(0.5);
        Assert.Equal(("No", "Fish/Zb_N_Wrong"), (fish.Body.Current!.Name, game.Fishing.Zibbo.Body.Current!.Name));
        Assert.NotEqual(x, fish.Object.Place.X);
        Assert.Equal((0, false), (game.Fishing.localQuestionCount, game.HasHeard("Sound/water/plop-bright")));
        game.Wait(1);
        Assert.Equal("Swim", fish.Body.Current!.Name);
    }

    /// <summary>
    /// Ninety looks, one second apart, stand in for a long watch. Fish that swim in opposite
    /// directions may cross; only those facing the same way must stay apart.
    /// </summary>
    [Fact]
    public void No_fish_hides_another_that_swims_the_same_way_and_none_mirrors_its_letter()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        for (var seconds = 0; seconds < 90; seconds++)
        {
            game.Wait(1);
            // Fish with 1100 or more still to swim are left out of both checks.
            var shoal = game.Fishing.Shoal.Swimming.Where(fish => fish.WayLeft < 1100).ToArray();
            // One rectangle is shrunk by 2 on each side, so fish that barely touch don't count as
            // overlapping.
            Assert.DoesNotContain(shoal, fish => shoal.Any(other =>
                other != fish && other.Facing == fish.Facing && other.Object.StageBounds.Grown(-2).Overlaps(fish.Object.StageBounds)));
            // M11 is the horizontal scale of the letter on the stage. Below zero the letter would
            // read backwards, which could happen when a fish is flipped to face the other way.
            Assert.All(shoal, fish => Assert.True(fish.AnsVal!.Object.ToStage.M11 > 0));
        }
    }

    [Fact]
    public void The_back_key_leads_home_also_while_a_word_is_celebrated()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        for (var letter = 0; letter < 3; letter++) game.CatchLetter();
        game.Wait(7);
        // No letter is wanted while the word is celebrated, so a tapped fish may neither shake its
        // head nor be caught: all go on swimming.
        Assert.Null(game.Fishing.RightAnswer);
        var fish = game.Fishing.Shoal.Swimming.First(fish => fish.IsInView);
        // Another one may lie over it.
        game.PressAt(fish.Object.StagePlace);
        Assert.All(game.Fishing.Shoal.Swimming, fish => Assert.Equal("Swim", fish.Body.Current!.Name));
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        game.WaitUntil(() => !game.IsInGame, atMost: 2);
    }

    /// <summary>
    /// In the fun round fish carry no visible letter and any four catches end it. The index is 2
    /// after "net" and "sun", stays there through the fun round, and is 4 after the next two words.
    /// </summary>
    [Fact]
    public void After_two_words_four_catches_of_any_kind_lead_to_the_next_word()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        game.CatchUntilFun();
        game.Wait(1);
        Assert.DoesNotContain(game.Fishing.Shoal.Swimming, fish => fish.AnsVal is { IsOn: true, Object.Scale.Y: > 0 });

        for (var fish = 0; fish < 4; fish++) game.CatchAnything();
        Assert.False(game.Fishing.Fun.TakesCatch);
        game.WaitUntil(() => game.Fishing.RightAnswer != null);
        Assert.Equal(("fin", false), (game.Fishing.Word, game.Fishing.Fun.isFunLevel));
        Assert.DoesNotContain(game.Fishing.Shoal.Swimming, fish => game.Fishing.Shoal.Shows(fish.txtVal));
        // Twenty seconds without a catch show that the word doesn't change by itself.
        game.Wait(20);
        Assert.Equal("fin", game.Fishing.Word);
        Assert.Equal(2, game.Child[ChildPreference.FishingIndex]);

        game.CatchUntilFun();
        for (var fish = 0; fish < 4; fish++) game.CatchAnything();
        game.WaitUntil(() => game.Fishing.RightAnswer != null);
        Assert.Equal(4, game.Child[ChildPreference.FishingIndex]);
    }

    /// <summary>
    /// Each row lets one kind of special fish in by hand, because waiting for a certain kind to
    /// appear would take luck. After its prank, boat, hook, parent and turn must be as they were.
    /// </summary>
    [Theory]
    [InlineData(FishController.FishType.Whale, "whale-bumps-boat")]
    [InlineData(FishController.FishType.Electric, "")]
    [InlineData(FishController.FishType.Crab, "claw-snips")]
    [InlineData(FishController.FishType.Puffer, "squirt")]
    [InlineData(FishController.FishType.Dolphin, "leaves-the-water")]
    public void A_special_fish_plays_its_prank_and_swims_away(FishController.FishType type, string sound)
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        game.Wait(4);
        var (fishing, boatX) = (game.Fishing, game["Boat"].Anchored.X);
        // The fun round is begun directly, without the two words that normally come before it.
        fishing.Fun.Begin();
        var kind = fishing.Shoal.SpecialKinds.Children.Single(kind => kind.Need<FishController>().Type == type);
        var fish = kind.Copy(fishing.Shoal.FishPanel, kind.Name).Need<FishController>();
        // The fish enters from the right at mid height. Five seconds bring it into view, and it is
        // put in front so that no other fish catches the press.
        fish.Enter(y: 0, isFromLeft: false);
        game.Wait(5);
        game.WaitForGate();
        fish.Object.BringToFront();
        game.Press(fish.Object);
        game.Wait(6);
        game.WaitForGate();
        Assert.True(game.HasHeard(sound));
        // One catch of the four that are needed fills a quarter of the picture.
        Assert.Equal((0.25f, boatX), (fishing.Fun.FilImage.Fill, game["Boat"].Anchored.X));
        Assert.Equal((fishing.Shoal.FishPanel, 0), (fish.Object.Parent, fish.Object.Turn));
        Assert.False(game.Shows("eleccurrent_to_zibbo") || game.Shows("Splash_pufferFish/Water"));
        Assert.True(game.Shows("Line/Hook"));
        game.WaitUntil(() => fish.IsDestroyed);
    }

    /// <summary>
    /// Both the place and the way left decide. In all rows but the second, left is 718 plus x when
    /// facing left and 718 minus x when facing right; 718 is half the width of 1136 plus 150. The
    /// second row breaks that rule on purpose: x is 200, but only 700 is left, and LowJump drops
    /// out.
    /// </summary>
    [Theory]
    [InlineData(true, 250, 968, "Dance LowJump")]
    [InlineData(true, 200, 700, "Dance")]
    [InlineData(true, 450, 1168, "LowJump")]
    [InlineData(true, -200, 518, "Rotate1 Rotate2")]
    [InlineData(true, -640, 78, "Rotate2")]
    [InlineData(false, 0, 718, "LowJump")]
    [InlineData(false, -200, 918, "Rotate1 Rotate2")]
    [InlineData(false, 660, 58, "Rotate2")]
    public void The_dolphin_chooses_a_trick_that_has_room(bool facesLeft, float x, float left, string tricks)
    {
        var chance = new Chance(1);
        // Thirty draws from one seeded Chance show which tricks can come up. Distinct and sorted,
        // they give the same text on each run, so the expected names must stand in alphabetical
        // order.
        var chosen = Enumerable.Range(0, 30).Select(_ => DolphinTricks.Choose(facesLeft, x, left, width: 1136, chance));
        Assert.Equal(tricks, string.Join(' ', chosen.Select(trick => $"{trick}").Distinct().Order()));
    }
}
