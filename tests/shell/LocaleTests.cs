namespace Orlenta.Tests;

public class LocaleTests
{
    readonly BareShell shell = new();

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
        text.Object.On = false;
        text.Object.On = true;
        Assert.Equal("BYE-BYE", text.Value);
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
        Assert.Equal((30, 30), (text.Size, text.SmallestSize));
    }

    Text Label(string value, Component filler)
    {
        var text = shell.World.Make("Label", shell.Canvas).Add(new Text { Value = value });
        text.Object.Add(filler);
        return text;
    }
}
