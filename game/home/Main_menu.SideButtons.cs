using Orlenta.Rewards;

namespace Orlenta.Home;

// The round buttons in the corners.
// A button whose screen file doesn't exist answers the press and changes nothing.
public sealed partial class Main_menu
{
    const string Worksheets = "workSheetPopup";
    const string Rooms = "ZibboRoomRewamp";
    const string WhyFreePage = "AboutUs_Popup";

    public SceneObject giftbutton = null!, GiftBadge = null!;
    public SceneObject WhyFreeBadge = null!;
    public Badges RoomBadges = null!;

    /// <summary>The gift button wears its badge while a certificate or a sticker waits to be looked at.</summary>
    void certificateBadgeShowCheck() => GiftBadge.On = !CertificatesManager.AreSeen || !Device.OpenedStickers.Value;

    public void disablebadgeAnim() => WhyFreeBadge.On = StackManager.IsBuilt(WhyFreePage) && !Device.OpenedWhyFree.Value;

    void showGift() => TabClickManager_StickerShowCase.Open();

    /// <summary>Opens the page that tells why the game is free.</summary>
    public SceneObject? UpdateResolution()
    {
        if (Open(WhyFreePage) is not { } page) return null;
        Device.OpenedWhyFree.Value = true;
        disablebadgeAnim();
        return page;
    }

    static SceneObject? Open(string screen) =>
        StackManager.IsBuilt(screen) ? StackManager.Instance.SpawnUIScreen(screen) : null;

    void IsSettingButtonPressed() => ParentMenu.OpenBehindGate(ScreenToOpen.Home);

    void onWorksheetButton()
    {
        if (StackManager.IsBuilt(Worksheets)) ParentSectionScript.Open(ScreenToOpen.worksheet, () => Open(Worksheets));
    }

    void OnWhyFreeButtonPressed()
    {
        if (UpdateResolution() != null) Constants._ScreenToOpen = ScreenToOpen.WhyItsFree;
    }

    void onZibboFriendsBtnPressed() => Open("ShopPopUp");

    void YoutubeBtnClick() => Open("YoutubePopup");

    // They hold more pictures than any other screen.
    void ReadRoomsAhead()
    {
        if (StackManager.IsBuilt(Rooms)) World.ReadAhead(StackManager.ScreenFolder + Rooms);
    }

    void OnZibboRoomButtonClick()
    {
        if (!PackGate.Admits(ContentPack.Rooms)) return;
        if (!StackManager.IsBuilt(Rooms))
        {
            Log.Warning($"The rooms' pack holds no \"{Rooms}\".");
            return;
        }
        Device.OpenedRooms.Value = Device.OpenedRoomsEvent.Value = true;
        RoomBadges.Show();
        Open(Rooms);
    }
}
