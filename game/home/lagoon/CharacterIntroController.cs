namespace Orlenta.Home;

/// <summary>
/// While the home screen is left alone, Zibbo and Obbi each introduce themselves once a visit, taking turns to be first.
/// It is switched on when the launch intro is over.
/// </summary>
public sealed class CharacterIntroController : Component
{
    const float FirstWait = 4, LaterWait = 10;

    enum Friend { Lion, Rabbit }

    public MainMenuLionAnimation Lion = null!;

    /// <summary>Where the rabbit leans in.</summary>
    public SceneObject Main_Right = null!;

    readonly List<Friend> due = [];
    Friend lastOpener = Friend.Rabbit;
    bool isIntroducing;
    SceneObject? rabbit;

    protected override void Enable()
    {
        due.AddRange(Enum.GetValues<Friend>());
        Listen(StackManager.OnScreenStatusUpdatedEvent, (_, _) => CallNextIn(LaterWait));
        CallNextIn(FirstWait);
    }

    protected override void Disable()
    {
        CancelCalls();
        due.Clear();
        isIntroducing = false;
        rabbit.Alive()?.Destroy();
    }

    void CallNextIn(float seconds)
    {
        CancelCalls();
        if (!isIntroducing && due.Count > 0) CallIn(nameof(StartFirstAnimation), seconds);
    }

    void StartFirstAnimation()
    {
        if (!Main_menu.IsShowing)
        {
            CallNextIn(LaterWait);
            return;
        }
        var friend = due.Count == 1 ? due[0] : lastOpener = due.Find(other => other != lastOpener);
        due.Remove(friend);
        isIntroducing = true;
        if (friend == Friend.Lion) Lion.CalledLionIntroAnimation(AgainCounterForAnimation);
        else
        {
            rabbit = World.Template("Prefab/Home/Rabbit", Main_Right, "Rabbit");
            rabbit.Need<MainScreenRabbit>().startCharacterAnimation(AgainCounterForAnimation);
        }
    }

    void AgainCounterForAnimation()
    {
        isIntroducing = false;
        CallNextIn(LaterWait);
    }
}
