/*
 * Checks how the shape of the window decides the class of screen, the canvas, the bars, and the
 * place and scale of things on it. Most tests build a BareShell of a given size, put a component
 * or screen rules on it, and let the world step or run before they measure. Where a height of 1000
 * is used, the width reads as the ratio: 1500 is 1.5 to 1.
 */
namespace Orlenta.Tests;

public class WindowShapeTests
{
    /// <summary>
    /// Without bars the canvas has the window's ratio: at 1500 it is 1136 across and 1136 / 1.5 =
    /// 757 upright, at 2000 it is 640 upright and 1280 across. With bars it stops short of that:
    /// 3000 gives 1664 by 640, which is 2.6 to 1 and not 3 to 1.
    /// </summary>
    [Theory]
    [InlineData(1000, ScreenType.ExtraTall, 1190, 850, true)]
    [InlineData(1200, ScreenType.ExtrTallFold6, 1190, 850, true)]
    [InlineData(1300, ScreenType.ExtraTall, 1136, 874, false)]
    [InlineData(1500, ScreenType.Tall, 1136, 757, false)]
    [InlineData(1670, ScreenType.NormalTall, 1136, 680, false)]
    [InlineData(1778, ScreenType.Normal, 1138, 640, false)]
    [InlineData(2000, ScreenType.Wide, 1280, 640, false)]
    [InlineData(2200, ScreenType.ExtraWide, 1408, 640, false)]
    [InlineData(2850, ScreenType.ExtraWide, 1824, 640, false)]
    [InlineData(3000, ScreenType.ExtraWide, 1664, 640, true)]
    public void Each_shape_has_its_class_its_canvas_and_its_bars(int width, ScreenType type, int across, int upright, bool bars)
    {
        var shell = new BareShell(width, 1000);
        Assert.Equal((type, bars), (shell.Shape.screenType, shell.Shape.isLetterBoxOn));
        Assert.Equal(new(across, upright), Vector2.Round(shell.Canvas.Size));
    }

    [Fact]
    public void A_dragged_window_is_laid_out_once_and_gets_its_old_look_back()
    {
        var (shell, layouts) = (new BareShell(), 0);
        var boat = shell.World.Make("Boat", shell.Canvas);
        boat.Anchored = new(10, 20);
        boat.Add(new ObjectPosition { Tall = new(-5, 70) });
        boat.Add<ObjectScale>();
        ResolutionDetector.OnResolutionChangedEvent.Add(_ => layouts++);

        // The window changes at each step, as under a dragging hand, and the layout may come only
        // when the size has rested: one for three changes.
        foreach (var width in (int[])[1050, 950, 853])
        {
            shell.World.ScreenSize = new(width, 640);
            shell.World.Step();
        }
        shell.World.Run(0.5);
        Assert.Equal((1, new Vector2(-5, 70), 0.8f), (layouts, boat.Anchored, boat.Scale.X));

        // Back at the first size, place and scale must be those from before the drag, so the
        // fitted values must not have replaced them for good.
        shell.World.ScreenSize = new(1136, 640);
        shell.World.Run(0.5);
        Assert.Equal((2, new Vector2(10, 20), 1f), (layouts, boat.Anchored, boat.Scale.X));
    }

    /// <summary>
    /// Each row holds a scaler, a window width at height 1000, and the scale expected across and
    /// upright. The thing starts at 2, so a row with 2 and 2 expects it to end as it began. A
    /// negative number means mirrored along that axis only. Scalers are given as functions, so that
    /// each case makes its own component.
    /// </summary>
    public static TheoryData<Func<Component>, int, float, float> Scalers => new()
    {
        { () => new ScreenScale(), 1150, 2, 2 },
        { () => new ScreenScale(), 1400, 0.83f, 0.83f },
        { () => new ScreenScale(), 1778, 1, 1 },
        { () => new ScreenScale_Lion(), 750, 1, 1 },
        { () => new ScreenScale_Lion(), 1400, 2, 2 },
        { () => new ScreenScale_Pause(), 1500, 0.9375f, 0.9375f },
        { () => new ScreenScale_Pause { isMainScreen = true }, 1600, 0.8f, 0.8f },
        { () => new ScreenScale_Pause { isMainScreen = true }, 1650, 2, 2 },
        { () => new ScreenScale_Pause { isBoat = true }, 1650, 0.9167f, 0.9167f },
        { () => new ScreenScale_ScaleDiff { setXNegative = true }, 1400, -0.875f, 0.875f },
        { () => new ScreenScale_ScaleDiff { setYNegative = true }, 2000, 1, -1 },
        { () => new ObjectScale(), 1000, 0.7f, 0.7f },
    };

    [Theory, MemberData(nameof(Scalers))]
    public void A_thing_of_scale_two_is_fitted_to_the_shape(Func<Component> scaler, int width, float across, float upright)
    {
        var shell = new BareShell(width, 1000);
        var thing = shell.World.Make("Boat", shell.Canvas);
        // Set before the scaler is added, so that the scaler meets a thing of scale two.
        thing.Scale = new(2);
        thing.Add(scaler());
        Assert.Equal(0, Vector2.Distance(new(across, upright), thing.Scale), 0.001);
    }

    [Fact]
    public void The_rooms_keep_the_least_height_also_under_a_popup()
    {
        var shell = new BareShell(1024, 768);
        var rooms = shell.Push("ZibboRoomRewamp");
        rooms.Add(new ScreenRules { KeepsLeastHeight = true });
        shell.Stack.SpawnUIScreen("NewCCSpaceError");
        shell.World.Step();
        // A window of 4 to 3 would otherwise give 1136 / 1.333 = 852, which is what returns once
        // the rooms are dismissed from beneath the popup.
        Assert.Equal(640, shell.Canvas.Size.Y, 0.1);
        shell.Stack.Dismiss(rooms);
        shell.World.Step();
        Assert.Equal(852, shell.Canvas.Size.Y, 0.1);
    }

    [Fact]
    public void A_screen_that_comes_to_the_top_again_gets_its_own_canvas_match_back()
    {
        var shell = new BareShell(1680, 720);
        var matches = new List<float>();
        void Look()
        {
            // The step lets the canvas follow the change of the stack before its match is noted.
            shell.World.Step();
            matches.Add(shell.Canvas.Need<Canvas>().Match);
        }

        shell.Push("Family").Add(new ScreenRules { Match = 0 });
        Look();
        shell.Stack.SpawnUIScreen("NewCCSpaceError");
        Look();
        shell.Stack.SpawnUIScreen(ParentSectionScript.Screen);
        Look();
        for (var closings = 0; closings < 3; closings++)
        {
            shell.Stack.OnBackButtonPressed(ignoreTouch: true);
            Look();
        }
        // In order: Family sets 0, the popup above keeps it, the parents' section has 1. Closing
        // them one by one gives 0 for the popup, 0 for Family, and 1 for what lies below.
        Assert.Equal([0, 0, 1, 0, 0, 1], matches);
    }
}
