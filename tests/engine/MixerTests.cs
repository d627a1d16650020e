/*
 * Plays clips in a world whose speaker is a recorder, and checks which sounds reach it, when they
 * begin and end and how loud they are. The constructor connects the recorder and makes one source;
 * a test plays on it, lets time pass and then reads recorder.Sounds. Places there are counted in
 * samples, so they are divided by Recorder.Rate to get seconds. Setting IsReady to false plays the
 * part of a sound card that is late or gone. Other tests judge the spoken lines of rounds, or
 * compare the sound files with the table of the mix.
 */
namespace Orlenta.Tests;

public class MixerTests
{
    const string Word = "Sound/Orlenta/WordSound/CAT", Instruction = "Voice/zibbo/tap-the-words-that-rhyme-with";
    const string Praise = "Voice/zibbo/fantastic", Greeting = "Voice/zibbo/hi", Friend = "Voice/obbi/i-love-reading-with-you";

    readonly World world = new();
    readonly Recorder recorder = new();
    readonly Source source;

    public MixerTests()
    {
        world.Sound.Speaker = recorder;
        source = world.Make("Thing").Add<Source>();
    }

    public static TheoryData<string> Games => [.. Rounds.Names];

    [Theory, MemberData(nameof(Games))]
    public void In_every_game_and_place_all_that_tells_something_is_heard_clearly(string game)
    {
        var lines = SpokenLine.In(Rounds.Play(game)).ToList();
        // A round without any line would pass the next check without having tested anything.
        Assert.NotEmpty(lines);
        Assert.DoesNotContain(lines, line => !line.IsClear);
    }

    /// <summary>
    /// A faint voice or a loud noise during the first 0.4 seconds makes the line unclear, and so
    /// does a stop after 1.2 seconds instead of 2. The last row has the same early stop, but a
    /// press just before it excuses it.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 2, false, true)]
    [InlineData(0.3f, 0, 2, false, false)]
    [InlineData(1, 1, 2, false, false)]
    [InlineData(1, 0, 1.2, false, false)]
    [InlineData(1, 0, 1.2, true, true)]
    public void A_line_is_clear_if_its_first_and_its_last_word_are_or_the_player_went_on(
        float voiceAtFirst, float noiseAtFirst, double stopsAfter, bool isTouched, bool isClear)
    {
        var player = new Driver(world);
        var round = new Round(player);
        source.Fade(voiceAtFirst, 0);
        source.Play(Clip.FromText(Instruction));
        var noise = round.Recording.Play(Clip.FromText("Sound/music/home"), then: null, from: 5, noiseAtFirst);
        // The given volumes hold for 0.4 seconds, then the voice is full and the noise gone, so
        // they touch only the first word.
        player.Wait(0.4);
        source.Fade(1, 0);
        noise.Stop();
        player.Wait(stopsAfter - 0.4);
        if (isTouched) player.PressAt(default);
        source.Stop();
        player.Wait(1);
        Assert.Equal(isClear, SpokenLine.In(round).Single().IsClear);
    }

    /// <summary>
    /// A word wins over praise whichever comes first, and of praise and greeting the later one
    /// stays. The voice of another friend and a laugh go on beside the second clip. The paths in
    /// heard are parted by spaces.
    /// </summary>
    [Theory]
    [InlineData(Praise, Word, Word)]
    [InlineData(Word, Praise, Word)]
    [InlineData(Instruction, Word, Word)]
    [InlineData(Praise, Greeting, Greeting)]
    [InlineData(Friend, Praise, $"{Friend} {Praise}")]
    [InlineData("Sound/zibbo/laugh-deep", Word, $"Sound/zibbo/laugh-deep {Word}")]
    public void One_speaks_at_a_time_but_friends_chatter_together(string first, string second, string heard)
    {
        source.PlayOnce(Clip.FromText(first));
        world.Run(0.1);
        source.PlayOnce(Clip.FromText(second));
        world.Run(0.1);
        Assert.Equal(heard.Split(' '), world.Sound.Audible.Select(clip => clip.Path));
    }

    /// <summary>
    /// left is what remains of the praise when the letter comes. With 0.6 seconds left it is cut
    /// short, with 0.4 it is heard to its end, and in both cases the letter begins within 0.12
    /// seconds.
    /// </summary>
    [Theory]
    [InlineData(0.6, false)]
    [InlineData(0.4, true)]
    public void A_letter_never_waits_for_praise_whose_last_sounds_end_softly_beneath_it(double left, bool isHeardOut)
    {
        var praise = Clip.FromText(Praise);
        source.PlayOnce(praise);
        world.Run(praise.Length - left);
        source.PlayOnce(Clip.FromText("Sound/Orlenta/WordSound/ABCD/aaa"));
        world.Run(1);
        var (end, begin) = (recorder.Span(recorder.Sounds[0]).To, recorder.Span(recorder.Sounds[1]).From);
        Assert.InRange(begin / (double)Recorder.Rate, praise.Length - left, praise.Length - left + 0.12);
        Assert.Equal(isHeardOut, end / (double)Recorder.Rate > praise.Length - 0.03);
        // Cut or heard out, the praise must have sunk to a fifth of full volume or less by its
        // end.
        Assert.InRange(recorder.Sounds[0].Volumes[^1], 0, 0.2);
    }

    [Fact]
    public void The_game_does_not_notice_that_a_line_was_left_out()
    {
        source.PlayOnce(Clip.FromText(Word));
        world.Run(0.1);
        var friend = world.Make("Friend").Add<Source>();
        friend.Play(Clip.FromText(Friend));
        world.Run(1);
        // The word keeps the friend's line from being heard, yet its source says that it plays and
        // its time runs on. Game code that waits for the line to end thus waits as long as ever;
        // only the recorder shows the difference.
        Assert.Equal((true, 1f), (friend.IsPlaying, MathF.Round(friend.Time, 2)));
        world.Run(friend.Clip!.Length - 1);
        Assert.False(friend.IsPlaying);
        Assert.Single(recorder.Sounds);
    }

    [Theory, InlineData(Word), InlineData("Sound/reward/flower-opens")]
    public void Two_doubles_that_begin_together_sound_as_one(string clip)
    {
        for (var i = 0; i < 2; i++) source.PlayOnce(Clip.FromText(clip));
        world.Run(0.2);
        Assert.Single(recorder.Sounds);
    }

    [Fact]
    public void A_quick_letter_lets_the_one_before_it_end()
    {
        source.PlayOnce(Clip.FromText("Sound/Orlenta/WordSound/ABCD/aaa"));
        world.Run(0.3);
        source.PlayOnce(Clip.FromText("Sound/Orlenta/WordSound/ABCD/ttt"));
        world.Run(1);
        // The second letter must begin where the first one ends, so they neither overlap nor leave
        // a hole. The tolerance is in samples and stands for 0.03 seconds.
        Assert.Equal(recorder.Span(recorder.Sounds[0]).To, recorder.Span(recorder.Sounds[1]).From, tolerance: 0.03 * Recorder.Rate);
    }

    [Fact]
    public void One_piece_of_music_joins_the_next_without_a_hole()
    {
        var (start, loop) = (Clip.FromText("Sound/music/party-begins"), Clip.FromText("Sound/music/party"));
        source.Play(start, then: loop);
        world.Run(4);
        source.Play(Clip.FromText("Sound/music/break"));
        world.Run(2);
        // Cuts the mix into fiftieths of a second, with all sides together, and takes the peak of
        // each. The first 15, or 0.3 seconds, are not judged; after them no piece may fall below
        // 0.01, neither at the loop nor at the change to the break.
        var loudness = recorder.Mix(recorder.Sounds, 0, recorder.Length).Chunk(Recorder.Rate / 50 * Recorder.Sides)
            .Select(fiftieth => fiftieth.Max(Math.Abs));
        Assert.DoesNotContain(loudness.Skip(15), peak => peak < 0.01);
    }

    [Fact]
    public void Minimised_the_game_fades_out_and_goes_on_where_it_was()
    {
        source.Play(Clip.FromText("Sound/music/home"));
        world.Run(2);
        world.Pause(true);
        world.Run(5);
        // The pause came at 2 seconds, so the fade takes about 0.6. Afterwards the music is taken
        // up at 2 and not at 2.6: the faded part is heard again, and the 5 seconds of the pause do
        // not count.
        Assert.Equal(2.6, recorder.Span(recorder.Sounds[0]).To / (double)Recorder.Rate, tolerance: 0.1);
        world.Pause(false);
        world.Step();
        Assert.Equal(2, recorder.Sounds[1].Skipped / (double)Recorder.Rate, tolerance: 0.1);
    }

    /// <summary>
    /// heardFrom is the place in the clip, in seconds, at which it is first heard, or null if it is
    /// left out. A word 0.4 seconds late still plays from its start; at 0.6 it is dropped, like the
    /// greeting and the flower. The loop and the music join in where they would be by now, at 0.6
    /// and 12.
    /// </summary>
    [Theory]
    [InlineData(Word, 0.4, false, 0.0)]
    [InlineData(Word, 0.6, false, null)]
    [InlineData(Greeting, 0.6, false, null)]
    [InlineData("Sound/reward/flower-opens", 0.6, false, null)]
    [InlineData("Sound/ride/rocket-engine", 0.6, true, 0.6)]
    [InlineData("Sound/music/home", 12, false, 12.0)]
    public void What_a_late_sound_card_has_missed_is_left_out_unless_it_goes_on(
        string clip, double late, bool loops, double? heardFrom)
    {
        recorder.IsReady = false;
        source.Loop = loops;
        source.Play(Stage.Everything.Clip(clip));
        world.Run(late);
        Assert.Empty(recorder.Sounds);
        recorder.IsReady = true;
        world.Run(0.1);
        // The cast to double? lets SingleOrDefault give null when there is no sound. A plain
        // double would give 0, which means heard from the start. More than one sound throws.
        var begins = recorder.Sounds.Select(sound => (double?)Math.Round(sound.Skipped / (double)Recorder.Rate, 1));
        Assert.Equal(heardFrom, begins.SingleOrDefault());
        // A clip that was left out must not keep the next one from being heard.
        source.Play(Clip.FromText(Word));
        world.Run(0.2);
        Assert.Equal(Word, recorder.Sounds[^1].Clip.Path);
    }

    [Fact]
    public void What_sounds_when_the_device_goes_is_taken_up_on_the_next_one()
    {
        source.Play(Clip.FromText(Instruction));
        world.Run(0.5);
        recorder.IsReady = false;
        world.Run(0.7);
        recorder.IsReady = true;
        world.Run(0.3);
        Assert.Equal(2, recorder.Sounds.Count);
        // The clip runs on without a device: 0.5 seconds heard and 0.7 missed put the second sound
        // at 1.2, not back at 0.5.
        Assert.Equal(1.2, recorder.Sounds[1].Skipped / (double)Recorder.Rate, tolerance: 0.1);
        Assert.Equal(0.5, recorder.Span(recorder.Sounds[0]).To / (double)Recorder.Rate, tolerance: 0.1);
    }

    [Fact]
    public void Who_speaks_next_lets_a_word_end_that_the_sound_card_began_late()
    {
        var word = Clip.FromText(Word);
        recorder.IsReady = false;
        source.PlayOnce(word);
        world.Run(0.4);
        recorder.IsReady = true;
        // By now the word's own length has passed since PlayOnce, but it began 0.4 seconds late
        // and has about that much left. The instruction must wait for the end that is heard, not
        // the one that was reckoned.
        world.Run(word.Length - 0.4);
        source.PlayOnce(Clip.FromText(Instruction));
        world.Run(1);
        var (end, begin) = (recorder.Span(recorder.Sounds[0]).To, recorder.Span(recorder.Sounds[1]).From);
        Assert.Equal(end / (double)Recorder.Rate, begin / (double)Recorder.Rate, tolerance: 0.05);
    }

    [Fact]
    public void Every_sound_of_the_game_has_a_level()
    {
        // Collects the clips without a level instead of stopping at the first, so a failure shows
        // which they are.
        var silent = Stage.Everything.Paths("", ".ogg").Select(path => Stage.Everything.Clip(path)!)
            .Where(clip => world.Sound.LevelOf(clip) == Level.OfUnknown);
        Assert.Empty(silent);
    }

    [Fact]
    public void Every_row_of_the_mix_is_about_some_sound()
    {
        // The sound of a film has no file of its own.
        string[] sounds = [.. Stage.Everything.Paths("", ".ogg"), "Film/"];
        // The first cell of a row is the beginning of a path, compared without regard to case.
        // Rows that match no sound become messages, so that a failure tells which rows they are.
        Assert.Empty(TableRow.Read(Stage.Everything.Find("Sound/mix", ".tsv")!)
            .Where(row => !Array.Exists(sounds, path => path.StartsWith(row.Cells[0], StringComparison.OrdinalIgnoreCase)))
            .Select(row => row.Fault($"no sound begins with {row.Cells[0]}").Message));
    }
}
