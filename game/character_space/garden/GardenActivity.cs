namespace Orlenta.CharacterSpace.Garden;

/// <summary>
/// A toy on which friends can be put. What happens there is <see cref="Scene"/>, one step after the other; each toy's own file
/// says where the friend sits, and with that how large he is and what lies before him.
/// </summary>
public abstract partial class GardenActivity : Component
{
    const float PulseSeconds = 0.3f, RestSeconds = 0.2f, SeatSeconds = 0.2f, FriendHeight = 300;

    Routine? scene;
    bool hasMusic;

    /// <summary>Where his feet stand. Of several, the one nearest to where he was let go.</summary>
    public SceneObject[] Seats { get; set; } = [];

    /// <summary>Where he lands when he leaves.</summary>
    public virtual GroundLine Line => Garden.LineOf(Object);

    /// <summary>How much the toy grows under a friend who is carried over it.</summary>
    public float PulseBy { get; set; } = 0.05f;

    /// <summary>What a friend needs to the left of the toy, so that the view shows him too.</summary>
    public float RoomBeside { get; set; }

    /// <summary>He stands on the toy or beside it.</summary>
    public bool CastsShadow { get; set; }

    public virtual bool IsactivityFree => scene is not { IsDone: false };
    public float Left => Object.Anchored.X - Object.Size.X * Object.Pivot.X;

    /// <summary>Who plays here, or did so last.</summary>
    protected GardenFriend Friend { get; private set; } = null!;

    protected SceneObject Seat { get; private set; } = null!;

    protected override string? Missing => Get<HitBox>() == null ? "a HitBox, on which friends are let go" : null;

    protected static BackGroundMoving Garden => BackGroundMoving.Instance;
    protected static AudioControlNewCC Sounds => AudioControlNewCC.Instance;

    /// <summary>
    /// Whether a friend comes on it whom a finger holds there. It may hold him by the face while his feet are on the toy.
    /// </summary>
    public bool Takes(Vector2 finger)
    {
        var box = Get<HitBox>()!.StageBounds;
        var feet = Math.Max(Object.StageBounds.Middle.Y, Seats.Max(seat => seat.StagePlace.Y));
        return Rect.Between(box.Min, box.Max with { Y = Math.Max(box.Max.Y, feet + FriendHeight) }).Contains(finger);
    }

    public void EnterState(GardenFriend friend)
    {
        Friend = friend;
        friend.PlayOn(this);
        friend.CastsShadow = CastsShadow;
        SeatFriend();
        scene = StartRoutine(Play());
        After(SeatSeconds, () =>
        {
            foreach (var life in World.All<IdleLife>()) life.MakeRoom(Seat, awayFrom: Left + Object.Size.X / 2);
        });
        Garden.SnapObjectToScreenEdge(this, Seat);
    }

    /// <summary>The child has taken the friend away.</summary>
    public void Interrupt()
    {
        if (scene is not { IsDone: false }) return;
        StopRoutines();
        CancelCalls();
        PutInOrder();
    }

    /// <summary>For as long as a friend is held over it.</summary>
    public void Pulse(bool on)
    {
        if (on) Swell(Tween.Endless);
        else Object.ScaleTo(1, RestSeconds).Ease(Ease.Linear);
    }

    public void Beckon()
    {
        // Swelling ends where it began. Two fingers may tap in one frame.
        if (!Object.IsMoving()) Swell(rounds: 2);
    }

    /// <summary>An event of his motions. Most are the name of a sound.</summary>
    public virtual void Hears(string name) => Friend.Says(name);

    protected abstract IEnumerator Scene();

    /// <summary>Puts the toy in order when the scene has ended, or was broken off.</summary>
    protected virtual void Reset() { }

    // He drops into it from where he was let go.
    void SeatFriend()
    {
        var seated = Friend.Object;
        Seat = Seats.MinBy(seat => Math.Abs(seat.StagePlace.X - seated.StagePlace.X))!;
        seated.SetParent(Seat);
        (seated.Scale, seated.Turn) = (Vector2.Abs(seated.Scale), 0);
        seated.ScaleTo(1, SeatSeconds).Ease(Ease.QuadIn);
        seated.Move(Local.XY, Vector2.Zero, SeatSeconds).Ease(Ease.QuadIn);
    }

    IEnumerator Play()
    {
        yield return Scene();
        PutInOrder();
        scene!.Stop();
        Friend.Rest();
        // Who only stood beside the toy is still there.
        if (Friend.Object.Parent == Seat) Line.Take(Friend.Object);
        // Some seats turn him round.
        Friend.Object.Scale = new(Line.FriendScale);
        Friend.Object.Move(Anchored.Y, Line.Height, RestSeconds).Ease(Ease.Linear);
    }

    void Swell(int rounds) =>
        Object.ScaleTo(1 + PulseBy, PulseSeconds).Ease(Ease.Linear).Rounds(rounds, Repeat.BackAndForth);

    void PutInOrder()
    {
        var hadMusic = hasMusic;
        hasMusic = false;
        // The other friend may still play to a tune of her own.
        if (hadMusic && !World.All<GardenActivity>().Any(toy => toy.hasMusic)) Sounds.StartBackgroundAudioClip();
        Reset();
    }
}
