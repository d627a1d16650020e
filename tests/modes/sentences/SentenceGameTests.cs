/*
 * Plays the game in which logs with words on them are dragged into the order of a sentence, after
 * which a thing on a stump and the lion act together. Tests go in through StartSentences, or
 * through the chooser and the question about length when those are under test, and then use
 * MakeSentence, DropLog or plain drags. The state behind the screen is read from game.Sentences:
 * its board of logs, its items and its drag. The last test leaves the screen out and draws from
 * Sentences and SentenceTrack directly.
 */
namespace Orlenta.Tests;

public class SentenceGameTests
{
    readonly GameDriver game = HomeSteps.Ready();

    /// <summary>
    /// Looked up at each use, so it belongs to the visit now running and can be read only once the
    /// game has started.
    /// </summary>
    SentenceBoard Board => game.Sentences.Sentence;

    [Fact]
    public void From_the_chooser_a_new_device_makes_the_first_sentences_in_order_and_Zibbo_crosses_the_river()
    {
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.WordSequence));
        game.OpenChooser();
        game.Press("Btn_WordSentences");
        game.WaitFor("SentenceLengthPopup");
        game.Use("3LetterWord");
        game.WaitForLogs();
        Assert.True(game.Shows("Lion"));

        var things = new List<SentenceItem>();
        for (var round = 1; round <= 3; round++)
        {
            game.WaitForLogs();
            // The instruction is spoken in the first round only. Heard is cleared just after this
            // check, so each later round is judged by its own sounds.
            Assert.Equal(round == 1, game.HasHeard("drag-the-words-to-their-places"));
            game.Heard.Clear();
            var sentence = game.MakeSentence();
            Assert.Equal(LocaleManager.Instance.GetTextFromID($"Sentence_{round}"), sentence);
            things.Add(game.Sentences.Items.Selected);
            game.WaitFor("Clearing");
            var words = sentence.TrimEnd('.').ToUpperInvariant().Split(' ').Select(word => $"Sound/Orlenta/WordSound/{word}");
            // The whole row is heard twice, one after the other: I CAN HOP I CAN HOP, not each
            // word doubled.
            Assert.Equal([.. words, .. words], game.Heard.Where(clip => clip.Contains("WordSound")));
            Assert.Equal(things[^1].Activity[0], game.LionMove);
            game.WaitUntil(() => !game.Shows("Clearing"));
        }
        // Only neighbours have to differ; the third thing may be the first one again.
        Assert.True(things[0] != things[1] && things[1] != things[2]);
        Assert.Equal(3, Device.SentencesMade.Value);
    }

    [Theory, InlineData("3LetterWord", 3), InlineData("4LetterWord", 4), InlineData("Both", 3, 4)]
    public void The_buttons_bring_sentences_of_three_of_four_and_of_either_number_of_words(string button, params int[] lengths)
    {
        game.StartSentences(button);
        // Chosen together, no length comes more than twice running.
        var made = Enumerable.Range(0, 3).Select(_ => game.MakeSentence().Split(' ').Length);
        // The query is lazy, so the three sentences are made while this line runs through it.
        // Running through it a second time would make three more.
        Assert.Equal(lengths, made.Distinct().Order());
    }

    [Fact]
    public void The_logs_lie_in_mixed_order()
    {
        game.StartSentences();
        var orders = Enumerable.Range(0, 10).Select(_ =>
        {
            Board.Lay(["I", "can", "hop."]);
            return string.Join(' ', Board.Logs.OrderBy(log => log.Object.Place.X).Select(log => log.Word));
        });
        // One mixed order in ten is enough, as a shuffle may leave the words in their right order
        // by chance.
        Assert.Contains(orders, order => order != "I can hop.");
    }

    [Fact]
    public void Never_does_the_same_thing_wait_on_the_stump_twice_running()
    {
        game.StartSentences();
        for (var time = 0; time < 30; time++)
        {
            var last = game.Sentences.Items.Selected;
            game.Sentences.Items.BringNext();
            Assert.NotSame(last, game.Sentences.Items.Selected);
        }
    }

    [Theory, InlineData("Radio"), InlineData("Frog"), InlineData("Cow")]
    public void Who_beckoned_to_a_quiet_child_waits_on_as_before(string name)
    {
        game.StartSentences();
        // Things are brought until the named one is on the stump, so the names in the data must be
        // ones that BringNext can reach.
        var items = game.Sentences.Items;
        while (items.Selected.Object.Name != name) items.BringNext();
        var figure = items.Object.Below<Character>().Last();
        var place = figure.PlaceOf("body");
        game.WaitUntil(() => figure.Current?.Name == "Item_Action", atMost: 11);
        // Waits out the beckoning and a little more, so that the check sees what comes after it.
        game.Wait(figure.Length + 0.1);
        // A figure with an idle animation must be back in it. One without stays on Item_Action,
        // and its body must be where it was before.
        Assert.Equal((figure.Idle ?? "Item_Action", place), (figure.Current!.Name, figure.PlaceOf("body")));
    }

    [Fact]
    public void A_log_on_another_place_goes_back_with_a_no_and_one_in_the_water_without()
    {
        game.StartSentences();
        var log = Board.Logs[0];
        // Logs[0] belongs on place 0, so place 1 is wrong and earns the "no".
        game.DropLog(log.Word, place: 1);
        Assert.True(game.HasHeard("no-no") && game.LionMove!.StartsWith("Saying_No"));
        Assert.Equal((true, false), (game.HasHeard("log-bobs-back"), game.HasHeard("log-settles")));
        game.Wait(0.5);
        Assert.False(log.IsPlaced);
        // A log's piece rests at zero, so this means that it is all the way home.
        Assert.Equal(Vector2.Zero, log.Piece.Place);

        game.Heard.Clear();
        game.WaitForLogs();
        // Let go away from the places, which counts as no answer: the log returns without a "no".
        // The same log must still be accepted on its own place afterwards.
        game.Drag(log.Piece, new(0, 200));
        Assert.False(game.HasHeard("no-no"));
        game.DropLog(log.Word, place: 0);
        Assert.True(log.IsPlaced && game.HasHeard("WordSound/THE"));
    }

    /// <summary>
    /// Three window shapes, from 4:3 over 16:9 to the very wide 21:9, because the room round the
    /// logs changes with the shape.
    /// </summary>
    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(1680, 720)]
    public void The_hand_takes_a_log_from_below_and_lies_on_no_other(int width, int height)
    {
        game.Resize(width, height);
        game.StartSentences("4LetterWord");
        game.WaitFor("handhelp/grip");
        // The next log is left out, since that is the one the hand is there to take.
        Assert.DoesNotContain(Board.Logs, log => log != Board.NextLog && game.HandHides(log.Piece["Img"]));
    }

    [Theory]
    [InlineData(0, 3.25)]
    [InlineData(1, 10)]
    public void The_hand_comes_to_a_quiet_child_sooner_on_a_device_where_no_sentence_was_made(int made, double seconds)
    {
        Device.SentencesMade.Value = made;
        game.StartMode(Mode.WordSentences);
        game.WaitFor("SentenceLengthPopup");
        game.Use("Both");
        // The time to the hand is counted from the moment the thing appears, so this wait must
        // come right before the measured one.
        game.WaitFor("Items/Item");
        Assert.Equal(seconds, game.WaitFor("handhelp"), tolerance: 0.1);
        game.WaitForLogs();
        var log = Board.Logs[0].Piece.StagePlace;
        game.Hold(log);
        // A move of (3, -4) is 5 units long and still counts as a tap: the hand stays. The 30
        // units further down count as a drag and send it away.
        game.MoveTo(log + new Vector2(3, -4), 0.2);
        game.LetGo();
        game.Wait(0.3);
        Assert.True(game.Shows("handhelp") && game.Sentences.Drag.GivesLogs);
        game.Hold(log);
        game.MoveTo(log + new Vector2(0, 30), 0.2);
        game.Wait(0.3);
        Assert.False(game.Shows("handhelp"));
    }

    [Fact]
    public void The_question_answers_as_soon_as_the_leaves_are_away()
    {
        game.StartMode(Mode.WordSentences);
        // The press follows at once when the curtain is out of view, so any further delay before
        // the buttons work would make the next wait fail.
        game.WaitUntil(() => !LeafCurtain.Instance.IsInView);
        game.Press("3LetterWord");
        game.WaitUntil(() => !game.Shows("3LetterWord"), atMost: 0.6);
    }

    [Fact]
    public void At_the_party_the_music_makes_room_for_a_tune_and_only_for_that()
    {
        game.StartSentences();
        var (withTune, without) = (false, false);
        // Goes on until a thing with a tune and one without have both come up. The limit of 19
        // rounds turns an endless loop into a failure.
        for (var round = 1; !withTune || !without; round++)
        {
            Assert.True(round < 20, "The same things come again and again.");
            game.MakeSentence();
            game.WaitFor("Clearing");
            game.Wait(2);
            var hasTune = game.Sentences.Items.Selected.Tune != null;
            (withTune, without) = (withTune || hasTune, without || !hasTune);
            // The music drops to a tenth only while a thing has a tune of its own, and must be
            // back at full volume when the next logs lie ready.
            Assert.Equal(hasTune ? 0.1f : 1, GamePlay_Sound.Instance.Channel.Volume);
            game.WaitForLogs();
            Assert.Equal(1, GamePlay_Sound.Instance.Channel.Volume);
        }
    }

    [Fact]
    public void Without_sound_and_music_it_goes_on_as_well()
    {
        game.Child[ChildSetting.LetterSound] = game.Child[ChildSetting.BackgroundSound] = false;
        game.Heard.Clear();
        game.StartSentences();
        // Two different sentences prove that the game moved on to a second round without any sound
        // to wait for.
        Assert.NotEqual(game.MakeSentence(), game.MakeSentence());
        Assert.Empty(game.Heard);
    }

    [Fact]
    public void Closing_the_question_leaves_the_game_once()
    {
        game.StartMode(Mode.WordSentences);
        game.WaitFor("SentenceLengthPopup");
        game.WaitForGate();
        game.Press("SentenceLengthPopup/Panel/Close");
        // Presses the same spot again while the game is closing, which must not start a second
        // exit.
        game.PressAt(game["SentenceLengthPopup/Panel/Close"].StagePlace);
        game.WaitUntil(() => Main_menu.IsShowing, atMost: 3);
    }

    [Fact]
    public void It_can_be_left_at_any_second_and_the_next_visit_is_as_fresh_as_the_first()
    {
        game.StartMode(Mode.Learning);
        // Zibbo's place before any visit. It is compared at the end, so a visit that left him
        // shifted would show.
        var place = Gameplay.Instance.Zibbo.StagePlace;
        game.LeaveGame();
        // Twelve visits, left 0.2, 2.5, 4.8 and so on up to 25.5 seconds after a finished
        // sentence, so that the exits fall into the party, the clearing and the next round.
        for (var second = 0.2f; second < 26; second += 2.3f)
        {
            game.WaitForGate();
            game.StartSentences();
            game.MakeSentence();
            game.Wait(second);
            game.LeaveGame();
            game.WaitForGate();
            Assert.Null(game.World.First<WordSequenceGameMode>());
            Assert.Equal("BackGround", game.TopScreen);
            Assert.DoesNotContain(
                game.World.Sound.Audible, clip => clip.Path.Contains("instruments") || clip.Path.Contains("WordSound"));
        }
        game.StartMode(Mode.Learning);
        Assert.Equal(place, Gameplay.Instance.Zibbo.StagePlace);
    }

    [Fact]
    public void Both_lengths_take_turns_and_a_run_brings_no_sentence_twice()
    {
        var chance = new Chance(3);
        var sentences = new Sentences(chance, fromTheStart: false);
        // Strings the 500 lengths together, as in "34434", so that a long run can be found as a
        // piece of text. Five alike in a row fail; four still pass.
        var lengths = string.Concat(Enumerable.Range(0, 500).Select(_ => sentences.EitherLength()));
        Assert.DoesNotContain("33333", lengths);
        Assert.DoesNotContain("44444", lengths);

        // Both ends belong to the track: 45 to 87 makes 43 sentences. The first 43 draws come in
        // order, and the 200 after them need only stay within these ends.
        var track = new SentenceTrack(45, 87, chance, fromTheStart: true);
        Assert.Equal(Enumerable.Range(45, 43), Enumerable.Range(0, 43).Select(_ => track.Draw()));
        Assert.All(Enumerable.Range(0, 200), _ => Assert.InRange(track.Draw(), 45, 87));
    }
}
