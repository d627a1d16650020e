/*
 * Supplies the friends' introduction and their dance, which SideRoom runs in one routine and may
 * break off at a tap. Expect must run before Introduce, since it decides whether Pembo waits
 * outside, and the introduction depends on that. PemboComes clears this flag when he enters,
 * either as planned in Search or early, when CalmDown cuts the wait short.
 */
namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Obbi, Fenna and Pembo. Left alone, they dance with Zibbo.</summary>
public sealed class FreindsRoomAnimations : SideRoom
{
    const float OutsideX = 850, EntrySeconds = 0.3f, EntryDelay = 1, SearchSeconds = 2;

    // Before he presents the first of them, Zibbo waves to the child.
    const float WaveSeconds = 1.8f;

    /// <summary>
    /// Endings added to the dance's name, in playing order; an empty one plays the animation with
    /// the bare name.
    /// </summary>
    static readonly (string Name, string[] Steps)[] dances =
    [
        ("Dance_HipMove", ["_P", "", "", "_EB", "", "", "_EB", "_R"]),
        ("Dance_Legs_Up_Penguin", ["_P", "", "_EB", "", "_EB", "_R"]),
        ("Jump_Dance", ["_P", "", "", "_EB", "", "", "_EB", "_R"]),
    ];

    int dance;

    public RoomCharacter Obbi { get; set; } = null!;
    public RoomCharacter Fenna { get; set; } = null!;
    public RoomCharacter Pembo { get; set; } = null!;
    public Clip? DanceLoopSound { get; set; }

    /// <summary>On about half of the visits he has to be called in.</summary>
    public bool PemboIsOutSideScreen { get; private set; }

    protected override IReadOnlyList<RoomCharacter> Others => [Obbi, Fenna, Pembo];
    protected override (float Introduced, float Amused) Pauses => (1, 10);

    /// <summary>
    /// Called as Zibbo sets off, so Pembo is in place before the introduction begins.
    /// </summary>
    public override void Expect()
    {
        PemboIsOutSideScreen = Constants.GetRandomBoolean;
        Pembo.Object.Anchored = new(PemboIsOutSideScreen ? OutsideX : 0, 0);
    }

    /// <summary>
    /// With Pembo outside it must be AllTogether, which alone searches for him. Otherwise a second
    /// draw chooses.
    /// </summary>
    protected override IEnumerator Introduce() =>
        !PemboIsOutSideScreen && Constants.GetRandomBoolean ? OneByOne() : AllTogether();

    protected override IEnumerator Amuse()
    {
        yield return House.Perform(Dance());
    }

    /// <summary>
    /// Also runs when Zibbo leaves or someone is tapped. If that breaks off the search, nothing
    /// else would bring Pembo in, so he comes at once.
    /// </summary>
    protected override void CalmDown()
    {
        base.CalmDown();
        if (PemboIsOutSideScreen) PemboComes(after: 0);
    }

    IEnumerator OneByOne()
    {
        // Not waited for: Obbi joins 1.8 seconds into these words, and her animation is the one
        // that holds up the next step.
        Zibbo.Acts("Room_Game/N/Zb_N_This is Obbi the Rabbit");
        yield return new Wait(WaveSeconds);
        yield return Obbi.Acts("Room_Game/N/OB_N_This is Obbi the Rabbit");
        Fenna.Acts("Room_Game/N/Fe_This is Fenna the Cat");
        yield return Zibbo.Acts("Room_Game/N/Zb_N_This is Fenna the Cat");
        Pembo.Acts("Room_Game/N/P1_N_This is Pembo the Bear");
        yield return Zibbo.Acts("Room_Game/N/Zb_N_This is Pembo the Bear");
        Obbi.Acts("Room_Game/N/OB_N_My name is Zibbo and we are");
        Fenna.Acts("Room_Game/N/Fe_My name is Zibbo and we are");
        Pembo.Acts("Room_Game/N/P1_N_My name is Zibbo and we are");
        yield return Zibbo.Acts("Room_Game/N/Zb_N_My name is Zibbo and we are");
    }

    IEnumerator AllTogether()
    {
        yield return Zibbo.Acts("Room_Game/Friends/Zb_N_Lets meet my amazing friends");
        Fenna.Acts("Room_Game/Fe_Heres Fenna She always");
        yield return Zibbo.Acts("Room_Game/Friends/Zb_N_Heres Fenna She always");
        Obbi.Acts("Room_Game/OB_N_This is my Friend Obbi She");
        yield return Zibbo.Acts("Room_Game/Friends/Zb_N_This is my Friend Obbi She");
        if (PemboIsOutSideScreen) yield return Search();
        else Pembo.Acts("Room_Game/P1_N_This is Pembo Hes always");
        yield return Zibbo.Acts("Room_Game/Friends/Zb_N_This is Pembo Hes always");
        yield return Zibbo.Acts("Room_Game/Friends/Zb_N_They are my best friends, just_L");
    }

    IEnumerator Search()
    {
        // Kept so that the others can join in while he speaks, and waited for at the end. Fenna
        // and Obbi start 2 seconds in, Pembo enters a second later.
        var words = Zibbo.Acts("Room_Game/Friends/Zb_N_This is.. wait where did Pembo go");
        yield return new Wait(SearchSeconds);
        Fenna.Acts("Room_Game/Fe_This is.. wait where did Pembo go", "Room_Game/Fe_This is Pembo Hes always");
        Obbi.Acts("Room_Game/OB_N_This is.. wait where did Pembo go", "Room_Game/OB_N_This is Pembo Hes always");
        PemboComes(EntryDelay, "N2/P1_Tease_P", "N2/P1_Tease", "N2/P1_Tease", "N2/P1_Tease", "N2/P1_Tease_R",
            "Room_Game/P1_N_This is.. wait where did Pembo go", "Room_Game/P1_N_This is Pembo Hes always");
        yield return words;
    }

    /// <summary>
    /// The flag falls when the move starts, not when it is ordered. During the delay CalmDown
    /// therefore still finds him outside and calls this again, and the waiting move must be stopped
    /// or he would enter twice. Without acts he just enters and then stands about.
    /// </summary>
    void PemboComes(float after, params string[] acts)
    {
        // Who is in a hurry doesn't also come as planned.
        Pembo.Object.StopMoves();
        Pembo.Object.Move(Anchored.X, 0, EntrySeconds).Delay(after).Ease(Ease.Linear).OnStart(() =>
        {
            PemboIsOutSideScreen = false;
            Pembo.Acts(["Room_Game/P1_N_Entry_Left", .. acts]);
        });
    }

    IEnumerator Dance()
    {
        yield return Zibbo.Acts("Room_Game/Friends/Zb_N_Hey Friends Lets dance");
        ZibboRoomRewamp.Voice.Play(DanceLoopSound, then: DanceLoopSound);
        var (name, steps) = dances[dance++ % dances.Length];
        // The first dance begins with Room_Game/Dance/Dance_HipMove_P, followed by
        // Room_Game/Dance/Dance_HipMove twice. All get the same list at the same moment, which
        // keeps them in step, and Zibbo's last animation ends the dance for everyone.
        var animations = Array.ConvertAll(steps, step => $"Room_Game/Dance/{name}{step}");
        foreach (var friend in Others) friend.Acts(animations);
        yield return Zibbo.Acts(animations);
        ZibboRoomRewamp.Voice.Play(null);
    }
}
