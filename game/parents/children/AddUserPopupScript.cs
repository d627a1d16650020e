namespace Orlenta.Parents;

/// <summary>Adds a child, who then is the current one.</summary>
public sealed class AddUserPopupScript : NamePopup
{
    protected override void Take(string name)
    {
        Store.CreateNewStudent(name);
        AddEditUserPopUp.Existing?.Refresh();
        StudentDetailSet.OnChangeUser.Raise(name, false);
    }

    protected override void Refuse()
    {
        base.Refuse();
        After(AlreadyAddText.Seconds, () =>
        {
            // What has been typed since then is the next try.
            if (Store.IsStudentAddAlready(InputField.Value)) ClearField();
        });
    }
}
