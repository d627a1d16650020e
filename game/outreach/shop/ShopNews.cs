namespace Orlenta.Outreach;

/// <summary>Marks the home screen's shop button as new on every other launch for a while, until it was pressed.</summary>
public sealed class ShopNews : Component
{
    const int From = 5, To = 15;

    public SceneObject Badge = null!;

    // A press changes nothing in this run: the mark goes at the next start.
    protected override void Wake()
    {
        var launch = ++Device.ShopButtonLaunches.Value;
        Badge.On = !Device.PressedShopButton.Value && launch is >= From and <= To && launch % 2 == 1;
        Object.Need<ButtonPress>().Acted += () => Device.PressedShopButton.Value = true;
    }
}
