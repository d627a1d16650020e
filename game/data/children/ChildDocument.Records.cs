using System.Globalization;
using System.Xml.Linq;

namespace Orlenta.Data;

// What a child gathers: finished words, stickers, toys and certificates.
public sealed partial class ChildDocument
{
    /// <summary>Newest first.</summary>
    public List<ReportEntry> Report =>
    [
        .. ReportBranch.Elements("Spelling").Select(entry => new ReportEntry(
            entry.Number("id"), entry.Text("spelling"), entry.Text("mode"), entry.Text("day"), entry.Text("time"))),
    ];

    /// <summary>The words whose pictures were collected in this run, newest first.</summary>
    public List<string> CollectedWords => [.. CollectedBranch.Elements("Spelling").Select(entry => entry.Text("spelling"))];

    /// <summary>In the order they were placed, repeats too. A record with an unknown number is passed over, and kept.</summary>
    public List<StickerRecord> Stickers =>
    [
        .. StickerBranch.Elements("sticker").Select(entry => new StickerRecord(entry.Number("name"), entry.Text("parent")))
            .Where(sticker => Collectible.Sticker.Has(sticker.Number)),
    ];

    /// <summary>Their numbers in the order they were won, repeats too. An unknown one is passed over, and kept.</summary>
    public List<int> Toys =>
        [.. GiftBranch.Elements("GiftCollection").Select(entry => entry.Number("id")).Where(Collectible.Toy.Has)];

    public List<CertificateRecord> Certificates =>
    [
        .. CertificateEntries.Select(entry =>
            new CertificateRecord(entry.Number("id"), entry.Text("completeDate"), entry.Number("completeCount"))),
    ];

    /// <summary>What is left of a certificate's list.</summary>
    public List<string> ToDoFor(int certificate) =>
        [.. CertificateEntry(certificate)?.Text("completeCount").Split(',', StringSplitOptions.RemoveEmptyEntries) ?? []];

    XElement ReportBranch => At("ReportCard", "Report");
    XElement CollectedBranch => At("ImageCollected", "Report");
    XElement StickerBranch => At("StickerCollection", "Sticker");
    XElement GiftBranch => At("StickerCollection", "Gift");
    IEnumerable<XElement> CertificateEntries => At("CertificateData").Elements("Certificate");

    /// <summary>Notes a finished word with today's date, unless the child's report is switched off.</summary>
    public void AddToReport(string word, string mode)
    {
        if (!this[ChildSetting.GenerateReport]) return;
        AddNewest(() => ReportBranch,
            new("day", Now("dd MMMM, yyyy")), new("time", Now("hh:mm:ss tt")), new("spelling", word), new("mode", mode));
    }

    public void ClearReport() => Clear(() => ReportBranch);

    public void CollectWord(string word) => AddNewest(() => CollectedBranch, new XAttribute("spelling", word));

    public void ClearCollectedWords() => Clear(() => CollectedBranch);

    /// <summary>Also counts it in <see cref="ChildScore.StickerScore"/>.</summary>
    public void AddSticker(StickerRecord sticker, Vector2 place) => Change(() =>
    {
        StickerBranch.Add(new XElement("sticker", new XAttribute("name", sticker.Number),
            new XAttribute("x", place.X), new XAttribute("y", place.Y), new XAttribute("parent", sticker.Parent)));
        Count(ChildScore.StickerScore);
    });

    /// <summary>Also counts it in <see cref="ChildScore.GiftScore"/>.</summary>
    public void AddToy(int toy) => Change(() =>
    {
        GiftBranch.Add(new XElement("GiftCollection", new XAttribute("id", toy)));
        Count(ChildScore.GiftScore);
    });

    /// <summary>Takes back every sticker and toy.</summary>
    public void ClearCollection() => Change(() =>
    {
        StickerBranch.RemoveNodes();
        GiftBranch.RemoveNodes();
        Put(ChildScore.StickerScore, 0);
        Put(ChildScore.GiftScore, 0);
    });

    /// <summary>Stores how far a certificate has come; one that is earned gets this month as its date.</summary>
    public void UpdateCertificate(int id, int completeCount, bool isEarned)
    {
        var more = completeCount - CertificateEntry(id).Number("completeCount");
        UpdateCertificate(id, entry => $"{entry.Number("completeCount") + more}", isEarned);
    }

    /// <summary>The same for one with a list, which is earned when nothing is left.</summary>
    public void UpdateCertificate(int id, List<string> toDo)
    {
        var progress = string.Join(',', toDo);
        UpdateCertificate(id, _ => progress, toDo.Count == 0);
    }

    void UpdateCertificate(int id, Func<XElement, string> progress, bool isEarned) => Change(() =>
    {
        if (CertificateEntry(id) is not { } certificate) return;
        certificate.SetAttributeValue("completeCount", progress(certificate));
        if (isEarned && certificate.Text("completeDate") == "") certificate.SetAttributeValue("completeDate", Now("MMMM/yyyy"));
    });

    XElement? CertificateEntry(int id) => CertificateEntries.FirstOrDefault(entry => entry.Number("id") == id);

    string Now(string format) => world.Platform.Now.ToString(format, CultureInfo.InvariantCulture);

    void AddNewest(Func<XElement> branch, params XAttribute[] values) => Change(() =>
    {
        // Counting keeps the ids going when the newest one is broken.
        var before = branch().Elements("Spelling");
        var id = before.Any() ? Math.Max(before.First().Number("id") + 1, before.Count()) : 0;
        branch().AddFirst(new XElement("Spelling", new XAttribute("id", id), values));
    });

    void Clear(Func<XElement> branch) => Change(() => branch().Elements("Spelling").Remove());
}
