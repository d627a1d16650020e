namespace Orlenta.Home;

/// <summary>The games with three-letter words. It stays until the leaves hide it.</summary>
public class CVCWordsPopup : ModeChooser
{
    protected override void MakeWay() =>
        After((LeafCurtain.HidesFrom + LeafCurtain.HidesUntil) / 2, () => StackManager.Instance.Dismiss(Object));
}
