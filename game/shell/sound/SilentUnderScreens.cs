namespace Orlenta.Shell;

/// <summary>Fades the source on its object out while a screen is open that asks for it.</summary>
public sealed class SilentUnderScreens : Component
{
    const float FadeSeconds = 0.5f;

    protected override void Enable() => Listen(StackManager.OnScreenStatusUpdatedEvent, (_, _) =>
        Get<Source>()!.Fade(StackManager.Instance.Rules().Any(rules => rules.SilencesHome) ? 0 : 1, FadeSeconds));
}
