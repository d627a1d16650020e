namespace Orlenta.CharacterSpace.Garden;

public enum Status { Intro, Idle, Playing, Carried, Falling }

/// <summary>Zibbo or Obbi in the garden. The other components of the object carry him, let him fall and keep him busy.</summary>
public sealed class GardenFriend : Component
{
    // Where his hips are when he stands.
    const float HipHeight = 35;

    public bool IsZibbo { get; set; }
    public Character Character { get; set; } = null!;

    /// <summary>Where a finger takes hold of him. It goes along with his motions, which may lead him far from his place.</summary>
    public Group Touch { get; set; } = null!;

    public SceneObject Shadow { get; set; } = null!;

    public Status CurrentStatus { get; private set; }

    /// <summary>The toy he plays with.</summary>
    public GardenActivity? Activity { get; private set; }

    public bool CastsShadow
    {
        set
        {
            Shadow.On = value;
            Get<Landing>()!.PlaceShadow();
        }
    }

    Source Voice => Get<Source>()!;
    IdleLife Life => Get<IdleLife>()!;

    /// <summary>Plays once, for a routine to wait for. Names are Zibbo's; Obbi's have her letters in them.</summary>
    public Entry? Acts(string animation) => Character.Play(NameOf(animation));

    public string NameOf(string animation) => IsZibbo ? animation : animation.Replace("Zb_", "OB_");

    public void Says(string sound) => Voice.PlayOnce(AudioControlNewCC.Instance.Find(sound, this));

    /// <summary>A long sound, with another behind it that goes on and on. It ends with his play, if not before.</summary>
    public void StartSound(string sound, string? thenLoop = null)
    {
        var loop = thenLoop == null ? null : AudioControlNewCC.Instance.Find(thenLoop, this);
        Voice.Play(AudioControlNewCC.Instance.Find(sound, this), then: loop);
    }

    public void StopSound() => Voice.Play(null);

    /// <summary>Nobody plays with him, so he amuses himself, beginning with that animation.</summary>
    public void Rest(string? animation = null)
    {
        Leave(Status.Idle);
        Touch.Catches = CastsShadow = true;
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
        if (next == Status.Carried) Voice.Stop();
        else StopSound();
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

    protected override void Frame()
    {
        var hips = Character.PlaceOf("hips");
        var up = Vector2.Normalize(Character.PlaceOf("head") - hips);
        (Touch.Object.Place, Touch.Object.Turn) = (hips - up * HipHeight, float.RadiansToDegrees(MathF.Atan2(-up.X, up.Y)));
    }
}
