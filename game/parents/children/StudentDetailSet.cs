namespace Orlenta.Parents;

/// <summary>One child's row in the list of children. Its object is named after the child.</summary>
public sealed class StudentDetailSet : Component
{
    /// <summary>The current child's name, and whether the list has merely been opened.</summary>
    public static readonly PerWorldEvent<string, bool> OnChangeUser = new();

    public Toggle toggle = null!;
    public Text Label = null!;
    public SceneObject CurrentPlate = null!;
    public Button Edit = null!, Delete = null!;
    public Color CurrentColor, OtherColor;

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
