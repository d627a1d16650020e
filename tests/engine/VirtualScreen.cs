/*
 * Runs Xvfb for a test and reads the screen straight from the file in which the server keeps it.
 * The server chooses a free display number itself, and the constructor blocks until that number is
 * printed, so Display can be used at once. Pixels and DifferenceFrom read the file anew at each
 * call.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orlenta.Tests;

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

    /// <summary>How far its colours are from a picture's on average: 0 to 765.</summary>
    public double DifferenceFrom(byte[] png)
    {
        using var picture = SKBitmap.Decode(png);
        var expected = picture.Pixels;
        // The file has a header before its pixels, so its end is compared, as many values as the
        // picture has.
        return Pixels()[^expected.Length..].Zip(expected, (pixel, color) => Between(new SKColor((uint)pixel), color)).Average();

        static int Between(SKColor a, SKColor b) =>
            Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
    }

    /// <summary>
    /// A plain kill sends SIGTERM, which lets the process shut down in order and return its own
    /// exit code.
    /// </summary>
    public static void AskToEnd(Process process) => Process.Start("sh", ["-c", $"kill {process.Id}"]).WaitForExit();

    public void Dispose()
    {
        AskToEnd(server);
        // The server must be gone before the folder that holds its screen file is deleted.
        server.WaitForExit();
        folder.Dispose();
    }
}
