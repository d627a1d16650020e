using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Orlenta.Engine;

/// <summary>
/// The device that all sound goes to. The window library opens the system's own once, and would stay with it when headphones are
/// taken off or a television sleeps; the sound library beneath can move. Any call may take a while, or never return.
/// </summary>
static class SoundCard
{
    const int Connected = 0x313, NameOfDefault = 0x1012, AllNames = 0x1013;

    // The file that the window library brings, and not one of the system.
    static readonly string file =
        OperatingSystem.IsWindows() ? "openal.dll" : OperatingSystem.IsMacOS() ? "libopenal.dylib" : "libopenal.so";

    static nint library;

    // None in a sound library that can't move.
    static Reopen? reopen;

    static readonly Action sayNothing = () => { };

    // The system's choice when the device was opened last.
    static string? chosen;

    static bool isOpen, hasStarted = true;

    delegate void SetComplaint(Action complaint);
    delegate nint Open(nint name);
    delegate byte Close(nint device);
    delegate nint CurrentContext();
    delegate nint DeviceOf(nint context);
    delegate void GetNumber(nint device, int what, int count, ref int number);
    delegate int TakeError(nint device);
    delegate nint GetText(nint device, int what);
    delegate nint Find(nint device, [MarshalAs(UnmanagedType.LPUTF8Str)] string function);
    delegate byte Reopen(nint device, nint name, nint settings);

    static nint Device => Call<DeviceOf>("alcGetContextsDevice")(Call<CurrentContext>("alcGetCurrentContext")());

    static bool Answers
    {
        get
        {
            var answers = 1;
            Call<GetNumber>("alcGetIntegerv")(Device, Connected, 1, ref answers);
            return answers != 0;
        }
    }

    // The library looks for devices only when it is asked for all.
    static string? Choice
    {
        get
        {
            var text = Call<GetText>("alcGetString");
            text(0, AllNames);
            return Marshal.PtrToStringUTF8(text(0, NameOfDefault));
        }
    }

    /// <summary>Opens the device that the system uses. False when there is none.</summary>
    public static bool TryOpen()
    {
        if (isOpen) return TryMove();
        if (!CanOpen()) return false;
        SoundEffect.Initialize();
        isOpen = true;
        // Another copy of the library may play, which then stays where it is.
        if (library == 0 || Device == 0) return true;
        var address = Call<Find>("alcGetProcAddress")(0, "alcReopenDeviceSOFT");
        if (address != 0) reopen = Marshal.GetDelegateForFunctionPointer<Reopen>(address);
        chosen = Choice;
        return true;
    }

    /// <summary>False when the open device is gone, or the system uses another.</summary>
    public static bool IsStillRight() => reopen == null || Answers && Choice == chosen;

    // The window library tries only once.
    static bool CanOpen()
    {
        var isFound = NativeLibrary.TryLoad(file, typeof(SoundCard).Assembly, DllImportSearchPath.AssemblyDirectory, out library);
        if (!isFound) return true;
        var device = Call<Open>("alcOpenDevice")(0);
        if (device != 0) Call<Close>("alcCloseDevice")(device);
        else if (OperatingSystem.IsLinux())
        {
            // It looks for a sound server only when it is loaded.
            NativeLibrary.Free(library);
            SilenceComplaints();
        }
        return device != 0;
    }

    // The system's sound library explains on the error stream why it finds no card. Once is enough.
    static void SilenceComplaints()
    {
        if (!NativeLibrary.TryLoad("libasound.so.2", out var system)) return;
        var address = NativeLibrary.GetExport(system, "snd_lib_error_set_handler");
        Marshal.GetDelegateForFunctionPointer<SetComplaint>(address)(sayNothing);
    }

    // Where the new device can't be opened, the old one may go on; where it opens but doesn't start, none does.
    static bool TryMove()
    {
        var takeError = Call<TakeError>("alcGetError");
        takeError(Device);
        chosen = Choice;
        if (reopen!(Device, 0, 0) != 0) hasStarted = takeError(Device) == 0;
        if (!hasStarted || !Answers) return false;
        Log.Info($"sound goes to {chosen}");
        return true;
    }

    static T Call<T>(string function) => Marshal.GetDelegateForFunctionPointer<T>(NativeLibrary.GetExport(library, function));
}
