/*
 * Plays the train game, in which letters are dragged from the ground onto the four wagons of a
 * train until they spell a word. Start brings a visit to the point where the first train stands
 * ready and Heard is empty; tests about the opening itself call StartMode instead. LoadLetter then
 * moves one letter to a wagon and LoadTrain finishes the word, while Visit and Train show the
 * state behind the screen. Waits return the time they took, which is how the tests measure when
 * the helping hand comes.
 */
namespace Orlenta.Tests;

public class TrainTests
{
    /// <summary>
    /// Covers whole words and, in the folder ABCD below it, single letters, so a check for this
    /// prefix catches both.
    /// </summary>
    const string Words = "Sound/Orlenta/WordSound/";

    GameDriver game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));

    /// <summary>
    /// Looked up at each use, so that after leaving and starting again it is the new visit and not
    /// the old one.
    /// </summary>
    CVCCWordsMode_GamePlay Visit => game.Train;
    WordTrain Train => Visit.Train;

    [Fact]
    public void A_first_visit_begins_with_five_easy_words_and_each_finished_one_is_spelled_read_and_sent_on()
    {
        // With this off the letters are expected from the folder ABCD, as in the list compared
        // below.
        game.Child[ChildSetting.PhonicSound] = false;
        game.StartMode(Mode.CVCCWords);
        var words = new List<string>();
        for (var train = 0; train < 5; train++)
        {
            words.Add(game.LoadTrain());
            // Drops the sounds made while loading, so that only the spelling after the last letter
            // is compared: for "hand" that is H, A, N, D and then HAND.
            game.Heard.Clear();
            game.WaitUntil(() => game.HasHeard("hooray-the-word-is-on-board"));
            Assert.Equal(words[^1].Length, game.Pictures.Count(picture => picture.StartsWith("small-")));
            // The train leaves to the left, so it is gone once its X is far enough below zero.
            game.WaitUntil(() => Train.Object.Anchored.X < -1100);
            game.Wait(0.5);
            Assert.Equal("Stop", Visit.Signal.Current?.Name);
            var word = words[^1].ToUpperInvariant();
            Assert.Equal([.. word.Select(letter => $"ABCD/{letter}"), word],
                game.Heard.Where(clip => clip.StartsWith(Words)).Select(clip => clip[Words.Length..]));
            Assert.Contains("Voice/zibbo/hooray-the-word-is-on-board", game.Heard);
            Assert.Contains("Sound/ride/train-whistle-short", game.Heard);
        }
        // The order is fixed on a first visit; other tests lean on "hand" being the first word.
        Assert.Equal(["hand", "jump", "lamp", "camp", "band"], words);
        Assert.Empty(game.Child.Report);
        Assert.Equal(0, game.Child[ChildScore.FinalScore]);
    }

    [Fact]
    public void The_driver_greets_and_explains_once_a_visit_and_the_slider_leads_back_to_the_chooser()
    {
        string[] lines = ["Voice/zibbo/hi-im-zibbo", "Voice/zibbo/lets-learn-words-with-four-letters"];
        game.StartMode(Mode.CVCCWords);
        game.LoadTrain();
        game.Wait(5);
        game.WaitForTrain();
        game.Wait(5);
        // Intersect keeps the order in which the lines were heard but drops repeats. The count
        // below is needed to show that neither was said again for the second train.
        Assert.Equal(lines, game.Heard.Intersect(lines));
        Assert.Equal(2, game.Heard.Count(lines.Contains));

        game.SlideClose();
        game.WaitFor("CVCWordsMode", atMost: 3);
        game.Heard.Clear();
        game.Wait(5);
        Assert.DoesNotContain(game.Heard, clip => clip.Contains("train") || clip.StartsWith("Voice/"));

        game.WaitForGate();
        game.StartMode(Mode.LearnToSpellEasy);
        Assert.True(game.Shows("Lion"));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Between_two_trains_slider_and_back_key_lead_out(bool bySlider)
    {
        Start();
        game.LoadTrain();
        // From here until the next train is in, there is nothing to load, and both ways out must
        // work all the same.
        game.WaitUntil(() => Train.Object.Anchored.X < -1100);
        game.Wait(1);
        if (bySlider) game.SlideClose();
        else
        {
            game.Press(Key.Escape);
            game.Press(Key.Escape);
        }
        game.WaitUntil(() => !game.IsInGame, atMost: 1.5);
    }

    [Fact]
    public void A_letter_that_is_only_tapped_does_not_cost_the_child_the_hand()
    {
        // Without this the first hand would come after about two seconds, as on a first visit.
        game.Child[ChildPreference.KnowsCVCCWords] = true;
        Start();
        game.Press(Visit.Ground.Find(Train.Wagons[0].Letter)!.Object);
        Assert.Equal(15, game.WaitFor("handhelp"), tolerance: 0.1);
    }

    [Fact]
    public void The_hand_waits_for_a_child_who_took_a_letter_before_all_had_appeared()
    {
        game.StartMode(Mode.CVCCWords);
        game.WaitUntil(() => Visit.Ground.Object.Children.Any(letter => letter.On));
        // The letters appear one after another, so the first that is on can be taken while others
        // are still missing.
        var taken = Visit.Ground.Object.Children.First(letter => letter.On);
        game.Wait(0.2);
        game.Hold(taken.StagePlace);
        // Carries the letter for 3 seconds, longer than the 1.5 to 2.3 after which a first hand
        // would come.
        game.MoveTo(Vector2.Zero, 3);
        Assert.Equal((taken, false), (Visit.Ground.Carried?.Object, game.Shows("handhelp")));
        game.LetGo();
        Assert.Equal(15, game.WaitFor("handhelp"), tolerance: 0.1);
    }

    [Fact]
    public void Left_while_the_word_gathers_it_falls_silent_at_once()
    {
        Start();
        game.LoadTrain();
        game.Wait(2);
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        // Cleared after the keys are pressed, so only a letter or word that begins during the exit
        // can fail the test.
        game.Heard.Clear();
        game.WaitUntil(() => !game.IsInGame, atMost: 1.5);
        Assert.False(Spoke());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_right_letter_stays_on_its_wagon_and_with_word_order_only_in_its_turn(bool inOrder)
    {
        game.Child[ChildSetting.ForceToOrder] = inOrder;
        Start();
        // The third letter goes first. With word order on it is refused, without a sound, and hops
        // off later; with it off it stays and is spoken.
        game.LoadLetter(Train.Wagons[2].Letter, 2);
        Assert.Equal(!inOrder, Train.Wagons[2].IsFull);
        Assert.Equal(inOrder, !Spoke());
        game.Wait(1);
        Assert.Equal(inOrder, game.HasHeard("tile-hops-off"));

        game.LoadLetter(Train.Wagons[0].Letter, 0);
        Assert.True(Train.Wagons[0].IsFull && Spoke() && game.HasHeard("tile-clicks-chime"));
        // A full wagon no longer shows its own letter, since the tile now stands there.
        Assert.Equal("", Train.Wagons[0].Text.Value);
    }

    [Fact]
    public void A_wrong_letter_wobbles_and_goes_home_and_one_beside_the_train_goes_home_silently()
    {
        Start();
        var tile = Visit.Ground.Find(Train.Wagons[1].Letter)!;
        var (place, turn) = (tile.Object.Place, tile.Object.Turn);
        // On a first visit the word is "hand", so this puts the "a" where the "d" belongs.
        game.LoadLetter(tile.Letter, 3);
        // The steps home: at 0.4 seconds the tile still wobbles, by 0.7 it has hopped off, and by
        // 1.1 it lies in its old place and can be taken again.
        game.Wait(0.4);
        Assert.False(tile.CanBeTaken || game.HasHeard("tile-hops-off"));
        game.Wait(0.3);
        Assert.True(game.HasHeard("tile-hops-off"));
        Assert.Contains("/Wrong/", Visit.Driver.Object.Below<Character>().First().Current!.Name);
        game.Wait(0.4);
        Assert.True(tile.CanBeTaken);
        Assert.Equal((place, turn), (tile.Object.Place, tile.Object.Turn));

        game.Heard.Clear();
        // Let go beside the train it gets no wobble and no sound, and is home within half a
        // second.
        game.Drag(tile.Object, new(200, 250));
        Assert.False(tile.CanBeTaken);
        game.Wait(0.5);
        Assert.True(tile.CanBeTaken);
        Assert.Equal(place, tile.Object.Place);
        Assert.False(game.HasHeard("tile-hops-off"));
    }

    [Fact]
    public void A_wrong_letter_that_is_not_home_yet_when_the_word_is_done_goes_with_it()
    {
        Start();
        // As many tiles as letters means that no other letter lies about. New visits are made
        // until there is one, because the test needs a letter that is wrong on every wagon.
        while (Visit.Ground.Object.Children.Count == Visit.Word.Length)
        {
            game.LeaveGame();
            // Out of the chooser, too.
            game.Keys(Key.Escape);
            Start();
        }
        foreach (var wagon in new[] { 0, 1, 2 }) game.LoadLetter(Train.Wagons[wagon].Letter, wagon);
        // Tiles of the word come first among the children, so the last one is an extra. The right
        // letter follows at once, while this one is still on its way back.
        game.LoadLetter(Visit.Ground.Object.Children[^1].Need<DraggableLetterObject>().Letter, 3);
        game.LoadLetter(Train.Wagons[3].Letter, 3);
        game.Heard.Clear();
        game.Wait(1);
        Assert.DoesNotContain(Visit.Ground.Object.Below<DraggableLetterObject>(), letter => letter.CanBeTaken);
        Assert.False(game.HasHeard("tile-hops-off"));
    }

    [Fact]
    public void A_letter_let_go_while_input_is_shut_goes_home_and_frees_the_finger()
    {
        Start();
        var tile = Visit.Ground.Find(Train.Wagons[0].Letter)!;
        game.Hold(tile.Object.StagePlace);
        game.MoveTo(Train.Wagons[0].Object.StagePlace);
        // Input shuts between taking the letter and letting it go, so the release arrives while it
        // is disabled.
        GameController.Instance.DisableInputForDelay(0.3f);
        game.LetGo();
        Assert.Null(Visit.Ground.Carried);
        game.Wait(0.5);
        Assert.True(tile.CanBeTaken);
        game.LoadTrain();
    }

    [Fact]
    public void The_letters_lie_in_the_same_places_and_up_to_three_others_round_them()
    {
        game.Child[ChildSetting.HasCapitalLetters] = true;
        for (var visit = 0; visit < 6; visit++)
        {
            game.Child[ChildPreference.CVCCWordsVisits] = 1;
            Start();
            Assert.Matches("^[A-Z]{4}$", Visit.Word);
            // Texts lists the wagons from the last to the first. AsEnumerable makes sure of LINQ's
            // Reverse, which returns a new sequence instead of turning a list round in place.
            Assert.Equal(Visit.Word, string.Concat(game.Texts.AsEnumerable().Reverse()));
            var tiles = Visit.Ground.Object.Children.Select(child => child.Need<DraggableLetterObject>()).ToArray();
            Assert.InRange(tiles.Length, 4, 7);
            Assert.Distinct(tiles.Select(tile => tile.Letter));
            Assert.Equal(Visit.Word.ToLowerInvariant(), string.Concat(tiles.Take(4).Select(tile => tile.Letter)));
            // The first tile lies in the middle, the next ones by turns to its left and right in
            // steps of 130. Five tiles use 0, -130, 130, -260 and 260.
            float[] places = [0, -130, 130, -260, 260, -390, 390];
            Assert.Equal(places[..tiles.Length], tiles.Select(tile => tile.Object.Place.X));
            // Only the picture is a capital; the tile's own letter stays lower case.
            Assert.All(tiles, tile => Assert.Equal($"capital-{tile.Letter}", tile.Face.Picture!.Name));
            game.LeaveGame();
        }
    }

    [Fact]
    public void The_first_hand_comes_soon_the_later_ones_after_a_while_and_none_without_hints()
    {
        game.StartMode(Mode.CVCCWords);
        game.WaitForTrain();
        Assert.InRange(game.WaitFor("handhelp"), 1.5, 2.3);
        game.WaitUntil(() => Vector2.Distance(game["handhelp"].StagePlace, Train.Wagons[0].Place.StagePlace) < 1, atMost: 3);
        game.LoadLetter(Train.Wagons[0].Letter, 0);
        game.Wait(0.5);
        Assert.False(game.Shows("handhelp"));
        // Half a second has already passed since the letter was loaded, so the hand comes 15
        // seconds after it.
        Assert.Equal(14.5, game.WaitFor("handhelp"), tolerance: 0.1);

        game.LoadTrain();
        game.Child[ChildSetting.Hint] = false;
        game.Wait(5);
        game.WaitForTrain();
        // Longer than the 15 seconds after which the hand would otherwise come.
        game.Wait(20);
        Assert.False(game.Shows("handhelp"));
    }

    [Fact]
    public void Wheels_roll_exactly_while_the_train_moves()
    {
        game.StartMode(Mode.CVCCWords);
        game.Wait(4);
        // Twenty looks over some six seconds.
        for (var moment = 0; moment < 20; moment++)
        {
            var (x, turn) = (Train.Object.Anchored.X, Train.BigWheels[0].Turn);
            game.Step();
            // Brings the difference into the range from -180 to 180, so that passing the full
            // circle doesn't turn its sign: from 359 to 2 degrees is -357, which becomes 3.
            var rolled = Math.IEEERemainder(Train.BigWheels[0].Turn - turn, 360);
            // Signs are compared, so a train moving left needs a positive turn, and one that
            // stands still needs no turn at all.
            Assert.Equal(Math.Sign(x - Train.Object.Anchored.X), Math.Sign(rolled));
            game.Wait(0.3);
        }
    }

    /// <summary>
    /// The extra second comes before Heard is cleared, so sounds of the arrival don't count in the
    /// tests.
    /// </summary>
    void Start()
    {
        game.WaitForGate();
        game.StartMode(Mode.CVCCWords);
        game.WaitForTrain();
        game.Wait(1);
        game.Heard.Clear();
    }

    bool Spoke() => game.Heard.Exists(clip => clip.StartsWith(Words));
}
