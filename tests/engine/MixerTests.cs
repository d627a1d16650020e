namespace Orlenta.Tests;

public class MixerTests
{
    const string Word = "Sound/Orlenta/WordSound/CAT", Other = "Sound/Orlenta/WordSound/DOG";
    const string Praise = "Voice/zibbo/fantastic", Friend = "Voice/obbi/hi-im-obbi-hop-hop-lets-spell", Greeting = "Voice/zibbo/hi";

    readonly World world = new();
    readonly Source source;

    public MixerTests() => source = world.Make("Thing").Add<Source>();

    [Theory]
    [InlineData(Praise, Word, Word)]
    [InlineData(Word, Praise, Word)]
    [InlineData(Word, Other, Other)]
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
}
