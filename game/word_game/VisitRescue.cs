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
        // Whoever can go on needs no help.
        if (!Hub.IsClosing && !Hub.Buttons.AreReady) Help();
        brokenOff.Clear();
    }

    void Help()
    {
        if (Sequence.Current is { } reward && IsBroken(reward.Object)) Sequence.Skip();
        else if (!hasBegun) Hub.GiveUp();
        else
        {
            Hub.CloseButton.On = true;
            if (Sequence.IsCelebrating && (IsBroken(Hub.Games) || IsBroken(WordCelebration.Instance.Object)))
                Sequence.NextFun(isFromGamePlay: true);
        }
    }

    bool IsBroken(SceneObject part) => brokenOff.Exists(thing => thing.IsInside(part));

    void Note(SceneObject thing)
    {
        if (thing.IsInside(Object)) brokenOff.Add(thing);
    }
}
