/*
 * Draws one row for each name in the store and turns presses on the rows into a switch of child or
 * a popup. A row hands its child's name to Choose, AskForNewName or AskToDelete; the popups change
 * the store themselves and then have the list drawn again, through Refresh or OnEditUserDetails.
 * ShowChildren does the drawing: it matches the number of rows to the names, refills them and
 * rebuilds the keyboard links. It needs at least one name, and Refresh needs the current child
 * among them.
 */
using Orlenta.Outreach;

namespace Orlenta.Parents;

/// <summary>The list of children, newest on top. It chooses who plays, and leads to adding, renaming and deleting.</summary>
public sealed class AddEditUserPopUp : Singleton<AddEditUserPopUp>, IAnswersBack
{
    public const int MostChildren = 20;

    readonly List<StudentDetailSet> rows = [];

    public ScrollList scrollContainer { get; set; } = null!;
    public Button Addbtn { get; set; } = null!;
    public Button btnShare { get; set; } = null!;
    public Button btnClose { get; set; } = null!;
    public SceneObject Txt_MaxLimit { get; set; } = null!;
    public FirstChildHint HintImage { get; set; } = null!;

    static xdocument_handling Store => xdocument_handling.Instance;

    public void OnAddBtnClick() => Open<AddUserPopupScript>("AddUserDetails");

    public void OnShareBtn() => NativeShareController.Instance.onNativeShare("General", nativeSharePlace.settingScreen, "");

    public void AskForNewName(string name) => Open<EditUserDetails>("EditUserDetails").Begin(name);

    public void AskToDelete(string name) => Open<DeleteUserDataPopup>("DeleteUserFromGame").Begin(name);

    public void Choose(string name)
    {
        HintImage.Leave();
        // Compared before SwitchTo, after which the two names would agree. A press on the current
        // child still redraws, since it has switched that child's toggle off and ShowChildren sets
        // it on again.
        var isChange = name != Store.CurrentName;
        if (isChange) Store.SwitchTo(name);
        ShowChildren();
        if (isChange) StudentDetailSet.OnChangeUser.Raise(name, false);
    }

    /// <summary>Shows the children as the store has them now, with the current one in view.</summary>
    public void Refresh()
    {
        ShowChildren();
        scrollContainer.ScrollToCeneter(rows.First(row => row.toggle.Value).Object);
    }

    // Its dark is wider than the window, and would be seen to slide away with the popup.
    bool IAnswersBack.StepBack()
    {
        if (!HintImage.Leave()) return false;
        GameController.Instance.DisableInputForDelay(GameController.UsualGateTime);
        return true;
    }

    protected override void Wake()
    {
        base.Wake();
        // HasNamedChildren turns true with the first name confirmed in a NamePopup. With a full
        // list there is no Add button to point at.
        HintImage.Object.On = !Device.HasNamedChildren.Value && Store.Names.Count < MostChildren;
    }

    // A new name changes no place: she stays in view.
    protected override void Enable() => Listen(EditUserDetails.OnEditUserDetails, (_, _) => ShowChildren());

    protected override void Start()
    {
        Refresh();
        StudentDetailSet.OnChangeUser.Raise(Store.CurrentName, true);
    }

    T Open<T>(string popup) where T : class
    {
        HintImage.Leave();
        return StackManager.Instance.SpawnUIScreen(popup).Need<T>();
    }

    void ShowChildren()
    {
        var names = Store.Names;
        while (rows.Count < names.Count)
            rows.Add(World.Template("Prefab/StudentDetail", scrollContainer.Content).Need<StudentDetailSet>());
        // Surplus rows go from the bottom, whichever child was deleted. With A, B and C stored the
        // rows read C, B, A; without B, rows[2] goes and the other two are refilled as C and A.
        for (; rows.Count > names.Count; rows.RemoveAt(names.Count))
        {
            rows[names.Count].Object.On = false;
            rows[names.Count].Object.Destroy();
        }
        foreach (var (row, name) in rows.Zip(names.Reverse()))
            row.Show(name, name == Store.CurrentName, isOnly: names.Count == 1);

        Addbtn.Object.On = names.Count < MostChildren;
        Txt_MaxLimit.On = !Addbtn.Object.On;
        LinkForKeyboard();
    }

    // Left and right read the list like a text; up and down keep to a column.
    void LinkForKeyboard()
    {
        Control[] inReadingOrder =
            [btnClose, Addbtn, .. rows.SelectMany(row => (Control[])[row.toggle, row.Edit, row.Delete]), btnShare];
        foreach (var (left, right) in inReadingOrder.Zip(inReadingOrder.Skip(1))) (left.Right, right.Left) = (right, left);
        (btnClose.Left, btnShare.Right) = (btnShare, Addbtn);

        LinkColumn(btnClose, row => row.toggle);
        LinkColumn(Addbtn, row => row.Edit);
        LinkColumn(Addbtn, row => row.Delete);
        (btnClose.Up, btnClose.Down) = (btnClose, rows[0].toggle);
        (Addbtn.Up, Addbtn.Down) = (Addbtn, rows[0].toggle);
        (btnShare.Up, btnShare.Down) = (rows[^1].toggle, btnShare);
    }

    void LinkColumn(Control above, Func<StudentDetailSet, Control> of)
    {
        // The ends serve only as neighbours here: columns share them, so LinkForKeyboard sets
        // their own Up and Down. With two rows the column has four entries, and the loop links 1
        // and 2.
        Control[] column = [above, .. rows.Select(of), btnShare];
        for (var at = 1; at <= rows.Count; at++) (column[at].Up, column[at].Down) = (column[at - 1], column[at + 1]);
    }
}
