namespace Orlenta.CharacterSpace.Garden;

// What the scenes of many toys are made of.
public abstract partial class GardenActivity
{
    const float JumpSeconds = 0.3f, RunUpSeconds = 0.3f, JumpWidth = 100, PopSeconds = 0.3f;

    /// <summary>One animation after the other.</summary>
    protected IEnumerator Acts(params string[] animations)
    {
        foreach (var animation in animations) yield return Friend.Acts(animation);
    }

    /// <summary>Down from a seat: Zibbo to the left, Obbi to the right.</summary>
    protected IEnumerator JumpOff(float width = JumpWidth)
    {
        MoveToLawn(left: width, right: width);
        yield return Friend.Acts("Toy_Garden/Happy_Jumping_Half_2");
    }

    /// <summary>The same with a run-up, for one who stands.</summary>
    protected IEnumerator HopOff(float left = JumpWidth, float right = JumpWidth)
    {
        MoveToLawn(RunUpSeconds, left, right);
        yield return Friend.Acts("Toy_Garden/Happy_Jumping");
    }

    /// <summary>Takes him to the line of the toy, while an animation has his feet in the air.</summary>
    protected void MoveToLawn(float delay = 0, float left = JumpWidth, float right = JumpWidth)
    {
        var leaper = Friend.Object;
        Friend.Touch.Catches = false;
        Line.Take(leaper);
        Friend.CastsShadow = true;
        (leaper.Scale, leaper.Turn) = (Vector2.Abs(leaper.Scale), 0);
        var x = leaper.Anchored.X + (Friend.IsZibbo ? -left : right);
        var goal = new Vector2(Garden.Sight.FreeX(leaper, x, Line), Line.Height);
        leaper.Move(Anchored.XY, goal, JumpSeconds).Delay(delay).Ease(Ease.Linear);
        leaper.ScaleTo(Line.FriendScale, JumpSeconds).Delay(delay).Ease(Ease.Linear);
        Garden.MoveAlong(Friend, goal.X);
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

    /// <summary>The garden's tune makes room for the toy's own, until the friend leaves. It goes on if that isn't heard.</summary>
    protected void TakeMusic()
    {
        hasMusic = World.Sound.IsOn(Bus.Tune);
        if (hasMusic) Sounds.StopContentBackgroundMusic();
    }
}
