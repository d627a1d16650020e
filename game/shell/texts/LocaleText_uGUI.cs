namespace Orlenta.Shell;

/// <summary>Fills its text from the string table. Without an id it looks for the one of the text it shows.</summary>
public sealed class LocaleText_uGUI : LocalizedText
{
    // The strokes of this script are thin in our fonts; an outline in their own colour strengthens them.
    const float DevanagariOutline = 0.5f;

    public string txtID { get; set; } = "";
    public bool forceUpperCase { get; set; }
    public bool forceAlternateEnglishText { get; set; }
    public string AlternateEnglishText { get; set; } = "Our Educational Videos On YouTube";

    protected override string? Doubt => LocaleManager.Unknown(txtID) is { } unknown ? $"txtID: {unknown}" : null;

    protected override void Refresh(Text text, string language)
    {
        if (txtID == "") txtID = LocaleManager.Instance.GetIDFromText(text.Value);
        // What a file names wrongly is only reported: the words that stand there are shown.
        if (Doubt == null) text.setTextWithID(txtID);
        var isDevanagari = language is "HI" or "MR";
        if (isDevanagari && text.Outline == 0) (text.Outline, text.OutlineColor) = (DevanagariOutline, text.Color);
        if (!isDevanagari && text.OutlineColor == text.Color) text.Outline = 0;
        if (language == LocaleManager.English)
        {
            if (txtID == "txt_messagefromtolven1" && World.Platform.Region == "IN") text.Value = "VELORA";
            if (forceAlternateEnglishText) text.Value = AlternateEnglishText;
        }
        if (forceUpperCase) text.Value = text.Value.ToUpperInvariant();
    }
}
