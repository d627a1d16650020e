/*
 * Plays the flashcard game through the simulated app and checks its reading, its card changes, its
 * praise and its helping hand. Most tests begin with Start, which marks the game as known, or with
 * StartMode, when the help of a first visit is wanted. WaitForCard is the usual step after a
 * press, since it lets the new card arrive and be read. Said and the driver's Spoken hand out what
 * was heard since they were last asked, so an extra call changes what the next one returns.
 */
using System.Text.RegularExpressions;

namespace Orlenta.Tests;

public class FlashcardTests
{
    /// <summary>
    /// Not readonly, because the first test replaces it with a game from HomeSteps. Visit reads it
    /// anew each time and so follows the replacement.
    /// </summary>
    GameDriver game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));

    FlashcardsMode_Gameplay Visit => game.Cards;

    [Fact]
    public void The_chooser_opens_it_and_each_word_is_asked_for_spelled_and_read()
    {
        game = HomeSteps.Ready();
        game.Child[ChildPreference.SelectedVowels] = "u";
        game.Child[ChildSetting.HasCapitalLetters] = true;
        game.Child[ChildSetting.PhonicSound] = false;
        game.OpenChooser();
        game.Press("Btn_FlashCardsMode");
        game.WaitUntil(() => game.IsInGame);
        game.WaitForCard();
        // Builds the expected reading from the word on the card: for "CUP" the names of C, U and
        // P, then the word. Letter names are used because PhonicSound is off.
        string[] spelled = [.. Visit.Word.Select(letter => $"ABCD/{letter}"), Visit.Word];
        Assert.Matches("^[A-Z]U[A-Z]$", Visit.Word);
        Assert.Equal(Visit.Word, string.Concat(game.Texts));
        Assert.Equal(["hi-here-come-the-word-cards", "lets-read-the-word", .. spelled], Said());

        game.Press("btn_Sound");
        game.WaitForCard();
        Assert.Equal(spelled, Said());

        // Next is pressed just after a letter. A second later only that letter has been heard,
        // because the new card isn't read yet.
        PressLetter(1);
        game.Wait(0.1);
        game.Press("btn_Next");
        game.Wait(1);
        Assert.Equal([spelled[1]], Said());

        game.SlideClose();
        game.WaitUntil(() => Main_menu.IsShowing, atMost: 1.5);
    }

    /// <summary>
    /// Nine changes are looked at in groups of three. Sorting each group allows any order within it
    /// but demands that each way comes once.
    /// </summary>
    [Fact]
    public void Three_ways_to_change_the_card_take_turns_and_each_brings_another_colour_and_word_which_is_read()
    {
        Start();
        for (var group = 0; group < 3; group++)
        {
            string[] buttons = ["btn_Next", group == 0 ? "btn_Next" : "btn_Previous", "btn_Next"];
            Assert.Equal(["far out", "small", "upright"], buttons.Select(Change).Order());
        }

        string Change(string button)
        {
            var (word, color, card) = (Visit.Word, Visit.Cards.Top.CardImage, Visit.Cards.Top.Object);
            // The result is thrown away; the call only empties the record, so that the check below
            // sees the new card alone.
            game.Spoken();
            game.Press(button);
            // At 0.28 seconds the old card is caught in mid-move. Its scale, turn or place then
            // tells which of the three ways is being used.
            game.Wait(0.28);
            Assert.Equal(1, game["btn_Previous"].Scale.X, tolerance: 0.01);
            var way = card.Scale.X < 0.8f ? "small" : card.TurnY != 0 ? "upright" : card.Place.X != 0 ? "far out" : "";
            // Next turns a card to the positive side and Previous to the negative one. The two
            // other ways leave the turn at 0, which passes.
            Assert.True(card.TurnY * (button == "btn_Next" ? 1 : -1) >= 0);
            game.WaitForCard();
            Assert.NotEqual(word, Visit.Word);
            Assert.NotEqual(color, Visit.Cards.Top.CardImage);
            Assert.Equal(Visit.Word, string.Concat(game.Texts));
            Assert.Equal(string.Join(' ', Visit.Word.Select(letter => new string(letter, 3)).Append(Visit.Word)), game.Spoken());
            return way;
        }
    }

    [Fact]
    public void The_fourth_new_word_is_praised_after_the_seventh_both_dance_and_going_back_does_not_count()
    {
        Start();
        // The first card counts as word 1. The eight presses then give 2, back, 3, 4, back, 5, 6
        // and 7, so praise falls on the fourth press and the dance on the last.
        var count = 1;
        foreach (var button in (string[])["Next", "Previous", "Next", "Next", "Previous", "Next", "Next", "Next"])
        {
            game.Heard.Clear();
            game.Press($"btn_{button}");
            if (button == "Next") count++;
            game.WaitForCard();
            game.Wait(0.1);
            Assert.Equal(button == "Next" && count == 4, Visit.motivationalSounds.Any(clip => game.Heard.Contains(clip.Path)));
            Assert.Equal(button == "Next" && count == 7, game.HasHeard("party-begins"));
        }
        Assert.True(game.HasHeard("party-ends"));
        game.WaitUntil(() => game.Heard[^1].EndsWith("quiet-play"), atMost: 2);
    }

    /// <summary>
    /// Five calls of GoOn lead to word 6 and the press to word 7, which starts the dance. The game
    /// is left one second into it.
    /// </summary>
    [Fact]
    public void Left_during_the_dance_it_leads_home_without_a_question_and_the_next_visit_answers_and_praises_in_other_words()
    {
        Start();
        for (var word = 2; word < 7; word++) GoOn();
        game.Press("btn_Next");
        game.WaitUntil(() => game.HasHeard("party-begins"));
        game.Wait(1);
        game.LeaveGame();
        game.Wait(4);
        Assert.Equal("BackGround", game.TopScreen);
        Assert.False(game.HasHeard("party-ends"));

        Start();
        Assert.Equal(0, game["btn_Previous"].Scale.X);
        GoOn();
        var second = Visit.Word;
        GoOn();
        game.Press("btn_Previous");
        game.WaitForCard();
        Assert.Equal(second, Visit.Word);
        GoOn();
        game.Wait(0.1);
        // Heard still holds the first visit. Two different clips of praise are therefore one from
        // each visit; the same clip twice would count as 1.
        Assert.Equal(2, Visit.motivationalSounds.Count(clip => game.Heard.Contains(clip.Path)));
    }

    [Fact]
    public void A_hand_leads_through_the_first_visit_and_later_to_Next_when_the_child_is_quiet()
    {
        // Start isn't used here, because it would mark the game as known and the first-visit hand
        // would not come.
        game.StartMode(Mode.FlashCards);
        game.WaitForCard();
        Assert.Equal(0.5, game.WaitFor("handhelp_initial"), tolerance: 0.1);
        game.Wait(1);
        Assert.True(Visit.Cards.Top.Fields[0].Object.Covers(game["handhelp_initial"].StagePlace));
        PressLetter(0);
        game.Wait(1.5);
        Assert.True(game["btn_Next"].Covers(game["handhelp_initial"].StagePlace));
        // Pressing a letter isn't enough to end the first visit's help; the child knows the game
        // only once Next is pressed.
        Assert.False(game.Child[ChildPreference.KnowsFlashCards]);
        game.Press("btn_Next");
        Assert.True(game.Child[ChildPreference.KnowsFlashCards]);
        Assert.Equal(15, game.WaitFor("handhelp_idle"), tolerance: 0.1);
        PressLetter(2);
        game.Wait(0.5);
        Assert.False(game.Shows("handhelp_idle"));

        game.WaitFor("handhelp_idle");
        game.SlideClose();
        game.Wait(0.5);
        Assert.False(game.Shows("handhelp_idle"));
    }

    [Fact]
    public void Without_sound_the_letters_keep_their_pace_and_without_hints_no_hand_comes()
    {
        game.Child[ChildSetting.LetterSound] = game.Child[ChildSetting.Hint] = false;
        game.StartMode(Mode.FlashCards);
        // With letter sounds off the card still takes 3.6 seconds, so the pace can't depend on
        // clips being played.
        Assert.Equal(0.6 + 0.5 + 2.5, game.WaitForCard(), tolerance: 0.1);
        game.Wait(20);
        Assert.False(game.Shows("handhelp_initial") || game.Shows("handhelp_idle"));
        Assert.False(game.Child[ChildPreference.KnowsFlashCards]);
    }

    void Start()
    {
        game.Child[ChildPreference.KnowsFlashCards] = true;
        game.WaitForGate();
        game.StartMode(Mode.FlashCards);
        game.WaitForCard();
    }

    void GoOn()
    {
        game.Press("btn_Next");
        game.WaitForCard();
    }

    void PressLetter(int index) => game.Press(Visit.Cards.Top.Fields[index].Object);

    // Since the last time it was asked.
    string[] Said()
    {
        // Keeps voices and Orlenta sounds and cuts the folder in front:
        // "Sound/Orlenta/WordSound/CUP" becomes "CUP" and a voice clip loses its two leading
        // folders. Other Orlenta sounds keep their full path.
        string[] said = [.. game.Heard.Where(clip => clip.StartsWith("Voice/") || clip.StartsWith("Sound/Orlenta/"))
            .Select(clip => Regex.Replace(clip, "^(Sound/Orlenta/WordSound|Voice/[a-z]+)/", ""))];
        game.Heard.Clear();
        return said;
    }
}
