namespace Orlenta.Modes.Fishing;

/// <summary>Now and then a string of bubbles rises, each time from another of the objects below.</summary>
public sealed class RisingBubbles : Component
{
    Bag<SceneObject> places = null!;

    protected override void Wake() => places = new([.. Object.Children]);

    protected override void Enable() => CallEvery(nameof(ManageBubbleParticle), first: 2, interval: 4);

    protected override void Disable() => CancelCalls();

    void ManageBubbleParticle() => places.Draw(World.Random).ShowEffect("lstBubbles");
}
