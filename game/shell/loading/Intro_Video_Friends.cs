/*
 * Plays the greeting as a chain of timed steps that ends by handing over to the loading screen.
 * StartVideoAnimations lets the friends and pictures pop up, starts the voice and then the
 * character animations. When the lion's animation completes, Leave shrinks them all, and
 * OnLoadingAnimationCompletes enlarges the logo and fades the rest.
 */
namespace Orlenta.Shell;

/// <summary>The four friends' greeting on the loading scene, in one of two versions.</summary>
public sealed class Intro_Video_Friends : Component
{
    const float ComeTime = 0.35f, BetweenComings = 0.04f, VoiceLead = 0.1f;
    const float BeforeShrinking = 0.25f, ShrinkTime = 0.25f, BeforeClosing = 0.55f, ClosingTime = 0.6f;

    public Character _SkeletonLion { get; set; } = null!;
    public Character _SkeletonObbi { get; set; } = null!;
    public Character _SkeletonPembo { get; set; } = null!;
    public Character _SkeletonFenna { get; set; } = null!;

    /// <summary>Where the friends stand, from left to right.</summary>
    public SceneObject[] Holders { get; set; } = [];

    public Image[] Pictures { get; set; } = [];

    /// <summary>What the pictures show in the second version.</summary>
    public Picture[] SecondPictures { get; set; } = [];

    public Clip? Intro_Video_ZibboObbi { get; set; }
    public Clip? Intro_Video_PemboFenna { get; set; }
    public Source audioSource { get; set; } = null!;

    /// <summary>The friends whisk away, and the logo grows.</summary>
    public Clip? Leaving { get; set; }
    public Clip? Growing { get; set; }

    public LoadingScreen _LoadingScreen { get; set; } = null!;
    public SceneObject _imgLogo { get; set; } = null!;
    public SceneObject progressBar { get; set; } = null!;
    public SceneObject mainContent { get; set; } = null!;
    public Ease customScaleCurve { get; set; } = Ease.BackOut;

    IEnumerable<SceneObject> Greeters => Holders.Concat(Pictures.Select(picture => picture.Object));

    public void StartVideoAnimations(int videoId)
    {
        // Expects 1 or 2: the number also ends the animation names below.
        if (videoId == 2) Rearrange();
        Object.On = true;
        // Sorted by place, holders and pictures come up together from left to right, the fourth
        // 0.12 seconds after the first.
        foreach (var (index, greeter) in Greeters.OrderBy(greeter => greeter.Anchored.X).Index())
        {
            // The full scale is read as the target before the next line zeroes it; the other way
            // round they would grow to nothing.
            greeter.Move(Scaled.XY, greeter.Scale, ComeTime).Delay(index * BetweenComings).Ease(Ease.BackOut);
            greeter.Scale = Vector2.Zero;
        }
        // Subscribed before the lion plays, since its end alone sets off the leaving.
        _SkeletonLion.Completed += _ => Leave();
        audioSource.Play(videoId == 1 ? Intro_Video_ZibboObbi : Intro_Video_PemboFenna);
        After(VoiceLead, () =>
        {
            _SkeletonFenna.Play($"New_Intro/Fe_Intro_N{videoId}");
            _SkeletonPembo.Play($"New_Intro/P1_Intro_N{videoId}");
            _SkeletonLion.Play($"New_Intro/Zb_Intro_N{videoId}");
            _SkeletonObbi.Play($"New_Intro/OB_Intro_N{videoId}");
        });
    }

    // The two who speak stand in the middle.
    void Rearrange()
    {
        // Pairs by position, so the array's order is the order of standing: Obbi takes the first
        // holder, Fenna and Pembo the next two, the lion the fourth.
        foreach (var (friend, holder) in new[] { _SkeletonObbi, _SkeletonFenna, _SkeletonPembo, _SkeletonLion }.Zip(Holders))
            friend.Object.SetParent(holder, keepPlace: false);
        foreach (var (image, picture) in Pictures.Zip(SecondPictures)) image.Picture = picture;
    }

    void Leave()
    {
        foreach (var greeter in Greeters) greeter.ScaleTo(0, ShrinkTime).Delay(BeforeShrinking).Ease(Ease.BackIn);
        After(BeforeShrinking, () => audioSource.PlayOnce(Leaving));
        // Counted from the lion's end, like the shrinking, which is over after 0.25 + 0.25 = 0.5
        // seconds; the closing follows at 0.55.
        CallIn(nameof(OnLoadingAnimationCompletes), BeforeClosing);
    }

    void OnLoadingAnimationCompletes()
    {
        audioSource.PlayOnce(Growing);
        progressBar.Fade(0, 0.1f);
        _imgLogo.Move(OnStage.XY, Vector2.Zero, 0.4f).Ease(Ease.CubicOut);
        _imgLogo.ScaleTo(2, ClosingTime).Ease(customScaleCurve);
        mainContent.Fade(0, 0.4f).Delay(0.2f).Ease(Ease.CubicOut);
        // The wait covers the longest closing moves: the logo grows for 0.6 seconds, and the
        // content's fade ends at 0.2 + 0.4. If the loading screen has already been told to go on,
        // this call changes nothing.
        _LoadingScreen.OnAnimationCompletes(ClosingTime);
    }
}
