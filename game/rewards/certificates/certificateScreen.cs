namespace Orlenta.Rewards;

/// <summary>The certificate tab: the newest first, then the other earned ones, then those still to earn.</summary>
public sealed class certificateScreen : Component
{
    const string TileFile = "Prefab/Certificates/Tile";

    public SceneObject certificateContainer { get; set; } = null!;

    /// <summary>Where the keyboard comes from, and returns to.</summary>
    public Button Tab { get; set; } = null!;

    public GatePass Pass { get; set; } = null!;

    static CertificatesManager Manager => CertificatesManager.Instance;

    /// <summary>Left and right lead through all buttons in reading order, up and down from tile to tile.</summary>
    public void RefreshSelectableList()
    {
        var columns = certificateContainer.Need<Grid>().Columns;
        var tiles = certificateContainer.Children.Select(tile => tile.Below<Button>().Where(button => button.Answers).ToList())
            .ToList();
        var inOrder = tiles.SelectMany(buttons => buttons).Prepend(Tab).Append(Tab).ToList();
        Tab.Down = inOrder[1];
        foreach (var (tile, buttons) in tiles.Index())
            foreach (var (place, button) in buttons.Index())
            {
                var index = inOrder.IndexOf(button);
                (button.Left, button.Right) = (inOrder[index - 1], inOrder[index + 1]);
                button.Up = tile < columns ? Tab : tiles[tile - columns].Take(place + 1).LastOrDefault();
                button.Down = tiles.ElementAtOrDefault(tile + columns)?.Take(place + 1).LastOrDefault();
            }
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
}
