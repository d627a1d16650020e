namespace Orlenta.CharacterSpace.Garden;

/// <summary>Points at a friend who is out of view, and leads back to him.</summary>
public sealed class EdgeArrow : Component
{
    const float AboveFeet = 100, Bob = 20, BobSeconds = 0.5f, BesideOther = 130, ScrollSpeed = 1500, LeastSeconds = 0.5f;

    // Where it would lie on the companion, and what it keeps from his head or feet.
    const float FromEdge = 240, HalfHeight = 60, FriendHeight = 300, MakeRoomSeconds = 0.3f, FromCorner = 170;

    // How far toys move him to and fro, and up and down. The arrow doesn't follow: it would hop.
    const float SwingWidth = 200, SwingHeight = 20;

    int side;
    float height;
    bool isBeneath;

    public GardenFriend Friend { get; set; } = null!;

    /// <summary>Named after the friend's own sides, so the left one stands at the right edge.</summary>
    public SceneObject ArrowLeft { get; set; } = null!;

    public SceneObject ArrowRight { get; set; } = null!;

    /// <summary>Who may still be in view. Standing at the edge, he must be within reach.</summary>
    public GardenFriend Companion { get; set; } = null!;

    /// <summary>His arrow, which this one must not cover.</summary>
    public EdgeArrow? Other { get; set; }

    SceneObject Shown => side > 0 ? ArrowLeft : ArrowRight;

    protected override void Frame()
    {
        var now = Friend.CurrentStatus == Status.Carried ? 0 : Math.Sign(Friend.Get<HeardInView>()!.Beyond);
        if (now != side)
        {
            if (side != 0) Hide(Shown);
            side = now;
            if (side != 0) Show(Shown);
        }
        else if (side != 0 && FreeHeight() is var free && free != height)
        {
            height = free;
            Shown.Move(Anchored.Y, height, MakeRoomSeconds);
        }
    }

    float FreeHeight()
    {
        // Not where a toy swings him to: the arrow would hop.
        var own = (Friend.Activity?.Line.Object ?? Friend.Object).StagePlace.Y + AboveFeet;
        // Towards the middle: in the corner above lies the button that closes the garden.
        if (Other is { side: var its } && its == side && Math.Abs(Other.height - own) < BesideOther)
            return Other.height - MathF.CopySign(BesideOther, Other.height);
        var (feet, edge) = (Companion.Object.StagePlace, World.StageSize / 2);
        isBeneath = feet.X * side > edge.X - FromEdge - (isBeneath ? SwingWidth : 0) && Companion.Get<HeardInView>()!.Beyond == 0
            && Companion.CurrentStatus is Status.Idle or Status.Playing;
        var (below, above) = (feet.Y - HalfHeight, feet.Y + FriendHeight * Companion.Object.Scale.Y + HalfHeight);
        if (!isBeneath || own < below || own > above) return own;
        var free = above < edge.Y - FromCorner ? above : below;
        return Math.Abs(free - height) < SwingHeight ? height : free;
    }

    void Show(SceneObject arrow)
    {
        isBeneath = false;
        height = FreeHeight();
        arrow.Anchored = new(0, height);
        arrow.On = true;
        arrow.Move(Anchored.X, -side * Bob, BobSeconds).Ease(Ease.SineInOut).Rounds(Tween.Endless, Repeat.BackAndForth);
    }

    static void Hide(SceneObject arrow)
    {
        arrow.StopMoves();
        arrow.On = false;
    }

    void ArrowButtonClicked()
    {
        if (Friend.CurrentStatus == Status.Idle)
        {
            Friend.Rest();
            // He may be passing behind a tree or the other friend just now.
            Friend.Get<IdleLife>()!.StepAside();
        }
        var garden = BackGroundMoving.Instance;
        var goal = garden.Content.FromStage(Friend.Object.StagePlace).X - garden.Viewport.Size.X / 2;
        var seconds = Math.Max(LeastSeconds, Math.Abs(goal - garden.ViewX) / ScrollSpeed);
        garden.EnableDisbaleScrollHandle(false);
        garden.ScrollTo(goal, seconds).OnEnd(() => garden.EnableDisbaleScrollHandle(true));
    }
}
