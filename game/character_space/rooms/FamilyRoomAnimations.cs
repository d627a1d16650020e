/*
 * Supplies the family's introduction and pastimes, which SideRoom runs in a routine and breaks off
 * when someone is tapped. A tap on the cat takes a path of its own.
 */
namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Father, mother, the baby and the cat.</summary>
public sealed class FamilyRoomAnimations : SideRoom
{
    const float CatBlock = 1.5f, CatQuiet = 5, WordsDelay = 0.5f;

    int turn;

    public RoomCharacter Father { get; set; } = null!;
    public RoomCharacter Mother { get; set; } = null!;
    public RoomCharacter Baby { get; set; } = null!;
    public RoomCharacter Cat { get; set; } = null!;

    // In the order of their turns.
    protected override IReadOnlyList<RoomCharacter> Others => [Baby, Father, Mother];

    /// <summary>
    /// SideRoom adds its usual 10 seconds: the first pastime comes 10 seconds after the
    /// introduction, later ones 13 after the last.
    /// </summary>
    protected override (float Introduced, float Amused) Pauses => (0, 3);

    protected override IEnumerator Introduce()
    {
        yield return Zibbo.Acts("Room_Game/Family/Zb_N_Let me introduce you");
        yield return Present(Father, "Room_Game/Dad_N1_This is my dad He is", "Room_Game/Family/Zb_N_This is my dad He is");
        yield return Present(Mother, "Room_Game/Mom_N_Meet my lovely mom", "Room_Game/Family/Zb_N_Meet my lovely mom");
        yield return Present(Baby, "Room_Game/BG_N1_Here is the baby Always", "Room_Game/Family/Zb_N_Here is the baby Alway");
    }

    protected override IEnumerator Amuse()
    {
        yield return Others[turn++ % Others.Count].AnswersTap();
    }

    /// <summary>
    /// The relative starts half a second before Zibbo speaks, and just Zibbo's words are waited
    /// for.
    /// </summary>
    static IEnumerator Present(RoomCharacter relative, string acts, string words)
    {
        relative.Acts(acts);
        yield return new Wait(WordsDelay);
        yield return Zibbo.Acts(words);
    }

    void OnCatButtonClick()
    {
        GameController.Instance.DisableInputForDelay(CatBlock);
        // Restarts the wait, so the next pastime is 15 seconds off; during the introduction it
        // does nothing. The cat isn't among Others, so calming the room doesn't put it to rest.
        Disturb(CatQuiet);
        Cat.AnswersTap();
    }
}
