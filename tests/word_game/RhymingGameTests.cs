/*
 * Plays the rhyming game through a GameDriver, from the way in to the way out, and checks what is
 * heard, shown and counted. Most tests call Start, which enters the mode from home and waits for
 * the bubbles, then tap single bubbles or let FindRhymes solve the question. Bubbles, Wrong and
 * Rhymes read the panel anew at each use, so a test that compares two questions has to copy the
 * earlier values first. The waits return the seconds they took, which is how the timing is
 * measured.
 */
namespace Orlenta.Tests;

public class RhymingGameTests
{
    const string Instruction = "Voice/zibbo/tap-the-words-that-rhyme-with", Encouragement = "Voice/zibbo/you-can-do-it-2";
    const string Hand = "HandHelpContainer";

    /// <summary>
    /// With these two entries stored the child counts as a returning one, and no hand leads to the
    /// first rhymes. xUnit builds a new instance for each test, so the tests share no game; some
    /// replace this one with another start.
    /// </summary>
    GameDriver game = GameDriver.AtHome(null, ("RhymingWordsFirstLaunch", 1), ("IsKeyboardHelpShown", 1));

    WordBubble[] Bubbles => game.Rhymes.Panel.Bubbles;
    WordBubble Wrong => Bubbles.First(bubble => !Rhymes(bubble));

    [Fact]
    public void The_chooser_opens_it_and_the_slider_leads_home()
    {
        game = HomeSteps.Ready();
        game.OpenChooser();
        game.Press("Btn_RhymingWords");
        game.WaitUntil(() => game.IsInGame);
        game.WaitUntil(() => game.Heard.Contains(Instruction));
        Assert.Equal(Bubbles.Select(bubble => bubble.Word).Prepend(game.Rhymes.Word), game.Texts);
        // Counted from the moment the instruction is heard, since the wait before this one ended
        // there.
        Assert.Equal(2.2, game.WaitUntil(() => game.Heard.Contains(ClipOf(game.Rhymes.Word))), tolerance: 0.05);

        game.SlideClose();
        game.WaitUntil(() => Main_menu.IsShowing, atMost: 1.5);
    }

    [Fact]
    public void Zibbo_greets_the_next_question_also_when_he_comes_by_dolphin()
    {
        game.StartMode(Mode.RhymingWords);
        game.FindRhymes();
        game.PressNext();
        game.WaitUntil(() => game.LionMove == "Showing_Alphabets", atMost: 5);
    }

    [Fact]
    public void A_wrong_bubble_stays_a_right_one_is_found_once_and_a_hasty_tap_is_ignored()
    {
        Start();
        game.Tap(Wrong);
        Assert.Equal("Duck", game.Rhymes.Pig.Current!.Name);
        game.Tap(Wrong);
        var right = game.Rhymes.NextRhyme!;
        // Press comes right after the tap on the wrong bubble and is too early to count. The two
        // wobbles below belong to the two wrong taps.
        game.Press(right.Object);
        Assert.False(right.IsFound);
        Assert.Equal(2, game.Heard.Count(clip => clip == "Sound/water/bubble-wobbles"));

        game.Tap(right);
        game.Tap(right);
        Assert.Equal([right], Bubbles.Where(bubble => bubble.IsFound));
        // The second tap on a found bubble must neither speak its word nor add a mark again.
        Assert.Single(game.Heard, ClipOf(right.Word));
        Assert.Single(game.Pictures, "bubble-right");
    }

    [Theory]
    [InlineData(3, "-215 0, 0 0, 215 0")]
    [InlineData(4, "-258 0, -64 0, 130 0, 324 0")]
    [InlineData(5, "-215 105, 0 105, 215 105, -107.5 -105, 107.5 -105")]
    public void The_found_ones_line_up_and_pop_with_their_words_before_Next_comes(int count, string places)
    {
        // The number of rhymes varies from question to question, so the game is left and started
        // again until one has the wanted count. Leaving comes before each new Start, which needs
        // the game to be at home.
        for (Start(); Bubbles.Count(Rhymes) != count; Start()) game.LeaveGame();
        game.FindRhymes();
        // Drops the words spoken while the bubbles were being found, so that Said below holds only
        // what comes with the popping.
        game.Heard.Clear();
        game.Wait(2.2);
        var left = Array.FindAll(Bubbles, bubble => bubble.IsOn);
        Assert.Equal(places.Split(", ").Select(Values.Pair), left.Select(bubble => bubble.Object.Place));
        Assert.False(Gameplay.Instance.CloseButton.On);

        game.WaitForNext();
        var words = left.Select(bubble => ClipOf(bubble.Word));
        Assert.Equal([.. words, "Voice/zibbo/you-did-it", "Voice/zibbo/hooray-for-you"], Said());
        // Joined on both sides, so that it does not matter into how many texts a word is split.
        Assert.Equal(string.Concat(left.Select(bubble => bubble.Word)), string.Concat(game.Texts));
        Assert.True(Gameplay.Instance.CloseButton.On);
        Assert.False(game.Shows("Btn_Reload"));
    }

    // After a short word and after a long one.
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void Zibbo_ends_his_praise_before_he_cheers(int seed)
    {
        game = GameDriver.AtHome(new WorldSetup { Seed = seed }, ("RhymingWordsFirstLaunch", 1));
        var recorder = new Recorder();
        game.World.Sound.Speaker = recorder;
        Start();
        game.FindRhymes();
        game.WaitForNext();
        // The last volume set for the praise must still be full, so it was not faded out for the
        // cheer. Single also fails if the praise is played twice.
        Assert.Equal(1, recorder.Sounds.Single(sound => sound.Clip.Name == "you-did-it").Volumes.Last());
    }

    [Fact]
    public void Questions_earn_rewards_and_the_total_but_no_report_and_each_begins_clean()
    {
        game.Child[ChildSetting.GenerateReport] = true;
        Start();
        // Copied before the first question, as the bubbles move when they line up and must be back
        // here for the ninth.
        var places = Array.ConvertAll(Bubbles, bubble => bubble.Object.Place);
        List<string> asked = [], rewards = [];
        while (asked.Count < RewardSequence.WordsInCycle)
        {
            asked.Add(game.FindRhymes());
            Assert.Equal(WordMedia.Picture(asked[^1]), game.Rhymes.Cloud.Picture.Picture);
            game.PressNext();
            // A reward is due only after each second word; otherwise the next question is already
            // coming and there is nothing to pass.
            if (RewardSequence.Instance.Current is not { } reward) continue;
            rewards.Add($"{asked.Count} {reward.GetType().Name}");
            game.PassReward();
        }
        game.WaitForBubbles();
        game.Wait(1);

        Assert.Equal(["2 GoodJob", "4 StickerReward", "6 GiftBox", "8 Parade"], rewards);
        Assert.Distinct(asked);
        Assert.Equal((8, 0), (game.Child[ChildScore.FinalScore], BarFilling.Instance.Step));
        Assert.Empty(game.Child.Report);
        Assert.Equal(places, Bubbles.Select(bubble => bubble.Object.Place));
        // The asked word and its eight bubbles.
        Assert.Equal(9, game.Texts.Count);
        Assert.DoesNotContain("bubble-right", game.Pictures);
        Assert.False(game.Shows("confetti"));
    }

    [Fact]
    public void After_a_parade_a_bubble_answers_as_soon_as_it_has_come()
    {
        Start();
        // Counts seven of the eight words without playing them, so the one question solved below
        // is the eighth and brings the parade.
        for (var word = 1; word < RewardSequence.WordsInCycle; word++) RewardSequence.Instance.CountWord();
        game.FindRhymes();
        game.PressNext();
        game.PassReward();
        game.WaitForBubbles();
        var bubble = game.Rhymes.NextRhyme!;
        // Pressed without any further wait, so a bubble that is still locked after the parade
        // would fail here.
        game.Press(bubble.Object);
        Assert.True(bubble.IsFound);
    }

    [Fact]
    public void The_same_word_can_be_asked_again_with_other_bubbles()
    {
        Start();
        var (word, choices) = (game.Rhymes.Word, Array.ConvertAll(Bubbles, bubble => bubble.Word));
        game.Tap(game.Rhymes.NextRhyme!);
        game.Rhymes.ReloadRhymingWords();
        // The old bubbles have to be gone first, or the wait for bubbles could be met by them and
        // the old words compared with themselves.
        game.WaitUntil(() => !Bubbles.Any(bubble => bubble.IsOn), atMost: 1);
        game.WaitForBubbles();
        Assert.NotEqual(choices, Bubbles.Select(bubble => bubble.Word));
        Assert.Equal(word, game.FindRhymes());
        game.WaitForNext();
    }

    [Fact]
    public void Capitals_are_shown_judged_and_spoken()
    {
        game.Child[ChildSetting.HasCapitalLetters] = true;
        Start();
        Assert.All(game.Texts, text => Assert.Matches("^[A-Z]{3}$", text));
        game.FindRhymes();
        // FindRhymes taps only the right ones, so a clip is heard for each rhyme and for no other
        // bubble.
        Assert.All(Bubbles, bubble => Assert.Equal(Rhymes(bubble), game.Heard.Contains(ClipOf(bubble.Word))));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_quiet_child_hears_instruction_and_encouragement_in_turn_and_a_tap_starts_over(bool withHints)
    {
        game.Child[ChildSetting.Hint] = withHints;
        Start();
        game.Wait(12);
        Assert.False(game.Shows(Hand));
        game.Heard.Clear();
        // Long enough for two full turns of instruction, word and encouragement, and too short for
        // a third to begin.
        game.Wait(65);
        string[] inTurn = [Instruction, ClipOf(game.Rhymes.Word), Encouragement];
        Assert.Equal([.. inTurn, .. inTurn], Said());
        Assert.Equal(withHints, game.Shows(Hand));

        game.Tap(Wrong);
        game.Heard.Clear();
        // The tap sets the waiting back to its start: the instruction needs its full 17.5 seconds
        // again and the hand is gone, even with hints on.
        Assert.Equal(17.5, game.WaitUntil(() => game.Heard.Contains(Instruction)), tolerance: 0.1);
        Assert.False(game.Shows(Hand));
    }

    [Theory, InlineData(0.5), InlineData(2.7)]
    public void A_word_found_just_before_Zibbo_speaks_is_heard_out(double secondsAfterBubbles)
    {
        Start();
        game.Wait(secondsAfterBubbles);
        var found = game.Rhymes.NextRhyme!;
        game.Tap(found);
        game.Wait(0.4);
        // The found word must still be sounding 0.4 seconds after the tap. Zibbo's own word may
        // only be put off by it, not dropped, so it has to follow within 3.5 seconds.
        Assert.Contains(ClipOf(found.Word), game.World.Sound.Audible.Select(clip => clip.Path));
        game.WaitUntil(() => game.Heard.Contains(ClipOf(game.Rhymes.Word)), atMost: 3.5);
    }

    [Fact]
    public void On_the_first_visit_only_a_hand_leads_to_the_first_two_rhymes()
    {
        // Starts without the stored entries, so this is a first visit. Hints are switched off to
        // show that the hand comes regardless of them.
        game = GameDriver.AtHome();
        game.Child[ChildSetting.Hint] = false;
        game.StartMode(Mode.RhymingWords);
        Assert.Equal(6, game.WaitFor(Hand), tolerance: 0.1);
        for (var found = 0; found < 2; found++)
        {
            game.Wait(3);
            var next = game.Rhymes.NextRhyme!;
            // NextRhyme changes with each one found, so the hand has to travel to a new bubble in
            // each pass.
            game.WaitUntil(() => next.Object.StageBounds.Contains(game[Hand].StagePlace), atMost: 1.5);
            game.Tap(next);
        }
        game.Wait(6);
        Assert.False(game.Shows(Hand));

        // Only two rhymes were found and a question has at least three, so the first visit ends
        // unsolved. The hand must stay away all the same.
        game.LeaveGame();
        Start();
        game.Wait(8);
        Assert.False(game.Shows(Hand));
    }

    [Fact]
    public void The_keyboard_alone_solves_a_question_and_goes_on()
    {
        Start();
        // A fixed seed makes the walk the same in each run. The limit of 500 steps ends a walk
        // that gets nowhere, and the wait for Next then fails.
        var wandering = new Chance(1);
        for (var step = 0; game.Rhymes.NextRhyme != null && step < 500; step++)
        {
            game.Press(wandering.Pick([Key.Up, Key.Down, Key.Left, Key.Right]));
            if (!Bubbles.Any(bubble => bubble.Button.IsSelected && Rhymes(bubble))) continue;
            // Enter pressed too soon after the last answer would be ignored, like a hasty tap.
            game.WaitForGate();
            game.Press(Key.Enter);
        }
        game.WaitForNext();
        game.Wait(0.2);
        // No arrow key is pressed before this, so Next has to answer Enter by itself.
        game.Press(Key.Enter);
        Assert.Equal(1, game.Child[ChildScore.FinalScore]);
    }

    [Theory]
    [InlineData(2.5, false)]
    [InlineData(4.5, false)]
    [InlineData(1, true)]
    [InlineData(6, true)]
    public void Leaving_at_any_moment_ends_its_voices_and_gives_the_pond_its_shore_back(double after, bool isSolved)
    {
        game.StartMode(Mode.RhymingWords);
        if (isSolved) game.FindRhymes();
        game.Wait(after);
        game.Press(Key.Escape);
        // A second Escape during the way out must not disturb it.
        game.Press(Key.Escape);
        game.Heard.Clear();
        game.WaitUntil(() => !game.IsInGame, atMost: 2);
        Assert.Empty(Said());
        Assert.DoesNotContain("Sound/water/bubble-soap", game.Heard);

        // What a visit leaves behind shows only in the next game, so another mode is entered to
        // look at the pond and the reward bar.
        game.Play(Mode.Learning);
        Assert.Equal("pond-middle", Pond.Instance.Middle.Picture.Name);
        Assert.Equal(0, BarFilling.Instance.Step);
    }

    [Fact]
    public void Without_a_family_of_five_words_the_child_can_still_leave()
    {
        var stored = XmlToClass.xmlToClass<allCVCWords>("CVCWords.xml", game.World.Files)!;
        // Takes out each line of more than three words, which leaves no family large enough for a
        // question. The game is then restarted so that it reads the changed file.
        stored.lstOfAllCVCWords.RemoveAll(line => line.LstOfCVCWordDetail.Count > 3);
        XmlToClass.ClassToXml(stored, "CVCWords.xml", game.World.Files);
        game = game.Restart();
        game.StartMode(Mode.RhymingWords);
        game.Wait(8);
        Assert.Empty(game.Texts);
        game.SlideClose();
        game.WaitUntil(() => !game.IsInGame, atMost: 2);
    }

    static string ClipOf(string word) => WordMedia.Word(word)!.Path;

    /// <summary>
    /// Words rhyme when all after the first letter is equal, as "at" in cat and hat. The comparison
    /// minds case, which works because the asked word and the bubbles are shown in the same case.
    /// </summary>
    bool Rhymes(WordBubble bubble) => bubble.Word[1..] == game.Rhymes.Word[1..];

    /// <summary>
    /// Speech only, in the order heard; water sounds and other effects are left out.
    /// </summary>
    IEnumerable<string> Said() => game.Heard.Where(clip => clip.StartsWith("Voice/") || clip.Contains("WordSound"));

    void Start()
    {
        game.StartMode(Mode.RhymingWords);
        game.WaitForBubbles();
    }
}
