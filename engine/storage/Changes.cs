namespace Orlenta.Engine;

/// <summary>
/// The changes of a folder that its disk doesn't have yet, in the order in which it gets them. One thread makes and reads them,
/// while another may store those that were taken.
/// </summary>
sealed class Changes
{
    readonly List<Change> all = [];

    // So many of the first are being stored, or stand before a deletion. They stay as they are.
    int taken, settled;

    /// <summary>Some came since the last ones were taken.</summary>
    public bool HasNew { get; private set; }

    public List<string> Names
    {
        get { lock (all) return [.. all.Select(change => change.Name)]; }
    }

    /// <summary>The newest one of a file.</summary>
    public Change? Of(string name)
    {
        lock (all) return all.FindLast(change => change.Name == name);
    }

    /// <summary>
    /// A file that changes again before it was taken is stored once: a new one at its first turn, because others may name it by
    /// now, and an old one behind all that it may name.
    /// </summary>
    public void Add(Change change)
    {
        lock (all)
        {
            HasNew = true;
            var free = Math.Max(taken, settled);
            var first = all.FindIndex(free, other => other.Name == change.Name);
            var isNew = first >= 0 && all[first].MakesFile;
            // There are two if the disk has refused one and given it back.
            for (var i = all.Count - 1; i >= free; i--)
                if (all[i].Name == change.Name) all.RemoveAt(i);
            if (isNew) all.Insert(first, change with { MakesFile = true });
            else all.Add(change);
        }
    }

    /// <summary>Whatever came before is stored before, and as it is now.</summary>
    public void AddDeletion(string name)
    {
        lock (all)
        {
            HasNew = true;
            all.Add(new Change(name, Copy: null, MakesFile: false));
            Settle();
            settled = all.Count;
        }
    }

    /// <summary>Those that have come so far can be stored by any thread.</summary>
    public void Take()
    {
        lock (all)
        {
            Settle();
            (taken, HasNew) = (all.Count, false);
        }
    }

    /// <summary>The first of those that were taken.</summary>
    public Change? First()
    {
        lock (all) return taken > 0 ? all[0] : null;
    }

    public void RemoveFirst()
    {
        lock (all)
        {
            all.RemoveAt(0);
            (taken, settled) = (taken - 1, Math.Max(0, settled - 1));
        }
    }

    /// <summary>The first one was refused, so all of them wait on.</summary>
    public void GiveBack()
    {
        lock (all) taken = 0;
    }

    void Settle()
    {
        foreach (var change in all) change.Settle();
    }
}
