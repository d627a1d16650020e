using System.Diagnostics;

namespace Orlenta.Tools;

/// <summary>The real program, started on an empty data folder and without sound.</summary>
public sealed class GameProcess : IDisposable
{
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory(Game.Name);

    /// <param name="display">An X display to use instead of this process's own.</param>
    /// <param name="options">As on the command line; a folder for the data goes before the empty one.</param>
    public GameProcess(string? display = null, params string[] options)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Game).Assembly.Location, .. options, "--data", data.FullName])
        {
            RedirectStandardError = true,
            Environment = { [Log.LevelVariable] = nameof(LogLevel.Info), ["ALSOFT_DRIVERS"] = "null" },
        };
        if (display != null) (start.Environment["DISPLAY"], start.Environment["SDL_VIDEODRIVER"]) = (display, "x11");
        Process = Process.Start(start)!;
    }

    public Process Process { get; }

    public static TimeSpan TimeToFirstPicture()
    {
        var clock = Stopwatch.StartNew();
        using var game = new GameProcess();
        game.WaitForFirstPicture();
        return clock.Elapsed;
    }

    /// <summary>Returns what was logged until then.</summary>
    public string WaitForFirstPicture()
    {
        var log = "";
        while (!log.Contains(Window.FirstPicture))
            log += (Process.StandardError.ReadLine()
                ?? throw new IOException($"The game ended early:\n{log}")) + "\n";
        return log;
    }

    public void Dispose()
    {
        Process.Kill();
        Process.WaitForExit();
        Process.Dispose();
        data.Delete(recursive: true);
    }
}
