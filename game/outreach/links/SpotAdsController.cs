namespace Orlenta.Outreach;

/// <summary>The maker's apps. Nothing tells whether another one is installed here, so only this game counts as that.</summary>
public sealed class SpotAdsController : Singleton<SpotAdsController>
{
    /// <summary>Those for children, and those for their parents.</summary>
    public IEnumerable<Offer> Apps => Addresses.Offers("Apps").Concat(Addresses.Offers("AppsForParents"));

    /// <summary>The app of that name; it has no address when it is this game.</summary>
    public Offer this[string name] => Apps.First(app => app.Name == name);

    public bool isApplicationInstall(string ApplicationName) => this[ApplicationName].Address == "";

    /// <summary>Opens the app's page, or leads back to the home screen of this game.</summary>
    public void OpenApplicationInDevice(string ApplicationName)
    {
        if (isApplicationInstall(ApplicationName)) StackManager.Instance.CloseAll();
        else ShopController.OpenExternalURL(this[ApplicationName].Address);
    }
}
