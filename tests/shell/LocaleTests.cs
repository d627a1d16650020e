/*
 * Checks how labels get their words, sizes and spacing from the language in use. Label builds a
 * text with one filler component on a bare shell, without the whole game, and the tests then read
 * what the filler did to the text. Some change the language through
 * LocaleManager.Instance.initLocale after the label is built, so the components must follow a
 * change and not just read the language once.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orlenta.Tests;

public class LocaleTests
{
    readonly BareShell shell = new();

    /// <summary>
    /// A known id wins over the written words. Without an id the written words are looked up
    /// regardless of case, so STAY becomes Stay, and what isn't found stays as written.
    /// </summary>
    [Theory]
    [InlineData("txt_quit_no", "anything", "Stay")]
    [InlineData("", "STAY", "Stay")]
    [InlineData("no_such_id", "As written", "As written")]
    [InlineData("", "As written", "As written")]
    public void A_text_fills_itself_or_keeps_what_it_shows(string id, string written, string shown)
    {
        var text = Label(written, new LocaleText_uGUI { txtID = id });
        Assert.Equal(shown, text.Value);
    }

    [Fact]
    public void A_text_set_by_code_survives_being_switched_off_and_on()
    {
        var text = Label("", new LocaleText_uGUI { txtID = "txt_quit_no", forceUpperCase = true });
        text.setTextWithID("txt_quit_yes");
        // Switching on fills the text again. It must use the id set by code, not the one it was
        // built with, which would give STAY.
        text.Object.On = false;
        text.Object.On = true;
        Assert.Equal("BYE-BYE", text.Value);
    }

    [Fact]
    public void Code_names_only_texts_that_there_are()
    {
        var text = Label("Stay", new LocaleText_uGUI());
        Assert.Contains("was \"txt_quit_no\" meant?",
            Assert.Throws<InvalidOperationException>(() => text.setTextWithID("txt_quit_on")).Message);
        // Collects quoted ids of small letters and underscores from the game's source. Unknown
        // gives null for an id that exists, and OfType drops those, so what is left are the ids
        // without a text.
        var named = Directory.EnumerateFiles(SourceCode.Game, "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), "\"(txt_[a-z_]+)\""), (_, found) => found.Groups[1].Value);
        Assert.Empty(named.Select(LocaleManager.Unknown).OfType<string>());
    }

    [Fact]
    public void A_certificate_finds_the_name_of_every_month()
    {
        // The array has a thirteenth, empty entry for calendars with more months, which the range
        // cuts off.
        var months = CultureInfo.InvariantCulture.DateTimeFormat.MonthNames[..12];
        Assert.Equal(months, months.Select(LocaleManager.Instance.GetTextFromID));
    }

    [Fact]
    public void A_text_from_the_table_needs_a_text_to_show_it()
    {
        using var folder = new ScratchFolder();
        folder.Put("Bare.xml", "<Object name=\"Bare\">\n<LocaleText_uGUI txtID=\"txt_quit_no\" />\n</Object>");
        var world = new World(new WorldSetup { Resources = Assets.Shipped.Behind(new Assets(folder.Location)) });
        var fault = Assert.Throws<FileFault>(() => world.Template("Bare"));
        Assert.Contains("Bare.xml(2): LocaleText_uGUI needs a Text", fault.Message);
    }

    [Fact]
    public void Sizes_follow_the_language()
    {
        var english = new LocaleWiseFontSizeUpdate.LocaleFontSetting
        {
            Language = LocaleWiseFontSizeUpdate.Language.EN, FontSizeMin = 14, FontSizeMax = 30,
        };
        var text = Label("Hello", new LocaleWiseFontSizeUpdate { FontSizeSettings = [english] });
        Assert.Equal((30, 14), (text.Size, text.SmallestSize));
        LocaleManager.Instance.initLocale(new Locale("Japanese", "Japanese", "ja"));
        // There is no setting for Japanese, so the size stays at 30 and the smallest size rises to
        // meet it, which leaves no room to shrink.
        Assert.Equal((30, 30), (text.Size, text.SmallestSize));
    }

    /// <summary>
    /// A height of -1 leaves the label as it is, so French keeps 50 while German gets 80.
    /// </summary>
    [Theory]
    [InlineData("EN", 50, 1.3f, 24), InlineData("DE", 80, 1, 24), InlineData("FR", 50, 1, 24), InlineData("AR", 50, 1, 40)]
    public void Heights_spacing_and_the_size_of_settings_follow_the_language(string code, float height, float spacing, float size)
    {
        var text = Label("Hello", new LineSpacing());
        text.Object.Size = new(200, 50);
        text.Object.Add(new langaugesWiseHeightChange { GermanHeight = 80, FrenchHeight = -1 });
        text.Object.Add(new Setting_pageText { customFontSize = true });
        LocaleManager.Instance.initLocale(new Locale(code, code, code));
        Assert.Equal((height, spacing, size), (text.Object.Size.Y, text.LineSpacing, text.Size));
    }

    Text Label(string value, Component filler)
    {
        // The text goes on first, because a filler needs one on its object.
        var text = shell.World.Make("Label", shell.Canvas).Add(new Text { Value = value });
        text.Object.Add(filler);
        return text;
    }
}
