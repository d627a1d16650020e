/*
 * Checks that the creatures around the board keep out of each other's way and out of the game's.
 * The tests bring about a moment when two things could collide, such as a dancing dolphin and a
 * leaping fish, and then watch places, animation names or clips. Where something must not happen,
 * the list of clips is emptied first and the time after it is watched.
 */
namespace Orlenta.Tests;

public class PondTests
{
    const string Plop = "Sound/water/small-fish-plop";

    readonly GameDriver game = GameDriver.AtHome();

    [Fact]
    public void The_fish_keeps_under_while_the_dolphin_dances_and_leaps_again_afterwards()
    {
        game.Play(Mode.Learning);
        game.Spell();
        game.WaitForNext();
        game.Heard.Clear();
        game.Wait(12);
        Assert.DoesNotContain(Plop, game.Heard);

        game.PressNext();
        game.WaitUntil(() => game.Heard.Contains(Plop), atMost: 10);
    }

    [Fact]
    public void A_bird_that_a_quick_child_sends_off_lands_first()
    {
        game.Play(Mode.Tracing);
        game.Drop(game.Board.Word[..1], 0);
        game.Wait(1.8);
        // The second letter comes 1.8 seconds after the first, when the bird is still on its way
        // in, as the check on its movement confirms.
        game.Drop(game.Board.Word[1..2], 1);
        var bird = BirdAnimation.Instance.skeletonAnimation;
        Assert.True(bird.Object.IsMoving());
        game.WaitUntil(() => bird.Current?.Name == "Fly_Pose_For_Out_1", atMost: 2);
        // A place of zero means that the bird had reached its perch when the pose for leaving
        // began, and did not turn round in the air.
        Assert.Equal(Vector2.Zero, bird.Object.Place);
        game.WaitUntil(() => !bird.IsOn, atMost: 4);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_small_dolphin_leaps_beside_a_shut_gift_but_not_into_the_one_that_dances_beside_the_toy(bool opens)
    {
        game.FinishWord(6);
        game.WaitFor("GiftBox");
        game.WaitUntil(() => game["GiftBox/Box"].Need<Button>().Answers);
        if (opens) game.Press("GiftBox/Box");
        var leaps = false;
        // Goes through four seconds frame by frame, because a leap is short and the fish must stay
        // under in every frame that has the small dolphin out.
        for (var frames = World.FramesIn(4); frames > 0; frames--, game.Step())
        {
            if (!DolphinAnimation.Instance.IsOut) continue;
            leaps = true;
            Assert.True(Pond.Instance.Fish.StaysUnder!());
        }
        // Beside a shut gift the small dolphin leaps and the dancing one is away; once the gift is
        // opened it is the other way round.
        Assert.Equal((!opens, opens), (leaps, DolphinClapAnimation.Instance.IsOut));
    }

    [Fact]
    public void The_first_butterfly_does_not_rush_in_with_the_board()
    {
        game.StartMode(Mode.Learning);
        game.WaitUntil(() => Array.Exists(ButterflyAnim.Instance.Kinds, kind => kind.IsOn));
        var butterfly = ButterflyAnim.Instance.Kinds.Single(kind => kind.IsOn).Object;
        var start = butterfly.StagePlace;
        game.Wait(0.3);
        // It has to move, but by no more than 250 in 0.3 seconds.
        Assert.InRange(Vector2.Distance(start, butterfly.StagePlace), 1, 250);
    }

    [Fact]
    public void Praise_that_is_still_to_come_is_not_spoken_into_the_closing_curtain()
    {
        game.Play(Mode.Learning);
        game.Drop("c", 0);
        game.Wait(1);
        // The letter is already in its box but the praise has not been spoken yet; whatever is
        // heard from here on belongs to the leaving.
        game.Heard.Clear();
        game.LeaveGame();
        Assert.DoesNotContain("Voice/zibbo/fantastic", game.Heard);
    }
}
