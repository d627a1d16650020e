using Orlenta.Rewards;

namespace Orlenta.WordGame;

/// <summary>A certificate's turn among the rewards. Zibbo steps out of the popup's shade to cheer.</summary>
public sealed class CertificateReward : Reward
{
    // Until the popup's shade has faded: behind it he would darken at once.
    const float SecondsInFront = 0.2f;

    /// <summary>Switched on, it draws him in front of the popup.</summary>
    public Canvas Limelight { get; set; } = null!;

    public override bool IsDue(int wordsInCycle) => CertificatesManager.Instance.IsUnlockPopupDue && Game.Certificates.Length > 0;

    public override void Give()
    {
        var popup = StackManager.Instance.SpawnUIScreen("CertificateGetPopup").Need<Canvas>();
        // It is one of the pond's. Elsewhere Obbi has nothing to cast a shadow on.
        popup.Object["Islet"].On = popup.Object["Obbi/Shadow"].On = Game.Surroundings == Surroundings.Pond;
        (Limelight.Layer, Limelight.Order, Limelight.On) = (popup.Layer, popup.Order + 1, true);
        Lion.CertificateAnimation();
    }

    public override void Clear() => After(SecondsInFront, () => Limelight.On = false);

    protected override void Disable() => Limelight.On = false;
}
