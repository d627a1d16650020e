/*
 * Gathers the objects that World.BrokenOff reports and judges them in the next Frame. If one lies
 * inside the screen opened last, and that was under a second ago, StackManager takes the screen
 * back and a notice says so.
 */
namespace Orlenta.Shell;

/// <summary>Says what can't be opened just now, and closes a screen that a fault has broken off while it opened.</summary>
public sealed class FailedOpening : Singleton<FailedOpening>
{
    const float OpeningTime = 1;

    readonly List<SceneObject> brokenOff = [];
    SceneObject? opened;
    double openedAt;

    public Notice Notice { get; set; } = null!;

    public static void SayOfGame() => Existing?.Notice.Say("txt_game_failed");
    public static void SayOfScreen() => Existing?.Notice.Say("txt_open_failed");

    protected override void Enable()
    {
        World.BrokenOff += brokenOff.Add;
        Listen(StackManager.OnScreenStatusUpdatedEvent, (isNew, _) =>
        {
            // SpawnUIScreen pushes a screen before it raises this event, so the top is already the
            // new one.
            if (isNew) (opened, openedAt) = (StackManager.Instance.PeekScreen(), World.RealTime);
        });
    }

    protected override void Disable() => World.BrokenOff -= brokenOff.Add;

    protected override void Frame()
    {
        if (brokenOff.Count == 0) return;
        var isOpening = opened.Alive() != null && !World.HasReached(openedAt + OpeningTime, Clock.Real);
        if (isOpening && brokenOff.Exists(thing => thing.IsInside(opened!)))
        {
            StackManager.Instance.TakeBack(opened!);
            SayOfScreen();
        }
        // Faults that matched no screen go too, so they can't count against one opened later.
        brokenOff.Clear();
    }
}
