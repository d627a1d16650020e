using System.Xml;
using Orlenta.Outreach;

namespace Orlenta.Rewards;

/// <summary>The face of a certificate: the same on its tile and at full size, and what is shared and printed.</summary>
public sealed class CertificateScript : Component
{
    // The sheet grows into view, and the hand must find its line at rest.
    const float SecondsUntilHand = 0.5f;

    public Image Sheet { get; set; } = null!;
    public SceneObject Writing { get; set; } = null!;
    public Text Title { get; set; } = null!;
    public Text Middle { get; set; } = null!;
    public Text Date { get; set; } = null!;
    public InputField NameField { get; set; } = null!;
    public SceneObject HandParent { get; set; } = null!;

    /// <summary>What invites to type, and has no place on paper.</summary>
    public Group[] Prompts { get; set; } = [];

    /// <summary>The dark and the bright tone of each certificate's frame, in the order of their ids.</summary>
    public Color[] Inks { get; set; } = [];
    public Color[] Accents { get; set; } = [];

    static CertificatesManager Manager => CertificatesManager.Instance;

    public void Show(Certificates certificate)
    {
        Sheet.Picture = certificate.SheetOrPreview;
        Writing.On = Manager.IsReady(certificate);
        (Title.Value, Title.OutlineColor) = (certificate.Title, Inks[certificate.id - 1]);
        (Date.Value, Date.Color) = (InWords(Manager.CertificateUnlockDate(certificate.id)), Accents[certificate.id - 1]);
        Middle.Value = certificate.WhatWasDone;
        NameField.SetQuietly(string.Concat(CertificatesManager.ChildName.Take(NameField.MaxLength)));
    }

    /// <summary>Lets the name be typed. Until there is one, a hand points at its line.</summary>
    public void AskForName()
    {
        NameField.Filter = letter => XmlConvert.IsXmlChar(letter) && !char.IsControl(letter);
        // At every letter, since the view may be closed in the middle of a name.
        NameField.Changed += name => CertificatesManager.ChildName = name.Trim();
        EnableDisablePlaceHolder(true);
        if (NameField.Value == "") StartRoutine(PointAtName());
    }

    public void Share() =>
        Capture(path => NativeShareController.Instance.onNativeShare("General", nativeSharePlace.certificate, path));

    public void Print() =>
        Capture(path => NativeShareController.Instance.PrintButtonClicked("Landscape", "Certificate", path));

    static string InWords(string storedDate) =>
        storedDate.Split('/') is [var month, var year] ? $"{LocaleManager.Instance.GetTextFromID(month)} {year}" : storedDate;

    IEnumerator PointAtName()
    {
        yield return new Wait(SecondsUntilHand);
        if (NameField.IsEditing || NameField.Value != "") yield break;
        var hand = PointingHand.Make(HandParent, "hand_click");
        hand.ShowTap(HandParent);
        while (!NameField.IsEditing) yield return null;
        hand.Leave();
    }

    void Capture(Action<string> handOver)
    {
        var showedPrompts = Prompts[0].Alpha > 0;
        EnableDisablePlaceHolder(false);
        CameraScript.Instance.loadScreenForCapture(Object, handOver);
        EnableDisablePlaceHolder(showedPrompts);
    }

    void EnableDisablePlaceHolder(bool isEnable)
    {
        foreach (var prompt in Prompts) prompt.Alpha = isEnable ? 1 : 0;
    }
}
