using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

public class FishingGameTests
{
    [Fact]
    public void A_word_is_fished_letter_by_letter_from_the_chooser_to_the_next_word_and_back()
    {
        var game = Ready();
        game.OpenChooser();
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Fishing));
        game.Press("Btn_FishMode");
        game.WaitUntil(() => game.IsInGame);
        Assert.False(game.Shows("WaterParent") || game.Shows("Lion"));
        game.WaitFor("CenterWord");
        Assert.Equal("net", game.Fishing.Word);

        game.Heard.Clear();
        Assert.Equal(["n", "e", "t"], [game.CatchLetter(), game.CatchLetter(), game.CatchLetter()]);
        game.WaitUntil(() => game.Fishing.RightAnswer == "s");
        Assert.Equal("sun", game.Fishing.Word);
        foreach (var clip in (string[])["ABCD/nnn", "ABCD/eee", "ABCD/ttt", "WordSound/NET", "fish-in-aquarium"])
            Assert.True(game.HasHeard(clip), clip);
        Assert.Single(game["BB_Aquarium"].Children, child => child.Get<FishController>() != null);

        game.LeaveGame();
        Assert.Equal("BackGround", game.TopScreen);
    }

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

    [Fact]
    public void A_wrong_fish_shakes_its_head_and_swims_on()
    {
        var game = GameDriver.AtHome();
        game.StartFishing();
        var fish = game.WaitForFish(isRight: false);
        var x = fish.Object.Place.X;
        game.Press(fish.Object);
        game.Wait(0.5);
        Assert.Equal("No", fish.Body.Current!.Name);
        Assert.NotEqual(x, fish.Object.Place.X);
        Assert.Equal((0, false), (game.Fishing.localQuestionCount, game.HasHeard("Sound/water/plop-bright")));
        game.Wait(1);
        Assert.Equal("Swim", fish.Body.Current!.Name);
    }
}
