namespace Orlenta.Home;

/// <summary>One of the three boats in tow. Its sign is the way to a chooser or a game.</summary>
public sealed class Coach : Component
{
    public Button Button { get; set; } = null!;
    public Animator Sign { get; set; } = null!;
    public SceneObject BurstPlace { get; set; } = null!;
    public SceneObject[] Shine { get; set; } = [];

    /// <summary>A tag that the first press takes away for this run.</summary>
    public SceneObject? Badge { get; set; }

    public bool Answers { set => Button.Interactable = value; }

    public bool Shines
    {
        set
        {
            foreach (var part in Shine) part.On = value;
        }
    }

    protected override void Disable() => Shines = false;

    void OnPressed()
    {
        Badge?.On = false;
        Sign.Trigger("Click");
        Main_menu.Instance.Burst(BurstPlace);
    }
}
