using System.ComponentModel;
using System.Diagnostics;

namespace Orlenta.Engine;

/// <summary>Starts other programs: always with a list of arguments, never through a command line.</summary>
static class Programs
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    /// <summary>
    /// False when it is missing, or has failed by the end of the patience. One that still runs then is taken to be at work:
    /// some openers stay until the window they opened is closed, and the Windows shell waits for what it starts to answer.
    /// </summary>
    public static async Task<bool> Start(ProcessStartInfo program)
    {
        var run = Task.Run(() => RunToEnd(program));
        return await Task.WhenAny(run, Task.Delay(patience)) != run || await run;
    }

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

    static async Task<bool> RunToEnd(ProcessStartInfo program)
    {
        try
        {
            using var process = Process.Start(program);
            // The exit codes of what the Windows shell starts mean nothing.
            if (process == null || OperatingSystem.IsWindows()) return true;
            await process.WaitForExitAsync();
            return process.ExitCode == 0;
        }
        catch (Win32Exception missing)
        {
            Log.Warning(missing.Message);
            return false;
        }
    }
}
