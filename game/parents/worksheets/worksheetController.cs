namespace Orlenta.Parents;

/// <summary>Keeps the pages to print. All but one come in a single pack, and each when it is asked for.</summary>
public sealed class worksheetController : Singleton<worksheetController>
{
    const string ZoomScreen = "worksheetZoomPopup";

    public FetchedPictures Pictures { get; } = new(Device.Worksheets);

    /// <summary>The one that the full-size view shows when it opens.</summary>
    public Worksheets currentlyZoomWorksheet { get; private set; } = Worksheets.All[0];

    public void Zoom(Worksheets sheet)
    {
        // A fetch may end between a press and its action.
        if (StackManager.Instance.Holds(ZoomScreen)) return;
        currentlyZoomWorksheet = sheet;
        StackManager.Instance.SpawnUIScreen(ZoomScreen);
    }

    protected override void Start() => Pictures.FetchAgain(Worksheets.All);
}
