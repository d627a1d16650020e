/*
 * Switches the parts of one row between closed, open and fetching, and writes its times. It keeps
 * no state of play: SpokenMessages handles the presses, owns the voice and calls these methods as
 * things change. The row's object name picks both its title and its clip.
 */
namespace Orlenta.Outreach;

/// <summary>A row that stands for a spoken message, and opens into a player. Its name ends in the message's number.</summary>
public sealed class SpokenMessage : Component
{
    const float OpenHeight = 96, ClosedHeight = 48;

    public SceneObject Normal { get; set; } = null!;
    public SceneObject PlayMode { get; set; } = null!;
    public SceneObject btn_Play { get; set; } = null!;
    public SceneObject btn_Pause { get; set; } = null!;
    public SceneObject Ready { get; set; } = null!;
    public SceneObject DownloadProgress { get; set; } = null!;
    public Text Percent { get; set; } = null!;
    public Text[] Titles { get; set; } = [];
    public Text CurrentTimeTxt { get; set; } = null!;
    public Text totalTimeTxt { get; set; } = null!;
    public Slider Slider { get; set; } = null!;

    /// <summary>
    /// The piece after the first underscore, up to any next one: "Message_3" gives "3". A name
    /// without an underscore fails here.
    /// </summary>
    string Id => Object.Name.Split('_')[1];

    /// <summary>None until its pack has come.</summary>
    public Clip? Clip => Clip.OfPack($"Voice/parents/Speech_{Id}");

    public void Open(bool isOpen)
    {
        (Normal.On, PlayMode.On) = (!isOpen, isOpen);
        Object.Size = Object.Size.WithY(isOpen ? OpenHeight : ClosedHeight);
    }

    public void ShowPlaying(bool isPlaying) => (btn_Play.On, btn_Pause.On) = (!isPlaying, isPlaying);

    public void ShowTime(float played, float length)
    {
        (Slider.Max, Slider.Value) = (length, played);
        CurrentTimeTxt.Value = Clock(played);
        totalTimeTxt.Value = $"- {Clock(length - played)}";
    }

    /// <summary>Without a share it isn't on its way.</summary>
    public void ShowFetching(float? share)
    {
        (Ready.On, DownloadProgress.On) = (share == null, share != null);
        // The cast cuts off the fraction, so 0.999 shows as 99% and only a full share as 100%.
        if (share != null) Percent.Value = $"{(int)(share * 100)}%";
    }

    protected override void Wake()
    {
        foreach (var title in Titles) title.Value = LocalizationExtention.GetTextFromID($"txt_speech_{Id}_title");
        ShowFetching(null);
        Open(false);
    }

    /// <summary>
    /// The cast comes before the division, so both parts are whole numbers: 125.9 becomes 125, then
    /// 02:05.
    /// </summary>
    static string Clock(float seconds) => $"{(int)seconds / 60:00}:{(int)seconds % 60:00}";
}
