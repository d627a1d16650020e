namespace Orlenta.Home;

/// <summary>
/// On the home screen the offline sign says what it means when it is pressed. Elsewhere it is only a sign, and makes way for a
/// close button.
/// </summary>
public sealed class ConnectionErrorButton : Component
{
    const float FadeTime = 0.15f;

    bool isInTheWay;

    protected override void Enable() => Show(!(isInTheWay = CoversWayOut()), 0);

    protected override void Frame()
    {
        Object.Need<Image>().Catches = Main_menu.IsShowing;
        if (isInTheWay != CoversWayOut()) Show(!(isInTheWay = !isInTheWay), FadeTime);
    }

    bool CoversWayOut()
    {
        foreach (var control in World.Interface.Focus.Controls)
        {
            var isWayOut = control.Object.Name.Contains("Close", StringComparison.OrdinalIgnoreCase);
            if (isWayOut && control.Object.StageBounds.Overlaps(Object.StageBounds)) return true;
        }
        return false;
    }

    void Show(bool isShown, float seconds)
    {
        foreach (var image in Object.Below<Image>(alsoOff: true)) image.Fade(isShown ? 1 : 0, seconds);
    }

    void onConnectionErrorButtonClick() => World.First<OfflineIndicator>()!.Explain();
}
