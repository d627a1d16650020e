/*
 * Plays the balloon game through GameDriver and checks how balloons rise, burst and share the
 * window, how a level ends and what the lion does meanwhile. Playing starts the mode directly, and
 * KnowsBalloons decides whether a hand gives a lesson first. Balloons reads the stream's current
 * list, in which later ones lie in front. Popping enough right ones ends a level: the rest burst
 * or float off, a board lists the words, and PressNext leads on to another ending. Stage places
 * count from the middle, with Y growing upward.
 */
namespace Orlenta.Tests;

public class BalloonTests
{
    static GameDriver Playing(bool isNewChild = false, int seed = 0)
    {
        var game = GameDriver.InMainScene(new WorldSetup { Seed = seed });
        game.Child[ChildPreference.KnowsBalloons] = !isNewChild;
        game.StartMode(Mode.Bubble);
        return game;
    }

    static IReadOnlyList<BalloonExplosion> Balloons(GameDriver game) => game.Balloons.Stream.Balloons;

    static BalloonExplosion WrongBalloon(GameDriver game)
    {
        // Balloons rise from below, so the limit on Y skips those that have only just come. The
        // same test then finds the balloon that ended the wait, as no game time passes in between.
        bool IsWrong(BalloonExplosion balloon) =>
            !balloon.IsDone && !game.Balloons.RightBalloons.Contains(balloon) && balloon.Object.Place.Y > -150;
        game.WaitUntil(() => Balloons(game).Any(IsWrong));
        return Balloons(game).First(IsWrong);
    }

    [Fact]
    public void For_a_new_child_all_balloons_stop_and_a_hand_taps_a_right_one()
    {
        var game = Playing(isNewChild: true);
        game.WaitFor("handhelp", atMost: 40);
        var shown = Balloons(game)[0];
        var places = Balloons(game).Select(balloon => balloon.Object.Place).ToList();
        // The balloons shown may all be right ones; then wrong stays null, the stray press is left
        // out and the later check on it passes.
        var wrong = Balloons(game).FirstOrDefault(balloon => !game.Balloons.RightBalloons.Contains(balloon));
        if (wrong != null) game.PressAt(wrong.Object.StagePlace);
        game.Wait(3);
        Assert.Equal(places, Balloons(game).Select(balloon => balloon.Object.Place));
        Assert.True(game.Balloons.RightBalloons.Contains(shown) && wrong?.IsDone != true);

        game.Press(shown.Object);
        game.Wait(1);
        Assert.True(game.Child[ChildPreference.KnowsBalloons] && !game.Shows("handhelp"));
        // The tapped balloon was at index 0, so the one there now is taken to be the former index
        // 1; its higher Y shows that the stream moves again.
        Assert.True(Balloons(game)[0].Object.Place.Y > places[1].Y);
    }

    [Fact]
    public void Above_the_clouds_a_certificate_brings_neither_islet_nor_shadow()
    {
        var game = Playing();
        // One short of the full count, so that the single level played next completes the
        // certificate and opens its popup.
        game.Child.UpdateCertificate(10, Certificates.maxCount - 1, isEarned: false);
        game.FinishBalloons();
        game.PressNext();
        game.WaitFor("CertificateGetPopup", atMost: 1);
        Assert.Equal((false, false), (game.Shows("Islet"), game.Shows("Obbi/Shadow")));
    }

    [Fact]
    public void Eight_to_ten_right_ones_end_a_level_that_reads_them_out_and_counts_for_the_certificate()
    {
        // Starts games with seeds from 0 to 19 in turn and keeps the first whose ending has fewer
        // than eight words. As at least eight are popped, some word must then come twice, which
        // makes the checks on distinct words count.
        var game = Enumerable.Range(0, 20).Select(seed => Playing(seed: seed)).First(BringsWordsAgain);
        // Called only to empty the record: Spoken returns what was said since it was last asked,
        // and earlier words would spoil the comparison below.
        game.Spoken();
        var popped = game.FinishBalloons();
        Assert.InRange(popped.Count, 8, 11);
        Assert.Equal(string.Join(' ', popped), game.Spoken());
        var ring = game.Balloons.Ring;
        game.Wait(0.6);
        Assert.Equal((0.41f, "-" + popped[0][1..]), (ring.Fill_Image.Fill, ring.WordTypeTxt.Value));
        // Those near the upper edge float off before their turn to burst.
        var left = Balloons(game).Count(balloon => balloon.IsInView && balloon.Object.Place.Y < 100);
        game.WaitFor("Board/LetterBox/Word_0");
        // At least that many, since balloons above the limit may still burst in time.
        Assert.True(game.Heard.Count(clip => clip.EndsWith("balloon-pop-dull")) >= left);
        Assert.Empty(Balloons(game));
        game.Heard.Clear();
        game.WaitForNext();
        // Board and reading give each word once, in the order of first popping: cat, hat, cat
        // would become cat, hat.
        var distinct = popped.Distinct().ToList();
        Assert.Equal(distinct, distinct.Select((_, i) => game.TextOf($"Word_{i}/Txt")));
        Assert.Contains($"You popped the -{game.Balloons.Ending} words!", game.Texts);
        Assert.Equal(string.Join(' ', distinct), game.Spoken());
        Assert.Equal(1, CertificatesManager.Instance.getCertificateCompleteCount(10));
        Assert.Equal(0, RewardSequence.Instance.CelebrationScore);
        Assert.True(LionAnimationGameplay.Instance.Object.StagePlace.X > -game.World.StageSize.X / 2);

        // Taken from a popped word before PressNext, because Balloons.Ending changes with the next
        // level.
        var ending = popped[0][1..];
        game.PressNext();
        game.WaitUntil(() => game.LionMove == "Fan_On_Head_Step_1", atMost: 1);
        game.WaitUntil(() => Balloons(game).Count > 0);
        Assert.Equal((0, "-" + game.Balloons.Ending), (ring.Fill_Image.Fill, ring.WordTypeTxt.Value));
        Assert.NotEqual(ending, game.PopBalloon()[1..]);
        Assert.Null(RewardSequence.Instance.Current);
        game.FinishBalloons();
        game.WaitForNext();
        Assert.DoesNotContain(game.Texts, distinct.Contains);

        // Fewer words end like that than fill the ring.
        static bool BringsWordsAgain(GameDriver game)
        {
            game.WaitUntil(() => Balloons(game).Count > 0);
            return CVCWordsController.Instance.getAllWordsLst().Count(entry => entry.word.EndsWith(game.Balloons.Ending)) < 8;
        }
    }

    [Fact]
    public void Three_right_ones_that_float_off_bring_Zibbo_and_the_instruction()
    {
        var game = Playing();
        game.PopBalloon();
        game.Heard.Clear();
        var missed = 0;
        // Counts only lost balloons with the asked ending, so wrong ones that float off must not
        // bring the instruction any sooner.
        game.Balloons.Stream.Gone += balloon => missed += balloon.WordName.EndsWith(game.Balloons.Ending) ? 1 : 0;
        game.WaitUntil(() => game.HasHeard("pop-the-words-with"), atMost: 90);
        Assert.Equal((3, "Entry_Pointing"), (missed, game.LionMove));
    }

    [Fact]
    public void The_next_one_waits_for_a_free_place()
    {
        var game = Playing();
        game.WaitUntil(() => Balloons(game).Count == 1);
        // Stopping and resuming the stream seven times within 0.7 seconds must not put two
        // balloons at one X. The count still has to reach 8 afterwards, so a balloon without a
        // free place is delayed, not lost.
        for (var i = 0; i < 7; i++)
        {
            game.Balloons.Stream.Hover();
            game.Balloons.Stream.GoOn();
            game.Wait(0.1);
        }
        var places = Balloons(game).Select(balloon => balloon.Object.Place.X).ToList();
        Assert.Equal(places.Distinct(), places);
        game.WaitUntil(() => Balloons(game).Count == 8, atMost: 8);
    }

    [Fact]
    public void None_covers_the_word_of_another_also_when_the_window_becomes_narrow()
    {
        var game = Playing();
        // Each window is watched for 100 looks of 0.2 seconds, 20 seconds in all, and balloons
        // already under way go through the resize.
        foreach (var window in (Vector2[])[new(1680, 720), new(1024, 768), new(1280, 720)])
        {
            game.Resize(window.X, window.Y);
            for (var look = 0; look < 100; look++)
            {
                game.Wait(0.2);
                foreach (var (i, balloon) in Balloons(game).Index())
                {
                    var word = Rect.Around(balloon.NumberText.Object.StageBounds.Middle, balloon.NumberText.PreferredSize);
                    // A tilted picture's bounds reach further than the balloon.
                    var inFront = Balloons(game).Skip(i + 1).FirstOrDefault(
                        later => later.Image.Object.StageBounds.Grown(-20).Overlaps(word));
                    Assert.True(inFront == null, $"\"{inFront?.WordName}\" covers \"{balloon.WordName}\" at {window}.");
                }
            }
        }
    }

    [Fact]
    public void A_wrong_one_shakes_rises_on_and_leaves_above_the_window()
    {
        var game = Playing();
        var wrong = WrongBalloon(game);
        game.WaitForGate();
        game.Press(wrong.Object);
        Assert.Equal((true, false), (game.HasHeard("balloon-pop-dull"), game.HasHeard("balloon-pop-chime")));
        game.WaitUntil(() => game.LionMove == "Entry_Smile");
        game.World.ScreenSize = new(1024, 768);
        var top = 0f;
        // Notes the height at each step until the balloon is destroyed. The check for that comes
        // first, so top keeps the last value from while it existed.
        game.WaitUntil(() =>
        {
            if (wrong.IsDestroyed) return true;
            top = wrong.Object.StageBounds.Y;
            return false;
        });
        Assert.True(top > game.World.StageSize.Y / 2);
    }

    [Fact]
    public void Who_still_leans_in_when_the_level_ends_slips_out_before_he_flies_in()
    {
        var game = Playing();
        game.FinishBalloons();
        // Cheer makes the lion lean in just as the level ends. The last X noted before his flying
        // move must lie more than 200 beyond the left edge.
        game.Balloons.Host.Cheer();
        game.WaitUntil(() => game.LionMove == "Entry_Thumbs_Up");
        var x = 0f;
        game.WaitUntil(() =>
        {
            if (game.LionMove == "Fan_On_Head_Step_1") return true;
            x = LionAnimationGameplay.Instance.Object.StagePlace.X;
            return false;
        });
        Assert.True(x < -game.World.StageSize.X / 2 - 200);
    }

    [Fact]
    public void After_the_clouds_Zibbo_stands_on_his_islet_as_before()
    {
        var game = GameDriver.AtHome();
        game.Play(Mode.LearnToSpellEasy);
        // Takes place, turn and shadow together, so the exact comparison at the end catches
        // whichever of them the balloon game leaves changed.
        static (Vector2, float, bool) Stand()
        {
            var lion = LionAnimationGameplay.Instance;
            return (lion.Object.StagePlace, lion.Object.Turn, lion.Rides.Shadow.Object.On);
        }

        var before = Stand();
        game.LeaveGame();
        game.WaitForGate();
        game.Press("Btn_Bubble");
        game.WaitUntil(() => game.IsInGame);
        for (var i = 0; i < 3; i++) game.PopBalloon();
        // Leaves in the middle of the cheer, so the lion has to get back to his stand from an
        // unfinished move.
        game.WaitUntil(() => game.LionMove == "Entry_Thumbs_Up");
        game.LeaveGame();
        game.WaitForGate();
        game.Press("Btn_Easy");
        game.WaitForWord();
        Assert.Equal(before, Stand());
    }
}
