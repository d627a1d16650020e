namespace Orlenta;

/// <summary>The scenery of the word-game screen. Its layers repeat, so a pan by one repeat ends where it began.</summary>
public sealed class Pond : Singleton<Pond>
{
    public const float PanWidth = 1136, PanSeconds = 2.2f;

    public static readonly Ease PanEase = Ease.SineInOut;

    (Picture Middle, Picture Front) ownShore;

    public SceneObject[] Layers { get; set; } = [];
    public Frieze Middle { get; set; } = null!;
    public Frieze Front { get; set; } = null!;

    /// <summary>What makes way for the parade: the lilies and the small jumpers.</summary>
    public SceneObject[] Life { get; set; } = [];

    /// <summary>Another far and near shore, until the visit ends.</summary>
    public void ShowShore(Picture middle, Picture front) => (Middle.Picture, Front.Picture) = (middle, front);

    public void ShowLife(bool isShown)
    {
        foreach (var thing in Life) thing.On = isShown;
    }

    public void Pan()
    {
        foreach (var layer in Layers)
            layer.Move(Local.X, -PanWidth, PanSeconds).Ease(PanEase).OnEnd(() => layer.Place = Vector2.Zero);
    }

    protected override void Wake()
    {
        base.Wake();
        ownShore = (Middle.Picture, Front.Picture);
    }

    protected override void Enable() => ShowLife(true);

    protected override void Disable()
    {
        ShowShore(ownShore.Middle, ownShore.Front);
        foreach (var layer in Layers)
        {
            layer.StopMoves();
            layer.Place = Vector2.Zero;
        }
    }
}
