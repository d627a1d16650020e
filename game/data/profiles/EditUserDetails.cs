namespace Orlenta;

public sealed class EditUserDetails : Component
{
    /// <summary>The new name and the old one, after the store has renamed the child.</summary>
    public static readonly PerWorldEvent<string, string> OnEditUserDetails = new();
}
