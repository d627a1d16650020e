namespace Orlenta.Parents;

/// <summary>Gives a child a new name.</summary>
public sealed class EditUserDetails : NamePopup
{
    /// <summary>The new name and the old one, after the store has renamed the child.</summary>
    public static readonly PerWorldEvent<string, string> OnEditUserDetails = new();

    string oldName = "";

    public void Begin(string name) => InputField.Value = oldName = name;

    /// <summary>A name that is still the child's own is no news.</summary>
    public override void Confirm()
    {
        if (InputField.Value == oldName) Leave();
        else base.Confirm();
    }

    protected override void Take(string name)
    {
        Store.Rename(oldName, name);
        OnEditUserDetails.Raise(name, oldName);
    }
}
