namespace Orlenta.Modes.Eggs;

/// <summary>Something closed with a word on it. Its body hops and breathes; the shadow stays on the ground.</summary>
public abstract class WordPiece : Component
{
    public const float EntrySeconds = 0.9f, ExitSeconds = 0.3f;

    const float BreathSeconds = 0.7f, BreathScale = 1.03f, CalmSeconds = 0.1f;

    public SceneObject Body { get; set; } = null!;
    public SceneObject Shadow { get; set; } = null!;
    public Text WordName { get; set; } = null!;

    /// <summary>Who comes out.</summary>
    public Character Creature { get; set; } = null!;

    /// <summary>Behind the body, so that the sparks leave the face free.</summary>
    public SceneObject Sparkle { get; set; } = null!;

    /// <summary>Where the helping hand taps without hiding the word.</summary>
    public SceneObject Fingertip { get; set; } = null!;

    public void Enter()
    {
        Object.On = true;
        Shadow.Scale = Vector2.Zero;
        Shadow.ScaleTo(1, 0.1f).Delay(EntrySeconds * Hop.RiseShare).Ease(Ease.Linear);
        Body.HopOut(EntrySeconds).OnEnd(Breathe);
    }

    public void Shake()
    {
        Calm();
        Body.Shake(Jolted.Place, new(10, 10), 0.5f).OnEnd(Breathe);
    }

    public void Calm() => Body.ScaleTo(1, CalmSeconds);

    public void Leave() => Object.ScaleTo(0, ExitSeconds).Ease(Ease.QuadIn);

    /// <summary>Lets the creature out, and ends when it is there.</summary>
    public IAwaited Open(string creature)
    {
        Creature.Role = creature;
        Creature.Object.Scale = Vector2.Zero;
        Creature.Object.On = true;
        Creature.Play("Come_Out");
        Creature.Queue("Idle", loop: true);
        return Reveal();
    }

    protected abstract IAwaited Reveal();

    /// <summary>It gives way under the finger.</summary>
    protected void Squash() => Body.Sequence()
        .Append(Body.Move(Scaled.XY, new(1.08f, 0.9f), 0.07f).Ease(Ease.QuadOut))
        .Append(Body.Move(Scaled.XY, new(0.92f, 1.08f), 0.1f).Ease(Ease.QuadOut))
        .Append(Body.ScaleTo(1, 0.16f).Ease(Ease.SineOut));

    /// <summary>The moment at which it is open.</summary>
    protected void Burst()
    {
        var sounds = Object.Above<EggAndDinoMode_GamePlay>()!.Sounds;
        sounds.Play(sounds.BoxOpenSound);
        Sparkle.ShowEffect("frog_glitters");
    }

    void Breathe() => Body.ScaleTo(BreathScale, BreathSeconds).Ease(Ease.SineInOut).Rounds(Tween.Endless, Repeat.BackAndForth);

    void OnClicked() => Object.Above<EggAndDinoMode_GamePlay>()!.OnObjectClicked(this);
}
