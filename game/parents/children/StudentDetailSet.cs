namespace Orlenta.Parents;

/// <summary>One child's row in the list of children. Its object is named after the child.</summary>
public sealed class StudentDetailSet : Component
{
    /// <summary>The current child's name, and whether the list has merely been opened.</summary>
    public static readonly PerWorldEvent<string, bool> OnChangeUser = new();

    public Toggle toggle { get; set; } = null!;
    public Text Label { get; set; } = null!;
    public SceneObject CurrentPlate { get; set; } = null!;
    public Button Edit { get; set; } = null!;
    public Button Delete { get; set; } = null!;
    public Color CurrentColor { get; set; }
    public Color OtherColor { get; set; }

    public void Show(string name, bool isCurrent, bool isOnly)
    {
        Object.Name = Label.Value = name;
        Label.Color = isCurrent ? CurrentColor : OtherColor;
        CurrentPlate.On = isCurrent;
        toggle.SetQuietly(isCurrent);
        Delete.Interactable = !isOnly;
    }

    /// <summary>Also when it is switched off: the current child stays chosen.</summary>
    public void OnBoolChange()
    {
        if (GameController.canInput) soundplay.Instance.onClickSound();
        AddEditUserPopUp.Instance.Choose(Object.Name);
    }

    public void OnEditBtnClicked() => AddEditUserPopUp.Instance.AskForNewName(Object.Name);

    public void DeleteUserAndData() => AddEditUserPopUp.Instance.AskToDelete(Object.Name);
}
