namespace Orlenta.CharacterSpace.Rooms;

/// <summary>
/// A thing that answers a tap at once. Its entry in the screen file says what moves and sounds; of several clips each tap brings
/// the next.
/// </summary>
public class RoomProp : Component
{
    const float UsualQuiet = 2;

    int taps;

    public PropPart[] Moves { get; set; } = [];
    public Clip[] Sounds { get; set; } = [];

    /// <summary>Heard along with each of them.</summary>
    public Clip? Click { get; set; }

    /// <summary>An effect that begins with each tap.</summary>
    public SceneObject? Shows { get; set; }

    /// <summary>Comes and goes with the taps.</summary>
    public SceneObject? Toggles { get; set; }

    /// <summary>The seconds for which nothing else answers.</summary>
    public float Block { get; set; }

    /// <summary>It springs under the finger as buttons do.</summary>
    public bool Bounces { get; set; }

    /// <summary>It also answers during a dance, and disturbs nobody.</summary>
    public bool Always { get; set; }

    /// <summary>How long the others wait before they go on. Without a number, for its sound and a little more.</summary>
    public float? Quiet { get; set; }

    protected override string? Missing => Moves.Select(part => part.Unknown).FirstOrDefault(unknown => unknown != null);

    protected override void Wake() => Object.Need<Button>().Clicked += () =>
    {
        if (Always || ZibboRoomRewamp.Instance.ButtonsClickble) Answer();
    };

    protected virtual void Answer()
    {
        if (Block > 0) GameController.Instance.DisableInputForDelay(Block);
        var sound = Sounds.Length > 0 ? Sounds[taps % Sounds.Length] : null;
        if (!Always) ZibboRoomAnimations.Instance.PresentRoom.Disturb(Quiet ?? UsualQuiet + (sound?.Length ?? 0));
        ZibboRoomRewamp.Voice.PlayOnce(sound);
        ZibboRoomRewamp.Voice.PlayOnce(Click);
        if (Bounces) GameController.Instance.Object_Scale_Animation(Object);
        foreach (var part in Moves) part.Play(taps);
        taps++;
        Toggles?.On = !Toggles.On;
        if (Shows == null) return;
        Shows.On = false;
        Shows.On = true;
    }
}
