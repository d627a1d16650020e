namespace Orlenta.Modes.Sentences;

/// <summary>Something that waits on the other side, and how Zibbo plays with it.</summary>
public sealed class SentenceItem : Component
{
    const string Acting = "Item_Action";

    /// <summary>His animations, one after the other.</summary>
    public string[] Activity { get; set; } = [];

    /// <summary>Music that goes with them.</summary>
    public Clip? Tune { get; set; }

    /// <summary>Around him, so many seconds after the beginning.</summary>
    public string? Effect { get; set; }

    public float EffectDelay { get; set; }

    /// <summary>One that can move by itself also plays along.</summary>
    public Character? Figure { get; set; }

    /// <summary>Asks the child to go on.</summary>
    public void Beckon()
    {
        if (Figure == null) Object.Need<Animator>().Trigger(Acting);
        else Act();
    }

    public void PlayAlong() => Act(loops: Figure!.Idle == null);

    void Act(bool loops = false)
    {
        Figure!.Play(Acting, loops);
        if (Figure.Idle is { } idle) Figure.Queue(idle, loop: true);
    }
}
