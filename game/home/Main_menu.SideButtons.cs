/*
 * Opens a screen for each corner button and derives two badges from flags in Device. The badge
 * methods only read those flags, so a handler sets its flag first and then calls the badge method.
 * TakeOverChild runs both again whenever the home screen is enabled or a child is loaded.
 */
using Orlenta.Rewards;

namespace Orlenta.Home;

// The round buttons in the corners.
public sealed partial class Main_menu
{
    const string Rooms = "ZibboRoomRewamp";

    public SceneObject giftbutton { get; set; } = null!;
    public SceneObject GiftBadge { get; set; } = null!;
    public SceneObject WhyFreeBadge { get; set; } = null!;
    public Badges RoomBadges { get; set; } = null!;

    /// <summary>The gift button wears its badge while a certificate or a sticker waits to be looked at.</summary>
    void certificateBadgeShowCheck() => GiftBadge.On = !CertificatesManager.AreSeen || !Device.OpenedStickers.Value;

    void disablebadgeAnim() => WhyFreeBadge.On = !Device.OpenedWhyFree.Value;

    void showGift() => TabClickManager_StickerShowCase.Open();

    static SceneObject Open(string screen) => StackManager.Instance.SpawnUIScreen(screen);

    void IsSettingButtonPressed() => ParentMenu.OpenBehindGate(ScreenToOpen.Home);

    void onWorksheetButton() => ParentSectionScript.Open(ScreenToOpen.worksheet, () => Open("workSheetPopup"));

    void OnWhyFreeButtonPressed()
    {
        Constants._ScreenToOpen = ScreenToOpen.WhyItsFree;
        Device.OpenedWhyFree.Value = true;
        disablebadgeAnim();
        Open("AboutUs_Popup");
    }

    void onZibboFriendsBtnPressed() => Open("ShopPopUp");

    void YoutubeBtnClick() => Open("YoutubePopup");

    void OnZibboRoomButtonClick()
    {
        // On false, Admits has already begun loading the pack or shown a popup, so this press ends
        // silently and the rooms need another one.
        if (!PackGate.Admits(ContentPack.Rooms)) return;
        if (!StackManager.IsBuilt(Rooms))
        {
            Log.Warning($"The rooms' pack holds no \"{Rooms}\".");
            FailedOpening.SayOfScreen();
            return;
        }
        // Set only after both checks, so a failed opening doesn't count as a visit.
        Device.OpenedRooms.Value = Device.OpenedRoomsEvent.Value = true;
        RoomBadges.Show();
        Open(Rooms);
    }
}
