namespace Orlenta.WordGame;

/// <summary>
/// A soap bubble with a word in it. It is switched on from its entry until it has popped; a found one then leaves its word.
/// </summary>
public sealed class WordBubble : Component
{
    const float PlateScale = 0.6f;

    public Image Skin { get; set; } = null!;
    public Text Text { get; set; } = null!;

    /// <summary>Shows that word as a finished one.</summary>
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
        Trigger("PopTheBubble");
        if (!IsFound) return;
        Plate.Lay(Word, guide: 1);
        Plate.Finish(FinalColor.Magenta);
        Plate.Object.ScaleTo(PlateScale, 0.4f).Delay(0.1f).Ease(Ease.BackOut);
    }

    /// <summary>Pops and leaves nothing.</summary>
    public void Burst()
    {
        IsFound = CanBeTapped = false;
        Trigger("PopTheBubble");
    }

    /// <summary>Takes away the word that is left.</summary>
    public void Clear() => Plate.Object.ScaleTo(0, 0.25f).Ease(Ease.BackIn).OnEnd(() => Object.On = false);

    void OnClicked() => Object.Above<RhymingGame>()!.RhymingWordsAnswerButtonClick(this);

    void OnPopped() => Object.On = IsFound;

    void Trigger(string name) => Object.Need<Animator>().Trigger(name);
}
