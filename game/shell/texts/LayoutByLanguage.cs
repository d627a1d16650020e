/*
 * Adjusts how a text is laid out for the current language: its font size, its line spacing or the
 * height of its object. LocalizedText drives these components, calling Refresh when one is enabled
 * and again after a language change. The code it passes is in capitals, which the comparisons here
 * rely on; the words themselves stay untouched.
 */
namespace Orlenta.Shell;

/// <summary>Gives its text the sizes listed for the language. Without an entry the text may shrink as far as it must.</summary>
public sealed class LocaleWiseFontSizeUpdate : LocalizedText
{
    const float Tiniest = 2;

    public enum Language
    {
        AF, AR, BG, BN, BHO, CA, CS, DA, DE, EL, EN, ES, ET, EU, FA, FI, FIL, FR, GU, HAU, HI, HR, HU, IN, IT, IW, JA, JV, KK, KN,
        KO, LT, LV, MAI, ML, MR, MS, MY, NE, NL, NO, OD, PA, PL, PT, RO, RU, SI, SK, SL, SO, SQ, SR, SV, SW, TA, TE, TH, TR, UK,
        UR, UZ, VI, YO, ZHsi, ZHtr, OTHER,
    }

    public sealed class LocaleFontSetting
    {
        public Language Language { get; set; }
        public float FontSizeMin { get; set; } = Tiniest;
        public float FontSizeMax { get; set; } = 43;
    }

    public List<LocaleFontSetting> FontSizeSettings { get; set; } = [];

    protected override void Refresh(Text text, string language)
    {
        // Ignoring case lets the code "ZHSI" match ZHsi. A code that isn't in the enum becomes
        // OTHER, which can have an entry of its own in the list.
        var known = Enum.TryParse<Language>(language, ignoreCase: true, out var parsed) ? parsed : Language.OTHER;
        // With several entries for one language, the first in the list wins.
        if (FontSizeSettings.Find(entry => entry.Language == known) is { } sizes)
            (text.Size, text.SmallestSize) = (sizes.FontSizeMax, sizes.FontSizeMin);
        else text.SmallestSize = known is Language.ZHsi or Language.ZHtr or Language.JA or Language.JV ? text.Size : Tiniest;
    }
}

/// <summary>Gives its text more height in languages that need it; a height below 1 changes nothing.</summary>
public sealed class langaugesWiseHeightChange : LocalizedText
{
    public float HindiHeight { get; set; }
    public float MarthiHeight { get; set; }
    public float GermanHeight { get; set; }
    public float SpanishHeight { get; set; }
    public float FrenchHeight { get; set; }
    public float PortugueseHeight { get; set; }
    public float RussianHeight { get; set; }

    protected override void Refresh(Text text, string language)
    {
        // Happens even when no height is set for the two languages.
        if (language is "HI" or "MR") text.LineSpacing = 1;
        var height = language switch
        {
            "HI" => HindiHeight,
            "MR" => MarthiHeight,
            "DE" => GermanHeight,
            "ES" => SpanishHeight,
            "FR" => FrenchHeight,
            "PT" => PortugueseHeight,
            "RU" => RussianHeight,
            _ => 0,
        };
        // Only the height is replaced; the width stays. Unlisted languages arrive here with 0 and
        // so keep the present height.
        if (height >= 1) Object.SizeDelta = Object.SizeDelta with { Y = height };
    }
}

public sealed class LineSpacing : LocalizedText
{
    /// <summary>
    /// English gets looser lines than the other languages, whatever spacing the text had before.
    /// </summary>
    protected override void Refresh(Text text, string language) =>
        text.LineSpacing = language == LocaleManager.English ? 1.3f : 1;
}

/// <summary>Sets the texts of the settings larger in scripts that run from right to left.</summary>
public sealed class Setting_pageText : LocalizedText
{
    public bool customFontSize { get; set; }

    protected override void Refresh(Text text, string language)
    {
        if (!customFontSize) return;
        // Outside the four right-to-left codes, a text that has a smallest size gets 30, and one
        // without gets 24.
        text.Size = language is "IW" or "AR" or "FA" or "UR" ? 40 : text.SmallestSize > 0 ? 30 : 24;
    }
}
