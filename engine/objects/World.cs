using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>Everything that exists in one run of a game. Its owner steps it, with real time or with any other.</summary>
public sealed partial class World
{
    static readonly AsyncLocal<World?> current = new();

    public World(WorldSetup? setup = null)
    {
        Setup = setup ?? new WorldSetup();
        Resources = Setup.Resources;
        Random = new Chance(Setup.Seed);
        screenSize = Setup.ScreenSize;
        Routines = new Routines(this);
        Calls = new DelayedCalls(this);
        Moves = new Moves(this);
        Effects = new Effects(this);
        Coming = new Coming(this);
        Sound = new Mixer(this);
        Files = Setup.Files ?? new DataFolder();
        Files.WritesBesideFrames = Setup.WorksInBackground;
        Preferences = new Preferences(Files);
        Packs = new Packs(this);
        Platform = Setup.Platform ?? new RememberingPlatform();
        MakeCurrent();
    }

    /// <summary>The world made or stepped last in this flow of execution.</summary>
    public static World Current => current.Value ?? throw new InvalidOperationException("No world is running here.");

    public WorldSetup Setup { get; }

    /// <summary>What ships with the game and what came in packs.</summary>
    public Assets Resources { get; internal set; }

    public Chance Random { get; }
    public Moves Moves { get; }
    public Effects Effects { get; }
    public Coming Coming { get; }
    public Mixer Sound { get; }
    public DataFolder Files { get; }
    public Preferences Preferences { get; }
    public Packs Packs { get; }
    public IPlatform Platform { get; }

    /// <summary>
    /// Tells the object on which a fault has broken off something that comes only once: a first step, a routine, a delayed call or
    /// a move. What was to follow never comes.
    /// </summary>
    public event Action<SceneObject>? BrokenOff;

    /// <summary>The setting of a screen file that is being read: a fault meanwhile is that line's.</summary>
    internal XObject? ReadsAt { get; set; }

    internal Routines Routines { get; }
    internal DelayedCalls Calls { get; }
    internal Dictionary<object, object> Statics { get; } = [];

    public void MakeCurrent()
    {
        if (current.Value != this) current.Value = this;
    }

    /// <summary>A mistake of ours that a child can play past: it fails a test, and is only reported in the game.</summary>
    public void Fault(string what) => Fault(new InvalidOperationException(what));

    internal void Fault(Exception fault)
    {
        if (ReadsAt is { } where) fault = FileFault.At(where, fault);
        if (!Forgives(fault)) throw fault;
    }

    /// <summary>What a file of ours holds. A damaged one is a mistake, but the game goes on as if it were missing.</summary>
    public T? Read<T>(string path, Func<string, T> read, params ReadOnlySpan<string> endings) where T : class
    {
        try { return Resources.Load(path, read, endings); }
        catch (Exception fault) when (Forgives(fault)) { return null; }
    }

    /// <summary>Of a table with a slip the other rows hold. Thrown out of the reading, the fault would take them along.</summary>
    public void ReadRows<T>(IEnumerable<T> rows, Action<T> read)
    {
        foreach (var row in rows)
        {
            try { read(row); }
            catch (FileFault fault) when (Forgives(fault)) { }
        }
    }

    /// <summary>Nothing, and a fault if no pack will ever bring that file.</summary>
    internal T? Awaited<T>(string path, string kind, params ReadOnlySpan<string> endings) where T : class
    {
        if (!Setup.MayCome(path, endings)) Fault(Resources.Lacks(kind, path, endings[0]));
        return null;
    }

    /// <summary>A fault about a file that must be there already.</summary>
    internal void FaultOfMissing(string kind, string path, string ending) =>
        Fault(Setup.DeliveredPacks.Any(pack => pack.Find(path, ending) != null)
            ? new FileNotFoundException($"there is no {kind} \"{path}\" until its pack has come")
            : Resources.Lacks(kind, path, ending));

    /// <summary>An exception filter: one broken step must not stop all the others of the frame.</summary>
    internal bool Forgives(Exception fault)
    {
        Setup.OnFault?.Invoke(fault);
        return Setup.OnFault != null;
    }

    internal void TellBrokenOff(SceneObject? thing)
    {
        if (thing != null) BrokenOff?.Invoke(thing);
    }
}
