namespace Orlenta.WordGame;

/// <summary>The scenery of the word-game screen. Its layers repeat, so a pan by one repeat ends where it began.</summary>
public sealed class Pond : Singleton<Pond>
{
    public const float PanWidth = 1136, PanSeconds = 2.2f;

    public static readonly Ease PanEase = Ease.SineInOut;

    (Picture Middle, Picture Front) ownShore;

    public SceneObject[] Layers { get; set; } = [];
    public Frieze Middle { get; set; } = null!;
    public Frieze Front { get; set; } = null!;
    public FishAnimation Fish { get; set; } = null!;

    /// <summary>What stands only once on the far shore: the one in view, and the one that the next pan brings.</summary>
    public Image[] Landmarks { get; set; } = [];

    /// <summary>What makes way for the parade: the lilies, the near shore, the small jumpers and the dolphin in front.</summary>
    public SceneObject[] Life { get; set; } = [];

    /// <summary>Another far and near shore, until the visit ends.</summary>
    public void ShowShore(Picture middle, Picture front, Picture? landmark = null)
    {
        (Middle.Picture, Front.Picture) = (middle, front);
        foreach (var image in Landmarks) (image.Picture, image.Object.On) = (landmark, landmark != null);
    }

    public void ShowLife(bool isShown)
    {
        foreach (var thing in Life) thing.On = isShown;
    }

    public void Pan()
    {
        // A wide window would still show the old landmark when the layers jump back.
        var passing = Landmarks[0];
        passing.Fade(0, PanSeconds / 4).Delay(PanSeconds * 3 / 4).Ease(Ease.Linear).OnEnd(() => passing.Alpha = 1);
        foreach (var layer in Layers)
            layer.Move(Local.X, -PanWidth, PanSeconds).Ease(PanEase).OnEnd(() => layer.Place = Vector2.Zero);
        // The rings of the dolphin that has just dived belong to the water.
        foreach (var splash in DolphinClapAnimation.Instance.Object.Children.Where(child => child.Get<Effect>() != null))
            splash.Move(OnStage.X, -PanWidth, PanSeconds).By().Ease(PanEase);
    }

    protected override void Wake()
    {
        base.Wake();
        ownShore = (Middle.Picture, Front.Picture);
        // It would leap out of a passing islet, or out of a dolphin.
        Fish.StaysUnder =
            () => Layers[0].IsMoving() || DolphinClapAnimation.Instance.IsOut || DolphinAnimation.Instance.IsOut;
    }

    protected override void Enable() => ShowLife(true);

    protected override void Disable()
    {
        ShowShore(ownShore.Middle, ownShore.Front);
        Landmarks[0].Object.StopMoves();
        Landmarks[0].Alpha = 1;
        foreach (var layer in Layers)
        {
            layer.StopMoves();
            layer.Place = Vector2.Zero;
        }
    }
}
