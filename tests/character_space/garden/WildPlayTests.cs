/*
 * Tosses both friends about with seeded random holds, strokes, stalls and focus losses for 300
 * seconds of world time, then checks that the garden can still be played. One seed feeds both the
 * world and the choices. The closing round tries the toys with both friends through Visit.PutOn,
 * and waits beforehand until the toy is free and input is open.
 */
namespace Orlenta.Tests;

/// <summary>Two hands tug, throw and tap for five minutes, on a machine that sometimes halts.</summary>
public class WildPlayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Both_friends_are_still_there_and_every_toy_takes_them(int seed)
    {
        var visit = new Visit(seed: seed);
        var (game, world, whim) = (visit.Game, visit.Game.World, new Chance(seed));
        var end = world.GameTime + 300;
        while (world.GameTime < end)
        {
            if (whim.Range(0, 3) == 0) game.MoveSecondFinger(Somewhere());
            var friend = visit.Friend(whim.Range(0, 2) == 0);
            game.Hold(whim.Range(0, 4) == 0 ? Somewhere() : friend.Object.StagePlace + new Vector2(0, 60));
            for (var strokes = whim.Range(0, 4); strokes > 0; strokes--) game.MoveTo(Somewhere(), whim.Range(0.05f, 0.8f));
            if (whim.Range(0, 6) == 0) world.Step(whim.Range(0.1f, 1));
            if (whim.Range(0, 20) == 0) world.LoseFocus();
            game.LetGo();
            if (whim.Range(0, 8) == 0) visit.Garden.ViewX = whim.Range(0, visit.Garden.LastX);
            game.Wait(whim.Pick([0, 0.05, 0.3, 1, 6]));
        }
        world.LoseFocus();

        foreach (var toy in world.All<GardenActivity>().ToArray())
            foreach (var friend in world.All<GardenFriend>().ToArray())
            {
                game.WaitUntil(() => toy.IsactivityFree && GameController.canInput, atMost: 60, $"the {toy.Object.Name}");
                // StagePlace counts from the middle of the stage, so half the width and the scroll
                // turn it into a place in the content. On a stage 1280 wide with ViewX 500, X =
                // -100 becomes -100 + 640 + 500 = 1040.
                Assert.InRange(friend.Object.StagePlace.X + world.StageSize.X / 2 + visit.Garden.ViewX, 0, visit.Garden.Content.Size.X);
                visit.PutOn(toy.Object.Name, friend);
                Assert.Equal(toy.Object.Name, friend.Activity?.Object.Name);
            }

        Vector2 Somewhere() => new Vector2(whim.Range(-0.5f, 0.5f), whim.Range(-0.5f, 0.5f)) * world.StageSize;
    }
}
