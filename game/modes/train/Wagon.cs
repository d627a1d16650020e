namespace Orlenta.Modes.Train;

/// <summary>It shows the letter that it waits for, and then carries it.</summary>
public sealed class Wagon : Component
{
    DraggableLetterObject? cargo;
    bool isRiding;

    public Text Text { get; set; } = null!;

    /// <summary>Moves what lies in the box as the box of the picture moves.</summary>
    public Animator Box { get; set; } = null!;

    /// <summary>Where the letter stands.</summary>
    public SceneObject Place { get; set; } = null!;

    public char Letter { get; private set; }
    public bool IsFull => cargo != null;

    public void Ask(char letter) => (Letter, Text.Value) = (char.ToLowerInvariant(letter), $"{letter}");

    public void Take(DraggableLetterObject letter)
    {
        cargo = letter;
        Text.Value = "";
        letter.LandOn(Place);
        Object.Need<Character>().Play("Train_Boogie_Drop");
        Box.Play("Take", 0);
    }

    public DraggableLetterObject Give()
    {
        var letter = cargo!;
        cargo = null;
        return letter;
    }

    public void Ride(bool isMoving)
    {
        if (isMoving == isRiding) return;
        isRiding = isMoving;
        Object.Need<Character>().Play(isMoving ? "Train_Moving" : "Train_Idle", loop: true);
        Box.Play(isMoving ? "Drive" : "Stand");
    }
}
