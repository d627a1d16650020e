namespace Orlenta.Home;

/// <summary>
/// Receives a family wherever it is, without waiting for the home screen. It counts the launch as
/// <see cref="IntialHelpController"/> does, so a scene holds only one of them.
/// </summary>
public sealed class IntialHelpPopupController : Singleton<IntialHelpPopupController>
{
    const int Welcomed = 2, WelcomedWithoutFriends = 3;

    public int LaunchCountForInitalHelp { get; private set; }

    /// <summary>Opens the welcome, once, and notes when a welcomed family has hidden the friends' button.</summary>
    public void CheckForHelpEnable()
    {
        IntialHelpController.SetPrefsForSelectLanguageFlow();
        if (Device.WelcomeStep.Value == Welcomed && ChildPreference.HidesFamily.Value)
            Device.WelcomeStep.Value = WelcomedWithoutFriends;
    }

    protected override void Start() => LaunchCountForInitalHelp = ++Device.Launches.Value;
}
