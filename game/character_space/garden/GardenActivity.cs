namespace Orlenta.CharacterSpace.Garden;

/// <summary>
/// A toy on which friends can be put. What happens there is <see cref="Scene"/>, one step after the other; each toy's own file
/// says where the friend sits, and with that how large he is and what lies before him.
/// </summary>
public abstract class GardenActivity : Component
{
    const float PulseSeconds = 0.3f, RestSeconds = 0.2f, JumpSeconds = 0.3f, JumpWidth = 100, PopSeconds = 0.3f;

    Routine? scene;

    /// <summary>His feet stand on it.</summary>
    public SceneObject Seat { get; set; } = null!;

    /// <summary>Where he lands when he leaves.</summary>
    public GroundLine Line { get; set; } = null!;

    /// <summary>How much the toy grows under a friend who is carried over it.</summary>
    public float PulseBy { get; set; } = 0.05f;

    /// <summary>What a friend needs to the left of the toy, so that the view shows him too.</summary>
    public float RoomBeside { get; set; }

    public bool IsactivityFree => scene is not { IsDone: false };
    public float Left => Object.Anchored.X - Object.Size.X * Object.Pivot.X;

    /// <summary>Who plays here, or did so last.</summary>
    protected GardenFriend Friend { get; private set; } = null!;

    protected static BackGroundMoving Garden => BackGroundMoving.Instance;
    protected static AudioControlNewCC Sounds => AudioControlNewCC.Instance;

    public void EnterState(GardenFriend friend)
    {
        Friend = friend;
        friend.PlayOn(this);
        Seats(friend);
        scene = StartRoutine(Play());
        Garden.SnapObjectToScreenEdge(this);
    }

    /// <summary>The child has taken the friend away.</summary>
    public void Interrupt()
    {
        if (IsactivityFree) return;
        scene!.Stop();
        Reset();
    }

    public void Pulse(bool on)
    {
        if (on) Object.ScaleTo(1 + PulseBy, PulseSeconds).Ease(Ease.Linear).Rounds(Tween.Endless, Repeat.BackAndForth);
        else Object.ScaleTo(1, RestSeconds).Ease(Ease.Linear);
    }

    /// <summary>An event of his motions. Most are the name of a sound.</summary>
    public virtual void Hears(string name) => Friend.Says(name);

    protected abstract IEnumerator Scene();

    /// <summary>Puts the toy in order when the scene has ended, or was broken off.</summary>
    protected virtual void Reset() { }

    protected virtual void Seats(GardenFriend friend)
    {
        friend.Object.SetParent(Seat);
        (friend.Object.Place, friend.Object.Scale, friend.Object.Turn) = (Vector2.Zero, Vector2.One, 0);
    }

    /// <summary>One animation after the other.</summary>
    protected IEnumerator Acts(params string[] animations)
    {
        foreach (var animation in animations) yield return Friend.Acts(animation);
    }

    /// <summary>He leaps onto the lawn, Zibbo to the left and Obbi to the right.</summary>
    protected IEnumerator JumpOff(string animation = "Toy_Garden/Happy_Jumping_Half_2", float after = 0, float width = JumpWidth)
    {
        var jumper = Friend.Object;
        Friend.Touch.Catches = false;
        Line.Take(jumper);
        var goal = new Vector2(jumper.Anchored.X + (Friend.IsZibbo ? -width : width), Line.Height);
        jumper.Move(Anchored.XY, goal, JumpSeconds).Delay(after).Ease(Ease.Linear);
        jumper.ScaleTo(Line.FriendScale, JumpSeconds).Delay(after).Ease(Ease.Linear);
        yield return Friend.Acts(animation);
    }

    /// <summary>A part of the toy that was away with the friend comes back out of a puff.</summary>
    protected void PopIn(SceneObject part, string effect, Vector2 at = default)
    {
        part.Parent!.ShowEffect(effect, part.Place + at);
        Sounds.Play("Ball_Appear_1");
        part.On = true;
        part.Scale = Vector2.Zero;
        part.ScaleTo(1, PopSeconds).Ease(Ease.Linear);
    }

    IEnumerator Play()
    {
        yield return Scene();
        Reset();
        scene!.Stop();
        Friend.Rest();
    }
}
