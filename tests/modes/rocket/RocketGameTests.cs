/*
 * Plays the rocket game through a GameDriver and checks what is heard, shown and counted. xUnit
 * makes a new instance of the class for each test case, so each case gets its own driver from
 * HomeSteps.Ready(). Most tests start the mode, wait for a balloon, tap through the driver and
 * then read game.Rocket for the state behind the screen. One theory needs no screen and draws
 * balloon sets straight from Digraphs.
 */
namespace Orlenta.Tests;

public class RocketGameTests
{
    readonly GameDriver game = HomeSteps.Ready();

    /// <summary>
    /// Worked out anew from game.Heard at each read, so clearing Heard empties it too.
    /// "Voice/zibbo/sh" gives "sh"; clips from other folders drop out.
    /// </summary>
    string[] Said => [.. game.Heard.Where(clip => clip.StartsWith("Voice/zibbo/")).Select(clip => clip["Voice/zibbo/".Length..])];

    [Fact]
    public void Its_coach_opens_it_with_a_lesson_and_the_first_balloons()
    {
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.DigraphsRocket));
        // Said is compared as a whole list below, so anything the coach said before the press has
        // to go first.
        game.Heard.Clear();
        game.Press("Btn_DiagraphsRocket/Boggi");
        game.WaitUntil(() => game.IsInGame);
        // Places on the stage count from its middle: on a stage 1000 wide, an X below -500 is off
        // the left edge.
        Assert.True(game["spineController"].StagePlace.X < -game.World.StageSize.X / 2, "He is still to run in.");
        var balloon = game.WaitForBalloon();
        Assert.Equal(
            [
                "lets-learn-the-digraph", "a-digraph-is-when-two-letters-make-one-sound", "s-and-h-are-best-friends",
                "the-quiet-sound-when-we-hear-it-we-tiptoe", "letter-s-and-letter-h-together-they-make-one-new", "sh",
                "tap-the-words-that-start-or-end-with", "sh",
            ],
            Said);
        Assert.Contains("sh", balloon.Word);
        Assert.True(game.World.All<RocketBalloon>().Count() == 4 && game.Shows("Btn_Close/Handle"));
        game.WaitFor("handhelp", atMost: 3);
        Assert.True(game.Child[ChildPreference.KnowsDigraphsRocket]);

        game.LeaveGame();
        Assert.Equal("BackGround", game.TopScreen);
    }

    [Fact]
    public void However_fast_the_right_balloons_are_tapped_the_tank_fills_and_four_levels_bring_four_pairs()
    {
        game.StartMode(Mode.DigraphsRocket);
        var pairs = new List<string>();
        for (var level = 1; level <= 4; level++)
        {
            game.WaitForBalloon();
            Assert.Equal(0, game.Rocket.Tank.imgFillRect.Fill);
            // The result is dropped on purpose. The next call has to return this level's words
            // alone, so what was spoken earlier must be taken out here.
            game.Spoken();
            var words = game.FillTank();
            Assert.Equal(string.Join(' ', words), game.Spoken());
            pairs.Add(game.Rocket.Digraph);
            Assert.InRange(words.Count, 6, 10);
            Assert.Equal(words.Count, words.Distinct().Count());
            Assert.All(words, word => Assert.Contains(game.Rocket.Digraph.ToLowerInvariant(), word));
            game.Wait(1);
            Assert.Equal(1, game.Rocket.Tank.imgFillRect.Fill);
            game.Wait(3);
            Assert.Empty(game.World.All<RocketBalloon>());
            // WaitUntil returns the time it waited. Four seconds have already gone by in the two
            // waits above, so the tank empties about 20.6 seconds after the last tap.
            Assert.Equal(16.6, game.WaitUntil(() => !game.Rocket.IsTankFull), tolerance: 0.2);
            Assert.True(game.HasHeard("zibbo/hurray") && !game.Rocket.Audio.Engine.IsPlaying);
            Assert.Equal(0, game.Rocket.Flight.Sky.Object.Place.Y);
        }
        // SH must come first; the other three may follow in any order, which is why the pairs are
        // sorted before they are compared.
        Assert.Equal(("SH", "CH CK SH TH"), (pairs[0], string.Join(' ', pairs.Order())));
    }

    [Fact]
    public void Without_sound_and_music_it_goes_on_as_well()
    {
        game.Child[ChildSetting.LetterSound] = game.Child[ChildSetting.BackgroundSound] = false;
        game.Heard.Clear();
        game.StartMode(Mode.DigraphsRocket);
        // A whole level and the start of the next are played, so a step that waited for the end of
        // a clip would get stuck here.
        game.FillTank();
        game.WaitUntil(() => !game.Rocket.IsTankFull);
        game.WaitForBalloon();
        Assert.Empty(game.Heard);
    }

    [Fact]
    public void A_wrong_balloon_flies_off_and_counts_for_nothing()
    {
        game.StartMode(Mode.DigraphsRocket);
        game.WaitForBalloon();
        game.Wait(1);
        var wrong = game.World.All<RocketBalloon>().First(balloon => !balloon.IsRight);
        game.Press(wrong.Object);
        Assert.Contains("Wrong", game.Rocket.spineController.zibboSpine.Current!.Name);
        // The right balloon is pressed straight after the wrong one. The empty tank and the
        // missing word sound below show that this tap counts for nothing either.
        game.PressAt(game.Rocket.Balloons.NextRight!.Object.StagePlace);
        game.Wait(1.5);
        Assert.True(wrong.Object.StagePlace.Y > game.World.StageSize.Y / 2 && game.HasHeard("not-that-one"));
        Assert.Equal(0, game.Rocket.Tank.imgFillRect.Fill);
        Assert.DoesNotContain(game.Heard, clip => clip.StartsWith("Sound/Orlenta/WordSound/"));
    }

    [Fact]
    public void A_quiet_child_gets_the_hand_and_after_the_next_balloon_is_told_what_to_tap()
    {
        game.Child[ChildPreference.KnowsDigraphsRocket] = true;
        game.Child[ChildSetting.Hint] = false;
        game.StartMode(Mode.DigraphsRocket);
        game.WaitForBalloon();
        // With the game marked as known the hand takes 14 seconds or more, against 3 at most on a
        // first visit. Switching hints off doesn't keep it away.
        Assert.InRange(game.WaitFor("handhelp"), 14, 15.1);
        game.TapRightBalloon();
        game.Wait(1);
        Assert.False(game.Shows("handhelp"));
        game.Heard.Clear();
        game.Wait(17);
        Assert.Equal(["tap-the-words-that-start-or-end-with", "sh"], Said);
    }

    /// <summary>
    /// The upper limit never exceeds what is missing, so a set can't overfill the tank: with 1
    /// missing there is exactly 1 right word, with 10 there are 2 or 3.
    /// </summary>
    [Theory]
    [InlineData(10, 2, 3)]
    [InlineData(3, 2, 3)]
    [InlineData(2, 2, 2)]
    [InlineData(1, 1, 1)]
    public void A_set_has_as_many_right_words_as_are_still_missing_but_three_at_most(int missing, int least, int most)
    {
        var digraphs = new Digraphs(new Chance(1));
        // Fixes the digraph as "sh", on which the last assertion relies.
        digraphs.Next(isVeryFirst: true);
        for (var round = 0; round < 50; round++)
        {
            var set = digraphs.DrawSet(missing);
            var right = set.Where(balloon => balloon.IsRight).Select(balloon => balloon.Word).ToList();
            Assert.Equal(Digraphs.SetSize, set.Length);
            Assert.InRange(right.Count, least, most);
            Assert.Equal(right.Count, right.Distinct().Count());
            Assert.All(set, balloon => Assert.Equal(balloon.IsRight, balloon.Word.Contains("sh")));
        }
    }

    [Fact]
    public void It_can_be_left_at_any_second_and_is_gone_with_all_its_sounds()
    {
        // Sixteen visits, left after 3, 7.7, 12.4 and so on up to 73.5 seconds. Right balloons are
        // tapped all the while, so the exits fall into different stages of a level.
        for (var second = 3f; second < 75; second += 4.7f)
        {
            game.WaitForGate();
            game.StartMode(Mode.DigraphsRocket);
            var end = game.World.GameTime + second;
            while (game.World.GameTime < end)
            {
                if (game.Rocket.Balloons.NextRight is { } balloon) game.PressAt(balloon.Object.StagePlace);
                game.Wait(0.2);
            }
            game.LeaveGame();
            game.WaitForGate();
            Assert.Null(game.World.First<DiagraphsRocketMode_Gameplay>());
            Assert.Equal("BackGround", game.TopScreen);
            Assert.DoesNotContain(
                game.World.Sound.Audible, clip => clip.Path.StartsWith("Sound/ride") || clip.Path.StartsWith("Voice"));
        }
    }
}
