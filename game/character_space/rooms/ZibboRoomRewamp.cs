namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Zibbo's house, and what its three rooms share: one gate and one voice.</summary>
public sealed class ZibboRoomRewamp : Singleton<ZibboRoomRewamp>
{
    const float PressSeconds = 0.75f;

    Routine? scene;

    /// <summary>Whatever is said or played here. A new line or tune replaces the one before.</summary>
    public static Source Voice => Instance.Get<Source>()!;

    /// <summary>The gate: no walk, tune or dance goes on that must not be interrupted.</summary>
    public bool ButtonsClickble => scene is not { IsDone: false };

    /// <summary>Keeps the gate closed for as long as these steps take. While it is closed, nothing begins.</summary>
    public Routine? Perform(IEnumerator steps) => ButtonsClickble ? scene = StartRoutine(steps) : null;

    /// <summary>The same for steps that follow the press of a button, or of a key.</summary>
    public bool AnswerPress(SceneObject? button, IEnumerator steps)
    {
        if (Perform(AfterPress(steps)) == null) return false;
        soundplay.Existing?.onClickSound();
        GameController.Instance.Object_Scale_Animation(button);
        return true;
    }

    protected override void Enable() => Device.EnteredRooms.Value = true;

    static IEnumerator AfterPress(IEnumerator steps)
    {
        yield return new Wait(PressSeconds);
        yield return steps;
    }
}
