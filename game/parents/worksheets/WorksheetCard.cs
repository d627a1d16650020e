namespace Orlenta.Parents;

/// <summary>A page in the list. A press opens it, or fetches it first.</summary>
public sealed class WorksheetCard : FetchedTile
{
    public Worksheets Sheet { get; set; } = null!;
    public Image Page { get; set; } = null!;
    public SceneObject Btn_Download { get; set; } = null!;
    public SceneObject DownlodingProgress { get; set; } = null!;

    /// <summary>The opacity of a page that isn't here.</summary>
    public float Pale { get; set; } = 1;

    protected override FetchedPictures Pictures => worksheetController.Instance.Pictures;
    protected override IFetchedPicture Shown => Sheet;

    protected override void Show()
    {
        DownlodingProgress.On = ShowsProgress;
        Btn_Download.On = !ShowsProgress && !IsReady;
        Page.Picture = IsReady ? Sheet.Sheet : Sheet.Preview;
        Page.Object.Need<Group>().Alpha = IsReady ? 1 : Pale;
    }

    protected override void Open() => worksheetController.Instance.Zoom(Sheet);

    void onZoomButtonClick()
    {
        if (IsReady) Open();
        else Fetch();
    }
}
