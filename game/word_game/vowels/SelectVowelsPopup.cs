namespace Orlenta.WordGame;

/// <summary>Lets a grown-up choose the vowels to practise. The choice is stored when the popup goes.</summary>
public sealed class SelectVowelsPopup : Component
{
    const float NewWordGateTime = 1;

    static readonly IReadOnlyList<string> vowels = CVCWordsController.Vowels;

    // In the order they were chosen.
    readonly List<string> selected = [];
    bool isUpdate;

    /// <summary>In the order of the alphabet.</summary>
    public SceneObject[] CheckMarks { get; set; } = [];

    public SceneObject SelectedIcon { get; set; } = null!;

    /// <summary>For the game below; true when the choice was touched and the game wants a new word.</summary>
    public event Action<bool>? Closed;

    bool isSelectAll => selected.Count == vowels.Count;

    protected override void Wake()
    {
        selected.AddRange(vowels.Intersect(CVCWordsController.Instance.lstOfSelectedVowels));
        Show();
    }

    protected override void Quitting() => Store();

    protected override void Disable()
    {
        if (World.IsQuitting) return;
        Store();
        if (isUpdate) GameController.Instance.DisableInputForDelay(NewWordGateTime);
        Closed?.Invoke(isUpdate);
    }

    void BtnSelectVowelClick(string vowel)
    {
        isUpdate = true;
        if (!selected.Contains(vowel)) selected.Add(vowel);
        else if (selected.Count > 1) selected.Remove(vowel);
        Show();
    }

    void BtnSelectAllClick()
    {
        isUpdate = true;
        if (isSelectAll) selected.RemoveAll(vowel => vowel != vowels[0]);
        else selected.AddRange([.. vowels.Except(selected)]);
        Show();
    }

    void showVowelsPopup(string vowel) => SelectGradePopup.Open(vowel);

    void Show()
    {
        foreach (var (vowel, mark) in vowels.Zip(CheckMarks)) mark.On = selected.Contains(vowel);
        SelectedIcon.On = isSelectAll;
    }

    void Store()
    {
        if (isUpdate) CVCWordsController.Instance.updateVowels(selected);
    }
}
