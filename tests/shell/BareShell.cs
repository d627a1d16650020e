/*
 * Builds a small world with the shell's components, so that tests can push screens, press keys and
 * close the gate without a whole game. The canvas is made first because the stack and the layout
 * components are handed it. Afterwards a test acts through Push, Escape and the components exposed
 * here, and reads Top, Told and the counters of WordGame.
 */
namespace Orlenta.Tests;

/// <summary>The shell alone, with an empty home screen and a word game that only counts what it is told.</summary>
sealed class BareShell
{
    public BareShell(float width = 1136, float height = 640)
    {
        World = new World(new WorldSetup { ScreenSize = new(width, height) });
        Canvas = World.Make("Canvas").Add<Canvas>().Object;
        var shell = World.Make("Shell");
        shell.Add<LocaleManager>();
        shell.Add<Letterbox>();
        Shape = shell.Add(new ResolutionDetector { canvas = Canvas, NewUICanvas = Canvas });
        Gate = shell.Add<GameController>();
        var toast = World.Template("Prefab/Parts/Notice", Canvas).Need<Notice>();
        Stack = shell.Add(new StackManager { canvas = Canvas, NewUICanvas = Canvas, ExitToast = toast });
        shell.Add(new CanvasAutoScalar { Canvases = [Canvas.Need<Canvas>()] });
        Home = Push(StackManager.HomeScreen);
        Home.Add<AsksToQuit>();
        WordGame = World.Make("Gameplay", Canvas).Add<CountingGame>();
        // Starts switched off, so the shell sees no running game until a test turns it on.
        WordGame.Object.On = false;
        // Added after the home screen was pushed, so Told starts without it.
        StackManager.OnScreenStatusUpdatedEvent.Add((opened, name) => Told.Add($"{(opened ? '+' : '-')}{name}"));
        World.Step();
    }

    public World World { get; }
    public SceneObject Canvas { get; }
    public SceneObject Home { get; }
    public GameController Gate { get; }
    public StackManager Stack { get; }
    public ResolutionDetector Shape { get; }
    public CountingGame WordGame { get; }
    public List<string> Told { get; } = [];
    public string Top => Stack.GetPeekScreenName();

    public SceneObject Push(string name, SceneObject? parent = null)
    {
        var screen = World.Make(name, parent ?? Canvas);
        Stack.PushScreen(screen);
        return screen;
    }

    /// <summary>
    /// Press and release happen before one step, so the whole stroke falls within a single frame.
    /// </summary>
    public void Escape()
    {
        World.Keys.Press(Key.Escape);
        World.Keys.Release(Key.Escape);
        World.Step();
    }

    public sealed class CountingGame : Component, IWordGame
    {
        public int Leaves { get; private set; }
        public int Nexts { get; private set; }

        public SceneObject GameplayStart(string game, Action left) => Object;
        /// <summary>
        /// Only counts and stays switched on, and never calls the callback given to GameplayStart.
        /// Tests can thus see what the shell does when a game does not close.
        /// </summary>
        public void Leave() => Leaves++;
        public void GoOn() => Nexts++;
    }
}
