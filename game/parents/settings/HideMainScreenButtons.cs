namespace Orlenta.Parents;

/// <summary>A grown-up hides buttons of the home screen from the child who is playing.</summary>
public sealed class HideMainScreenButtons : Component
{
    const float HiddenAlpha = 0.35f;

    public Text Title { get; set; } = null!;

    protected override void Start() => Title.Value = LocaleManager.Instance.GetFormattedTextFromID(
        "txt_hide_title", new TextFormation("###", xdocument_handling.Instance.CurrentName));

    protected override void Frame()
    {
        foreach (var button in Object.Below<StoredSwitch>())
            button.Object["../Icon"].Need<Image>().Alpha = button.Flag.Value ? HiddenAlpha : 1;
    }
}
