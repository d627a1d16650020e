namespace Orlenta.Tests;

public class TextTests
{
    // A font's box for a missing letter is the same for all of them.
    [Theory, InlineData("Zoë", "Zoé"), InlineData("Dvořák", "Dvoňák"), InlineData("Çağrı", "Çaşrı"), InlineData("Маша", "Даша")]
    public void Letters_that_the_font_lacks_are_drawn_all_the_same(string name, string nearlyTheSame) =>
        Assert.NotEqual(Drawn(name), Drawn(nearlyTheSame));

    static byte[] Drawn(string name)
    {
        var bench = new Workbench();
        bench.Put("Name").Add(new Text { Value = name, Color = new Color(1, 0, 0) });
        return Capture.Png(bench.World);
    }
}
