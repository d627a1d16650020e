/*
 * Checks the lion's moves and words beside the board: his prompts for a quiet child, his answers
 * to right and wrong letters, and his rides between words. The constructor starts a game without
 * tile hints and waits until he stands idle; from then on the names of the animations he starts go
 * into a list. The tests compare that list, and the clips of his voice, with the order expected.
 * What he does follows from time and touches, so the waits between the steps are part of each
 * case.
 */
namespace Orlenta.Tests;

public class LionTests
{
    readonly GameDriver game = GameDriver.AtHome();
    readonly List<string> played = [];

    public LionTests()
    {
        game.Child[ChildSetting.Hint] = false;
        game.Play(Mode.Learning);
        // Recording begins only once he is idle, so his entrance does not stand at the head of the
        // list.
        game.WaitUntil(() => Lion.skeletonAnimation.Current?.Name == "Idle");
        Lion.skeletonAnimation.Started += entry => played.Add(entry.Name);
    }

    static LionAnimationGameplay Lion => LionAnimationGameplay.Instance;

    /// <summary>
    /// Evaluated anew at each use, so a wait on its count sees clips that were heard after the wait
    /// began.
    /// </summary>
    IEnumerable<string> Said => game.Heard.Where(clip => clip.StartsWith("Voice/zibbo/", StringComparison.Ordinal));

    [Fact]
    public void A_quiet_child_is_encouraged_in_two_ways_by_turns()
    {
        game.WaitUntil(() => Said.Count() == 2, atMost: 60);
        Assert.Equal(["Idle", "Idle", "Idle_EB", "Idle", "Idle_New", "Idle", "Showing_Alphabets"], played.Take(7));
        Assert.Equal(["Voice/zibbo/i-believe-in-you", "Voice/zibbo/you-can-do-it"], Said);
    }

    [Fact]
    public void A_games_own_prompt_is_every_second_one_and_a_touch_calls_it_off()
    {
        var ownPrompts = 0;
        Lion.OwnPrompt = () => ownPrompts++;
        // Waits for the moment when Idle has just followed Idle_New, which in the usual course
        // comes shortly before a prompt. A touch there must call the prompt off.
        game.WaitUntil(() => played is [.., "Idle_New", "Idle"]);
        game.Press(game.Tile("c").Object);
        game.Wait(5);
        Assert.Empty(Said);

        game.WaitUntil(() => ownPrompts == 1, atMost: 60);
        // By the time the game's own prompt has come once, one spoken prompt has come too, so the
        // two take turns.
        Assert.Single(Said);
    }

    [Fact]
    public void Nobody_is_prompted_over_a_finished_word()
    {
        // Set by hand while the boxes are still open, so it is this flag alone that keeps him
        // quiet.
        Lion.IsWordCompleted = true;
        game.Wait(45);
        Assert.DoesNotContain("Showing_Alphabets", played);
        Assert.Empty(Said);
    }

    [Fact]
    public void Right_letters_make_him_clap_step_and_jump_and_a_wrong_one_says_no()
    {
        game.Drop("c", 1);
        game.Wait(2);
        foreach (var box in game.Board.Boxes)
        {
            game.Drag(game.Tile(box.Letter).Object, box.Object.StagePlace);
            game.Wait(2.5);
        }
        Assert.Equal(["Saying_No", "Clapping", "Dance_Step", "Happy_Jumping"], played.Where(name => name != "Idle").Take(4));
        // Four moves bring three clips, so one of the three right letters is answered without a
        // word.
        Assert.Equal(["Voice/zibbo/no-no", "Voice/zibbo/fantastic", "Voice/zibbo/marvellous"], Said);
    }

    [Fact]
    public void A_child_who_goes_on_at_once_hears_the_next_letter_and_no_praise()
    {
        game.Drop("c", 0);
        game.Wait(0.5);
        // The next tile is touched half a second after the drop, before the praise has begun, and
        // that calls it off.
        game.Press(game.Tile("a").Object);
        game.Wait(2);
        Assert.Empty(Said);
    }

    [Fact]
    public void The_three_rides_take_turns_and_none_sets_him_down_before_the_islet_is_near()
    {
        // Home is read once, before the first ride, so a small error left by any of the three
        // would show at the end of its round.
        var (home, water) = (Lion.Object.StagePlace, game["WaterParent"]);
        foreach (var landing in new[] { "Lion_Jump_On_Dolphin_3", "Fan_On_Head_Step_3", "Surfboard_3" })
        {
            Lion.StartRoutine(RewardSequence.Travel(bringsWord: true));
            game.WaitUntil(() => Lion.Rides.IsUnderWay);
            Lion.EnterNewSceneAnimationCall();
            game.WaitUntil(() => played.Contains(landing));
            game.Wait(0.45);
            // When he is set down, the water must either stand at 0 or have moved left to within
            // 20 of a full pan, or further.
            Assert.True(water.Place.X is 0 or < 20 - Pond.PanWidth, $"{landing}: the water is still at {water.Place.X}");
            game.WaitUntil(() => !Lion.Rides.IsUnderWay);
            game.Wait(0.1);
            Assert.Equal((home, 1, "Idle"), (Lion.Object.StagePlace, Lion.Rides.Shadow.Alpha, played[^1]));
        }
    }
}
