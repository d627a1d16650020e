/*
 * Compares text drawings with one another instead of with stored pictures. Drawn puts a name on a
 * new workbench and captures it as PNG bytes, while FirstPointOf looks at where the outline of a
 * line begins.
 */
namespace Orlenta.Tests;

public class TextTests
{
    // A font's box for a missing letter is the same for all of them.
    [Theory, InlineData("Zoë", "Zoé"), InlineData("Dvořák", "Dvoňák"), InlineData("Çağrı", "Çaşrı"), InlineData("Маша", "Даша")]
    public void Letters_that_the_font_lacks_are_drawn_all_the_same(string name, string nearlyTheSame) =>
        Assert.NotEqual(Drawn(name), Drawn(nearlyTheSame));

    /// <summary>
    /// U+0306 is the combining breve, so и followed by it must give the same picture as the single
    /// letter й.
    /// </summary>
    [Fact]
    public void An_accent_that_was_typed_by_itself_stands_on_its_letter() => Assert.Equal(Drawn("Сергей"), Drawn("Сергеи\u0306"));

    [Theory, InlineData("שרה", "ה"), InlineData("שרה 12", "12"), InlineData("Ann שרה", "Ann")]
    public void Hebrew_runs_from_the_right_and_what_stands_in_it_from_the_left(string line, string leftmost) =>
        Assert.Equal(FirstPointOf(leftmost), FirstPointOf(line));

    /// <summary>
    /// Cuts the SVG path at its first curve or line command, which leaves the opening move. Equal
    /// strings therefore mean outlines that begin at the same point.
    /// </summary>
    static string FirstPointOf(string line)
    {
        using var letters = new Lettering(Fonts.Shipped("fonts/Fredoka-Bold"), 50);
        using var path = letters.Path(line, default);
        return path.ToSvgPathData().Split('Q', 'L', 'C')[0];
    }

    static byte[] Drawn(string name)
    {
        var bench = new Workbench();
        bench.Put("Name").Add(new Text { Value = name, Color = new Color(1, 0, 0) });
        return Capture.Png(bench.World);
    }
}
