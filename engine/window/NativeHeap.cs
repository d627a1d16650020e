using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// Without a graphics card the driver takes megabytes from the C library for each frame and frees them again. Left alone, the
/// library hands them back to the system every time, which makes a busy frame three times as slow. They come in blocks of
/// 64 KB; pictures are larger, and go back at once, or the gaps they leave would hold as much memory as the rest.
/// </summary>
public static class NativeHeap
{
    const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8;
    const int KeptBytes = 32 << 20, LargestKeptBlock = 72 << 10;

    delegate int SetOption(int option, int value);

    /// <summary>To be called before any work is handed to other threads.</summary>
    public static void Tune()
    {
        if (!OperatingSystem.IsLinux()) return;
        // Not every C library has it.
        if (!NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var address)) return;
        var set = Marshal.GetDelegateForFunctionPointer<SetOption>(address);
        set(TrimThreshold, KeptBytes);
        set(MapThreshold, LargestKeptBlock);
        // Otherwise every thread that ever paints a picture keeps freed memory of its own.
        set(MostArenas, 2);
    }
}
