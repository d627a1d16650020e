namespace Orlenta.Outreach;

/// <summary>Marks what leads to the shop as new on every other launch for a while, until the home screen's button was pressed.</summary>
public sealed class ShopNews : Component
{
    const int From = 5, To = 15;

    // Decided once in a run. A press changes nothing before the next start.
    static readonly PerWorld<bool?> isNews = new();

    public SceneObject Badge { get; set; } = null!;

    protected override void Wake()
    {
        Badge.On = isNews.Value ??= CountLaunch();
        if (Get<ButtonPress>() is { } press) press.Acted += () => Device.PressedShopButton.Value = true;
    }

    static bool CountLaunch()
    {
        var launch = ++Device.ShopButtonLaunches.Value;
        return !Device.PressedShopButton.Value && launch is >= From and <= To && launch % 2 == 1;
    }
}
