/*
 * Puts table texts into Text objects through Fill, which reports unknown ids and leaves the text
 * alone if nothing is found.
 */
namespace Orlenta.Shell;

/// <summary>Fills texts from the string table. Where the table has no entry, a text keeps what it shows.</summary>
public static class LocalizationExtention
{
    /// <summary>
    /// An entry with this value blanks the text, whereas an empty entry would leave the old words
    /// standing.
    /// </summary>
    const string NoText = "@";

    public static string GetTextFromID(string txtID) => LocaleManager.Existing?.GetTextFromID(txtID) ?? "";

    public static void setTextWithID(this Text text, string txtID) =>
        text.Fill(txtID, found => found == NoText ? "" : found);

    public static void setFormattedTextWithID(this Text text, string txtID, TextFormation formation) =>
        text.Fill(txtID, found => found.Replace(formation.Key, formation.Value));

    static void Fill(this Text text, string txtID, Func<string, string> shown)
    {
        if (LocaleManager.Existing != null && LocaleManager.Unknown(txtID) is { } unknown) World.Current.Fault(unknown);
        if (GetTextFromID(txtID) is not { Length: > 0 } found) return;
        // A LocaleText_uGUI on the same object takes over the id, so its next refresh looks up
        // this text and not its former one.
        text.Get<LocaleText_uGUI>()?.txtID = txtID;
        text.Value = shown(found);
    }
}
