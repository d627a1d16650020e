using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// Ends the program without the libraries of the system. While a sound server owes it an answer, the sound library would wait for
/// that, or crash as it is taken apart.
/// </summary>
static class ProgramEnd
{
    const int ThisProgram = -1;

    /// <summary>From now on the program ends as soon as its own code has.</summary>
    public static void BeQuick() => AppDomain.CurrentDomain.ProcessExit += static (_, _) =>
    {
        if (OperatingSystem.IsWindows()) Terminate(ThisProgram, Environment.ExitCode);
        else Exit(Environment.ExitCode);
    };

    [DllImport("kernel32", EntryPoint = "TerminateProcess")]
    static extern int Terminate(nint program, int exitCode);

    [DllImport("libc", EntryPoint = "_exit")]
    static extern void Exit(int code);
}
