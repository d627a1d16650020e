namespace Orlenta.WordGame;

/// <summary>
/// A child's finger on the letter board: taking a tile, carrying it to a box, and tapping. What a drop means is left to the
/// <see cref="LetterMode"/> on the same object. It reads the touches itself, so that a shut input gate never holds up a tile.
/// </summary>
public sealed class LetterDrag : Component
{
    const float MagnetReach = 1.7f * World.Unit;
    const float SnatchSeconds = 0.5f, SecondHopSeconds = 0.73f;
    const int MissesBeforeHelp = 3;

    // A carried tile catches up with the finger this briskly, and leans into its way by so many degrees a unit.
    const float Briskness = 40, Lean = 0.5f, MostLean = 14;

    LetterMode rules = null!;
    int finger;
    Vector2 pressedAt;
    bool hasMoved;
    double takenAt;
    int misses;
    BoardBox? magnet;

    public LetterTile? Carried { get; private set; }

    /// <summary>How long the last tile was in the hand.</summary>
    public float CarriedSeconds { get; private set; }

    LetterBoard Board => rules.Board;

    protected override void Wake() => rules = Object.Need<LetterMode>();

    protected override void Frame()
    {
        foreach (var touch in World.Touches.Now)
            if (touch.Phase == TouchPhase.Began && Carried == null) Press(touch);
        if (Carried == null) return;
        if (World.Touches.Find(finger) is not { Phase: not TouchPhase.Cancelled } held) SendHome();
        else if (held.IsOver) Drop(held.StagePlace);
        else Carry(held.StagePlace);
    }

    protected override void Paused(bool paused) => SendHome();

    protected override void Disable() => SendHome();

    void Press(Touch touch)
    {
        if (Gameplay.Instance.CloseButton.IsHeld || World.Interface.TopAt(touch.Place) is not { } hit) return;
        if (hit.Above<LetterTile>() is { IsUsed: false } tile) Take(tile, touch);
        else if (hit.Above<BoardBox>() is { } box) rules.OnTapped(box);
        else if (hit.Above<WordPicture>() is { } picture) rules.OnTapped(picture);
    }

    void Take(LetterTile tile, Touch touch)
    {
        if (!rules.GivesTiles) return;
        (Carried, finger, pressedAt, hasMoved, takenAt) = (tile, touch.Id, touch.StagePlace, false, World.GameTime);
        tile.Lift();
        Board.Say(tile.Letter);
        rules.OnTaken();
        if (!rules.IsInOrder || Board.NextBox is not { } next || rules.Fits(tile, next)) return;
        CallIn(nameof(SendHome), SnatchSeconds);
        if (++misses < MissesBeforeHelp) return;
        misses = 0;
        StartRoutine(IncorrectLetterHelp(Board.Tray.Find(next.Letter)));
    }

    IEnumerator IncorrectLetterHelp(LetterTile? wanted)
    {
        wanted?.Hop();
        yield return new Wait(SecondHopSeconds);
        if (wanted is { IsUsed: false } && wanted != Carried) wanted.Hop();
    }

    void Carry(Vector2 point)
    {
        hasMoved |= point != pressedAt;
        if (!hasMoved) return;
        var piece = Carried!.Piece;
        var (way, share) = (point - piece.StagePlace, 1 - MathF.Exp(-Briskness * World.DeltaTime));
        piece.StagePlace += way * share;
        piece.Turn = float.Lerp(piece.Turn, Math.Clamp(-way.X * Lean, -MostLean, MostLean), share / 2);
        Attract(NearestOpenBox(point));
    }

    void Drop(Vector2 point)
    {
        var (tile, box) = (Carried!, BoxToFill(point));
        if (!hasMoved) tile.ShowTap();
        if (box == null || !rules.Fits(tile, box) || (rules.IsInOrder && box != Board.NextBox))
        {
            SendHome();
            if (box != null) rules.OnRefused(box);
            return;
        }
        LetGo();
        tile.LandIn(box);
        rules.OnDropped(tile, box);
    }

    void SendHome()
    {
        if (Carried == null) return;
        Carried.FlyHome();
        LetGo();
        rules.OnSentHome();
    }

    void LetGo()
    {
        CarriedSeconds = (float)(World.GameTime - takenAt);
        Carried = null;
        CancelCalls(nameof(SendHome));
        Attract(null);
    }

    void Attract(BoardBox? box)
    {
        if (box == magnet) return;
        magnet?.Swell(false);
        magnet = box;
        magnet?.Swell(true);
    }

    // A tile let go on a filled box is no try at the open one beside it.
    BoardBox? BoxToFill(Vector2 point)
    {
        var open = NearestOpenBox(point);
        if (open == null || open.Covers(point)) return open;
        return Board.Boxes.Any(box => box.Covers(point)) ? null : open;
    }

    BoardBox? NearestOpenBox(Vector2 point)
    {
        var (nearest, least) = (default(BoardBox), MagnetReach);
        // From the right, so that of two equally near boxes the earlier one wins.
        for (var i = Board.Boxes.Count - 1; i >= 0; i--)
        {
            var box = Board.Boxes[i];
            var distance = Vector2.Distance(box.Object.StagePlace, point);
            if (box.IsOpen && distance <= least) (nearest, least) = (box, distance);
        }
        return nearest;
    }
}
