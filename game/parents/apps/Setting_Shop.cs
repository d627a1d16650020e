namespace Orlenta.Parents;

/// <summary>At the first visit of the menu's shop and at every third from then on, the family is asked for its support.</summary>
public sealed class Setting_Shop : Component
{
    const string Invitation = "WayToSupportShare";
    const float Delay = 3;

    protected override void Start()
    {
        if (Device.ShopVisits.Value++ % 3 == 0) After(Delay, CheckForShopShare);
    }

    void CheckForShopShare()
    {
        if (IsOn && StackManager.Instance.GetPeekScreenName() == ParentMenu.Screen) StackManager.Instance.SpawnUIScreen(Invitation);
    }
}
