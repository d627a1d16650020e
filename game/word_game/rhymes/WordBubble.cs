namespace Orlenta.WordGame;

/// <summary>A soap bubble with a word in it. It is switched on from its entry until it has popped.</summary>
public sealed class WordBubble : Component
{
    public Image Skin { get; set; } = null!;
    public Text Text { get; set; } = null!;

    /// <summary>Shows the word as a finished one when a found bubble has popped.</summary>
    public BoxRow Plate { get; set; } = null!;

    /// <summary>Where the helping hand taps without hiding the word.</summary>
    public SceneObject Fingertip { get; set; } = null!;

    public string Word => Text.Value;
    public bool IsFound { get; private set; }

    public Button Button => Object.Need<Button>();
    public bool CanBeTapped { get => Button.Answers; set => Button.Interactable = value; }

    public void Fill(string word, Picture skin) => (Text.Value, Skin.Picture, IsFound) = (word, skin, false);

    public void Enter() => Object.On = CanBeTapped = true;

    public void Refuse() => Trigger("IsWrongAnswer");

    public void Accept()
    {
        (IsFound, CanBeTapped) = (true, false);
        Trigger("IsCorrectAnswer");
        Object.ShowEffect("bubble_sparkles");
    }

    public void Pop()
    {
        if (IsFound)
        {
            Plate.Lay(Word, guide: 1);
            Plate.Finish(FinalColor.Magenta);
        }
        Trigger("PopTheBubble");
    }

    /// <summary>Takes away what a found one has left.</summary>
    public void Clear() => Trigger("Reseting");

    void OnClicked() => Object.Above<RhymingGame>()!.RhymingWordsAnswerButtonClick(this);

    void OnPopped() => Object.On = false;

    void Trigger(string name) => Object.Need<Animator>().Trigger(name);
}
