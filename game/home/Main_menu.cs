using Orlenta.Parents;
using Orlenta.Outreach;
using Orlenta.Rewards;

namespace Orlenta.Home;

/// <summary>The home screen: the bottom of the screen stack, where every game starts and ends.</summary>
public sealed partial class Main_menu : Component
{
    // The coaches answer when the launch intro is over.
    const float LaunchTime = 8;

    const float ChildChangeDelay = 0.5f;

    static readonly PerWorld<Main_menu> instance = new();

    bool wasShownBefore, isLaunching;

    public SceneObject MainScreen { get; set; } = null!;
    public SceneObject UserNameLogo { get; set; } = null!;
    public SceneObject ZibboFriendsButton { get; set; } = null!;
    public SceneObject WhyFree { get; set; } = null!;
    public SceneObject ZibboRoomBtn { get; set; } = null!;
    public SceneObject btn_Youtube { get; set; } = null!;
    public SceneObject SpellModeNewTag { get; set; } = null!;

    /// <summary>None outside the main scene.</summary>
    public static Main_menu Instance => instance.Value;

    /// <summary>The child sees the lagoon: no game runs or is about to, and nothing lies over it.</summary>
    public static bool IsShowing =>
        Instance is { IsOn: true, Chosen: null } home && StackManager.Instance.IsOnTop(home.Object);

    /// <summary>Zibbo's encouragement, and the sounds of bar and parade.</summary>
    public bool LetterSoundEnable => Child[ChildSetting.LetterSound];

    /// <summary>Letters are spoken by their sound instead of their name.</summary>
    public bool PhonicSound => Child[ChildSetting.PhonicSound];

    /// <summary>Letters must be placed in word order.</summary>
    public bool ForceToOrder => Child[ChildSetting.ForceToOrder];

    /// <summary>The word-game screen's own music.</summary>
    public bool BackGroundSound => Child[ChildSetting.BackgroundSound];

    static ChildDocument Child => xdocument_handling.StudentData;

    /// <summary>Ends the launch intro: everything answers at once.</summary>
    public void SkipLaunch()
    {
        MainScreen.Need<MainScreenAnim>().stopAnimaton();
        Object.Need<CameraAnim>().stopAnimaton();
        GameController.Instance.EnableInput();
        EndLaunch();
    }

    protected override void Wake()
    {
        instance.Value = this;
        StackManager.Instance.PushScreen(Object);
    }

    protected override void Enable()
    {
        Listen(xdocument_handling.OnLoadUser, TakeOverChild);
        Listen(StudentDetailSet.OnChangeUser, (_, _) => After(ChildChangeDelay, ShowOwnButtons));
        Listen(EditUserDetails.OnEditUserDetails, (_, _) => After(ChildChangeDelay, ShowOwnButtons));
        Listen(xdocument_handling.OnSwitched, _ => ShowOwnButtons());
        Listen(TabClickManager_StickerShowCase.OnSeen, certificateBadgeShowCheck);
        Listen(OurStory_Video.OnSeen, disablebadgeAnim);
        TakeOverChild();
        SpellModeNewTag.On = HasNewSpellingGames();
        if (wasShownBefore) return;
        wasShownBefore = isLaunching = true;
        GameController.Instance.DisableInputForDelay(LaunchTime);
        After(LaunchTime, EndLaunch);
    }

    // A press anywhere on the lagoon is enough, or an arrow key: a child in a hurry need not wait for the boat.
    protected override void Frame()
    {
        var isCalled = World.Touches.AnyBegan || KeyboardNavigationController.isKeyBoardNavigation;
        if (isLaunching && isCalled && IsShowing) SkipLaunch();
    }

    protected override void Disable() => ReturnBoardParticle();

    void EndLaunch()
    {
        isLaunching = false;
        SwitchCoaches(Chosen == null);
    }

    // News only to a family that knew the game before these came.
    static bool HasNewSpellingGames()
    {
        var knowsRhymes = Device.OpenedSpellingGames.Value || Device.OpenedRhymes.Value;
        return !Device.IsNewUser.Value
            && !(knowsRhymes && Device.OpenedSentences.Value && Device.OpenedFlashCards.Value);
    }

    void TakeOverChild()
    {
        ShowOwnButtons();
        certificateBadgeShowCheck();
        disablebadgeAnim();
    }

    void ShowOwnButtons()
    {
        ZibboFriendsButton.On = !Child[ChildPreference.HidesFamily];
        WhyFree.On = !Child[ChildPreference.HidesStory];
        ZibboRoomBtn.On = !Child[ChildPreference.HidesRooms];
        btn_Youtube.On = !Child[ChildPreference.HidesVideos];
        UserNameLogo.On = Device.HasNamedChildren.Value && xdocument_handling.Instance.Names.Count > 1;
    }
}
