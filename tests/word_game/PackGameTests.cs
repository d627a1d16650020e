/*
 * Checks that a delivered pack can bring a whole game: its screen, objects, pictures, motions,
 * effects and sounds, mixed with things that ship. The test writes these files into a scratch
 * folder, starts the game with that folder as its delivery and opens the mode by presses. It then
 * checks one result for each kind of file, leaves again and starts a shipped mode to see that the
 * usual surroundings return.
 */
using static Orlenta.Tests.HomeSteps;

namespace Orlenta.Tests;

/// <summary>The least that a game can be: a frog that jumps for every word.</summary>
public sealed class SmallestGame : WordMode
{
    /// <summary>
    /// Both properties are filled from the attributes of the delivered screen: frog names a child
    /// object, and the dot stands for the object that carries the game itself.
    /// </summary>
    public Character Frog { get; set; } = null!;
    public Source Croak { get; set; } = null!;

    public override void NextWord()
    {
        Frog.Play("Jump", loop: true);
        Croak.Play();
        World.Effects.Take("frog_splash", Object);
    }
}

public sealed class PackGameTests : IDisposable
{
    /// <summary>
    /// A square of 40 by 40, used bare for the lily and inside a group with a pivot for the frog.
    /// </summary>
    const string Dot = """<path fill="#5BAA3C" d="M0 0 H40 V40 H0 Z" />""";

    readonly ScratchFolder delivery = new();

    public void Dispose() => delivery.Dispose();

    [Fact]
    public void A_game_finds_what_came_in_its_pack_and_what_ships()
    {
        Deliver("Prefab/UIScreens/CVCCWordsMode_GamePlay.xml", """
            <Object name="CVCCWordsMode_GamePlay" anchor="fill">
              <SmallestGame frog="Frog" croak="." surroundings="Zibbo" />
              <Source clip="Sound/frogs/croak" />
              <Object name="Frog"><Character role="Frog" /></Object>
              <Object name="Lily" use="Prefab/Frogs/Lily" at="200 0" />
              <Object name="Close" use="Prefab/Parts/CloseButton" at="400 200" />
            </Object>
            """);
        Deliver("Prefab/Frogs/Lily.xml", """
            <Object name="Lily"><Image picture="art/frogs/lily" /><Animator file="Animators/Frogs/Rise" /></Object>
            """);
        Deliver("Animators/Frogs/Rise.xml", """<Animator><State name="Up"><Keys of="y">0:50</Keys></State></Animator>""");
        Deliver("Effects/frog_splash.xml", """<Object name="frog_splash" use="Effects/Looks/Drops" />""");
        Deliver("art/frogs/lily.svg", Picture(Dot));
        Deliver("art/frogs/frog.svg", Picture($"""<g id="root" data-pivot="20 40">{Dot}</g>"""));
        // Both keys hold root.y at -30, so the check on the frog does not depend on the moment at
        // which it is made.
        Deliver("motions/frogs.xml", """
            <Motions><Motion name="jump" seconds="1"><At t="0" root.y="-30" /><At t="1" root.y="-30" /></Motion></Motions>
            """);
        // One row under the header ties the role and the move to a picture and to the motion
        // called jump in the file frogs; the last column is left empty.
        Deliver("motions/names.tsv", "role\tname\tpicture\tmotion\tmirror\nFrog\tJump\tart/frogs/frog\tfrogs/jump\t\n");
        Deliver("Sound/frogs/croak.ogg", "");
        // Writes a shipped sound over the empty file just delivered, so that the pack has a clip
        // that can really be played.
        File.Copy(Assets.Shipped.Find("Sound/touch/tap-soft", ".ogg")!, delivery["mode_cvccwords/Sound/frogs/croak.ogg"], true);

        var game = Ready(new WorldSetup { PackDelivery = delivery.Location });
        game.OpenChooser("Btn_CVCMode");
        game.Press("Btn_CVCCWords");
        game.WaitFor("CVCCWordsMode_GamePlay/frog_splash", atMost: 3);
        game.Wait(0.1);
        Assert.True(game.HasHeard("Sound/frogs/croak"));
        // The motion's -30 arrives as 15, half the amount with its sign turned.
        Assert.Equal(15, game["Frog"].Need<Character>().PlaceOf("root").Y);
        Assert.Equal("Up", game["Lily"].Need<Animator>().StateName);
        // Other pictures may be there too, but the lily comes from the pack and the close button
        // from what ships, so both sources must have been searched.
        Assert.Superset(new HashSet<string> { "lily", "button-close" }, game.Pictures.ToHashSet());
        Assert.True(game.Shows("Lion"));
        // The screen asks for Zibbo as its surroundings, which brings the lion and leaves the
        // water out.
        Assert.False(game.Shows("WaterParent"));

        game.Keys(Key.Escape, Key.Escape);
        game.WaitFor("CVCWordsMode");
        Assert.False(game.Shows("CVCCWordsMode_GamePlay"));

        game.WaitForGate();
        // Starting a mode that needs the water shows that the pack's choice of surroundings did
        // not stick.
        game.StartMode(Mode.LearnToSpellEasy);
        Assert.True(game.Shows("WaterParent"));
    }

    static string Picture(string content) => $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40">{content}</svg>""";

    void Deliver(string file, string content) => delivery.Put($"mode_cvccwords/{file}", content);
}
