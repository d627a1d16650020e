using System.ComponentModel;
using System.Diagnostics;

namespace Orlenta.Engine;

/// <summary>Starts other programs: always with a list of arguments, never through a command line.</summary>
static class Programs
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    /// <summary>
    /// False when it is missing, or has failed by the end of the patience. One that still runs then is taken to be at work:
    /// some openers stay until the window they opened is closed.
    /// </summary>
    public static Task<bool> Start(ProcessStartInfo program) => Task.Run(() =>
    {
        try
        {
            using var process = Process.Start(program);
            // The Windows shell reports at once, and the exit codes of what it starts mean nothing.
            return process == null || OperatingSystem.IsWindows() || !process.WaitForExit(patience) || process.ExitCode == 0;
        }
        catch (Win32Exception missing)
        {
            Log.Warning(missing.Message);
            return false;
        }
    });

    /// <summary>What the program wrote, when it has ended; null when it is missing or failed. A stop ends it.</summary>
    public static async Task<string?> Run(CancellationToken stop, string program, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
            try
            {
                var output = await process.StandardOutput.ReadToEndAsync(stop);
                await process.WaitForExitAsync(stop);
                return process.ExitCode == 0 ? output : null;
            }
            finally
            {
                if (!process.HasExited) process.Kill(entireProcessTree: true);
            }
        }
        catch (Win32Exception) { return null; }
    }
}
