/*
 * Feeds a world with the keys, text, touches and focus changes of its window. Keys and text arrive
 * through the window's own events; mouse, fingers, wheel and window changes arrive through one SDL
 * watcher, which Hear sorts by kind. Full screen and minimising are only noted in two properties
 * for others to read. Dispose ends the SDL watch.
 */
using Microsoft.Xna.Framework.Input;
using Xna = Microsoft.Xna.Framework;
using XnaKey = Microsoft.Xna.Framework.Input.Keys;

namespace Orlenta.Engine;

/// <summary>Tells a world what happens to its window. It listens to events, so no click is lost between frames.</summary>
sealed class WindowInput : IDisposable
{
    readonly World world;
    /// <summary>
    /// Kept because Dispose must hand back the same delegate that the constructor registered.
    /// </summary>
    readonly Sdl.Watcher watcher;
    readonly Dictionary<long, int> fingers = [];
    /// <summary>
    /// Raised before each use, so the first finger gets the number after the mouse's and none
    /// shares it.
    /// </summary>
    int lastFinger = Touch.Mouse;
    bool isFullScreenKeyHeld;

    public WindowInput(Xna.GameWindow window, World world)
    {
        this.world = world;
        window.KeyDown += (_, pressed) => Press(pressed.Key);
        window.KeyUp += (_, released) => Release(released.Key);
        window.TextInput += (_, typed) => world.Keys.Type(typed.Character.ToString());
        Sdl.Watch(watcher = Hear);
    }

    public bool IsMinimised { get; private set; }
    public bool WantsFullScreen { get; private set; }

    public void Dispose() => Sdl.StopWatching(watcher);

    /// <summary>
    /// Matches keys by name, so Back, which is spelled differently, needs its own case. A value
    /// without a name fails to parse and becomes Other.
    /// </summary>
    static Key Named(XnaKey key) => key switch
    {
        XnaKey.Back => Key.Backspace,
        _ => Enum.TryParse<Key>(Enum.GetName(key), out var alike) ? alike : Key.Other,
    };

    void Press(XnaKey key)
    {
        var keyboard = Keyboard.GetState();
        var withAlt = keyboard.IsKeyDown(XnaKey.LeftAlt) || keyboard.IsKeyDown(XnaKey.RightAlt);
        if (key == XnaKey.F11 || (key == XnaKey.Enter && withAlt))
        {
            // A held key repeats its press. Only the first one flips the wish, as the flag then
            // blocks the rest until release.
            WantsFullScreen ^= !isFullScreenKeyHeld;
            isFullScreenKeyHeld = true;
        }
        // Alt+Tab and its kin are the system's.
        else if (!withAlt) world.Keys.Press(Named(key));
    }

    void Release(XnaKey key)
    {
        if (key is XnaKey.F11 or XnaKey.Enter) isFullScreenKeyHeld = false;
        // Passed on even while Alt is down: a key pressed before Alt would otherwise stay held in
        // the world.
        world.Keys.Release(Named(key));
    }

    int Hear(nint unused, in Sdl.Event happened)
    {
        switch (happened.Kind)
        {
            case Sdl.Kind.Window: HearWindow(happened.Change); break;
            case Sdl.Kind.MouseMoved or Sdl.Kind.MouseDown or Sdl.Kind.MouseUp: HearMouse(happened); break;
            case Sdl.Kind.FingerDown or Sdl.Kind.FingerUp or Sdl.Kind.FingerMoved: HearFinger(happened); break;
            case Sdl.Kind.Wheel: world.Touches.TurnWheel(happened.Notches); break;
        }
        return 0;
    }

    void HearWindow(Sdl.WindowChange change)
    {
        if (change == Sdl.WindowChange.FocusLost) world.LoseFocus();
        if (change == Sdl.WindowChange.Minimised) IsMinimised = true;
        if (change is Sdl.WindowChange.Restored or Sdl.WindowChange.Maximised) IsMinimised = false;
    }

    void HearMouse(in Sdl.Event mouse)
    {
        // Rows count from the top here but from the bottom in the world, and the half aims at a
        // pixel's middle: at height 768, row 0 becomes 767.5 and row 767 becomes 0.5.
        var place = new Vector2(mouse.MouseX + 0.5f, world.ScreenSize.Y - mouse.MouseY - 0.5f);
        switch (mouse.Kind, mouse.Button)
        {
            case (Sdl.Kind.MouseMoved, _): world.Touches.Move(Touch.Mouse, place); break;
            case (Sdl.Kind.MouseDown, Sdl.MouseButton.Left): world.Touches.Press(Touch.Mouse, place); break;
            case (Sdl.Kind.MouseUp, Sdl.MouseButton.Left): world.Touches.Release(Touch.Mouse, place); break;
            case (Sdl.Kind.MouseDown, Sdl.MouseButton.Right): world.Keys.Press(Key.RightMouse); break;
            case (Sdl.Kind.MouseUp, Sdl.MouseButton.Right): world.Keys.Release(Key.RightMouse); break;
        }
    }

    void HearFinger(in Sdl.Event finger)
    {
        if (!Sdl.IsTouchScreen(finger.TouchDevice)) return;
        // Finger places are shares of the window: 0.25 from the top at height 800 becomes 600.
        var place = finger.FingerPlace.WithY(1 - finger.FingerPlace.Y) * world.ScreenSize;
        if (finger.Kind == Sdl.Kind.FingerDown) world.Touches.Press(fingers[finger.Finger] = ++lastFinger, place);
        else if (finger.Kind == Sdl.Kind.FingerUp && fingers.Remove(finger.Finger, out var lifted))
            world.Touches.Release(lifted, place);
        else if (fingers.TryGetValue(finger.Finger, out var moved)) world.Touches.Move(moved, place);
    }
}
