namespace Orlenta.WordGame;

/// <summary>
/// A child's finger on the letter board: taking a tile, carrying it to a box, and tapping. What a drop means is left to the
/// <see cref="LetterMode"/> on the same object.
/// </summary>
public sealed class LetterDrag : Carrying<LetterTile>
{
    const float MagnetReach = 1.7f * World.Unit;
    const float SnatchSeconds = 0.5f, SecondHopSeconds = 0.73f;
    const int MissesBeforeHelp = 3;

    LetterMode rules = null!;
    double takenAt;
    int misses;
    BoardBox? magnet;
    DelayedCall? snatch;

    /// <summary>How long the last tile was in the hand.</summary>
    public float CarriedSeconds { get; private set; }

    LetterBoard Board => rules.Board;

    // Where letters are placed in order, the only box that takes the one in the hand.
    BoardBox? OnlyBox => rules.IsInOrder && Board.NextBox is { } next && rules.Fits(Carried!, next) ? next : null;

    protected override void Wake() => rules = Object.Need<LetterMode>();

    protected override void Press(SceneObject hit)
    {
        if (hit.Above<LetterTile>() is { IsUsed: false } tile) PickUp(tile);
        else if (hit.Above<BoardBox>() is { } box) rules.OnTapped(box);
        else if (hit.Above<WordPicture>() is { } picture) rules.OnTapped(picture);
    }

    protected override void Approach(Vector2 point) => Attract(BoxToFill(point));

    protected override void Drop(LetterTile tile, Vector2 point)
    {
        var box = BoxToFill(point);
        if (!HasMoved) tile.ShowTap();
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

    protected override void Return(LetterTile tile)
    {
        tile.FlyHome();
        rules.OnSentHome();
    }

    protected override void OnLetGo()
    {
        CarriedSeconds = (float)(World.GameTime - takenAt);
        snatch?.Cancel();
        Attract(null);
    }

    void PickUp(LetterTile tile)
    {
        if (!rules.GivesTiles) return;
        takenAt = World.GameTime;
        Take(tile, tile.Piece);
        tile.Lift();
        Board.Say(tile.Letter);
        rules.OnTaken();
        if (!rules.IsInOrder || Board.NextBox is not { } next || rules.Fits(tile, next)) return;
        snatch = After(SnatchSeconds, SendHome);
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

    void Attract(BoardBox? box)
    {
        if (box == magnet) return;
        magnet?.Swell(false);
        magnet = box;
        magnet?.Swell(true);
    }

    // What swells for a letter takes it, unless it says no. On the middle of a filled box the letter is meant for none beside it.
    BoardBox? BoxToFill(Vector2 point)
    {
        if (Board.Boxes.FirstOrDefault(box => box.IsMeant(point)) is { } meant) return meant.IsOpen ? meant : null;
        // Anywhere else a hand that errs a little means the right one.
        if (OnlyBox is { } only && Vector2.Distance(only.Object.StagePlace, point) <= MagnetReach) return only;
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
