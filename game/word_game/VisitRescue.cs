namespace Orlenta.WordGame;

/// <summary>
/// Lets no child wait for what never comes: when a fault has broken something off, the visit goes on without it, or ends.
/// </summary>
public sealed class VisitRescue : Component
{
    readonly List<SceneObject> brokenOff = [];
    bool hasBegun;

    static Gameplay Hub => Gameplay.Instance;
    static RewardSequence Sequence => RewardSequence.Instance;

    protected override void Enable()
    {
        hasBegun = false;
        World.BrokenOff += Note;
    }

    protected override void Disable()
    {
        World.BrokenOff -= Note;
        brokenOff.Clear();
    }

    protected override void Frame()
    {
        hasBegun |= Hub.CloseButton.On;
        if (brokenOff.Count == 0) return;
        var isReward = Sequence.Current is { } reward && brokenOff.Exists(thing => thing.IsInside(reward.Object));
        brokenOff.Clear();
        // Whoever can go on needs no help.
        if (Hub.IsClosing || Hub.Buttons.AreReady) return;
        if (isReward) Sequence.Skip();
        else if (hasBegun) Hub.CloseButton.On = true;
        else Hub.GiveUp();
    }

    void Note(SceneObject thing)
    {
        if (thing.IsInside(Object)) brokenOff.Add(thing);
    }
}
