namespace Orlenta.Tests;

public class VowelGateTests
{
    readonly GameDriver game = GameDriver.AtHome();

    public VowelGateTests()
    {
        game.Play(Mode.LearnToSpellEasy);
        game.Wait(0.6);
        game.Press(Key.Tab);
        if (!game["btn_Vowels"].Need<Button>().IsSelected) game.Press(Key.Left);
        game.Press(Key.Enter);
        game.Wait(1);
    }

    GateKeypad Keys => game.World.First<ParentSectionGameplay>()!.Keypad;

    [Fact]
    public void A_wrong_entry_stands_until_it_is_taken_back_and_the_right_one_opens_the_chooser()
    {
        var wrong = Keys.Question.Answer == "1111" ? "2222" : "1111";
        game.EnterDigits(wrong);
        game.Wait(3);
        Assert.Equal(wrong, Keys.Entered);
        for (var digit = 0; digit < 4; digit++) game.Press("InputBack");
        game.EnterDigits(Keys.Question.Answer);
        game.Wait(1);
        Assert.Equal(("SelectVowelsPopUp", false), (game.TopScreen, game.IsPlayable));
        game.Press(Key.Escape);
        game.Wait(1.5);
        Assert.True(game.IsPlayable && game["btn_Vowels"].Need<Button>().Interactable);
    }

    [Fact]
    public void Escape_closes_it_and_leaves_the_game_running()
    {
        game.Heard.Clear();
        game.Wait(30);
        Assert.DoesNotContain(game.Heard, clip => clip.StartsWith("Voice/") || clip.Contains("/WordSound/"));
        game.Press(Key.Escape);
        game.Wait(1);
        Assert.True(game.Shows("Gameplay") && !game.Shows("Gameplay/ParentSectionPopUp") && game["btn_Vowels"].Need<Button>().Interactable);
        Assert.False(StackManager.Instance.isInToastMode);
        Assert.Equal("bat", game.Spell());
    }
}
