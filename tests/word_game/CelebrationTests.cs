/*
 * Checks what is seen and heard between the last letter of a word and the moment Next may be
 * pressed. The tests drive a game from the home screen, spell a word and then wait for objects by
 * name or read the list of clips heard so far. Several of them clear that list halfway, so a wait
 * or a clear moved to another place changes which clips are compared. Some tests also look at what
 * the show leaves behind, on the stage and from one visit to the next.
 */
namespace Orlenta.Tests;

public class CelebrationTests
{
    readonly GameDriver game = GameDriver.AtHome();

    [Fact]
    public void Cubes_and_lotuses_send_the_letters_home_and_leave_nothing_behind()
    {
        game.Play(Mode.Learning);
        game.Spell();
        var lastLetter = game.World.GameTime;
        game.WaitFor("funtime/N");
        Assert.Equal(["c", "a", "t"], [game.TextOf("funtime/F"), game.TextOf("funtime/U"), game.TextOf("funtime/N")]);
        Assert.False(Gameplay.Instance.CloseButton.On);

        // Emptied once the third cube letter is up, so the clips compared below are only those
        // that follow it.
        game.Heard.Clear();
        game.WaitForNext();
        Assert.Equal(15.6, game.World.GameTime - lastLetter, tolerance: 0.3);
        // The text after the last hyphen tells the pads apart, and comparing a sequence also
        // checks that they sound from low to high, once each.
        Assert.Equal(["low", "middle", "high"],
            game.Heard.Where(clip => clip.Contains("lily-pad")).Select(clip => clip.Split('-')[^1]));
        Assert.Equal("ccc aaa ttt cat cat", game.Spoken());
        Assert.Empty(game["Celebration"].Children);
        Assert.True(DolphinClapAnimation.Instance.IsOut);
        Assert.True(Gameplay.Instance.CloseButton.On);
    }

    [Fact]
    public void No_letter_of_the_show_is_mirrored_or_stands_on_its_head()
    {
        game.Play(Mode.Learning);
        game.Spell();
        // Looks at the stage every 0.1 seconds until the buttons are ready, which covers the whole
        // show and not just its end.
        for (; !Gameplay.Instance.Buttons.AreReady; game.Wait(0.1))
            foreach (var shown in new DrawOrder().Of(game.World))
                Assert.True(shown.Graphic is not Text || shown.ToWindow is { M11: > 0, M22: > 0 });
    }

    [Fact]
    public void The_frog_has_every_second_word_also_across_visits()
    {
        game.Play(Mode.Learning);
        game.Spell();
        game.WaitFor("lotusparent1/Leaf/Flower");
        // The turn must outlast a visit: the first word brings the lotus, the second the frog and
        // the third the lotus again, with the game left in between.
        game.LeaveGame();

        game.Play(Mode.Learning);
        game.Spell();
        game.WaitFor("FrogSpine");
        Assert.False(game.Shows("Flower"));
        game.Heard.Clear();
        game.WaitForNext();
        Assert.Equal("ccc aaa ttt cat cat", game.Spoken());
        Assert.Empty(game["Celebration"].Children);
        game.LeaveGame();

        game.Play(Mode.Learning);
        game.Spell();
        game.WaitFor("lotusparent1/Leaf/Flower");
    }

    [Fact]
    public void Without_the_repeat_there_are_no_cubes_and_the_pads_come_sooner()
    {
        game.Child[ChildSetting.IsPlayLetSayAgain] = false;
        game.Play(Mode.Learning);
        game.Spell();
        Assert.Equal(1.8, game.WaitFor("lotusparent1"), tolerance: 0.1);
        Assert.False(game.Shows("funtime"));
    }

    [Fact]
    public void One_piece_of_music_plays_at_a_time()
    {
        string[] pieces = ["quiet-play", "party-begins", "party", "party-ends", "break", "quiet-play-flute"];
        game.Play(Mode.Learning);
        game.Spell();
        game.PressNext();
        game.WaitForWord();
        // Filtering keeps the order and the repeats of what was heard, so a piece that starts
        // twice or too early fails here.
        Assert.Equal(pieces, game.Heard.Select(Path.GetFileName).Where(pieces.Contains));
        Assert.Equal(["quiet-play-flute"], game.World.Sound.Audible.Select(clip => clip.Name).Where(pieces.Contains));
    }

    [Fact]
    public void The_bird_comes_for_the_first_traced_letter_and_leaves_at_the_second()
    {
        game.Play(Mode.Tracing);
        game.Drop(game.Board.Boxes[0].Letter, 0);
        game.Wait(4);
        Assert.Equal(game.Board.Perch.StagePlace, game["Bird/Body"].StagePlace);
        game.Drop(game.Board.Boxes[1].Letter, 1);
        game.Wait(3);
        Assert.False(game.Shows("Bird/Body"));
        Assert.DoesNotContain(game.World.Sound.Audible, clip => clip.Name == "wing-beats");
    }
}
