namespace Orlenta.Parents;

/// <summary>Asks before the letters say their names instead of their sounds.</summary>
public sealed class Phonicpopup : Component
{
    void ChangePhonicStatus()
    {
        ChildSetting.PhonicSound.Value = false;
        StackManager.Instance.Close(Object);
    }
}
