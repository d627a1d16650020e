using Orlenta.Outreach;

namespace Orlenta.Parents;

/// <summary>The page of settings. Its switches hold the current child's values and follow a change of child by themselves.</summary>
public sealed class SettingScreen : Component
{
    const string Invitation = "ShareKidsEducationPopup";
    const float NarrowVideo = 200, NarrowRate = 164;
    const float InvitationDelay = 0.8f;

    /// <summary>Behind the question who is playing.</summary>
    public Text StudentName { get; set; } = null!;

    /// <summary>On the row of the children's list until that was opened for the first time, and from then on.</summary>
    public SceneObject AddMark { get; set; } = null!;
    public SceneObject Arrow { get; set; } = null!;

    public SceneObject Video { get; set; } = null!;
    public SceneObject Rate { get; set; } = null!;

    protected override void Wake()
    {
        // They make room for the ways to follow the friends.
        if (ShopController.IsValidCountryForShop) (Video.Size, Rate.Size) = (Video.Size.WithX(NarrowVideo), Rate.Size.WithX(NarrowRate));
    }

    protected override void Enable()
    {
        Device.OpenedSettings.Value = true;
        // The list of children lies over this page, and tells when it closes.
        Listen(StackManager.OnScreenStatusUpdatedEvent, (_, _) => ShowChild());
        ShowChild();
        if (!Constants.isShareKidsPopupOn) return;
        Constants.isShareKidsPopupOn = false;
        After(InvitationDelay, () => StackManager.Instance.SpawnUIScreen(Invitation));
    }

    void ShowChild()
    {
        StudentName.Value = Device.HasNamedChildren.Value ? $"( {xdocument_handling.Instance.CurrentName} )" : "";
        AddMark.On = !Device.OpenedChildren.Value;
        Arrow.On = !AddMark.On;
    }

    void OnStudentBtnPressed()
    {
        Device.OpenedChildren.Value = true;
        StackManager.Instance.SpawnUIScreen("AddEditUser");
    }

    /// <summary>Letter names ask first: sounds are what helps with reading.</summary>
    void OnSpellingSoundClickEvent()
    {
        if (ChildSetting.PhonicSound.Value) StackManager.Instance.SpawnUIScreen("phonicpopup");
        else ChildSetting.PhonicSound.Value = true;
    }
}
