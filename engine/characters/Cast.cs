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
        foreach (var row in File.ReadLines(file).Skip(1))
        {
            if (row.Split('\t') is not [var role, var name, var picture, var motion, .. var mirror])
                throw new FormatException($"{file}: \"{row}\" needs role, name, picture and motion");
            var rig = new Lazy<Rig>(() => Rig.Load(assets, picture));
            rigs.TryAdd(role, rig);
            acts.Add((role, name), new(() => new Act(assets, rig.Value, MotionFile.Find(assets, motion), mirror is ["yes"])));
        }
    }

    public IEnumerable<string> Roles => rigs.Keys;

    public static Cast Of(Assets assets) => known.GetValue(assets, static assets =>
        new Cast(assets.LoadAll(Table, (file, own) => new Cast(file, own), ".tsv")));

    public IEnumerable<string> NamesOf(string role) => acts.Keys.Where(key => key.Role == role).Select(key => key.Name);

    public bool Knows(string role, string name) => acts.ContainsKey((role, name));

    /// <summary>Reads all that a role needs, on any thread, so that no first play stutters.</summary>
    internal void ReadAhead(string role)
    {
        foreach (var name in NamesOf(role)) Find(role, name);
    }

    internal Act? Find(string role, string name) => acts.GetValueOrDefault((role, name))?.Value;

    /// <summary>The picture of the role's first row.</summary>
    internal Rig RigOf(string role) =>
        rigs.GetValueOrDefault(role)?.Value ?? throw new KeyNotFoundException($"there is no role \"{role}\"");
}
