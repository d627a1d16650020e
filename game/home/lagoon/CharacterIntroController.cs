namespace Orlenta.Home;

/// <summary>
/// While the home screen is left alone, Zibbo and one of his friends each introduce themselves once a visit, taking turns to be
/// first. It is switched on when the launch intro is over.
/// </summary>
public sealed class CharacterIntroController : Component
{
    const float FirstWait = 4, LaterWait = 10;

    int friendsSeen;
    bool isLionDue, isFriendDue, hasLionOpened, isIntroducing;
    SceneObject? friend;

    public MainMenuLionAnimation Lion { get; set; } = null!;

    /// <summary>Who comes, one each visit: names of files in "Prefab/Home/".</summary>
    public string[] Friends { get; set; } = [];

    /// <summary>Where they may come.</summary>
    public IntroPlace[] Places { get; set; } = [];

    protected override void Enable()
    {
        isLionDue = isFriendDue = true;
        Listen(StackManager.OnScreenStatusUpdatedEvent, (_, _) => CallNextIn(LaterWait));
        CallNextIn(FirstWait);
    }

    protected override void Disable()
    {
        CancelCalls();
        isIntroducing = false;
        friend.Alive()?.Destroy();
    }

    void CallNextIn(float seconds)
    {
        CancelCalls();
        if (!isIntroducing && (isLionDue || isFriendDue)) CallIn(nameof(StartFirstAnimation), seconds);
    }

    void StartFirstAnimation()
    {
        if (!Main_menu.IsShowing)
        {
            CallNextIn(LaterWait);
            return;
        }
        var isLion = isLionDue && !(isFriendDue && hasLionOpened);
        if (isLionDue && isFriendDue) hasLionOpened = isLion;
        isIntroducing = true;
        if (isLion)
        {
            isLionDue = false;
            Lion.CalledLionIntroAnimation(AgainCounterForAnimation);
        }
        else
        {
            isFriendDue = false;
            CallFriend(Friends[friendsSeen++ % Friends.Length], World.Random.Pick(Places));
        }
    }

    void CallFriend(string name, IntroPlace place)
    {
        friend = World.Template($"Prefab/Home/{name}", place.Object, name);
        friend.Need<MainScreenOtherCharacterIntro>().startCharacterAnimation(place, AgainCounterForAnimation);
    }

    void AgainCounterForAnimation()
    {
        isIntroducing = false;
        CallNextIn(LaterWait);
    }
}
