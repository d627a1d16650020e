/*
 * Follows the friends' room and the family room: who is there, who speaks, and what a tap may
 * interrupt. What happens on entering depends on the seed, so some tests try several seeds and
 * keep a visit where the wanted scene occurs. They then let world time pass and read the collected
 * sounds and acts, which are emptied by reading. The order of waiting, taking and pressing
 * therefore decides which sounds an assertion gets to see.
 */
namespace Orlenta.Tests;

public class SideRoomTests
{
    [Fact]
    public void On_some_visits_the_bear_is_missing_and_is_called_in()
    {
        var missing = 0;
        for (var seed = 0; seed < 10; seed++)
        {
            var visit = new HouseVisit(seed);
            var pembo = visit.Game["FriendsRoom/PembosPlace/Pembo"];
            visit.GoTo("FriendsDoor");
            // An X of 0 is the bear's own place, so any other value right after entering means
            // that he is still away.
            if (pembo.Anchored.X == 0) continue;
            missing++;
            visit.Game.Resize(1024, 768);
            visit.Game.Wait(1);
            // The new window shape must not put him in his place ahead of time; he has to be still
            // on his way a second later and arrive only afterwards.
            Assert.NotEqual(0, pembo.Anchored.X);
            visit.Game.WaitUntil(() => pembo.Anchored.X == 0);
            Assert.Contains("this-is-wait-where-did-pembo-go", visit.TakeHeard());
        }
        // Both beginnings have to turn up among the ten seeds, so neither nearly none nor nearly
        // all may lack the bear.
        Assert.InRange(missing, 2, 8);
    }

    [Fact]
    public void The_bear_doesnt_tease_while_somebody_answers_who_was_tapped_before_he_came()
    {
        // The condition itself walks through the door, so the visit that First returns is already
        // in the room with the bear away. Later seeds are not even built, as the sequence is lazy.
        var visit = Enumerable.Range(0, 10).Select(seed => new HouseVisit(seed)).First(visit =>
        {
            visit.GoTo("FriendsDoor");
            return visit.Game["FriendsRoom/PembosPlace/Pembo"].Anchored.X != 0;
        });
        var game = visit.Game;
        game.WaitUntil(() => visit.Zibbo.Figure.Current!.Name.EndsWith("wait where did Pembo go"));
        game.Wait(2.4);
        visit.TakeHeard();
        // Fenna is tapped while the bear is still being looked for. Five seconds later he has
        // arrived, and the sounds since the tap must hold no tease.
        game.Press("Fenna/Tap");
        game.Wait(5);
        Assert.Equal(0, game["FriendsRoom/PembosPlace/Pembo"].Anchored.X);
        Assert.DoesNotContain("tease", visit.TakeHeard());
    }

    [Fact]
    public void A_friend_has_another_answer_to_each_tap_and_it_sounds_once()
    {
        var visit = new HouseVisit();
        visit.GoTo("FriendsDoor");
        // The numbers say how many taps in a row must give different clips: four taps on Obbi, for
        // instance, need four names without a repeat.
        foreach (var (friend, answers) in (Dictionary<string, int>)new() { ["Obbi"] = 4, ["Fenna"] = 5, ["Pembo"] = 6 })
            Assert.Distinct(Enumerable.Range(0, answers).Select(_ => AnswerOf(friend)));

        string AnswerOf(string friend)
        {
            visit.TakeHeard();
            visit.Game.Press($"{friend}/Tap");
            visit.Game.Wait(4);
            // Single also fails on silence or on a second clip, so four seconds must hold exactly
            // one sound.
            return Assert.Single(visit.TakeHeard());
        }
    }

    [Fact]
    public void Left_alone_the_friends_dance_three_dances_in_turn_and_then_everything_answers()
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        visit.GoTo("FriendsDoor");
        foreach (var dance in (string[])["Dance_HipMove", "Dance_Legs_Up_Penguin", "Jump_Dance"])
        {
            // A dance shows itself by the house no longer being free. The elephant is pressed in
            // the middle of it, and must not bring in an act of another name.
            game.WaitUntil(() => !visit.IsFree, atMost: 60);
            game.Press("Elephant");
            game.Wait(4);
            // Drops what began before the dance or in its first four seconds, so that the check
            // below sees only acts started from here until the house is free.
            visit.TakeActs();
            game.WaitUntil(() => visit.IsFree);
            Assert.All(visit.TakeActs(), act => Assert.StartsWith(dance, act));
        }
        visit.TakeHeard();
        game.WaitForGate();
        game.Press("Elephant");
        Assert.Contains("elephant", visit.TakeHeard());
        game.WaitForGate();
        game.Press("Obbi/Tap");
        Assert.Contains("im-obbi-dancing-makes-me-happy", visit.TakeHeard());
    }

    [Fact]
    public void Zibbo_presents_father_mother_and_baby_and_then_they_take_turns()
    {
        var visit = new HouseVisit();
        visit.GoTo("FamilyDoor");
        visit.Game.Wait(70);
        // Counting starts at the first clip that begins with "this", which passes over whatever
        // was heard on the way in. Raspberry and "tries" clips are left out because they may fall
        // between the lines; the rest must match in order and number.
        Assert.Equal(
            ["this-is-my-dad-he-is-very-brave", "meet-my-lovely-mom", "here-is-the-baby-always-giggling", "baby-giggle",
                "i-am-the-dad-i-love-exploring", "i-am-the-mom-and-i-love-my-family"],
            visit.TakeHeard().SkipWhile(clip => !clip.StartsWith("this"))
                .Where(clip => !clip.Contains("raspberry") && !clip.Contains("tries")));
    }

    [Fact]
    public void A_tap_breaks_the_introduction_off_and_whoever_speaks_is_heard_out()
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        visit.GoTo("FamilyDoor");
        game.Press("Father/Tap");
        // The father has just begun when the mother is tapped, so her tap is lost and not saved
        // up: her line is missing five seconds later, and comes only after the new tap below.
        game.Press("Mother/Tap");
        game.Wait(5);
        var heard = visit.TakeHeard();
        Assert.Contains("i-am-the-dad-i-love-exploring", heard);
        Assert.DoesNotContain("i-am-the-mom-and-i-love-my-family", heard);
        Assert.DoesNotContain("this-is-my-dad-he-is-very-brave", heard);
        game.Press("FamilyRoom/Mother/Tap");
        game.Wait(0.1);
        Assert.Contains("i-am-the-mom-and-i-love-my-family", visit.TakeHeard());
        game.Press("Cat/Tap");
        game.Wait(1);
        Assert.Contains(visit.TakeHeard(), clip => clip.StartsWith("cat-"));
    }

    [Fact]
    public void Zibbo_waves_before_he_presents_obbi_and_she_greets_after_his_words()
    {
        var began = 0.0;
        // Seeds are tried until the introduction of Obbi starts during the walk in. First stops
        // there, so began still belongs to the game that is returned.
        var game = Enumerable.Range(0, 20).Select(seed => new HouseVisit(seed)).First(visit =>
        {
            visit.Zibbo.Figure.Started += entry =>
            {
                if (entry.Name.EndsWith("This is Obbi the Rabbit")) began = visit.Game.World.GameTime;
            };
            visit.GoTo("FriendsDoor");
            return began > 0;
        }).Game;
        Assert.Equal(1.8, TimeOf("this-is-obbi-the-rabbit"), 0.1);
        // Her greeting is due 1.24 seconds after his words, 3.04 seconds after the entry began. It
        // has to be asked for second, since TimeOf only moves time forward.
        Assert.Equal(1.8 + 1.24, TimeOf("hi"), 0.1);

        double TimeOf(string clip)
        {
            // A clip that was already heard gets the present time, not its own, so this must be
            // called before the clip is due. The slash ties the name to the beginning of a file
            // name.
            game.WaitUntil(() => game.HasHeard("/" + clip), atMost: 5);
            return game.World.GameTime - began;
        }
    }

    [Theory]
    [InlineData("FriendsDoor", "FriendsWall/Hung/PhotoFrame", "that-was-a-fun-day-at-the-beach", "BeachPhoto")]
    [InlineData("FamilyDoor", "FamilyWall/Hung/PhotoFrame", "that-is-my-family-on-vacation", "VacationPhoto")]
    public void He_has_something_to_tell_about_the_first_photo_and_holds_it_up(string door, string photo, string words, string large)
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        visit.GoTo(door);
        game.Press("ZibboButton");
        game.Wait(1);
        // He is heard out first.
        game.Press(photo);
        game.Wait(3);
        game.Press(photo);
        game.Wait(1);
        Assert.Contains(words, visit.TakeHeard());
        // No tap goes through it to what hangs behind.
        Assert.Same(game[large], game.World.Interface.TopAt(game.World.ToWindow(game[large].StageBounds.Middle)));
        // The words belong to the first photo alone. With three photos, presses two and three must
        // be without them, and the fourth comes round to the first and brings them back.
        var photos = game[photo].Need<ChangeSpriteOnEvent>().lstofImages.Length;
        for (var other = 1; other < photos; other++)
        {
            game.Wait(4);
            game.Press(photo);
            game.Wait(1);
            Assert.DoesNotContain(words, visit.TakeHeard());
        }
        game.Wait(4);
        game.Press(photo);
        game.Wait(1);
        Assert.Contains(words, visit.TakeHeard());
    }

    [Fact]
    public void With_the_lamp_the_curtains_open_and_close()
    {
        var visit = new HouseVisit();
        var game = visit.Game;
        visit.GoTo("FamilyDoor");
        foreach (var isOn in (bool[])[true, false, true])
        {
            game.Press("LampAndWindow");
            game.Wait(1.1);
            // The lamp starts dark, so the first press lights it. Light and open curtain go
            // together, and the closed curtain is their opposite.
            Assert.Equal((isOn, isOn, !isOn), (game.Shows("LampAndWindow/Lamp/Lamp_main/Lamp_Image/Light"),
                game.Shows("LampAndWindow/Left/Open"), game.Shows("LampAndWindow/Right/Closed")));
        }
    }
}
