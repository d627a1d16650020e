namespace Orlenta.Modes.Sentences;

/// <summary>A log with a word. Its slot stays in the water; the piece in it is what a child carries.</summary>
public sealed class DraggableLogObject : Component
{
    const float HomeSeconds = 0.3f, LandSeconds = 0.12f;

    public SceneObject Piece { get; set; } = null!;
    public Text LogText { get; set; } = null!;

    /// <summary>What the water does around it. A log in the air has none.</summary>
    public SceneObject Foam { get; set; } = null!;

    public DropArea CorrectDropZone { get; private set; } = null!;
    public bool IsPlaced => Piece.Parent != Object;
    public string Word => LogText.Value;

    public void Show(DropArea place)
    {
        (CorrectDropZone, LogText.Value) = (place, place.Word);
        Piece.StopMoves();
        Piece.SetParent(Object, keepPlace: false);
        (Piece.Place, Piece.Turn, Foam.On) = (Vector2.Zero, 0, true);
        Object.On = false;
    }

    public void Enter()
    {
        Object.On = true;
        Play("EntryAnim");
    }

    public void Lift()
    {
        Object.BringToFront();
        Piece.StopMoves();
        Foam.On = false;
        Play("Drag");
    }

    public void GoHome(bool wasRefused)
    {
        Piece.TurnTo(0, HomeSeconds);
        Piece.Move(Local.XY, Vector2.Zero, HomeSeconds).OnEnd(() => Foam.On = true);
        Play(wasRefused ? "Wrong" : "Idle");
    }

    public void Land()
    {
        Piece.SetParent(CorrectDropZone.Object);
        Piece.TurnTo(0, LandSeconds);
        Piece.Move(Local.XY, Vector2.Zero, LandSeconds);
        Foam.On = true;
        Play("RightDrop");
        CorrectDropZone.Take();
    }

    /// <summary>It gives way under a foot, or nods to its word.</summary>
    public void Dip(float seconds) =>
        Piece.Move(Local.Y, -15, seconds / 2).Ease(Ease.SineInOut).Rounds(2, Repeat.BackAndForth);

    void Play(string state) => Piece.Need<Animator>().Play(state, 0);
}
