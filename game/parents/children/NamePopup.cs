namespace Orlenta.Parents;

/// <summary>A popup that asks for a name: letters from A to Z, digits and blanks, and none that a child has already.</summary>
public abstract class NamePopup : Component
{
    public InputField InputField { get; set; } = null!;
    public Button ConfirmButton { get; set; } = null!;
    public Notice AlreadyAddText { get; set; } = null!;

    protected static xdocument_handling Store => xdocument_handling.Instance;

    public virtual void Confirm()
    {
        if (Store.IsStudentAddAlready(InputField.Value))
        {
            Refuse();
            return;
        }
        Device.HasNamedChildren.Value = true;
        Take(InputField.Value);
        Leave();
    }

    public void ClearField()
    {
        InputField.Value = "";
        InputField.Edit();
    }

    protected abstract void Take(string name);

    // Late enough for the button's bounce to be seen.
    protected void Leave() => After(GameController.buttonClickPerformActionDelay, () => StackManager.Instance.Close(Object));

    protected virtual void Refuse()
    {
        AlreadyAddText.Show();
        InputField.Edit();
    }

    protected override void Start()
    {
        InputField.Filter = character => char.IsAsciiLetterOrDigit(character) || character == ' ';
        InputField.Changed += AllowConfirming;
        InputField.Ended += byEnter =>
        {
            if (byEnter && !PressConfirm()) InputField.Edit();
        };
        AllowConfirming(InputField.Value);
        InputField.Edit();
    }

    // A press beside the field must not leave the keys with nowhere to go.
    protected override void Frame()
    {
        if (World.Interface.Focus.Selected is not { Answers: true } && StackManager.Instance.IsOnTop(Object))
            InputField.Edit();
    }

    bool PressConfirm() => ConfirmButton.Interactable && GameController.Instance.Press(ConfirmButton.Object, Confirm, delay: 0);

    void AllowConfirming(string name)
    {
        ConfirmButton.Interactable = name.Trim() != "";
        var label = ConfirmButton.Object.Below<Text>().First();
        label.OutlineColor = label.OutlineColor with { A = ConfirmButton.Interactable ? 1 : 0 };
    }
}
