namespace Orlenta.Rewards;

/// <summary>A finger, or the mouse, that carries a sticker. It hears only of the stickers of the strip.</summary>
public sealed class StickerDrag : Component, IPress
{
    Pointer? finger;
    Vector2 grip;

    public CollectSticker Screen { get; set; } = null!;

    public Sticker? Carried { get; private set; }

    public void OnPointerDown(Pointer pointer)
    {
        if (Carried != null || !GameController.canInput || pointer.Over?.Get<Sticker>() is not { } sticker) return;
        (Carried, finger, grip) = (sticker, pointer, sticker.Object.StagePlace - pointer.StagePlace);
        Screen.TakeOff(sticker);
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (pointer != finger) return;
        Follow();
        if (pointer.IsCancelled || !Screen.Board.Covers(pointer.StagePlace)) LetGo()!.FlyHome();
        else Screen.Place(LetGo()!);
    }

    protected override void Frame() => Follow();

    protected override void Paused(bool paused) => LetGo()?.FlyHome();

    protected override void Disable() => LetGo()?.FlyHome();

    void Follow() => Carried?.Object.StagePlace = finger!.StagePlace + grip;

    Sticker? LetGo()
    {
        var sticker = Carried;
        (Carried, finger) = (null, null);
        return sticker;
    }
}
