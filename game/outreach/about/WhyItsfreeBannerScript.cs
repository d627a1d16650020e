namespace Orlenta.Outreach;

/// <summary>Tells page by page why the game is free, beginning with the film where it can be shown.</summary>
public sealed class WhyItsfreeBannerScript : Component
{
    const string FilmDot = "Prefab/Parent/FilmDot";

    public SceneObject FilmPage { get; set; } = null!;
    public PageDots Dots { get; set; } = null!;

    protected override void Wake()
    {
        FilmPage.On = Device.SupportsVideo.Value;
        if (FilmPage.On) Dots.FirstDot = FilmDot;
    }
}
