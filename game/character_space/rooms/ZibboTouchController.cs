/*
 * Turns a press on a zone, or the submit key during keyboard navigation, into one reaction of
 * Zibbo. CallAnimationClip checks that he may answer, AnswerTo picks the clip from the zone and
 * the answers already given, and that clip joins the history which steers the next choice.
 */
namespace Orlenta.CharacterSpace.Rooms;

/// <summary>
/// Zibbo answers wherever he is touched. Who keeps touching the same place gets another answer. The zones are the objects below,
/// named "Ray_" and the place; left and right are his own.
/// </summary>
public sealed class ZibboTouchController : Component, IPress
{
    const string Animations = "Intro/Zibbo_Room_Touch/";

    // While he does these, nothing else answers for so long.
    static readonly Dictionary<string, float> blocks = new()
    {
        ["Touch_Face_Fun"] = 2.6f,
        ["Saying_No"] = 0.8f,
        ["Saying_No_1"] = 0.8f,
        ["Touch_left_Leg2"] = 2.5f,
        ["Touch_Right_Leg2"] = 2.5f,
        ["Touch_Tummy3"] = 1.5f,
        ["Saying_No_2"] = 1.5f,
    };

    readonly List<string> lstPlayedAnim = [];

    public RoomCharacter Zibbo { get; set; } = null!;

    string? Last => lstPlayedAnim.LastOrDefault();

    void IPress.OnPointerDown(Pointer pointer)
    {
        if (pointer.Over is { } zone && zone != Object) CallAnimationClip(zone.Name);
    }

    // A key can't aim.
    void OnSubmit()
    {
        if (KeyboardNavigationController.isKeyBoardNavigation) CallAnimationClip("Ray_Tummy");
    }

    void CallAnimationClip(string zone)
    {
        // A touch refused here isn't recorded, so it doesn't count towards a run of three.
        if (!GameController.canInput || !ZibboRoomRewamp.Instance.ButtonsClickble || Zibbo.IsGuest) return;
        Device.HasTouchedZibbo.Value = true;
        // Chosen before it is recorded, so the rules see only earlier answers: after three
        // "Touch_Left_Hand", the fourth touch gives "Saying_No_1", which breaks the run.
        var answer = AnswerTo(zone);
        lstPlayedAnim.Add(answer);
        if (blocks.TryGetValue(answer, out var seconds)) GameController.Instance.DisableInputForDelay(seconds);
        Zibbo.Acts(Animations + answer);
        Zibbo.StartOver();
    }

    /// <summary>
    /// The first matching arm wins, so the plain "Ray_Tummy" must stay below the guarded ones.
    /// Touching only the left leg gives "Touch_Left_Leg" three times, then the jump, then
    /// "Touch_left_Leg2", then the plain answer again.
    /// </summary>
    string AnswerTo(string zone) => zone switch
    {
        "Ray_Face_Left" or "Ray_Face_Right" or "Ray_Face_Mid"
            when WereLastThree("Touch_Face_Left", "Touch_Face_Right", "Touch_Face_Mid") => "Touch_Face_Fun",
        "Ray_Left_Hand" when WereLastThree("Touch_Left_Hand") => "Saying_No_1",
        "Ray_Right_Hand" when WereLastThree("Touch_Right_Hand") => "Saying_No",
        "Ray_Left_Leg" when WereLastThree("Touch_Left_Leg") => "Touch_Left_Leg_Jump",
        "Ray_Left_Leg" when Last == "Touch_Left_Leg_Jump" => "Touch_left_Leg2",
        "Ray_Right_Leg" when WereLastThree("Touch_Right_Leg") => "Touch_Right_Leg_Jump",
        "Ray_Right_Leg" when Last == "Touch_Right_Leg_Jump" => "Touch_Right_Leg2",
        "Ray_Tummy" when Last == "Touch_Tummy1" => "Touch_Tummy4",
        "Ray_Tummy" when Last == "Touch_Tummy4" => World.Random.Pick(["Touch_Tummy3", "Saying_No_2"]),
        "Ray_Tummy" => "Touch_Tummy1",
        _ => zone.Replace("Ray_", "Touch_"),
    };

    /// <summary>
    /// Any mix of the given answers will do, such as left, left, middle for the face. The count is
    /// needed because All also holds for a shorter or empty history.
    /// </summary>
    bool WereLastThree(params string[] answers) =>
        lstPlayedAnim.Count >= 3 && lstPlayedAnim.TakeLast(3).All(answers.Contains);
}
