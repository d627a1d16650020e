namespace Orlenta.Shell;

/// <summary>Everything on its object and below falls silent while a screen is open that asks for it.</summary>
public sealed class SilentUnderScreens : Component
{
    const float FadeSeconds = 0.5f;

    Source[] silenced = [];

    protected override void Enable() => Listen(StackManager.OnScreenStatusUpdatedEvent, (_, _) =>
    {
        var isSilent = StackManager.Instance.Rules().Any(rules => rules.SilencesHome);
        if (isSilent == silenced.Length > 0) return;
        var sources = isSilent ? [.. Object.Below<Source>()] : silenced;
        foreach (var source in sources) source.Alive()?.Fade(isSilent ? 0 : 1, FadeSeconds);
        silenced = isSilent ? sources : [];
    });
}
