namespace Orlenta.Parents;

/// <summary>Asks before a child is deleted.</summary>
public sealed class DeleteUserDataPopup : Component
{
    string child = "";

    public Text Question { get; set; } = null!;

    public void Begin(string name) => Question.setFormattedTextWithID("txt_child_delete", new TextFormation("###", child = name));

    public void OnYesBtnClick()
    {
        var store = xdocument_handling.Instance;
        store.OnDeleteXml(child);
        AddEditUserPopUp.Existing?.Refresh();
        // Whoever it was: the lagoon names the one who plays only beside others.
        StudentDetailSet.OnChangeUser.Raise(store.CurrentName, false);
        StackManager.Instance.Close(Object);
    }
}
