namespace Orlenta;

/// <summary>The place of one toy or sticker. It holds the thing itself, or its outline while that is still missing.</summary>
public sealed class CollectionItem : Component, IClick, IEnter
{
    const float HoverScale = 1.1f;

    /// <summary>What pops in and bounces.</summary>
    public SceneObject Body = null!;

    public Image Picture = null!;

    /// <summary>The folder of the outlines.</summary>
    public string Outlines = "";

    /// <summary>Takes the place of the cell's own picture once the thing is collected.</summary>
    public Picture? FullCell;

    public bool IsCollected { get; private set; }

    public void Show(Collectible kind, int number, bool isCollected)
    {
        IsCollected = isCollected;
        Picture.Picture = isCollected ? kind.PictureOf(number) : Engine.Picture.FromText(Outlines + number);
        if (isCollected && FullCell != null) Object.Need<Image>().Picture = FullCell;
    }

    void IClick.OnPointerClick(Pointer pointer) => Object.Above<AnimHandlerToy>()!.OnClick(this);

    void IEnter.OnPointerEnter(Pointer pointer) => Picture.Object.Scale = new Vector2(HoverScale);

    void IEnter.OnPointerExit(Pointer pointer) => Picture.Object.Scale = Vector2.One;
}
