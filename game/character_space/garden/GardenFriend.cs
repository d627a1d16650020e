namespace Orlenta.CharacterSpace.Garden;

public enum Status { Intro, Idle, Playing, Carried, Falling }

/// <summary>Zibbo or Obbi in the garden. The other components of the object carry him, let him fall and keep him busy.</summary>
public sealed class GardenFriend : Component
{
    const float OutOfView = 100, FadeSeconds = 0.25f;

    float volume = 1;

    public bool IsZibbo { get; set; }
    public Character Character { get; set; } = null!;

    /// <summary>Where a finger takes hold of him.</summary>
    public Group Touch { get; set; } = null!;

    public Status CurrentStatus { get; private set; }

    /// <summary>The toy he plays with.</summary>
    public GardenActivity? Activity { get; private set; }

    /// <summary>How far outside the view he is: below 0 to the left, above 0 to the right.</summary>
    public float Beyond
    {
        get
        {
            var (x, edge) = (Object.StagePlace.X, World.StageSize.X / 2 + OutOfView);
            return x - Math.Clamp(x, -edge, edge);
        }
    }

    Source Voice => Get<Source>()!;
    IdleLife Life => Get<IdleLife>()!;

    /// <summary>Plays once, for a routine to wait for. Names are Zibbo's; Obbi's have her letters in them.</summary>
    public IAwaited Acts(string animation)
    {
        var entry = Character.Play(NameOf(animation));
        return Wait.Until(() => entry is not { IsFinished: false } || Character.Current != entry);
    }

    public string NameOf(string animation) => IsZibbo ? animation : animation.Replace("Zb_", "OB_");

    public void Says(string sound) => Voice.PlayOnce(AudioControlNewCC.Instance.Find(sound, this));

    /// <summary>Goes on and on, behind a sound that begins it, until he leaves his toy or is told to end it.</summary>
    public void Loops(string sound, string? after = null)
    {
        var (sounds, loop) = (AudioControlNewCC.Instance, AudioControlNewCC.Instance.Find(sound, this));
        Voice.Play(after == null ? loop : sounds.Find(after, this), then: loop);
    }

    public void EndLoop() => Voice.Play(null);

    /// <summary>Nobody plays with him, so he amuses himself, beginning with that animation.</summary>
    public void Rest(string? animation = null)
    {
        Leave(Status.Idle);
        Touch.Catches = true;
        Life.Begin(animation);
    }

    public void PlayOn(GardenActivity toy)
    {
        Leave(Status.Playing);
        Activity = toy;
        Touch.Catches = true;
    }

    /// <summary>Ends whatever he does. A toy that he hasn't done with is put in order.</summary>
    public void Leave(Status next)
    {
        var toy = Activity;
        (Activity, CurrentStatus) = (null, next);
        Life.End();
        Object.StopMoves();
        EndLoop();
        toy?.Interrupt();
    }

    protected override void Wake()
    {
        Touch.Catches = false;
        Character.Event += (_, name) =>
        {
            if (Activity != null) Activity.Hears(name);
            else Says(name);
        };
    }

    // Out of view he is not heard either.
    protected override void Frame()
    {
        var wanted = Beyond == 0 ? 1 : 0;
        if (wanted == volume) return;
        volume = wanted;
        Voice.Fade(volume, FadeSeconds).Ease(Ease.Linear);
    }
}
