using Orlenta.WordGame;

namespace Orlenta.Modes.Balloons;

/// <summary>A balloon that rises with a word until it is pressed, bursts or leaves the window at its upper edge.</summary>
public sealed class BalloonExplosion : Component, IPress
{
    const float Hidden = 110, LowestPress = 35, SlowestRise = 58, FastestRise = 65, LowUntil = 190;

    Color pieces;
    Tween? rise;

    public Image Image { get; set; } = null!;
    public Text NumberText { get; set; } = null!;

    /// <summary>Where the helping hand taps without hiding the word.</summary>
    public SceneObject HandContainer { get; set; } = null!;

    public string WordName => NumberText.Value;

    /// <summary>It was pressed or has burst, and takes no press any more.</summary>
    public bool IsDone
    {
        get => !Object.Need<Button>().Interactable;
        private set => Object.Need<Button>().Interactable = !value;
    }

    public bool IsInView => Math.Abs(Object.Place.Y) < Edge - Hidden / 2;

    /// <summary>One behind it would still touch it.</summary>
    public bool IsLow => Object.Place.Y < LowUntil - Edge;

    /// <summary>It has left the window at its upper edge, pressed or not.</summary>
    public event Action? Gone;

    float Edge => World.StageSize.Y / 2 + Hidden;

    public void Show(string word, BalloonFace face, float x)
    {
        (NumberText.Value, NumberText.OutlineColor, Image.Picture, pieces) = (word, face.Outline, face.Picture, face.Pieces);
        Object.Place = new(x, -Edge);
        Object.On = true;
        Object.TurnTo(-5, World.Random.Range(0.5f, 1f)).Ease(Ease.Linear).Rounds(Tween.Endless, Repeat.BackAndForth);
        Rise();
    }

    /// <summary>It may have stopped on its way.</summary>
    public void Rise()
    {
        var speed = World.Random.Range(SlowestRise, FastestRise);
        rise = Object.Move(Local.Y, Edge, speed).AtSpeed().Ease(Ease.Linear).OnEnd(() =>
        {
            // The window may have become higher meanwhile.
            if (Object.Place.Y < Edge - 1) Rise();
            else FloatOff();
        });
    }

    public void Hover() => rise?.Stop();

    /// <summary>A right one: the balloon is gone, and its word stays.</summary>
    public void Pop()
    {
        IsDone = true;
        Object.StopMoves();
        Object.Need<Canvas>().On = true;
        Object.Punch(Jolted.Scale, new(-0.3f), 0.2f);
        Object.ShowEffect("bubble_sparkles");
        Object.ShowEffect("balloon blast confitte");
        Image.Alpha = 0;
        Object.Need<Animator>().Trigger("Click");
    }

    /// <summary>The word gathers itself for its flight.</summary>
    public void OverClickAnim() => Object.Need<Animator>().Trigger("RightBalloonClick");

    /// <summary>A wrong one shakes, and rises on.</summary>
    public void Refuse()
    {
        IsDone = true;
        Object.Shake(Jolted.Turn, new(30, 0), 0.6f, fades: false);
    }

    public void DistroyMe()
    {
        IsDone = true;
        Object.ShowEffect("Blast_Balloon_1").Object["p-1"].Need<Effect>().Color = pieces;
        Image.Object.On = false;
        Object.Destroy(1);
    }

    void IPress.OnPointerDown(Pointer pointer)
    {
        if (pointer.StagePlace.Y > LowestPress - World.StageSize.Y / 2) Press();
    }

    void IPress.OnPointerUp(Pointer pointer) { }

    // By key.
    void OnClicked() => Press();

    void Press()
    {
        if (!IsDone) Object.Above<BubbleGameMode>()!.OnPressed(this);
    }

    void FloatOff()
    {
        Gone?.Invoke();
        Object.Destroy();
    }
}
