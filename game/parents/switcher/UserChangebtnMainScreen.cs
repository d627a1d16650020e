namespace Orlenta.Parents;

/// <summary>
/// The name plate of the home screen: a list of all children, the current one first. Another one plays only after a grown-up
/// has answered.
/// </summary>
public sealed class UserChangebtnMainScreen : Component
{
    const string Gate = "ParentSectionPopUpUserSelect";

    static readonly Color currentInk = Color.FromBytes(14, 61, 133);

    const int MostRowsShown = 6;

    float rowHeight, frameHeight;

    public Dropdown DropDownBtn { get; set; } = null!;

    /// <summary>The open list, as high as its rows need.</summary>
    public SceneObject Names { get; set; } = null!;

    static xdocument_handling Store => xdocument_handling.Instance;

    protected override void Wake()
    {
        rowHeight = DropDownBtn.Row.Size.Y + DropDownBtn.Row.Parent!.Need<Column>().Spacing;
        frameHeight = Names.Size.Y;
        DropDownBtn.Opening += soundplay.Instance.onClickSound;
        DropDownBtn.Opening += LoadUserName;
        DropDownBtn.Closing += DropDownBtn.List.Need<WindowTransition>().Leave;
        DropDownBtn.Changed += OnDropDown_UserChange;
    }

    protected override void Enable()
    {
        Listen(xdocument_handling.OnLoadUser, LoadUserName);
        Listen(EditUserDetails.OnEditUserDetails, (_, _) => LoadUserName());
        LoadUserName();
    }

    // The plate keeps the child who is playing: the new name shows once the gate has let it pass.
    void OnDropDown_UserChange(int userIndex)
    {
        var name = DropDownBtn.Options[userIndex];
        DropDownBtn.SetQuietly(0);
        ParentSectionScript.Open(ScreenToOpen.Home, () => Switch(name), Gate);
    }

    void Switch(string name)
    {
        Store.SwitchTo(name);
        AudioManager.initAudioStatus();
        GameController.Instance.OnSuccessUserChange();
        LoadUserName();
    }

    void LoadUserName()
    {
        DropDownBtn.Options = [Store.CurrentName, .. Store.Names.Where(name => name != Store.CurrentName)];
        DropDownBtn.SetQuietly(0);
        Names.Size = Names.Size.WithY(frameHeight + rowHeight * Math.Min(DropDownBtn.Options.Count, MostRowsShown));
        var current = DropDownBtn.Rows.First();
        current["Current"].On = true;
        current["Item Label"].Need<Text>().Color = currentInk;
    }
}
