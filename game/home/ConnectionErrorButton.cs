namespace Orlenta.Home;

/// <summary>On the home screen the offline sign says what it means when it is pressed. Elsewhere it is only a sign.</summary>
public sealed class ConnectionErrorButton : Component
{
    protected override void Frame() => Object.Need<Image>().Catches = Main_menu.IsShowing;

    void onConnectionErrorButtonClick() => World.First<OfflineIndicator>()!.Explain();
}
