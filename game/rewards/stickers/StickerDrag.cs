namespace Orlenta.Rewards;

/// <summary>A finger that carries a sticker from the strip to the board. Those that already stick there stay.</summary>
public sealed class StickerDrag : Carrying<Sticker>
{
    public CollectSticker Screen { get; set; } = null!;

    protected override void Press(SceneObject hit)
    {
        if (!GameController.canInput || !hit.IsInside(Object) || hit.Get<Sticker>() is not { } sticker) return;
        Take(sticker, sticker.Object);
        Screen.TakeOff(sticker);
    }

    protected override void Drop(Sticker sticker, Vector2 point)
    {
        if (!Screen.Board.Covers(point))
        {
            SendHome();
            return;
        }
        LetGo();
        Screen.Place(sticker, point);
    }

    protected override void Return(Sticker sticker) => sticker.FlyHome();
}
