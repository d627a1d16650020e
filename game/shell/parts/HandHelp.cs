namespace Orlenta.Shell;

/// <summary>Lets a button give way under a helping hand. The hand's animator calls it as the finger comes down.</summary>
public sealed class HandHelp : Component
{
    public SceneObject? ButtonClick { get; set; }

    public void onEventTriggerCalled() => Bounce.UnderHand.Play(ButtonClick);

    protected override void Disable()
    {
        if (ButtonClick != null) Bounce.Stop(ButtonClick);
    }
}
