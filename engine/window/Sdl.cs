/*
 * Reaches SDL2 directly through native imports. The static constructor runs before the first of
 * these calls and has the runtime load the SDL2 file from the assembly's directory. Events come
 * through a Watcher: Watch registers it, SDL hands it an Event, and the event's Kind tells which
 * of the overlapping fields to read. SetIcon wraps raw pixels in a surface that lives only for the
 * call.
 */
using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>What the window library leaves out, asked of the library beneath it: fingers, minimising, icon, clipboard.</summary>
static class Sdl
{
    /// <summary>
    /// A name for the resolver to recognise, not a file name. Imports under other names get 0 from
    /// it and are looked up in the usual way.
    /// </summary>
    const string Library = "SDL2";

    // The file that the window library brings, and not one of the system.
    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, (name, assembly, _) => name != Library ? 0
        : NativeLibrary.Load(
            OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0",
            assembly, DllImportSearchPath.AssemblyDirectory));

    /// <summary>
    /// Members without a number count up from the one before: MouseDown is 0x401, FingerUp 0x701.
    /// </summary>
    public enum Kind
    {
        Window = 0x200,
        MouseMoved = 0x400, MouseDown, MouseUp, Wheel,
        FingerDown = 0x700, FingerUp, FingerMoved,
    }

    /// <summary>
    /// A single byte, as in SDL's event; a wider type would read its neighbours too. Restored is 9.
    /// </summary>
    public enum WindowChange : byte { Minimised = 7, Maximised, Restored, FocusLost = 13 }

    public enum MouseButton : byte { Left = 1, Right = 3 }

    /// <summary>Which fields hold depends on the kind. Places count y down.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 56)]
    public struct Event
    {
        [FieldOffset(0)] public Kind Kind;
        [FieldOffset(12)] public WindowChange Change;
        /// <summary>
        /// Shares its bytes with Finger, so it means something only for MouseDown and MouseUp.
        /// </summary>
        [FieldOffset(16)] public MouseButton Button;
        [FieldOffset(20)] public int MouseX;
        [FieldOffset(24)] public int MouseY;
        [FieldOffset(32)] public float Notches;
        [FieldOffset(8)] public long TouchDevice;
        [FieldOffset(16)] public long Finger;

        /// <summary>As a share of the window.</summary>
        [FieldOffset(24)] public Vector2 FingerPlace;
    }

    /// <summary>
    /// SDL's pointer doesn't keep the delegate alive: the caller must hold a reference until
    /// StopWatching, and pass the same delegate there.
    /// </summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate int Watcher(nint unused, in Event happened);

    [DllImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static extern void Watch(Watcher watcher, nint unused = 0);

    [DllImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static extern void StopWatching(Watcher watcher, nint unused = 0);

    [DllImport(Library, EntryPoint = "SDL_SetHint")]
    public static extern void SetHint(string name, string value);

    [DllImport(Library, EntryPoint = "SDL_SetWindowMinimumSize")]
    public static extern void SetSmallestSize(nint window, int width, int height);

    [DllImport(Library, EntryPoint = "SDL_DisableScreenSaver")]
    public static extern void StayAwake();

    [DllImport(Library, EntryPoint = "SDL_EnableScreenSaver")]
    public static extern void MaySleep();

    /// <summary>Zero when it worked.</summary>
    [DllImport(Library, EntryPoint = "SDL_SetClipboardText")]
    public static extern int SetClipboardText([MarshalAs(UnmanagedType.LPUTF8Str)] string text);

    /// <summary>A touch pad reports fingers too, but they only steer the mouse.</summary>
    public static bool IsTouchScreen(long device) => TouchDeviceKind(device) == 0;

    /// <summary>
    /// Needs at least side * side pixels, row after row without gaps, with red in the lowest byte
    /// and alpha in the highest.
    /// </summary>
    public static void SetIcon(nint window, uint[] pixels, int side)
    {
        // The surface points into the array instead of copying it, so the array must not move
        // before the surface is freed.
        using var pin = new PinnedGCHandle<uint[]>(pixels);
        var first = Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0);
        // With 4 bytes to a pixel, a side of 128 makes rows of 512 bytes.
        var surface = MakeSurface(first, side, side, 32, side * sizeof(uint), 0xFF, 0xFF00, 0xFF0000, 0xFF000000);
        SetIcon(window, surface);
        // The window has its own copy of the icon by now.
        FreeSurface(surface);
    }

    [DllImport(Library, EntryPoint = "SDL_GetTouchDeviceType")]
    static extern int TouchDeviceKind(long device);

    [DllImport(Library, EntryPoint = "SDL_CreateRGBSurfaceFrom")]
    static extern nint MakeSurface(
        nint pixels, int width, int height, int bits, int rowBytes, uint red, uint green, uint blue, uint alpha);

    [DllImport(Library, EntryPoint = "SDL_SetWindowIcon")]
    static extern void SetIcon(nint window, nint surface);

    [DllImport(Library, EntryPoint = "SDL_FreeSurface")]
    static extern void FreeSurface(nint surface);
}
