/*
 * Leads a friend through his turn on the trampoline, starting the cloth's animation and his own
 * together for each bounce, while named events pick the sounds.
 */
namespace Orlenta.CharacterSpace.Garden;

/// <summary>Three bounces, and three more, in step with the cloth.</summary>
public sealed class TrampolineActivity : GardenActivity
{
    const string Bounce = "Zb_Trampoline_3Jump";
    const int Cheers = 3, Tones = 2;
    const float PushOffSeconds = 0.4f;

    int cheers, tones;

    public Character Trampoline { get; set; } = null!;

    /// <summary>
    /// The count is kept between scenes, so Play_Audio becomes Happy1, Happy2, Happy3, then Happy1
    /// again. Other names reach the base unchanged.
    /// </summary>
    public override void Hears(string name) =>
        base.Hears(name == "Play_Audio" ? $"Trampoline_Jumping_Happy{cheers++ % Cheers + 1}" : name);

    protected override void Wake() => Trampoline.Event += (_, _) => Friend.Says($"Trampoline_Jumping{tones++ % Tones + 1}");

    protected override IEnumerator Scene()
    {
        yield return Acts("Toy_Garden/Zb_Hanging_R");
        for (var time = 0; time < 2; time++)
        {
            Trampoline.Play(Bounce);
            yield return Acts($"Toy_Garden/{Bounce}");
        }
        // The cloth gives way once more as he pushes off.
        Trampoline.Play(Bounce);
        // Not waited for, so the cloth falls idle 0.4 seconds into this bounce, whatever the scene
        // is doing.
        After(PushOffSeconds, Reset);
        MoveToLawn(delay: 0.3f);
        yield return Acts("Toy_Garden/Zb_Trampoline_3Jump_To_Idle");
    }

    protected override void Reset() => Trampoline.Play("Zb_Trampoline_Idle");
}
