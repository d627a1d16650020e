/*
 * Runs one friend's turn at the wobble toy. Scene starts the toy, its shadow and the friend in
 * step, while Hears adds words and effects as named events arrive. Both share the stars: Hears
 * shows them, and Scene or Reset takes them away.
 */
namespace Orlenta.CharacterSpace.Garden;

/// <summary>A friend kicks the wobble toy, or punches it the next time, and laughs until it comes back on his nose.</summary>
public sealed class WoobleToyActivity : GardenActivity
{
    const float KickSeconds = 0.8f, PunchSeconds = 0.45f, SecondsToNose = 2.1f;

    static readonly Vector2 nose = new(105, 230), aboveHead = new(0, 270);

    bool punchesNext;
    Effect? stars;

    public Character Toy { get; set; } = null!;
    public Animator Shadow { get; set; } = null!;

    /// <summary>Where it is hit.</summary>
    public SceneObject Belly { get; set; } = null!;

    public override void Hears(string name)
    {
        base.Hears(name);
        if (name == "Punch") Belly.ShowEffect("Punch_Hit");
        if (name != "Zibbo_Dizzy_Effect") return;
        Friend.Says("Punch_Wobble_toy");
        Friend.Object.ShowEffect("Punch_Hit", nose);
        stars = Friend.Object.ShowEffect("ZibboDizziness", aboveHead);
    }

    protected override IEnumerator Scene()
    {
        yield return Acts("Toy_Garden/Zb_Hanging_R");
        // The first scene kicks, the next punches. The friend's animation spells punch in lower
        // case, so its name is kept apart from the toy's.
        var (hit, act, seconds) = punchesNext ? ("Punch", "punch", PunchSeconds) : ("Kick", "Kick", KickSeconds);
        punchesNext = !punchesNext;
        Toy.Play(hit);
        After(seconds, () => Shadow.Play($"WoobletoyShadowAnimation{hit}"));
        yield return Acts($"Toy_Garden/Woobly_Toy/Zb_{act}_Left");

        KnockBack(Friend.Object);
        yield return Acts("Toy_Garden/Woobly_Toy/Zb_Laugh_Left");
        EndStars();
        yield return HopOff();
    }

    protected override void Reset()
    {
        EndStars();
        Toy.Play("Idle", loop: true);
        Shadow.Play("Rest");
    }

    /// <summary>
    /// Started but not waited for, so it runs beside the laugh: three moves of 0.2, 0.3 and 0.2
    /// seconds, beginning after 2.1.
    /// </summary>
    static void KnockBack(SceneObject friend) => friend.Sequence().Wait(SecondsToNose)
        .Append(friend.Move(Local.X, -30, 0.2f).Ease(Ease.Linear))
        .Append(friend.Move(Local.X, -20, 0.3f).Ease(Ease.Linear))
        .Append(friend.Move(Local.X, -15, 0.2f).Ease(Ease.Linear));

    /// <summary>
    /// Scene and Reset may both call it in one turn, so it must bear stars not yet shown or already
    /// gone.
    /// </summary>
    void EndStars() => stars.Alive()?.Object.Destroy();
}
