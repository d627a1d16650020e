/*
 * Covers the ways into, through and out of the house: walking between rooms, Escape, keyboard
 * focus, changes of window shape, and the fading pictures and sounds when screens change. Most
 * waits are on a state and not on a fixed time, because the room changes before Zibbo has arrived
 * and the house is free only after that. Fades are measured from the drawn quads by WidthOf, which
 * has to be called while the LastLook graphic exists.
 */
namespace Orlenta.Tests;

public class WalkTests
{
    [Fact]
    public void He_walks_from_room_to_room_and_nothing_answers_meanwhile()
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        game.Press("FriendsDoor");
        game.WaitUntil(() => visit.Zibbo.Figure.Current!.Name.Contains("Walk"));
        // WaitUntil returns the seconds it waited, so the walk is timed from its first step to the
        // change of room. The house is still not free at that moment.
        Assert.Equal(3.8, game.WaitUntil(() => visit.Room == "FriendsRoom"), 0.1);
        Assert.False(visit.IsFree);
        Assert.Equal(870, visit.Zibbo.Object.Anchored.X);
        game.WaitUntil(() => visit.IsFree);
        Assert.False(game.Shows("ZibboRoomBottompanel"));

        game.Press("FamilyDoor");
        game.WaitUntil(() => visit.Zibbo.Figure.Current!.Name.Contains("Walk"));
        // Escape in the middle of the walk must be ignored: he still arrives in the family room,
        // and at the usual time.
        game.Press(Key.Escape);
        Assert.Equal(7.1, game.WaitUntil(() => visit.Room == "FamilyRoom"), 0.1);
    }

    [Fact]
    public void Escape_leads_home_from_the_other_rooms_and_there_out_of_the_house()
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        visit.GoTo("FamilyDoor");
        game.Press(Key.Escape);
        game.Wait(1);
        game.WaitUntil(() => visit.IsFree);
        Assert.Equal((HouseVisit.Screen, "ZibboRoom"), (game.TopScreen, visit.Room));
        Assert.DoesNotContain(game.World.Sound.Audible, clip => clip.Name == "paws-happy");
        game.WaitForGate();
        game.Press(Key.Escape);
        Assert.Equal("BackGround", game.TopScreen);
    }

    [Fact]
    public void The_arrows_reach_whatever_tab_reaches_and_tab_comes_to_the_way_out_last()
    {
        var visit = new HouseVisit();
        visit.GoTo("FamilyDoor");
        var (game, focus) = (visit.Game, visit.Game.World.Interface.Focus);
        var all = new List<Control>();
        // Tab is pressed until a control comes up a second time, which leaves the full round in
        // all, in Tab order.
        for (game.Keys(Key.Tab); !all.Contains(focus.Selected!); game.Keys(Key.Tab)) all.Add(focus.Selected!);
        Assert.Equal("ZibboDoor", all[all.FindIndex(control => control.Object.Name == "BackButton") - 1].Object.Name);

        var reached = new List<Control> { all[0] };
        // A search outward from the first control: newly found neighbours join the list while it
        // is being walked, so the index has to stay, as a foreach would throw on the changed list.
        for (var i = 0; i < reached.Count; i++)
            foreach (var way in Enum.GetValues<Direction>())
                if (reached[i].Neighbour(way, all) is { } next && !reached.Contains(next)) reached.Add(next);
        // Paths are compared so that a failure names the controls which no arrow leads to.
        Assert.Empty(all.Except(reached).Select(control => control.Object.Path));
    }

    [Fact]
    public void He_finds_his_place_when_the_window_changes_its_shape_on_the_way()
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        game.Press("FriendsDoor");
        game.Wait(2);
        // Two seconds after the press he is still walking. His goal is read again at the end,
        // because it may lie elsewhere in the new shape.
        game.Resize(1024, 768);
        game.WaitUntil(() => visit.IsFree);
        Assert.Equal(visit.Rooms.FriendsRoom.ZibbosPlace, visit.Zibbo.Object.Anchored);
    }

    [Fact]
    public void The_lagoon_is_silent_under_the_house_and_comes_back_with_its_music()
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        game.Wait(1);
        Assert.All(Lagoon(), source => Assert.Equal(0, source.Volume));
        game.Press("BackButton");
        game.WaitUntil(() => game.TopScreen == "BackGround");
        game.Wait(1);
        Assert.All(Lagoon(), source => Assert.Equal(1, source.Volume));

        IEnumerable<Source> Lagoon() => game["Canvas"].Below<Source>();
    }

    [Fact]
    public void In_a_squarer_window_too_the_house_fades_as_large_as_it_was()
    {
        var game = new HouseVisit().Game;
        game.Resize(1024, 768);
        game.WaitForGate();
        game.Press("BackButton");
        game.WaitUntil(() => game.World.First<LastLook>() != null);
        // LastLook only just exists here; one step lets it be drawn before its width is taken.
        game.Step();
        Assert.Equal(1024, WidthOf(game, static graphic => graphic is LastLook), 1f);
    }

    [Fact]
    public void The_lagoon_stays_as_large_as_it_was_while_the_house_fades_in()
    {
        var setup = new WorldSetup { ScreenSize = new(1024, 768) };
        var game = GameDriver.AtHome(setup.WithPackOf(StackManager.ScreenFolder + HouseVisit.Screen));
        // Taken before the house opens, as the size that the fading picture of the lagoon has to
        // keep. The screen is then spawned directly and measured without a wait, since LastLook is
        // gone within 0.3 seconds.
        var lagoon = WidthOf(game, graphic => graphic.Object.IsInside(game["Canvas"]));
        StackManager.Instance.SpawnUIScreen(HouseVisit.Screen);
        Assert.Equal(lagoon, WidthOf(game, static graphic => graphic is LastLook), 1f);
        game.Wait(0.3);
        Assert.Null(game.World.First<LastLook>());
    }

    [Fact]
    public void The_garden_door_leads_into_the_garden_and_that_one_back()
    {
        var game = GameDriver.AtHome();
        game.WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Garden));
        game.Open(HouseVisit.Screen);
        game.Press("ZibboRoomBottompanel/GardenDoor");
        game.WaitUntil(() => game.TopScreen == "NewActivityCC");
        Assert.False(game.Shows(HouseVisit.Screen));
        game.WaitForGate();
        game.Press(Key.Escape);
        Assert.Equal(HouseVisit.Screen, game.TopScreen);
    }

    [Theory]
    [InlineData("zibbogarden", "NewActivityCC", "ZibboRoomRewamp", "ZibboRoomBottompanel/GardenDoor")]
    [InlineData("zibboroomrewamp", "ZibboRoomRewamp", "NewActivityCC", "NewActivityCC/Close")]
    public void A_door_to_a_damaged_place_leads_to_the_lagoon_and_its_music(string pack, string damaged, string from, string door)
    {
        using var delivery = new ScratchFolder();
        // A lone null character is no valid XML, so the screen cannot be read from the delivered
        // pack.
        delivery.Put($"{pack}/Prefab/UIScreens/{damaged}.xml", "\0");
        var setup = new WorldSetup().WithPackOf(StackManager.ScreenFolder + from);
        // Faults are swallowed, because the damaged screen is expected to raise one and the test
        // is about where the door leads afterwards.
        var game = GameDriver.AtHome(setup with { PackDelivery = delivery.Location, OnFault = static _ => { } });
        game.WaitUntil(() => StackManager.IsBuilt(damaged));
        game.Open(from);
        game.Use(door);
        game.WaitFor("FailureNotice", atMost: 1);
        game.Wait(1);
        Assert.True(Main_menu.IsShowing);
        Assert.DoesNotContain(StackManager.Instance.NewUICanvas.Children, left => left.On);
        Assert.All(game["Canvas"].Below<Source>(), source => Assert.Equal(1, source.Volume));
    }

    /// <summary>
    /// Joins the bounds of the matching quads and returns the width of the whole: quads from 0 to
    /// 600 and from 500 to 1024 give 1024. Without a match Aggregate throws, so a missing graphic
    /// fails the test instead of counting as width 0.
    /// </summary>
    static float WidthOf(GameDriver game, Predicate<Graphic> part) =>
        new DrawList().Of(game.World, part).ToArray().Select(quad => quad.Bounds).Aggregate((one, other) => one.Join(other)).Width;
}
