/*
 * Toggles choose the kind of question: OnChange stores the choice, and Show displays its sample
 * and sets its label in bold.
 */
namespace Orlenta.Parents;

/// <summary>Which kind of question the gate for grown-ups asks on this device.</summary>
public sealed class ModifyGrownUpScreen : Component
{
    static readonly string[] samples = ["One, Two, Three, Four", "5 + 2 =", "3 - 1 =", "2 x 3 ="];

    /// <summary>One for each <see cref="GrownUpNumType"/>.</summary>
    public Toggle[] Types { get; set; } = [];

    public Text Sample { get; set; } = null!;

    protected override void Start()
    {
        Types[(int)GateQuestion.ChosenType - 1].SetQuietly(true);
        Show();
    }

    void OnChange(bool isChosen)
    {
        if (!isChosen) return;
        PaperClick.Instance.onClickSound();
        // Stored counting from 1, while both arrays count from 0: the third toggle has index 2, is
        // stored as 3 and shows samples[2]. Types and samples must therefore keep the same order.
        Device.GateQuestion.Value = Array.FindIndex(Types, type => type.Value) + 1;
        Show();
    }

    void Show()
    {
        Sample.Value = samples[(int)GateQuestion.ChosenType - 1];
        foreach (var type in Types) type.Object["Label"].Need<Text>().Font = type.Value ? "Fredoka-Bold" : "Fredoka-Medium";
    }
}
