/*
 * Starts the built game as a process of its own on a virtual screen and judges it from outside, by
 * its pixels, its log and its exit code. Another test looks at which native libraries lie in the
 * build folder.
 */
namespace Orlenta.Tests;

public class WindowTests
{
    [OnVirtualScreen(Timeout = 120_000)]
    public async Task The_real_program_draws_and_quits_cleanly()
    {
        using var screen = new VirtualScreen();
        using var game = new GameProcess(screen.Display);
        var log = await Task.Run(game.WaitForFirstPicture);

        Assert.True(
            SpinWait.SpinUntil(() => screen.Pixels().Distinct().Count() > 5000, 30_000), "The loading scene does not show.");
        var first = screen.Pixels();
        Assert.True(SpinWait.SpinUntil(() => !screen.Pixels().SequenceEqual(first), 30_000), "Nothing moves.");

        VirtualScreen.AskToEnd(game.Process);
        // Reading ends when the game closes its error stream, so the log also holds what was
        // written while quitting.
        log += await game.Process.StandardError.ReadToEndAsync();
        await game.Process.WaitForExitAsync();
        Assert.DoesNotContain("Error:", log);
        Assert.Equal(0, game.Process.ExitCode);
    }

    [OnVirtualScreen(Timeout = 120_000)]
    public async Task The_window_shows_what_a_capture_shows()
    {
        // A second copy of the game shows a still picture for some seconds.
        using var folder = new ScratchFolder();
        // Held open during the whole test, so that the game started below with the same folder
        // finds itself to be the second copy.
        using var firstCopy = DataFolder.Open(folder.Location);
        var world = Game.Start(new WorldSetup { ScreenSize = new(800, 600) }, Game.SecondCopyScene);
        world.Run(1);
        var captured = Capture.Png(world);

        using var screen = new VirtualScreen();
        using var game = new GameProcess(screen.Display, "--data", folder.Location, "--size", VirtualScreen.Size);
        bool ShowsTheSame() => screen.DifferenceFrom(captured) < 0.5;
        // Also stops when the game has exited, so that a crash does not cost the full minute. The
        // assertion then compares once more.
        await Task.Run(() => SpinWait.SpinUntil(() => ShowsTheSame() || game.Process.HasExited, 60_000));
        Assert.True(ShowsTheSame(), "The window shows something else.");
    }

    /// <summary>
    /// Fails when the library is missing as well as when there are several.
    /// </summary>
    [Fact]
    public void The_build_holds_the_native_libraries_of_this_system_alone() =>
        Assert.Single(Directory.GetFiles(AppContext.BaseDirectory, "libSkiaSharp.*", SearchOption.AllDirectories));
}
