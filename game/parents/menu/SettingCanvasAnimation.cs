namespace Orlenta.Parents;

/// <summary>Brings in the blocks of a page one after another, each time it is shown.</summary>
public sealed class SettingCanvasAnimation : Component
{
    const float FirstScale = 0.7f, EntranceTime = 0.17f, Gap = 0.07f;

    public SceneObject[] lstCanvasObects { get; set; } = [];

    protected override void Enable()
    {
        var shown = 0;
        foreach (var block in lstCanvasObects.Where(block => block.On))
        {
            block.StopMoves();
            block.Scale = new(FirstScale);
            block.FadeIn(EntranceTime).Delay(shown * Gap).Ease(Ease.Linear);
            block.ScaleTo(1, EntranceTime).Delay(shown++ * Gap).Ease(Ease.Linear);
        }
    }
}
