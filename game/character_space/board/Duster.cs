/*
 * Follows the one finger that holds it and paints a white stroke through the board's painter. The
 * pencils slide in on the press and the chosen one comes out again on release.
 */
namespace Orlenta.CharacterSpace.Board;

/// <summary>Wipes the board white wherever it is dragged, and then goes back to its place.</summary>
public sealed class Duster : Component, IPress, IDrag
{
    const float HeldTurn = 30, BackSeconds = 0.15f;

    // From the finger, which has one of its corners on the board.
    static readonly Vector2 held = new(46, 20);

    static readonly Brush felt = new(25);

    Vector2 rest;
    Pointer? finger;

    public TexturePainter Surface { get; set; } = null!;
    public Pencils Pencils { get; set; } = null!;

    Animator Animator => Get<Animator>()!;

    public void ShowItself() => Animator.Play("DusterHighlight", 0);

    public void OnPointerDown(Pointer pointer)
    {
        if (finger != null) return;
        finger = pointer;
        Animator.Play("Rest", 0);
        // A slide home from an earlier release may still be running and would pull against the
        // finger.
        Object.StopMoves();
        Object.Turn = HeldTurn;
        Pencils.PutAway();
        Surface.Begin(pointer, felt, Color.White);
        // Puts it under the finger at once instead of a frame later.
        Frame();
    }

    public void OnBeginDrag(Pointer pointer) => Device.KnowsDuster.Value = true;

    public void OnDrag(Pointer pointer) { }

    public void OnPointerUp(Pointer pointer)
    {
        // A second finger was turned away on its press, so its release must not end the stroke.
        if (pointer != finger) return;
        finger = null;
        Surface.End(pointer);
        Object.Turn = 0;
        Object.Move(Anchored.XY, rest, BackSeconds);
        Pencils.TakeOut();
    }

    protected override void Wake() => rest = Object.Anchored;

    protected override void Frame()
    {
        if (finger == null) return;
        var board = Object.Parent!;
        // Only the duster is kept to the board; the stroke follows the finger beyond it.
        Object.Place = Vector2.Clamp(board.FromStage(finger.StagePlace), board.Rect.Min, board.Rect.Max) + held;
    }
}
