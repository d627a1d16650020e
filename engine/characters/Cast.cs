using System.Runtime.CompilerServices;

namespace Orlenta.Engine;

/// <summary>The table that gives every animation name of every role its picture and its motion. A pack adds rows.</summary>
public sealed class Cast
{
    const string Table = MotionFile.Folder + "names";

    static readonly ConditionalWeakTable<Assets, Cast> known = [];

    readonly Dictionary<(string Role, string Name), Lazy<Act>> acts = [];
    readonly Dictionary<string, Lazy<Rig>> rigs = [];

    Cast(IEnumerable<Cast> tables)
    {
        foreach (var table in tables)
        {
            foreach (var (name, act) in table.acts) acts.TryAdd(name, act);
            foreach (var (role, rig) in table.rigs) rigs.TryAdd(role, rig);
        }
    }

    Cast(string file, Assets assets)
    {
        // A pack's table may have vanished or be damaged. All other rows still hold, and with them everybody else.
        try
        {
            foreach (var row in TableRow.Read(file)) Try(row, assets);
        }
        catch (Exception fault) when (Disk.IsRefusal(fault)) { Log.Error(fault.Message); }
    }

    public IEnumerable<string> Roles => rigs.Keys;

    public static Cast Of(Assets assets) => known.GetValue(assets, static assets =>
        new Cast(assets.LoadAll(Table, (file, own) => new Cast(file, own), ".tsv")));

    public IEnumerable<string> NamesOf(string role) => acts.Keys.Where(key => key.Role == role).Select(key => key.Name);

    public bool Knows(string role, string name) => acts.ContainsKey((role, name));

    /// <summary>What is missing for a role to play that, or only to stand there; null when nothing is.</summary>
    public string? Unknown(string role, string? name = null) =>
        !rigs.ContainsKey(role) ? $"a role that there is, not \"{role}\"{Spelling.Help(role, Roles)}"
        : name == null || Knows(role, name) ? null
        : $"an animation of {role}, not \"{name}\"{Spelling.Help(name, NamesOf(role))}";

    /// <summary>Reads all that a role needs, on any thread, so that no first play stutters.</summary>
    internal void ReadAhead(string role)
    {
        foreach (var name in NamesOf(role)) Find(role, name);
    }

    internal Act? Find(string role, string name) => acts.GetValueOrDefault((role, name))?.Value;

    /// <summary>The picture of the role's first row.</summary>
    internal Rig RigOf(string role) => rigs.GetValueOrDefault(role)?.Value ?? throw new NotFound(Unknown(role)!);

    void Try(TableRow row, Assets assets)
    {
        try { Add(row, assets); }
        catch (FileFault fault) { Log.Error(fault.Message); }
    }

    void Add(TableRow row, Assets assets)
    {
        if (row.Cells is not [var role, var name, var picture, var motion, .. var mirror])
            throw row.Fault("a row needs role, name, picture and motion, with tabs between them");
        if (mirror is not ([] or [""] or ["yes"])) throw row.Fault($"\"{string.Join('\t', mirror)}\" is neither yes nor nothing");
        var rig = new Lazy<Rig>(() => row.Guard(() => Rig.Load(assets, picture)));
        rigs.TryAdd(role, rig);
        var act = new Lazy<Act>(() =>
            row.Guard(() => new Act(assets, rig.Value, MotionFile.Find(assets, motion), isMirrored: mirror is ["yes"])));
        if (!acts.TryAdd((role, name), act)) throw row.Fault($"{role} already has a \"{name}\"");
    }
}
