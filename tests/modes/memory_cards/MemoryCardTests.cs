/*
 * Plays the game of finding pairs of cards with the same word, six cards to a board and two boards
 * to a level. Playing starts it for a child who knows the rules unless the test says otherwise,
 * and the helpers pick cards by word and state, as the layout is not fixed. WaitForCards has to
 * follow a turned pair, because the cards take no new pair until the last one is settled. The
 * tests cover the guided first pair, right and wrong pairs, hints, levels with their rewards and a
 * change of vowels.
 */
namespace Orlenta.Tests;

public class MemoryCardTests
{
    /// <summary>
    /// Asks the board anew on each call, so the helpers see the cards as they are now.
    /// </summary>
    static MemoryCard[] Cards(GameDriver game) => game.MemoryCards.CardBoard.Cards;

    static GameDriver Playing(Action<ChildDocument>? prepare = null)
    {
        var game = GameDriver.InMainScene();
        // Set before prepare runs, so that a test can turn it back to false and get the guided
        // start.
        game.Child[ChildPreference.KnowsMemoryCards] = true;
        prepare?.Invoke(game.Child);
        game.StartMode(Mode.MemoryCard);
        game.WaitForCards();
        return game;
    }

    /// <summary>
    /// Single also checks the board: it fails unless exactly one other card has the same word.
    /// </summary>
    static MemoryCard Partner(GameDriver game, MemoryCard card) =>
        Cards(game).Single(other => other != card && other.Word == card.Word);

    /// <summary>
    /// Needs two closed cards with different words, so it cannot be used when a single pair is
    /// left.
    /// </summary>
    static void TurnWrongPair(GameDriver game)
    {
        var first = Cards(game).First(card => !card.IsOpen);
        game.Turn(first);
        game.Turn(Cards(game).First(card => !card.IsOpen && card.Word != first.Word));
        game.WaitForCards();
    }

    static bool Answers(MemoryCard card) => card.Object.Need<Button>().Answers;

    [Fact]
    public void A_new_child_is_shown_a_card_and_then_its_partner()
    {
        var game = Playing(child => child[ChildPreference.KnowsMemoryCards] = false);
        var partner = Partner(game, Cards(game)[0]);
        game.Wait(1);
        Assert.True(game.HasHeard("tap-the-cards-and-find-the-same-words"));
        Assert.True(Vector2.Distance(game["handhelp"].StagePlace, Cards(game)[0].Fingertip.StagePlace) < 1);
        // During the guided start the partner takes no tap until the first card is open.
        Assert.False(Answers(partner));

        game.Turn(Cards(game)[0]);
        game.Wait(1);
        Assert.True(Vector2.Distance(game["handhelp"].StagePlace, partner.Fingertip.StagePlace) < 1);
        game.Turn(partner);
        game.WaitForCards();
        Assert.True(game.Child[ChildPreference.KnowsMemoryCards] && !game.Shows("handhelp"));
        // Once the guided pair is found, the remaining cards must all take taps again and the
        // matched ones none.
        Assert.All(Cards(game), card => Assert.Equal(!card.IsMatched, Answers(card)));
    }

    [Fact]
    public void A_new_child_who_opens_another_card_is_shown_the_partner_of_that_one()
    {
        var game = Playing(child => child[ChildPreference.KnowsMemoryCards] = false);
        // Leaves out the partner of the first card, so the hand has to follow the child's choice
        // instead of going on with the pair it began to show.
        var own = Cards(game).Last(card => Answers(card) && Partner(game, card) != Cards(game)[0]);
        game.Turn(own);
        game.Wait(1);
        var partner = Partner(game, own);
        Assert.True(Vector2.Distance(game["handhelp"].StagePlace, partner.Fingertip.StagePlace) < 1);
        game.Turn(partner);
        game.WaitForCards();
        Assert.True(own.IsMatched && !game.Shows("handhelp"));
    }

    [Fact]
    public void One_card_is_no_pair_and_two_different_ones_say_their_words_and_sound_wrong()
    {
        var game = Playing();
        var card = Cards(game)[0];
        var other = Cards(game).First(other => other.Word != card.Word);
        // Throws away what was said during the start, so the next reading holds only the words of
        // turned cards.
        game.Spoken();
        game.Turn(card);
        game.Wait(1.5);
        Assert.True(game.HasHeard("card-opens"));
        // Taps the open card directly. It must neither count as its own partner nor say its word a
        // second time.
        game.Press(card.Object);
        game.Wait(1.5);
        Assert.False(card.IsMatched, "One card, tapped twice, counts as a pair.");
        Assert.Equal(card.Word, game.Spoken());

        game.Turn(other);
        game.WaitUntil(() => game.HasHeard("board-shakes"));
        Assert.Equal("Saying_No", game.LionMove);
        game.WaitForCards();
        Assert.False(game.HasHeard("pair-found"));
        Assert.Equal((other.Word, false, false), (game.Spoken(), card.IsOpen, other.IsOpen));

        game.Turn(other);
        game.Turn(Partner(game, other));
        game.WaitForCards();
        // The shake of the wrong pair has been used up by the checks above, so this asks about the
        // second pair alone.
        Assert.Equal((false, true), (game.HasHeard("board-shakes"), game.HasHeard("pair-found")));
        Assert.Equal($"{other.Word} {other.Word}", game.Spoken());
        Assert.Equal(2, game.Pictures.Count(picture => picture == "card-face-matched"));
    }

    [Fact]
    public void Two_boards_are_a_level_that_counts_toward_the_certificate_and_the_rewards()
    {
        var game = Playing();
        var certificate = CertificatesManager.Instance;
        // Compared with its own earlier value, so the test does not depend on where the count
        // starts.
        var before = certificate.getCertificateCompleteCount(11);
        var back = Cards(game)[0].Back.Picture;
        game.FindPairs();
        game.WaitForCards();
        // The first board earns one light mark and a new card back, but no celebration and no
        // certificate count yet.
        Assert.Equal(0, RewardSequence.Instance.CelebrationScore);
        Assert.Equal("Light Dark", Marks());
        Assert.NotSame(back, Cards(game)[0].Back.Picture);

        game.FindPairs();
        game.WaitForNext();
        Assert.Equal((1, before + 1), (RewardSequence.Instance.CelebrationScore, certificate.getCertificateCompleteCount(11)));
        Assert.False(game.Shows("Btn_Reload"));
        game.PressNext();
        game.WaitForCards();
        Assert.Equal("Dark Dark", Marks());
        game.FindPairs();
        // This ends the second level, and the press of Next then leads to a reward instead of a
        // new board.
        game.FindPairs();
        game.PressNext();
        game.WaitFor("GoodJob");

        string Marks() => string.Join(' ', game.MemoryCards.CardBoard.Marks.Select(mark => mark.StateName));
    }

    [Fact]
    public void Three_wrong_pairs_bring_a_hint_that_leaves_matched_cards_alone()
    {
        var game = Playing();
        var first = Cards(game)[0];
        // With the first pair matched, a hint that simply pointed at the first card would be
        // caught.
        game.Turn(first);
        game.Turn(Partner(game, first));
        for (var pair = 0; pair < 3; pair++)
        {
            // Checked before each wrong pair, so the hand may come after the third one and no
            // sooner.
            Assert.False(game.Shows("handhelp"));
            TurnWrongPair(game);
        }
        var shown = Cards(game).First(card => !card.IsMatched);
        Assert.Equal([shown], Cards(game).Where(Answers));
        game.Turn(shown);
        game.Turn(Partner(game, shown));
        game.WaitForCards();
        Assert.True(shown.IsMatched && !game.Shows("handhelp"));
        // Two of the three pairs are matched by now, so the last two cards are the ones that take
        // taps.
        Assert.Equal(2, Cards(game).Count(Answers));
    }

    [Fact]
    public void Every_board_has_three_words_however_long_the_visit()
    {
        var game = Playing(child => child[ChildPreference.SelectedVowels] = "e");
        var words = CVCWordsController.Instance.getWordsLstAsSelectedVowels().Count;
        var seen = new List<string>();
        // Runs until twice as many words have been found as the chosen vowel has, so the list must
        // start over at least once without giving a board the same word twice.
        while (seen.Count < words * 2)
        {
            var found = game.FindPairs();
            Assert.Equal(3, found.Distinct().Count());
            seen.AddRange(found);
            // After the first board of a level new cards follow by themselves; after the second
            // the buttons come and Next has to be pressed.
            game.WaitUntil(() => game.MemoryCards.IsPlayable || Gameplay.Instance.Buttons.AreReady);
            if (game.MemoryCards.IsPlayable) continue;
            game.PressNext();
            while (RewardSequence.Instance.Current != null) game.PassReward();
        }
        Assert.Equal(words, seen.Distinct().Count());
    }

    [Fact]
    public void Other_vowels_bring_a_new_board_and_keep_the_mark()
    {
        var game = Playing();
        game.FindPairs();
        game.WaitForCards();
        game.Turn(Cards(game)[0]);
        game.Turn(Partner(game, Cards(game)[0]));
        // Leaves one card open without its partner, so the change of vowels comes in the middle of
        // a pair.
        game.Turn(Cards(game).First(card => !card.IsOpen));
        game.WaitForGate();
        game.OpenVowelChooser();
        game.Use("SelectVowelsPopUp/Panel/SelectAll");
        game.Press("Panel/Close");
        game.WaitUntil(() => !game.MemoryCards.IsPlayable);
        // The rings of the matched pair must be gone before the new cards can be played.
        Assert.DoesNotContain(Cards(game), card => card.RightRing.On);
        game.WaitForCards();
        Assert.All(Cards(game), card => Assert.Equal(('a', false), (card.Word[1], card.IsOpen)));
        // One more board ends the level, which shows that the mark from the first board survived
        // the change.
        game.FindPairs();
        game.WaitForNext();
    }
}
