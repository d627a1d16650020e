namespace Orlenta.Engine;

/// <summary>One play of an animation. A routine can wait until it has ended or something else plays.</summary>
public sealed class Entry : IAwaited
{
    internal Entry(string name, bool loop, Act act) => (Name, Loop, Act) = (name, loop, act);

    public string Name { get; }
    public bool Loop { get; }
    public float Length => Act.Motion.Length;

    /// <summary>A single play that has reached its end.</summary>
    public bool IsFinished { get; internal set; }

    public bool IsDone => IsFinished || IsGone;

    /// <summary>Whether its character will report that event.</summary>
    public bool HasEvent(string name) => Array.Exists(Act.Motion.Events, it => it.Name == name);

    internal Act Act { get; }

    /// <summary>Its character no longer plays it.</summary>
    internal bool IsGone { get; set; }

    /// <summary>When its present round began, on its character's clock.</summary>
    internal double Begin { get; set; }

    internal int NextEvent { get; set; }

    public override string ToString() => Name;
}
