namespace Orlenta.CharacterSpace.Garden;

/// <summary>The egg on its little stage. It answers a tap with one of four acts in turn, and sings with a friend.</summary>
public sealed class GardenEggControl : Component, IPress
{
    const string Folder = "Garden/Red_Egg_";

    static readonly string[][] acts =
    [
        ["Dance_2_Hand_P", "Dance_2_Hand", "Dance_2_Hand", "Dance_2_Hand", "Dance_2_Hand_R"],
        ["Dizziling_P", "Dizziling", "Dizziling", "Dizziling", "Dizziling_R"],
        ["Jump_Happy"],
        ["Funny_Face_With_Hand", "Funny_Face_With_Hand_R"],
    ];

    static readonly string[] idle = ["Idle", "Idle", "Idle", "Idle", "Idle_EB"];

    int next;

    public Character Egg { get; set; } = null!;

    /// <summary>In the middle of an act, or of a song.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Whose song it is; the egg sings it with that friend's voice.</summary>
    public GardenFriend? Singer { get; private set; }

    public void OnPointerDown(Pointer pointer)
    {
        if (!IsBusy) Perform(acts[next++ % acts.Length], singer: null);
    }

    public void Sing(GardenFriend singer, params string[] parts) => Perform(parts, singer);

    /// <summary>Falls silent at once. The next tap begins with the first act again.</summary>
    public void TriggerIntruption()
    {
        Get<Source>()!.Stop();
        next = 0;
        Perform([], singer: null);
    }

    protected override void Wake() => Egg.Event += (_, name) =>
        Get<Source>()!.PlayOnce(AudioControlNewCC.Instance.Find(name, Singer));

    protected override void Enable() => Perform([], singer: null);

    void Perform(string[] parts, GardenFriend? singer)
    {
        StopRoutines();
        (Singer, IsBusy) = (singer, parts.Length > 0);
        StartRoutine(Play(parts));
    }

    IEnumerator Play(string[] parts)
    {
        foreach (var part in parts) yield return Egg.Play(Folder + part);
        (Singer, IsBusy) = (null, false);
        for (var i = 0; ; i++) yield return Egg.Play(Folder + idle[i % idle.Length]);
    }
}
