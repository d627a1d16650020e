/*
 * Plays the dance as one scene behind the room's gate, with the radio out from the first step
 * until the dance has ended.
 */
namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Turns the radio on, and Zibbo dances one of his dances to it.</summary>
public sealed class DanceButton : Component
{
    static readonly string[] dances =
    [
        "Intro/Dance/Zb_Dance_HipMove", "Intro/Dance/Zb_Dance_Kick", "Intro/Dance/Zb_Dance_Legs_Up_Penguin",
        "Intro/Dance/Zb_Dance_Roll_Over", "Intro/Dance/Zb_Jump_Dance",
    ];

    public SceneObject Radio { get; set; } = null!;
    public Clip? DanceSound { get; set; }

    /// <summary>
    /// Dance() runs nothing until it is stepped through, so a press refused by the gate leaves
    /// radio and voice untouched.
    /// </summary>
    void OnClickOfDanceButton() => ZibboRoomRewamp.Instance.AnswerPress(Object, Dance());

    IEnumerator Dance()
    {
        Radio.On = true;
        ZibboRoomRewamp.Voice.Play(DanceSound);
        yield return ZibboRoomAnimations.Instance.Zibbo.Acts(World.Random.Pick(dances));
        Radio.PutAway();
    }
}
