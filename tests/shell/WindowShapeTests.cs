namespace Orlenta.Tests;

public class WindowShapeTests
{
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

        foreach (var width in (int[])[1050, 950, 853])
        {
            shell.World.ScreenSize = new(width, 640);
            shell.World.Step();
        }
        shell.World.Run(0.5);
        Assert.Equal((1, new Vector2(-5, 70), 0.8f), (layouts, boat.Anchored, boat.Scale.X));

        shell.World.ScreenSize = new(1136, 640);
        shell.World.Run(0.5);
        Assert.Equal((2, new Vector2(10, 20), 1f), (layouts, boat.Anchored, boat.Scale.X));
    }

    [Fact]
    public void The_rooms_keep_the_least_height_also_under_a_popup()
    {
        var shell = new BareShell(1024, 768);
        var rooms = shell.Push("ZibboRoomRewamp");
        shell.Stack.SpawnUIScreen("NewCCSpaceError");
        shell.World.Step();
        Assert.Equal(640, shell.Canvas.Size.Y, 0.1);
        shell.Stack.Dismiss(rooms);
        shell.World.Step();
        Assert.Equal(852, shell.Canvas.Size.Y, 0.1);
    }
}
