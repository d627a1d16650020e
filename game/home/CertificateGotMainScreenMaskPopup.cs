using Orlenta.Rewards;

namespace Orlenta.Home;

/// <summary>After a game that earned a certificate, darkens the home screen around the gift button that leads to it.</summary>
public sealed class CertificateGotMainScreenMaskPopup : Component
{
    /// <summary>The hole in the dark.</summary>
    public SceneObject maskContainer { get; set; } = null!;

    public Image Badge { get; set; } = null!;

    static CertificatesManager Manager => CertificatesManager.Instance;

    protected override void Wake()
    {
        Manager.IsMaskPopupDue = Manager.IsUnlockPopupDue = false;
        Badge.Object.On = !Device.KnowsCertificates.Value;
        Badge.Picture = Manager.LastUnlocked?.Badge ?? Badge.Picture;
        Device.KnowsCertificates.Value = true;
        Frame();
    }

    protected override void Start()
    {
        GameController.Instance.EnableInput();
        PointingHand.Make(Object).ShowTap(maskContainer);
    }

    // The button may still be sliding in, and moves with the window's corner.
    protected override void Frame() => maskContainer.StagePlace = Main_menu.Instance.giftbutton.StagePlace;

    void onCloseClick() => GameController.Instance.Press(null, () => StackManager.Instance.Close(Object), delay: 0);

    void onButtonClick() => GameController.Instance.Object_Scale_Animation(Main_menu.Instance.giftbutton);

    void onCollectClick()
    {
        StackManager.Instance.Close(Object);
        if (Manager.LastUnlocked is { IsFree: true } certificate) Manager.Zoom(certificate);
        else TabClickManager_StickerShowCase.Open(atCertificates: true);
    }
}
