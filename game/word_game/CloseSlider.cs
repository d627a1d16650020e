namespace Orlenta.WordGame;

/// <summary>
/// The way out of a game: a handle that must be slid onto the house at the end, so that no stray tap ends a word.
/// Switching the component shows and hides it.
/// </summary>
public sealed class CloseSlider : Component, IPress, IDrag
{
    const float ShowSeconds = 0.25f;

    int? finger;
    float grip;
    PointingHand? hand;

    public SceneObject Handle { get; set; } = null!;

    /// <summary>The middle of the house, where the handle's way ends.</summary>
    public SceneObject End { get; set; } = null!;

    /// <summary>Shown while the handle is held.</summary>
    public SceneObject Track { get; set; } = null!;

    /// <summary>Darkens the game for as long, and keeps other fingers off it.</summary>
    public SceneObject Backdrop { get; set; } = null!;

    public Handler? Reached { get; set; }

    public bool IsHeld => finger != null;

    public void OnPointerDown(Pointer pointer)
    {
        if (IsHeld) return;
        finger = pointer.Id;
        Handle.StopMoves();
        Handle.Scale = Vector2.One;
        grip = FingerX(pointer) - Handle.Place.X;
        soundplay.Existing?.onClickSound();
        Handle.Need<Animator>().Trigger("Pressed");
        Track.Fade(1, ShowSeconds);
        Backdrop.On = true;
        Backdrop.Fade(1, ShowSeconds);
        hand = PointingHand.Make(Object, "handhelpclose");
        hand.ShowDrag(Handle, End);
    }

    public void OnDrag(Pointer pointer)
    {
        if (pointer.Id != finger) return;
        hand.Alive()?.Leave();
        Handle.Place = Handle.Place.WithX(Math.Clamp(FingerX(pointer) - grip, 0, End.Place.X));
        if (Handle.Covers(End.StagePlace)) Reached?.Call();
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (pointer.Id != finger) return;
        LetGo();
        Handle.Move(Local.X, 0, ShowSeconds).Ease(Ease.BackOut);
    }

    protected override void Enable()
    {
        Handle.StopMoves();
        Handle.Place = Vector2.Zero;
        Handle.On = true;
        Handle.ScaleTo(1, ShowSeconds).Ease(Ease.BackOut);
    }

    protected override void Disable()
    {
        LetGo();
        Handle.ScaleTo(0, ShowSeconds).Ease(Ease.BackIn).OnEnd(() => Handle.On = false);
    }

    float FingerX(Pointer pointer) => Object.FromStage(pointer.StagePlace).X;

    void LetGo()
    {
        finger = null;
        hand.Alive()?.Leave();
        Track.Fade(0, ShowSeconds);
        Backdrop.Fade(0, ShowSeconds).OnEnd(() => Backdrop.On = false);
    }
}
