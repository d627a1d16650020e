namespace Orlenta.CharacterSpace.Rooms;

/// <summary>An instrument or another thing that Zibbo takes from its place, plays with and gives back.</summary>
public sealed class RoomToy : Component
{
    /// <summary>Away while he has it.</summary>
    public SceneObject Thing { get; set; } = null!;

    public string[] Acts { get; set; } = [];

    /// <summary>How long he keeps it.</summary>
    public float Seconds { get; set; }

    public Clip? AppearSound { get; set; }

    protected override string? Missing =>
        Array.Find(Acts, act => !Cast.Of(World.Resources).Knows("Zibbo", act)) is { } unknown ? $"Zibbo's \"{unknown}\"" : null;

    void Take() => ZibboRoomRewamp.Instance.AnswerPress(Object, Play());

    IEnumerator Play()
    {
        Thing.PutAway();
        // Whatever he was saying: now he needs his mouth.
        ZibboRoomRewamp.Voice.Play(null);
        ZibboRoomAnimations.Instance.Zibbo.Acts(Acts);
        yield return new Wait(Seconds);
        Thing.On = true;
        Object.ShowEffect("TransitionParticle");
        ZibboRoomRewamp.Voice.PlayOnce(AppearSound);
    }
}
