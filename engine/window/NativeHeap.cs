using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// Without a graphics card the driver takes megabytes from the C library for each frame and frees them again. Left alone, the
/// library hands them back to the system every time, which makes a busy frame three times as slow.
/// </summary>
static class NativeHeap
{
    const int TrimThreshold = -1, MapThreshold = -3;
    const int KeptBytes = 64 << 20, LargestKeptBlock = 4 << 20;

    public static void KeepFreedMemory()
    {
        if (!OperatingSystem.IsLinux()) return;
        // Not every C library has the setting.
        if (!NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var address)) return;
        var set = Marshal.GetDelegateForFunctionPointer<SetOption>(address);
        set(TrimThreshold, KeptBytes);
        set(MapThreshold, LargestKeptBlock);
    }

    delegate int SetOption(int option, int value);
}
