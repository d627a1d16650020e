/*
 * Wake takes down the due flag and fills in the certificate earned last; Start then enables input,
 * plays the sounds and sets the timer that closes the popup.
 */
namespace Orlenta.Rewards;

/// <summary>Tells of a certificate in the game that earned it. However it closes, the game goes on as after Next.</summary>
public sealed class CertificateUnlockPopup : Component, IAnswersBack
{
    const float VoiceDelay = 0.5f, Stay = 5;

    public Image Badge { get; set; } = null!;
    public Text Title { get; set; } = null!;
    public Text certificateNameTxt { get; set; } = null!;
    public Source Sounds { get; set; } = null!;
    public Clip? soundclip { get; set; }
    public Clip? certificateAudioClip { get; set; }

    public void OnClosed() => StackManager.Instance.RunningGame?.GoOn();

    protected override void Wake()
    {
        // Cleared ahead of the early return, so that a missing certificate can't leave the
        // announcement due.
        CertificatesManager.Instance.IsUnlockPopupDue = false;
        if (CertificatesManager.Instance.LastUnlocked is not { } earned) return;
        (Badge.Picture, Title.Value, certificateNameTxt.Value) = (earned.Badge, earned.Title, earned.WhatWasDone);
    }

    protected override void Start()
    {
        GameController.Instance.EnableInput();
        Sounds.PlayOnce(soundclip);
        After(VoiceDelay, () => Sounds.PlayOnce(certificateAudioClip));
        // Without a press, the popup closes after 5 seconds by the same path.
        After(Stay, onCollectClick);
    }

    void onCollectClick() => StackManager.Instance.Close(Object);
}
