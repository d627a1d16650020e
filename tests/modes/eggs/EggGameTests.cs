/*
 * Plays the egg-and-dino game through a simulated app and checks what a child would hear and see:
 * which words are asked for, how right and wrong pieces answer, when help comes, and what is left
 * behind on leaving. xUnit builds a new instance for each test case, so the game field is a fresh
 * start at home each time. Tests open a mode, wait until pieces take taps, then open or mistap one
 * and read back clips, scene objects and stored child values. One theory skips the app and draws
 * runs straight from WordsToFind.
 */
namespace Orlenta.Tests;

public class EggGameTests
{
    const string Words = "Sound/Orlenta/WordSound/";

    readonly GameDriver game = GameDriver.AtHome(null, ("IsKeyboardHelpShown", 1));

    EggAndDinoMode_GamePlay Visit => game.Eggs;
    /// <summary>
    /// Lists word clips in the order heard, cut to the bare lower-case word, so
    /// "Sound/Orlenta/WordSound/CAT" becomes "cat". It covers what has gathered in Heard, so a test
    /// that wants one visit must clear Heard first.
    /// </summary>
    string[] Spoken => [.. game.Heard.Where(clip => clip.StartsWith(Words)).Select(clip => clip[Words.Length..].ToLower())];
    string[] Shown => [.. Visit.Pieces.Object.Below<WordPiece>().Select(piece => piece.WordName.Value)];

    /// <summary>
    /// The first visit is left after one word, so the second must begin again with cat. The visit
    /// counter is still 0 while cat and dog are asked for and is already 1 when hat's pieces are
    /// ready, before hat is opened.
    /// </summary>
    [Fact]
    public void The_very_first_run_asks_for_cat_dog_and_hat_and_only_its_last_word_makes_it_known()
    {
        game.StartMode(Mode.EggAndDino);
        Assert.Equal("cat", game.OpenPiece());
        Assert.Equal(["cat", "dog", "hat"], Shown.Order());
        Assert.Equal("DinoParent", Visit.Pieces.Creature);
        game.WaitForPieces();
        game.LeaveGame();

        game.WaitForGate();
        game.Heard.Clear();
        game.StartMode(Mode.EggAndDino);
        var creatures = new HashSet<string>();
        foreach (var (i, word) in ((string[])["cat", "dog", "hat"]).Index())
        {
            game.WaitForPieces();
            // Just the dot at the index of the current word may be enabled; the others are scaled
            // to zero.
            var dots = Visit.pagingContainer.Children;
            Assert.Equal([dots[i]], dots.Where(dot => dot["Enable"].Scale.X > 0));
            Assert.Equal(word == "hat" ? 1 : 0, game.Child[ChildPreference.EggAndDinoVisits]);
            Assert.Equal(word, game.OpenPiece());
            // Add returns false for a role already in the set, so this fails when two words of a
            // run hatch the same creature.
            Assert.True(creatures.Add(Visit.Pieces.Answer.Creature.Role));
        }
        game.WaitForNext();
        Assert.Equal(["cat", "cat", "dog", "dog", "hat", "hat"], Spoken);
        Assert.All((string[])["lets-find-the-word", "hatched-first", "hatched-second"],
            once => Assert.Single(game.Heard, clip => clip.EndsWith(once)));
        Assert.Empty(game.Child.Report);
        Assert.Equal(0, game.Child[ChildScore.FinalScore]);
    }

    /// <summary>
    /// Both ways must end in exactly one new run: five quick presses on Next, or no press at all
    /// and a wait until the game goes on by itself.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Next_however_often_it_is_pressed_or_a_long_rest_brings_one_new_run(bool presses)
    {
        game.StartMode(Mode.EggAndDino);
        FinishRun();
        if (presses)
        {
            // The point is kept before the first press, so that the later presses hit the same
            // spot even when the button has gone.
            var next = game["Btn_Next"].StagePlace + new Vector2(0, 50);
            for (var press = 0; press < 5; press++) game.PressAt(next);
        }
        game.WaitUntil(() => game.World.All<PieceSet>().Count() == 0);
        // Seventy looks a tenth of a second apart watch seven seconds, in which a second PieceSet
        // from a surplus press would show up.
        for (var moment = 0; moment < 70; moment++)
        {
            game.Wait(0.1);
            Assert.InRange(game.World.All<PieceSet>().Count(), 0, 1);
        }
        Assert.True(Visit.TakesTaps && !game.Shows("Btn_Next"));
        FinishRun();
    }

    [Fact]
    public void After_a_run_the_keys_find_Next()
    {
        game.StartMode(Mode.EggAndDino);
        FinishRun();
        Assert.Equal("Btn_Next", game.Keys(Key.Tab));
    }

    [Fact]
    public void A_wrong_piece_wobbles_and_then_the_child_tries_again()
    {
        game.StartMode(Mode.EggAndDino);
        game.TapWrongPiece();
        Assert.Equal("Wrong", Visit.MotherDino.Current!.Name);
        // This press on the right piece comes while the wrong one still wobbles and must have no
        // effect. Pieces take taps again after about one second, and only then does the same piece
        // count as right.
        game.Press(Visit.Pieces.Answer.Object);
        Assert.True(game.HasHeard("piece-wobbles") && !game.HasHeard("piece-right"));
        Assert.Equal(1, game.WaitForPieces(), tolerance: 0.1);
        game.OpenPiece();
        Assert.True(game.HasHeard("piece-right"));
    }

    [Fact]
    public void Without_sound_the_pieces_still_come_whole_before_one_opens()
    {
        game.Child[ChildSetting.LetterSound] = game.Child[ChildSetting.BackgroundSound] = false;
        game.Heard.Clear();
        game.StartMode(Mode.EggAndDino);
        for (var word = 0; word < 3; word++)
        {
            game.WaitUntil(() => game.World.All<WordPiece>().Any(piece => piece.Object.IsOn));
            // Taps rain on the answer while the game refuses them. When TakesTaps turns true the
            // pieces must already be at full size, within 0.99 to 1.04, so no early tap may open
            // one that is still growing.
            while (!Visit.TakesTaps)
            {
                game.PressAt(Visit.Pieces.Answer.Object.StageBounds.Middle);
                game.Wait(0.05);
            }
            Assert.All(Visit.Pieces.Object.Below<WordPiece>(), piece => Assert.InRange(piece.Body.Scale.X, 0.99f, 1.04f));
            game.OpenPiece();
            game.Wait(4.5);
        }
        game.WaitForNext();
        Assert.Empty(game.Heard);
    }

    /// <summary>
    /// With hints off, 16 seconds pass the 15-second limit without a hand, and the child isn't
    /// marked as knowing the game. That is why the next visit, with hints on, still counts as the
    /// first and shows the hand within 0.1 seconds.
    /// </summary>
    [Fact]
    public void The_hand_shows_the_right_piece_at_once_the_first_time_and_later_to_a_child_who_waits()
    {
        game.Child[ChildSetting.Hint] = false;
        game.StartMode(Mode.EggAndDino);
        game.WaitForPieces();
        game.Wait(16);
        Assert.False(game.Shows("handhelp_idle") || game.Child[ChildPreference.KnowsEggAndDino]);
        game.LeaveGame();

        game.Child[ChildSetting.Hint] = true;
        game.WaitForGate();
        game.StartMode(Mode.EggAndDino);
        game.WaitForPieces();
        Assert.InRange(game.WaitFor("handhelp_idle"), 0, 0.1);
        Assert.True(game.Child[ChildPreference.KnowsEggAndDino]);
        game.TapWrongPiece();
        game.Wait(0.5);
        Assert.False(game.Shows("handhelp_idle"));
        game.WaitForPieces();
        Assert.Equal(15, game.WaitFor("handhelp_idle"), tolerance: 0.1);
    }

    [Fact]
    public void Words_have_the_childs_vowels_and_stand_in_her_letter_style()
    {
        (game.Child[ChildSetting.HasCapitalLetters], game.Child[ChildPreference.SelectedVowels]) = (true, "u");
        game.StartMode(Mode.EggAndDino);
        game.WaitForPieces();
        Assert.All(Shown, word => Assert.Matches("^[A-Z]U[A-Z]$", word));
    }

    /// <summary>
    /// Ten visits of growing length, 2.5, 6.6, 10.7 and so on up to 39.4 seconds, cut the game off
    /// at different points. After each, two seconds at home must bring no late word, piece or egg
    /// clip.
    /// </summary>
    [Fact]
    public void It_can_be_left_at_any_second_and_leaves_Zibbo_where_he_belongs()
    {
        game.StartMode(Mode.Learning);
        var home = game["Lion"].StagePlace;
        game.LeaveGame();
        for (var second = 2.5f; second < 40; second += 4.1f)
        {
            game.WaitForGate();
            game.StartMode(Mode.EggAndDino);
            for (var moment = 0f; moment < second; moment += 0.25f)
            {
                if (Visit.TakesTaps) game.OpenPiece();
                game.Wait(0.25);
            }
            game.LeaveGame();
            game.Heard.Clear();
            game.Wait(2);
            Assert.Equal("BackGround", game.TopScreen);
            Assert.DoesNotContain(game.Heard, clip => clip.StartsWith(Words) || clip.Contains("piece") || clip.Contains("egg"));
        }
        game.StartMode(Mode.Learning);
        Assert.Equal(home, game["Lion"].StagePlace);
    }

    /// <summary>
    /// A "?" accepts whatever word is drawn there. In the second row dog is missing, so only cat is
    /// fixed, although hat is in the list. Twenty seeds are tried because one lucky draw would
    /// prove little.
    /// </summary>
    [Theory]
    [InlineData("cat dog hat pen", "cat dog hat")]
    [InlineData("cat hat pen lid", "cat ? ?")]
    [InlineData("pen lid mug red", "? ? ?")]
    public void A_run_asks_for_the_first_words_that_the_chosen_vowels_have(string all, string expected)
    {
        for (var seed = 0; seed < 20; seed++)
        {
            var words = new WordsToFind(all.Split(' '), new Chance(seed));
            var run = words.DrawRun(3, isFirstPlay: true);
            Assert.Distinct(run);
            Assert.All(run.Zip(expected.Split(' ')), pair => Assert.True(pair.Second == "?" || pair.First == pair.Second));
            // Adding the answer to the drawn others before the check also proves that no wrong
            // piece carries the answer itself.
            foreach (var word in run) Assert.Distinct(words.DrawOthers(word, amongFirst: true).Append(word));
        }
    }

    void FinishRun()
    {
        for (var word = 0; word < 3; word++) game.OpenPiece();
        game.WaitForNext();
    }
}
