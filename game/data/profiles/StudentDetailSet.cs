namespace Orlenta;

/// <summary>One child's row in the list of children.</summary>
public sealed class StudentDetailSet : Component
{
    /// <summary>The current child's name, and whether the list has merely been opened.</summary>
    public static readonly PerWorldEvent<string, bool> OnChangeUser = new();
}
