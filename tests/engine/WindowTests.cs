using System.Diagnostics;
using System.Runtime.InteropServices;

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

    static void AskToEnd(Process process) => Process.Start("sh", ["-c", $"kill {process.Id}"]).WaitForExit();

    sealed class OnVirtualScreenAttribute : FactAttribute
    {
        public OnVirtualScreenAttribute() => Skip = File.Exists(VirtualScreen.Server) ? null : "There is no Xvfb here.";
    }

    /// <summary>An X server of the test's own, which keeps its pixels in a file.</summary>
    sealed class VirtualScreen : IDisposable
    {
        public const string Server = "/usr/bin/Xvfb";

        readonly ScratchFolder folder = new();
        readonly Process server;

        public VirtualScreen()
        {
            string[] arguments = ["-displayfd", "1", "-screen", "0", "800x600x24", "-noreset", "-fbdir", folder.Location];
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
