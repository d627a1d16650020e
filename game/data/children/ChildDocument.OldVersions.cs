using System.Xml.Linq;

namespace Orlenta.Data;

// What only the documents of old versions need. Each step can be repeated without doubling anything.
public sealed partial class ChildDocument
{
    static readonly string[] WordFamilyModes =
        ["SpellCVCMode", "BuildWordCVCMode", "FillTheBlanksCVCMode", "BubbleCVCMode", "MemoryCardCVCMode"];

    static readonly string[] PictureModes = ["Tracing", "Learning", "FillTheBlanks"];

    /// <summary>The one switch for all word-family games becomes five, and each chooser keeps a game to offer.</summary>
    internal void SplitVisibleModes()
    {
        var wereHidden = IsHidden("CVCWord");
        foreach (var mode in WordFamilyModes.Where(mode => VisibleModes.Element(mode) == null))
            VisibleModes.Add(new XElement(mode, new XAttribute("value", !wereHidden || mode == WordFamilyModes[0])));
        if (PictureModes.All(IsHidden)) SetVisible("Learning", true);

        bool IsHidden(string mode) => VisibleModes.Element(mode) != null && !IsVisible(mode);
    }

    internal void TakeOldPreference(string key, int value)
    {
        if (Preferences.Element(key) == null) Preferences.Add(new XElement(key));
        SetPrefsValue(key, value);
    }

    /// <summary>Takes the old file's values and keeps the entries it doesn't know.</summary>
    internal void MergeOldSettings(XElement old)
    {
        Overlay(At("SettingMenu"), old);
        // The old file counts stickers and toys without holding them.
        Scores.Element(nameof(ChildScore.StickerScore))?.SetAttributeValue("value", Stickers.Count);
        Scores.Element(nameof(ChildScore.GiftScore))?.SetAttributeValue("value", Toys.Count);
        Save();
    }

    /// <summary>Puts the old file's words behind the newer ones and numbers all of them again.</summary>
    internal void MergeOldReport(XElement old)
    {
        var known = ReportBranch.Elements("Spelling").Select(Identity).ToHashSet();
        ReportBranch.Add(old.Elements("Report").Elements("Spelling").Where(entry => !known.Contains(Identity(entry))));
        foreach (var (id, entry) in ReportBranch.Elements("Spelling").Reverse().Index()) entry.SetAttributeValue("id", id);
        Save();

        static (string, string, string) Identity(XElement entry) =>
            (entry.Text("day"), entry.Text("time"), entry.Text("spelling"));
    }

    static void Overlay(XElement branch, XElement old)
    {
        foreach (var entry in old.Elements())
        {
            if (branch.Element(entry.Name) is not { } own) branch.Add(entry);
            else if (entry.Attribute("value") is { } value) own.SetAttributeValue("value", value.Value);
            else Overlay(own, entry);
        }
    }
}
