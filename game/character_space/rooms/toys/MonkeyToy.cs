/*
 * Runs the monkey's hop and Zibbo's laugh as one scene behind the room's gate, with a shared
 * number pairing their clips.
 */
namespace Orlenta.CharacterSpace.Rooms;

/// <summary>A toy monkey that hops and clashes its cymbals, until Zibbo and it can't stop laughing.</summary>
public sealed class MonkeyToy : Component
{
    const float HopSeconds = 1;

    static readonly string[][] laughs =
    [
        ["N2/Zb_N_ROLF"], ["N2/Zb_Laugh_03_Tummy_Hand", "N2/Zb_Laugh_03_Tummy_Hand_R"],
        ["N2/Zb_N_Left_Point_Laugh"], ["N2/Zb_N_Left_Point_Laugh_2"],
    ];

    int laugh;

    public Character Monkey { get; set; } = null!;
    public Clip? MonkeyjumpSound { get; set; }

    void OnClickOfNewAnimationButton() => ZibboRoomRewamp.Instance.Perform(Laugh());

    IEnumerator Laugh()
    {
        // Goes round in order, 0 to 3 and then 0 again. It advances only once the scene runs, so a
        // refused press skips no laugh.
        var number = laugh++ % laughs.Length;
        Monkey.Play(Constants.GetRandomBoolean ? "Monkey BTN Touch Extreme" : "Monkey BTN Touch");
        // The monkey's clips count from 1: number 0 pairs "Laugh_1" with "N2/Zb_N_ROLF".
        Monkey.Queue($"Laugh_{number + 1}");
        Monkey.Queue("Idle", loop: true);
        ZibboRoomRewamp.Voice.PlayOnce(MonkeyjumpSound);
        yield return new Wait(HopSeconds);
        yield return ZibboRoomAnimations.Instance.Zibbo.Acts(laughs[number]);
    }
}
