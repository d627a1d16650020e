/*
 * Holds the current language and its table of texts by id, read from an XML file named after the
 * language's code. Wake loads English; initLocale swaps the table and then raises the event on
 * which LocalizedText components refresh themselves. Ids are checked against the English table,
 * whatever language is current.
 */
using System.Xml.Linq;

namespace Orlenta.Shell;

public sealed record Locale(string languageName, string languageTitle, string languageLocale);

/// <summary>A placeholder in a text, and what takes its place.</summary>
public sealed record TextFormation(string Key, string Value);

/// <summary>The string table of the current language. What it doesn't hold is the empty text.</summary>
public sealed class LocaleManager : Singleton<LocaleManager>
{
    public const string English = "EN";

    public static readonly PerWorldEvent<Locale> OnLocaleChangedEvent = new();

    static readonly Locale[] locales = [new("English", "English", English)];

    /// <summary>
    /// Keeps the order of the file, which decides the match in GetIDFromText.
    /// </summary>
    OrderedDictionary<string, string> texts = [];

    public Locale currentLocale { get; private set; } = locales[0];

    public string Code => currentLocale.languageLocale.ToUpperInvariant();

    /// <summary>
    /// Case counts: "EN" is found, while "en" gives null, which initLocale ignores.
    /// </summary>
    public static Locale? GetLocaleFromCode(string code) => Array.Find(locales, locale => locale.languageLocale == code);
    public static Locale? GetLocaleFromName(string name) => Array.Find(locales, locale => locale.languageName == name);

    /// <summary>What is wrong with an id; null when nothing is.</summary>
    public static string? Unknown(string txtID) => txtID == "" || TableOf(English) is var known && known.ContainsKey(txtID) ? null
        : $"there is no text \"{txtID}\"{Spelling.Help(txtID, known.Keys)}";

    public string GetTextFromID(string txtID) => texts.GetValueOrDefault(txtID, "");

    public string GetFormattedTextFromID(string txtID, TextFormation formation) =>
        GetTextFromID(txtID).Replace(formation.Key, formation.Value);

    /// <summary>
    /// Searches by value, ignoring case. If two ids share a text, the one earlier in the file is
    /// returned; without a match the default entry's null key becomes "".
    /// </summary>
    public string GetIDFromText(string text) =>
        text == "" ? "" : texts.FirstOrDefault(entry => entry.Value.Equals(text, StringComparison.OrdinalIgnoreCase)).Key ?? "";

    public void initLocale(Locale? locale)
    {
        // A null locale or an empty code leaves language and table as they were, and raises
        // nothing.
        if (locale is not { languageLocale.Length: > 0 }) return;
        currentLocale = locale;
        Device.Language.Value = locale.languageLocale;
        // Code reads currentLocale, so that must be set first. The event comes last, because its
        // listeners look up texts in the new table at once.
        texts = TableOf(Code);
        OnLocaleChangedEvent.Raise(locale);
    }

    protected override void Wake()
    {
        base.Wake();
        // Chosen from the platform's language only while nothing is stored; a later start keeps
        // the stored value.
        if (Device.SpeechLanguage.Value == "") Device.SpeechLanguage.Value = World.Platform.Language == "en" ? English : "Other";
        initLocale(GetLocaleFromCode(English));
    }

    /// <summary>
    /// Without a table to read, an empty one stands in, and lookups give "".
    /// </summary>
    static OrderedDictionary<string, string> TableOf(string code) =>
        World.Current.Read("Locales/strings-" + code, Read, ".xml") ?? [];

    static OrderedDictionary<string, string> Read(string file)
    {
        var table = new OrderedDictionary<string, string>();
        World.Current.ReadRows(XmlFile.Load(file).Elements(), entry =>
        {
            if (entry.Name != "string" || entry.Attribute("name") is not { } name)
                throw new FileFault(entry, "a text is written as <string name=\"its id\">");
            // An id may stand only once in a file; a second entry is a fault and doesn't replace
            // the first.
            if (!table.TryAdd(name.Value, entry.Value)) throw new FileFault(entry, $"there already is a text \"{name.Value}\"");
        });
        return table;
    }
}
