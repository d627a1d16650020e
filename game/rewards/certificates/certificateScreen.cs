namespace Orlenta;

/// <summary>The certificate tab: the newest first, then the other earned ones, then those still to earn.</summary>
public sealed class certificateScreen : Component
{
    const string TileFile = "Prefab/Certificates/Tile";

    public SceneObject certificateContainer = null!;

    static CertificatesManager Manager => CertificatesManager.Instance;

    /// <summary>Acts behind the grown-up gate, which asks once in a visit of the tab.</summary>
    public void AsGrownUp(Action act)
    {
        if (Manager.isOnceParentOpen) act();
        else ParentSectionScript.Open(ScreenToOpen.certificate, () =>
        {
            if (!IsOn) return;
            Manager.isOnceParentOpen = true;
            act();
        });
    }

    protected override void Wake()
    {
        var inOrder = Certificates.All.OrderBy(certificate =>
            !Manager.isCertificateUnlock(certificate.id) ? 2 : certificate == Manager.LastUnlocked ? 0 : 1);
        foreach (var certificate in inOrder)
        {
            var tile = World.Template(TileFile, certificateContainer, $"Certificate_{certificate.id}");
            tile.Need<CertificateTile>().Take(certificate, this);
        }
    }

    // An answer that was given before this visit doesn't count: the grown-up may have left since.
    protected override void Enable() => Manager.isOnceParentOpen = false;
}
