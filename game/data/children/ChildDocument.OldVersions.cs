using System.Xml.Linq;

namespace Orlenta.Data;

// What only the documents of old versions need. Each step can be repeated without doubling anything.
public sealed partial class ChildDocument
{
    static readonly ChildFlag[] wordFamilyModes =
    [
        VisibleMode.SpellCVC, VisibleMode.BuildWordCVC, VisibleMode.FillTheBlanksCVC, VisibleMode.BubbleCVC,
        VisibleMode.MemoryCardCVC,
    ];

    static readonly ChildFlag[] pictureModes = [VisibleMode.Tracing, VisibleMode.Learning, VisibleMode.FillTheBlanks];

    /// <summary>The one switch for all word-family games becomes five, and each chooser keeps a game to offer.</summary>
    internal void SplitVisibleModes()
    {
        var wereHidden = IsHidden(VisibleMode.CVCWord);
        foreach (var mode in wordFamilyModes.Where(mode => Read(mode.Entry) == ""))
            Put(mode.Entry, mode.WordFor(!wereHidden || mode == wordFamilyModes[0]));
        if (pictureModes.All(IsHidden)) this[VisibleMode.Learning] = true;

        bool IsHidden(ChildFlag mode) => Read(mode.Entry) != "" && !this[mode];
    }

    /// <summary>Takes the old file's values and keeps the entries it doesn't know.</summary>
    internal void MergeOldSettings(XElement old)
    {
        Overlay(At("SettingMenu"), old);
        // The old file counts stickers and toys without holding them.
        this[ChildScore.StickerScore] = Stickers.Count;
        this[ChildScore.GiftScore] = Toys.Count;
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
