/*
 * Checks that a fault thrown by a game, a screen, a reward or a celebration is reported and leaves
 * the child somewhere to go on playing. Faults are made in two ways: a delivered pack holds a game
 * that throws at a chosen step, or a part that a shipped reward needs is set to null. OnFault
 * gathers the exceptions in a list, which the tests compare with what the child sees and has
 * earned. Most tests then play another word, because recovery counts only if the game still works.
 */
using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

/// <summary>A game that breaks off where it is told to.</summary>
public sealed class FailingGame : WordMode
{
    public string FailsAt { get; set; } = "";

    public override void NextWord()
    {
        Fail("word");
        // The letters step throws two seconds later from inside the routine, when NextWord has
        // long returned, and so takes another way out than the word step.
        StartRoutine(BringLetters());
    }

    protected override void Wake() => Fail("wake");
    protected override void Start() => Fail("start");

    IEnumerator BringLetters()
    {
        yield return new Wait(2);
        Fail("letters");
    }

    void Fail(string step)
    {
        // The step's name becomes the exception's message, which is how the tests recognise the
        // fault that they asked for.
        if (step == FailsAt) throw new FileNotFoundException(step);
    }
}

public sealed class FailingGameTests : IDisposable
{
    readonly ScratchFolder delivery = new();
    readonly List<Exception> faults = [];

    public void Dispose() => delivery.Dispose();

    /// <summary>
    /// One closing and one opening make two sounds. Four mean two such rounds, so for start and
    /// letters the leaves go through a second round before the chooser is back.
    /// </summary>
    [Theory, InlineData("wake", 2), InlineData("word", 2), InlineData("start", 4), InlineData("letters", 4)]
    public void A_game_that_cannot_be_played_leads_back_to_its_chooser_and_says_so(string step, int soundsOfLeaves)
    {
        // The pack brings its screen under the name that the mode's button opens, so the failing
        // game is reached by ordinary presses.
        delivery.Put("mode_cvccwords/Prefab/UIScreens/CVCCWordsMode_GamePlay.xml",
            $"""<Object name="CVCCWordsMode_GamePlay"><FailingGame failsAt="{step}" surroundings="Zibbo" /></Object>""");
        var game = Ready(new WorldSetup { PackDelivery = delivery.Location, OnFault = faults.Add });
        game.OpenChooser("Btn_CVCMode");
        game.Press("Btn_CVCCWords");
        game.WaitFor("FailureNotice", atMost: 5);
        game.WaitUntil(() => !game.IsInGame && GameController.canInput, atMost: 3);
        Assert.Equal((step, "CVCWordsMode"), (Assert.Single(faults).Message, game.TopScreen));
        // One sound as the leaves close, one as they open.
        Assert.Equal(soundsOfLeaves, game.Heard.Count(clip => clip.Contains("leaves-close")));

        // The chooser must be usable after the fault, so an easy game is started from it and left
        // again.
        game.WaitForIslands();
        game.Press("Btn_Easy");
        game.WaitForWord();
        game.LeaveGame();
    }

    [Theory, InlineData("wake"), InlineData("start")]
    public void A_screen_that_fails_while_it_opens_closes_again_and_says_so(string step)
    {
        delivery.Put("mode_cvccwords/Prefab/UIScreens/Broken.xml",
            $"""<Object name="Broken" anchor="fill"><FailingGame failsAt="{step}" /></Object>""");
        var game = Ready(new WorldSetup { PackDelivery = delivery.Location, OnFault = faults.Add });
        // The world makes this call in a step of its own, so the exception goes to OnFault and is
        // not thrown into the test.
        game.World.After(0, Clock.Game, () => StackManager.Instance.SpawnUIScreen("Broken"));
        game.WaitFor("FailureNotice", atMost: 0.1);
        game.Wait(0.1);
        Assert.Equal((step, StackManager.HomeScreen), (Assert.Single(faults).Message, game.TopScreen));
        // The search includes objects that are switched off, so a screen that is merely hidden
        // would fail.
        Assert.Null(game.World.Find("Broken", alsoOff: true));
    }

    [Theory, InlineData(2), InlineData(6), InlineData(8)]
    public void A_reward_that_fails_is_skipped_and_what_was_earned_stays(int word)
    {
        var game = GameDriver.AtHome(new WorldSetup { OnFault = faults.Add });
        // Without their confetti these three rewards fail when they come up; the word numbers 2, 6
        // and 8 pick one of them each.
        game.World.First<GoodJob>(alsoOff: true)!.Confetti = null!;
        game.World.First<GiftBox>(alsoOff: true)!.Confetti = null!;
        game.World.First<Parade>(alsoOff: true)!.Confetti = null!;
        game.FinishWord(ofCycle: word);
        game.WaitForWord();
        Assert.NotEmpty(faults);
        // The word scores once whatever fails, and the toy of the sixth word is kept although the
        // gift box broke off.
        Assert.Equal((1, word == 6 ? 1 : 0), (game.Child[ChildScore.FinalScore], game.Child.Toys.Count));
        Assert.True(game.Shows("LionSpine/Lion") && game.Shows("WaterParent") && !game.Shows("GiftBox"));
        game.Spell();
        game.WaitForNext();
    }

    [Fact]
    public void Next_comes_up_after_a_word_whose_celebration_fails()
    {
        var game = GameDriver.AtHome(new WorldSetup { OnFault = faults.Add });
        game.World.First<WordCelebration>(alsoOff: true)!.PadPlaces = null!;
        game.Play(Mode.Learning);
        game.Spell();
        game.PressNext();
        game.WaitForWord();
        // Exactly one fault shows that the celebration was not tried again, and the score that the
        // word still counts.
        Assert.Equal((1, 1), (faults.Count, game.Child[ChildScore.FinalScore]));
    }
}
