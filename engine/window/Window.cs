using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;
using Xna = Microsoft.Xna.Framework;

namespace Orlenta.Engine;

/// <param name="Size">In pixels; without one the window takes 16:9, as large as suits the screen.</param>
public sealed record WindowSetup(string Title, Picture Icon, Vector2? Size = null);

/// <summary>The desktop window. It owns one world: steps it with real time, draws it, and lends it ears and a voice.</summary>
public sealed class Window : Xna.Game
{
    /// <summary>What is logged once the window shows something.</summary>
    public const string FirstPicture = "the first picture is shown";

    const int SmallestSide = 320, IconSide = 128;

    // A little under a sixtieth, so that a screen with a beat of its own sets the pace.
    static readonly TimeSpan shortestFrame = TimeSpan.FromMilliseconds(16);

    // A window that was covered is repaired even while nothing in it moves.
    static readonly TimeSpan longestWithoutPresenting = TimeSpan.FromSeconds(0.1);

    readonly WindowSetup setup;
    readonly Xna.GraphicsDeviceManager graphics;
    readonly Task<World> starting;
    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly Speaker speaker = new();
    readonly Sprites sprites = new();
    readonly Dictionary<Cursor, MouseCursor> cursors = [];
    readonly HashSet<string> knownFaults = [];
    World world = null!;
    Renderer renderer = null!;
    WindowInput input = null!;
    Cursor? cursor;
    bool? staysAwake;
    Vector2 sizeOutsideFullScreen;
    TimeSpan frameDue;
    TimeSpan? presented;
    volatile bool isToldToEnd;

    Window(WindowSetup setup, Func<WorldSetup, World> start)
    {
        this.setup = setup;
        var size = setup.Size ?? UsualSize();
        // Building the first scene and opening the graphics device both take a while, so they do it side by side.
        starting = Task.Run(() =>
        {
            var first = start(new WorldSetup { ScreenSize = size, OnFault = Report });
            sprites.Foresee(new DrawList().Of(first), size);
            return first;
        });
        graphics = Graphics(this, size);
        (Window.Title, Window.AllowUserResizing, IsMouseVisible) = (setup.Title, true, true);
    }

    Vector2 Size =>
        new(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);

    /// <summary>Returns when the world has quit or the window was closed.</summary>
    public static void Run(WindowSetup setup, Func<WorldSetup, World> start)
    {
        NativeHeap.Tune();
        Sdl.SetHint("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");
        Sdl.SetHint("SDL_TOUCH_MOUSE_EVENTS", "0");
        Sdl.SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
        ProgramEnd.BeQuick();
        // Nobody disposes of it: that too may wait for a sound server.
        var window = new Window(setup, start);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, window.EndInOrder);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, window.EndInOrder);
        window.Run();
    }

    /// <summary>Prepares any window of the library for a <see cref="Renderer"/>, and leaves the pace to its owner.</summary>
    public static Xna.GraphicsDeviceManager Graphics(Xna.Game window, Vector2 size)
    {
        (window.IsFixedTimeStep, window.InactiveSleepTime) = (false, TimeSpan.Zero);
        var graphics = new Xna.GraphicsDeviceManager(window)
        {
            PreferredBackBufferWidth = (int)size.X, PreferredBackBufferHeight = (int)size.Y,
            PreferredDepthStencilFormat = DepthFormat.None, GraphicsProfile = GraphicsProfile.HiDef, HardwareModeSwitch = false,
        };
        // Otherwise the library clears the whole window whenever drawing returns to it.
        graphics.PreparingDeviceSettings += (_, settings) =>
            settings.GraphicsDeviceInformation.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents;
        return graphics;
    }

    protected override void BeginRun()
    {
        Sdl.SetSmallestSize(Window.Handle, SmallestSide, SmallestSide);
        renderer = new Renderer(GraphicsDevice, sprites);
        renderer.WarmUp();
        world = starting.GetAwaiter().GetResult();
        world.Sound.Speaker = speaker;
        input = new WindowInput(Window, world);
    }

    protected override void Update(Xna.GameTime time)
    {
        world.MakeCurrent();
        try
        {
            if (input.WantsFullScreen != world.IsFullScreen) SwitchFullScreen();
            if (world.ScreenSize != Size) world.ScreenSize = Size;
            world.Pause(input.IsMinimised);
            world.Step(time.ElapsedGameTime.TotalSeconds);
            ShowCursor();
            KeepAwake();
        }
        catch (Exception fault) { Report(fault); }
        if (world.IsQuitting || isToldToEnd) Exit();
    }

    protected override void Draw(Xna.GameTime time)
    {
        if (world.IsPaused) return;
        try
        {
            if (!renderer.Draw(world) && clock.Elapsed - presented < longestWithoutPresenting) return;
            renderer.Present();
            if (presented == null) AfterFirstPicture();
            presented = clock.Elapsed;
        }
        catch (Exception fault) { Report(fault); }
    }

    // The library would present here, whether or not anything was drawn.
    protected override void EndDraw()
    {
        frameDue += shortestFrame;
        var spare = frameDue - clock.Elapsed;
        if (spare > TimeSpan.Zero) Thread.Sleep(spare);
        else frameDue = clock.Elapsed;
    }

    protected override void EndRun()
    {
        world.Quit();
        input.Dispose();
        speaker.Dispose();
        renderer.Dispose();
    }

    static Vector2 UsualSize()
    {
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        var sixteenths = Math.Min(Math.Max(1280, screen.Width * 2 / 3), Math.Min(screen.Width, screen.Height * 8 / 5)) / 16;
        return new Vector2(16, 9) * sixteenths;
    }

    void AfterFirstPicture()
    {
        Log.Info(FirstPicture);
        Sdl.SetIcon(Window.Handle, Raster.Paint(setup.Icon, new Vector2(IconSide)), IconSide);
    }

    // The first signal leaves time to save; a second one ends a program that hangs.
    void EndInOrder(PosixSignalContext signal) => signal.Cancel = isToldToEnd ^= true;

    // A fault in a frame step comes again sixty times a second.
    void Report(Exception fault)
    {
        var text = fault is FileFault ? fault.Message : fault.ToString();
        if (knownFaults.Add(text)) Log.Error(text);
    }

    void SwitchFullScreen()
    {
        if (!world.IsFullScreen) sizeOutsideFullScreen = Size;
        graphics.IsFullScreen = world.IsFullScreen = input.WantsFullScreen;
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        var size = world.IsFullScreen ? new Vector2(screen.Width, screen.Height) : sizeOutsideFullScreen;
        (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = ((int)size.X, (int)size.Y);
        graphics.ApplyChanges();
    }

    // The library beneath keeps it awake unless it is told otherwise.
    void KeepAwake()
    {
        var isWanted = world is { StaysAwake: true, IsPaused: false };
        if (staysAwake == isWanted) return;
        staysAwake = isWanted;
        if (isWanted) Sdl.StayAwake();
        else Sdl.MaySleep();
    }

    void ShowCursor()
    {
        if (cursor == world.Cursor) return;
        cursor = world.Cursor;
        if (cursor != null && !cursors.ContainsKey(cursor)) cursors[cursor] = Painted(cursor);
        Mouse.SetCursor(cursor == null ? MouseCursor.Arrow : cursors[cursor]);
    }

    MouseCursor Painted(Cursor shape)
    {
        using var texture = new Texture2D(GraphicsDevice, (int)shape.Picture.Size.X, (int)shape.Picture.Size.Y);
        texture.SetData(Raster.Paint(shape.Picture, shape.Picture.Size));
        return MouseCursor.FromTexture2D(texture, (int)shape.HotSpot.X, (int)shape.HotSpot.Y);
    }
}
