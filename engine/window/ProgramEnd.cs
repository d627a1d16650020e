using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// Lets the program end when a library of the system doesn't. While a sound server owes it an answer, the sound library waits for
/// that, or crashes as it is taken apart.
/// </summary>
static class ProgramEnd
{
    const int ThisProgram = -1;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    delegate void Exit(int code);

    /// <summary>To be called when all is saved: what is still to do gets some seconds.</summary>
    public static void Ensure()
    {
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => EndAtOnce();
        new Thread(static () =>
        {
            Thread.Sleep(patience);
            EndAtOnce();
        }) { IsBackground = true }.Start();
    }

    static void EndAtOnce()
    {
        if (OperatingSystem.IsWindows()) Terminate(ThisProgram, Environment.ExitCode);
        else Marshal.GetDelegateForFunctionPointer<Exit>(
            NativeLibrary.GetExport(NativeLibrary.GetMainProgramHandle(), "_exit"))(Environment.ExitCode);
    }

    [DllImport("kernel32", EntryPoint = "TerminateProcess")]
    static extern int Terminate(nint program, int exitCode);
}
