namespace Orlenta.Parents;

/// <summary>A grown-up chooses which games are offered to the child. One in each group always stays.</summary>
public sealed class VisibleModeNew : Component
{
    public Notice MiniMumModesText { get; set; } = null!;

    void OnModeButtonClick(SceneObject button)
    {
        var game = button.Need<StoredSwitch>();
        var group = button.Above<Grid>()!.Object;
        if (game.Flag.Value && group.Below<StoredSwitch>().Count(other => other.Flag.Value) == 1)
        {
            if (!MiniMumModesText.IsShown) MiniMumModesText.Show();
            return;
        }
        MiniMumModesText.Hide();
        game.Flip();
    }

    void OnTabClick() => MiniMumModesText.Hide();
}
