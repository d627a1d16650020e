/*
 * Opens the parents' gate over a running spelling game, in the constructor that xUnit runs before
 * each test, and checks that the right digits lead on to the vowel chooser and that Escape closes
 * only the gate.
 */
namespace Orlenta.Tests;

public class VowelGateTests
{
    readonly GameDriver game = GameDriver.AtHome();

    public VowelGateTests()
    {
        game.Play(Mode.LearnToSpellEasy);
        game.World.First<ParentSectionGameplay>(alsoOff: true)!.Object.On = true;
        game.Wait(1);
    }

    GateKeypad Keys => game.World.First<ParentSectionGameplay>()!.Keypad;

    [Fact]
    public void A_wrong_entry_stands_until_it_is_taken_back_and_the_right_one_opens_the_chooser()
    {
        // The answer itself may be 1111, and then 2222 is the wrong entry.
        var wrong = Keys.Question.Answer == "1111" ? "2222" : "1111";
        game.EnterDigits(wrong);
        game.Wait(3);
        Assert.Equal(wrong, Keys.Entered);
        // The wrong digits stay in place, so all four have to be taken back before new ones fit.
        for (var digit = 0; digit < 4; digit++) game.Press("InputBack");
        game.EnterDigits(Keys.Question.Answer);
        game.Wait(1);
        Assert.Equal("SelectVowelsPopUp", game.TopScreen);
    }

    [Fact]
    public void Escape_closes_it_and_leaves_the_game_running()
    {
        game.Press(Key.Escape);
        game.Wait(1);
        Assert.True(game.Shows("Gameplay") && !game.Shows("Gameplay/ParentSectionPopUp") && game["btn_Vowels"].Need<Button>().Interactable);
        Assert.False(StackManager.Instance.isInToastMode);
    }
}
