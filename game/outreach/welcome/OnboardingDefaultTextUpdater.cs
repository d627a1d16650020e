namespace Orlenta.Outreach;

/// <summary>Lets the lawn rise as the window gets squarer, so that it stays under the friends' feet.</summary>
public sealed class OnboardingDefaultTextUpdater : Component
{
    public SceneObject Ground { get; set; } = null!;

    protected override void Resized() => Stand();

    protected override void Enable() => Stand();

    void Stand()
    {
        var ratio = Object.Size.X / Object.Size.Y;
        Ground.Size = Ground.Size.WithY(ratio < 1.2f ? 300 : ratio <= 1.35f ? 250 : 177);
    }
}
