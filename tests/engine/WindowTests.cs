using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orlenta.Tests;

public class WindowTests
{
    [OnVirtualScreen(Timeout = 120_000)]
    public async Task TheRealProgramDrawsAndQuitsCleanly()
    {
        using var screen = new VirtualScreen();
        using var game = new GameProcess(screen.Display);
        var log = await Task.Run(game.WaitForFirstPicture);

        Assert.True(
            SpinWait.SpinUntil(() => screen.Pixels().Distinct().Count() > 5000, 30_000), "The loading scene does not show.");
        var first = screen.Pixels();
        Assert.True(SpinWait.SpinUntil(() => !screen.Pixels().SequenceEqual(first), 30_000), "Nothing moves.");

        AskToEnd(game.Process);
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
        using var firstCopy = DataFolder.Open(folder.Location);
        var world = Game.Start(new WorldSetup { ScreenSize = new(800, 600) }, Game.SecondCopyScene);
        world.Run(1);
        var captured = SKBitmap.Decode(Capture.Png(world)).Pixels;

        using var screen = new VirtualScreen();
        using var game = new GameProcess(screen.Display, "--data", folder.Location, "--size", VirtualScreen.Size);
        bool ShowsTheSame() => Difference(screen.Pixels(), captured) < 0.5;
        await Task.Run(() => SpinWait.SpinUntil(() => ShowsTheSame() || game.Process.HasExited, 60_000));
        Assert.True(ShowsTheSame(), "The window shows something else.");
    }

    [Fact]
    public void The_build_holds_the_native_libraries_of_this_system_alone() =>
        Assert.Single(Directory.GetFiles(AppContext.BaseDirectory, "libSkiaSharp.*", SearchOption.AllDirectories));

    /// <summary>How far the colours are apart on average: 0 to 765.</summary>
    static double Difference(int[] shown, SKColor[] expected)
    {
        return shown[^expected.Length..].Zip(expected, (pixel, color) => Between(new SKColor((uint)pixel), color)).Average();

        static int Between(SKColor a, SKColor b) =>
            Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
    }

    static void AskToEnd(Process process) => Process.Start("sh", ["-c", $"kill {process.Id}"]).WaitForExit();

    sealed class OnVirtualScreenAttribute : FactAttribute
    {
        public OnVirtualScreenAttribute() => Skip = File.Exists(VirtualScreen.Server) ? null : "There is no Xvfb here.";
    }

    /// <summary>An X server of the test's own, which keeps its pixels in a file.</summary>
    sealed class VirtualScreen : IDisposable
    {
        public const string Server = "/usr/bin/Xvfb", Size = "800x600";

        readonly ScratchFolder folder = new();
        readonly Process server;

        public VirtualScreen()
        {
            string[] arguments = ["-displayfd", "1", "-screen", "0", $"{Size}x24", "-noreset", "-fbdir", folder.Location];
            server = Process.Start(new ProcessStartInfo(Server, arguments) { RedirectStandardOutput = true })!;
            Display = $":{server.StandardOutput.ReadLine()}";
        }

        public string Display { get; }

        public int[] Pixels() =>
            MemoryMarshal.Cast<byte, int>(File.ReadAllBytes(Directory.GetFiles(folder.Location).Single())).ToArray();

        public void Dispose()
        {
            AskToEnd(server);
            server.WaitForExit();
            folder.Dispose();
        }
    }
}
