using System.Globalization;
using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>Everything that belongs to one child. Every change is saved as it is made.</summary>
public sealed partial class ChildDocument
{
    public const string MusicPreference = "isMusicEnabled", SoundPreference = "isSoundEnabled";

    readonly World world;
    readonly XElement root;
    string? savedText;

    ChildDocument(World world, string file, XElement root) => (this.world, File, this.root) = (world, file, root);

    /// <summary>Its name in the data folder.</summary>
    public string File { get; private set; }

    /// <summary>The setting `LetterStyle`.</summary>
    public bool HasCapitalLetters
    {
        get => Settings.Element("LetterStyle").Text("value") == "capital";
        set => Set(Settings.Element("LetterStyle"), value ? "capital" : "small");
    }

    /// <summary>Whether a finished word is said again, letter by letter. Stored the other way round: "0" means on.</summary>
    public bool IsPlayLetSayAgain
    {
        get => Preferences.Element("IsPlayLetSayAgain").Text("value") == "0";
        set => Set(Preferences.Element("IsPlayLetSayAgain"), value ? 0 : 1);
    }

    XElement Preferences => At("Prefference");
    XElement Settings => At("SettingMenu", "Setting");
    XElement VisibleModes => At("SettingMenu", "Setting", "VisibleMode");
    XElement Scores => At("SettingMenu", "Score");

    public bool this[ChildSetting setting]
    {
        get => IsTrue(Settings.Element(setting.ToString()));
        set
        {
            Settings.Element(setting.ToString())?.SetAttributeValue("value", value);
            MirrorSoundSettings();
            Save();
        }
    }

    public int this[ChildScore score]
    {
        get => Math.Max(Scores.Element(score.ToString()).Number("value"), 0);
        set => Set(Scores.Element(score.ToString()), value);
    }

    public bool this[FirstHelp help]
    {
        get => IsTrue(Scores.Element(help.ToString()));
        set => Set(Scores.Element(help.ToString()), value);
    }

    public bool IsVisible(string mode) => IsTrue(VisibleModes.Element(mode));
    public void SetVisible(string mode, bool isVisible) => Set(VisibleModes.Element(mode), isVisible);

    public int GetPrefsValueInt(string key) => Preferences.Element(key).Number("Value");
    public string GetPrefsValueString(string key) => Preferences.Element(key).Text("Value");

    public void SetPrefsValue(string key, int value) => SetPrefsValue(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Changes an entry of the template; it never makes a new one.</summary>
    public void SetPrefsValue(string key, string value)
    {
        if (key is MusicPreference or SoundPreference)
        {
            this[key == MusicPreference ? ChildSetting.BackgroundSound : ChildSetting.LetterSound] = value == "1";
            return;
        }
        Preferences.Element(key)?.SetAttributeValue("Value", XMLParser.Storable(value));
        Save();
    }

    // Music and sound stand twice in a document, and the settings hold.
    void MirrorSoundSettings()
    {
        Preferences.Element(MusicPreference)?.SetAttributeValue("Value", this[ChildSetting.BackgroundSound] ? 1 : 0);
        Preferences.Element(SoundPreference)?.SetAttributeValue("Value", this[ChildSetting.LetterSound] ? 1 : 0);
    }

    static bool IsTrue(XElement? entry) => entry.Text("value") == "true";

    void Set(XElement? entry, object value)
    {
        entry?.SetAttributeValue("value", value);
        Save();
    }

    // Old documents lack whole branches until they are brought up to date.
    XElement At(params ReadOnlySpan<string> path)
    {
        var branch = root;
        foreach (var name in path)
        {
            if (branch.Element(name) == null) branch.Add(new XElement(name));
            branch = branch.Element(name)!;
        }
        return branch;
    }
}
