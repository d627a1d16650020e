namespace Orlenta.Rewards;

/// <summary>The report card: the current child's latest words, newest first, for a grown-up to read.</summary>
public sealed class OnReportCardPopup : Singleton<OnReportCardPopup>
{
    const int MostRows = 50;

    public ScrollList ReportCardPanel { get; set; } = null!;
    public Text UserName { get; set; } = null!;
    public Text Count { get; set; } = null!;
    public Text CountUnit { get; set; } = null!;
    public SceneObject NoReport { get; set; } = null!;

    /// <summary>A longer name is set smaller.</summary>
    public float WidestName { get; set; }

    /// <summary>What shows only while there is something to report.</summary>
    public SceneObject[] WithEntries { get; set; } = [];

    /// <summary>The rows take these in turn.</summary>
    public Picture[] RowPictures { get; set; } = [];

    public void DeleteYes()
    {
        xdocument_handling.StudentData.ClearReport();
        ReportCardGeneration();
    }

    protected override void Wake()
    {
        base.Wake();
        UserName.Object.On = Device.HasNamedChildren.Value;
        UserName.Value = xdocument_handling.Instance.CurrentName;
        UserName.Size *= Math.Min(1, WidestName / UserName.WidthOf(UserName.Value));
        ReportCardGeneration();
    }

    void DeleteReportCard() => StackManager.Instance.SpawnUIScreen("DeleteDataPopup");

    void ReportCardGeneration()
    {
        soundplay.Instance.onClickSound();

        // The rows go by their order and not by their ids, of which any may be broken.
        var entries = xdocument_handling.StudentData.Report;
        var total = entries is [var newest, ..] ? Math.Max(newest.Id + 1, entries.Count) : 0;
        Count.Value = $"{total}";
        CountUnit.setTextWithID(total == 1 ? "txt_report_one_word" : "txt_report_words");
        NoReport.On = total == 0;
        foreach (var part in WithEntries) part.On = total > 0;

        ReportCardPanel.Content.DestroyChildren();
        foreach (var (index, entry) in entries.Take(MostRows).Index()) AddRow(entry, RowPictures[index % RowPictures.Length]);
    }

    void AddRow(ReportEntry entry, Picture picture)
    {
        var row = World.Template("Prefab/ReportCard/RePort_Content", ReportCardPanel.Content);
        row.Need<Image>().Picture = picture;
        row["Word"].Need<Text>().Value = entry.Spelling;
        row["Game"].Need<Text>().Value = entry.Mode;
        row["Day"].Need<Text>().Value = entry.Day;
        row["Time"].Need<Text>().Value = entry.Time;
    }
}
