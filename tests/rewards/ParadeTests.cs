/*
 * Plays the reward that comes after FinishWord(8) and watches it from outside, through object
 * places, pictures, heard clips and the world's clock. A test first brings the parade on, then
 * waits for toy_thread or a set time before it looks. The sequence either runs out by itself or is
 * cut short by a skip, and both ways must end in the state that AssertThePondIsBack checks. xUnit
 * makes a new instance for each test case, so no case inherits another's game.
 */
namespace Orlenta.Tests;

public class ParadeTests
{
    readonly GameDriver game = GameDriver.AtHome();

    /// <summary>
    /// Compared with exactly 1, so Zibbo counts as away while still fading.
    /// </summary>
    bool IsZibboAtThePond => game["LionSpine"].Need<Group>().Alpha == 1;

    [Fact]
    public void The_band_marches_in_greets_and_leaves_and_the_next_word_comes_by_itself()
    {
        game.FinishWord(8);
        // Taken before the wait for toy_thread, so the 20.1 seconds checked below include the time
        // until the parade appears.
        var began = game.World.RealTime;
        game.WaitFor("toy_thread");
        var window = Rect.Around(Vector2.Zero, game.World.StageSize);
        // ToList keeps hold of these marchers, so the later checks are about the same ones.
        var band = game["toy_thread"].Below<Marcher>().ToList();
        Assert.False(IsZibboAtThePond || band.Any(marcher => window.Contains(marcher.Object.StagePlace)));
        Assert.False(window.Contains(game["LeftToran/rope/Pennants"].StagePlace));

        // The 4.6 seconds run from the appearance of toy_thread, because the checks in between let
        // no time pass.
        Assert.Equal(4.6, game.WaitFor("Btn_Skip"), tolerance: 0.1);
        Assert.True(window.Contains(game["LeftToran/rope/Pennants"].StagePlace) && game.Shows("TrumpetRight/bugle_music"));
        game.WaitUntil(() => band.All(marcher => marcher.Body.Current!.Name == marcher.Welcome));
        Assert.All(band, marcher => Assert.True(window.Contains(marcher.Object.StagePlace)));
        Assert.Single(game.Heard, "Voice/zibbo/great-job");
        // Whole tunes: a third one would break off as it begins.
        Assert.Equal(2, game.Heard.Count(clip => clip == "Sound/instruments/lion-toy-trumpet"));

        game.WaitUntil(() => RewardSequence.Instance.Current == null);
        Assert.Equal(20.1, game.World.RealTime - began, tolerance: 0.2);
        // Lion must be past the largest X and Bird past the largest Y. Both are looked up before
        // AssertThePondIsBack, which demands that toy_thread is no longer shown.
        Assert.True(game["toy_thread/Lion"].StagePlace.X > window.Max.X);
        Assert.True(game["toy_thread/Bird"].StagePlace.Y > window.Max.Y);
        Assert.Equal(3, game.Heard.Where(clip => clip.StartsWith("Sound/instruments/")).Distinct().Count());
        AssertThePondIsBack();
    }

    /// <summary>
    /// The height stays 720, so only the width decides: 1280 still needs no middle piece, 1680
    /// needs one and 1900 two. The window changes while the parade is already up, so the garlands
    /// have to be laid out again.
    /// </summary>
    [Theory, InlineData(1024, 0), InlineData(1280, 0), InlineData(1680, 1), InlineData(1900, 2)]
    public void A_wide_window_gets_more_garlands(int width, int swags)
    {
        game.FinishWord(8);
        game.Wait(3);
        game.Resize(width, 720);
        game.Wait(0.5);
        Assert.Equal(swags, game.Pictures.Count(picture => picture == "garland-middle"));
    }

    [Fact]
    public void Each_dolphin_leaps_through_its_ring_and_back()
    {
        const string There = "Dolphin_Ring_Jump", Back = "Dolphin_Ring_Jump_Reverse";
        game.FinishWord(8);
        game.WaitFor("toy_thread");
        List<string> leaps = [];
        foreach (var ring in game["toy_thread"].Below<RingDolphin>())
            ring.skeletonAnimation.Started += leap => leaps.Add($"{ring.Object.Name} {leap.Name}");
        game.Heard.Clear();
        game.Wait(14);
        // The dolphin that leaps last returns first. These four leaps go with eight splashes, two
        // for each leap on average.
        Assert.Equal([$"ring1 {There}", $"ring2 {There}", $"ring2 {Back}", $"ring1 {Back}"], leaps);
        Assert.Equal(8, game.Heard.Count(clip => clip == "Sound/water/splash-big"));
    }

    [Theory]
    [InlineData("finger")]
    [InlineData("keyboard")]
    [InlineData("back key")]
    public void Skipping_brings_the_next_word_once_and_the_game_can_still_be_left(string by)
    {
        game.FinishWord(8);
        game.WaitFor("Btn_Skip");
        game.Wait(1);
        // Held before the skip, since it could not be found by name once toy_thread is gone.
        var splash = game["toy_thread"].Below<Effect>().First(effect => effect.Object.Name == "dolphin_wave").Object;
        if (by == "keyboard") game.Press(Key.Right);
        // Three quick presses must count as one skip. For Escape they must not add up to leaving
        // the game either.
        for (var press = 0; press < 3; press++)
        {
            if (by == "finger") game.Press("Btn_Skip");
            else game.Press(by == "keyboard" ? Key.Enter : Key.Escape);
        }
        Assert.Equal(1, game.WaitUntil(() => !game.Shows("toy_thread")), tolerance: 0.15);
        Assert.True(splash.IsDestroyed);
        AssertThePondIsBack();

        var word = game.Board.Word;
        // Twenty seconds outlast what was left of the parade when it was skipped, so a second
        // advance from its normal end would show up as another word or a higher score.
        game.Wait(20);
        Assert.Equal((word, 1), (game.Board.Word, game.Child[ChildScore.Learning]));
        game.LeaveGame();
    }

    [Fact]
    public void The_next_word_stays_unseen_for_as_long_as_the_parade_stands()
    {
        game.FinishWord(8);
        game.WaitFor("toy_thread");
        // Stops as soon as the raft is here, which is the moment at which a parade still standing
        // would be caught.
        game.WaitUntil(() => Gameplay.Instance.Game.Raft!.IsHere);
        Assert.False(game.Shows("toy_thread"));
    }

    /// <summary>
    /// The finished word, cat, counts too. Six earlier words make seven, so nothing hangs; seven
    /// make eight and all hang, newest first; eight make nine and pig, the oldest, drops out. DOG
    /// hangs as dog, so case does not matter.
    /// </summary>
    [Theory]
    [InlineData("bed bus cup dog egg fox", "")]
    [InlineData("bed bus cup DOG egg fox hat", "cat hat fox egg dog cup bus bed")]
    [InlineData("pig bed bus cup dog egg fox hat", "cat hat fox egg dog cup bus bed")]
    public void The_newest_eight_words_hang_from_the_garlands_or_none(string earlier, string hanging)
    {
        foreach (var word in earlier.Split(' ')) game.Child.CollectWord(word);
        game.FinishWord(8);
        game.Wait(4);
        var toys = game["toy_thread"].Tree().Where(thing => thing.Name == "toy").Select(toy => toy.Need<Image>().Picture!.Name);
        Assert.Equal(hanging, string.Join(' ', toys));
        game.Wait(3);
        Assert.Equal(hanging == "" ? 0 : 2, game.Heard.Count(clip => clip.EndsWith("string-creak")));
    }

    [Fact]
    public void With_sound_off_only_the_march_is_heard()
    {
        game.World.Sound.Switch(Bus.Effects, false);
        game.FinishWord(8);
        // Cleared after FinishWord, so only the reward's own sounds count. Nineteen seconds end
        // before the parade does, which keeps the next word's sounds out, and the exact list also
        // rules out a second start of the march.
        game.Heard.Clear();
        game.Wait(19);
        Assert.Equal(["Sound/music/parade"], game.Heard);
    }

    /// <summary>
    /// Waits for the word before it looks, as the scene is still changing until then. Audible is
    /// what sounds now, unlike the record in Heard, so a tune left running is caught.
    /// </summary>
    void AssertThePondIsBack()
    {
        game.WaitForWord();
        Assert.True(IsZibboAtThePond && game.Shows("Flower_Leaves_1"));
        Assert.False(game.Shows("toy_thread") || game.Shows("confetti") || game.Shows("Btn_Skip") || game.Shows("Btn_Next"));
        Assert.DoesNotContain(
            game.World.Sound.Audible, clip => clip.Path.Contains("parade") || clip.Path.Contains("instruments"));
        Assert.Equal(0, BarFilling.Instance.Step);
    }
}
