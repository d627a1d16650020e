/*
 * Taps the things in Zibbo's house through a HouseVisit and compares what they show and sound with
 * what their RoomProp declares. Because HouseVisit collects sounds until they are taken, a test
 * empties that list right before the press it wants to judge. The last test taps at random for 600
 * seconds of world time and then leaves by the usual way, to prove that the house still answers.
 */
namespace Orlenta.Tests;

public class PropTests
{
    [Theory]
    [InlineData(null, "ZibboRoom")]
    [InlineData("FriendsDoor", "FriendsRoom")]
    [InlineData("FamilyDoor", "FamilyRoom")]
    public void Every_thing_that_shows_moves_whenever_it_is_tapped_and_makes_its_sound(string? door, string room)
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        if (door != null) visit.GoTo(door);
        Assert.Equal(room, visit.Room);
        var things = visit.Rooms.PresentRoom.Parts.SelectMany(part => part.Object.Below<RoomProp>()).Distinct().ToArray();
        Assert.InRange(things.Length, 8, 20);
        foreach (var thing in things)
            for (var tap = 0; tap < 3; tap++)
            {
                game.WaitForGate();
                game.WaitUntil(() => visit.IsFree && visit.Rooms.PresentRoom is not SideRoom { IsAnswering: true });
                game.WaitUntil(() => thing.Object.Need<Button>().Answers, atMost: 3, $"a second answer of \"{thing.Object}\"");
                visit.TakeHeard();
                var showed = thing.Toggles?.On;
                game.Press(thing.Object);
                var heard = visit.TakeHeard();
                // A thing without Toggles passes here too: showed is then null, its negation stays
                // null, and so does the right side. With Toggles, the tap has to flip On.
                Assert.Equal(!showed, thing.Toggles?.On);
                // States and sounds come round in order, so with two states the taps 0, 1 and 2
                // expect states 0, 1 and 0. The count starts afresh for each thing, which holds
                // only while nothing has tapped it before.
                Assert.All(thing.Moves, move => Assert.Equal(move.States[tap % move.States.Length],
                    move.Thing.Get<Character>()?.Current?.Name ?? move.Thing.Get<Animator>()?.StateName));
                if (thing.Sounds.Length > 0) Assert.Contains(thing.Sounds[tap % thing.Sounds.Length].Path.Split('/')[^1], heard);
                game.Wait(0.2);
                if (thing.Shows is not { } effect) continue;
                Assert.Contains(effect.Below<Effect>(), part => !part.IsOver);
                game.Wait(5);
            }
    }

    [Fact]
    public void An_instrument_that_swings_under_the_finger_plays_at_once()
    {
        var game = new HouseVisit().Game;
        var (whistle, flute) = (game["MusicBoard/Whistle"], game["MusicBoard/Flute"]);
        game.Press(whistle);
        (whistle.Place, flute.Place) = (flute.Place, whistle.Place);
        // After the swap the flute hangs where the whistle was pressed a moment ago. No wait
        // stands between, so the second button has to take the finger at once.
        game.Hold(flute.StageBounds.Middle);
        Assert.True(flute.Need<Button>().IsPressed);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Wild_tapping_never_shuts_the_house(int seed)
    {
        var visit = new HouseVisit(seed);
        var (game, whim) = (visit.Game, new Chance(seed));
        while (game.World.GameTime < 600)
        {
            var place = whim.Pick([.. game.World.All<Graphic>().Where(graphic => graphic.Catches)]).Object.StageBounds.Middle;
            // These two lead out of the room or the house, which would end the wild play early.
            // What lies on top is asked, since the chosen graphic may be covered by another. No
            // time passes on a skip; the next round simply draws again.
            if (game.World.Interface.TopAt(game.World.ToWindow(place)) is { Name: "BackButton" or "GardenDoor" }) continue;
            game.PressAt(place);
            game.Wait(whim.Range(0, 1.5f));
            if (whim.Range(0, 10) == 0) game.World.Step(whim.Range(0.1f, 1));
        }
        Assert.Equal(HouseVisit.Screen, game.TopScreen);
        game.Wait(12);
        game.WaitUntil(() => visit.IsFree);
        // From a side room the first BackButton only leads to Zibbo's own room, and the press
        // below then leaves the house.
        if (visit.Room != "ZibboRoom") visit.GoTo("BackButton");
        game.Press("BackButton");
        game.WaitUntil(() => game.TopScreen == "BackGround");
    }
}
