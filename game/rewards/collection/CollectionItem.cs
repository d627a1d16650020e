namespace Orlenta.Rewards;

/// <summary>The place of one toy or sticker. It holds the thing itself, or its outline while that is still missing.</summary>
public sealed class CollectionItem : Component, IClick, IEnter
{
    const float HoverScale = 1.1f;
    const int Rows = 3;

    /// <summary>What pops in and bounces.</summary>
    public SceneObject Body { get; set; } = null!;

    public Image Picture { get; set; } = null!;

    /// <summary>The folder of the outlines.</summary>
    public string Outlines { get; set; } = "";

    /// <summary>Takes the place of the cell's own picture once the thing is collected.</summary>
    public Picture? FullCell { get; set; }

    public bool IsCollected { get; private set; }

    /// <summary>Adds one to a container, which fills column by column so that its first page holds the first ones.</summary>
    public static CollectionItem Add(SceneObject container, string template, string name)
    {
        var cell = container.World.Template($"Prefab/Collection/{template}", container, name);
        cell.Anchored = cell.Size * new Vector2(cell.Index / Rows, -(cell.Index % Rows));
        return cell.Need<CollectionItem>();
    }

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
