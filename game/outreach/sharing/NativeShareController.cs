namespace Orlenta.Outreach;

/// <summary>Where a share comes from.</summary>
public enum nativeSharePlace
{
    settingScreen, quickFacts, ourMission, whyItsFree, addEditUser, kidsEducation, ourStoryShare, certificate, workSheet,
}

/// <summary>The one way by which the game shares and prints. Asking the grown-up gate first is the caller's affair.</summary>
public sealed class NativeShareController : Singleton<NativeShareController>
{
    const int CertificateMessages = 3;
    const float LongestPreparation = 10;

    // Another program opens the file some time after it was started, and doesn't say when.
    const float TimeToOpen = 30;

    Routine? sharing, printing;

    /// <summary>Goes with a message that has no picture of its own.</summary>
    public Picture our_StoreImageText { get; set; } = null!;

    public Notice Notice { get; set; } = null!;

    static string GameName => LocalizationExtention.GetTextFromID("txt_gamename");

    /// <summary>
    /// Shares a picture file; with an empty path, the game itself. No other program counts as installed, so the share window
    /// opens whichever is named.
    /// </summary>
    public void onNativeShare(string ApplicationName, nativeSharePlace screenName, string filePath)
    {
        var message = screenName == nativeSharePlace.certificate && filePath != ""
            ? LocalizationExtention.GetTextFromID($"txtCertiShare{World.Random.Range(0, CertificateMessages) + 1}")
            : LocalizationExtention.GetTextFromID("txtOurStory_message");
        Begin(filePath, $"{message.Replace("###", GameName)} {Addresses.Of("WebPage")}".TrimEnd());
    }

    /// <summary>Shares the game in words of the caller's own.</summary>
    public void ShareText(string message) => Begin("", message);

    public void onNativeShareWithImage(string filePath) => onNativeShare("General", nativeSharePlace.settingScreen, filePath);

    /// <summary>Prints a picture file; with an empty path, the game's own picture. One at a time.</summary>
    public void PrintButtonClicked(string orientation, string screenType, string filePath)
    {
        if (printing is not { IsDone: false }) printing = StartRoutine(Print(filePath, screenType, orientation == "Landscape"));
    }

    void Begin(string file, string message)
    {
        if (sharing is { IsDone: false } || StackManager.Instance.Holds(SharePopup.Screen)) return;
        sharing = StartRoutine(Share(file, message));
    }

    IEnumerator Share(string file, string message)
    {
        var film = OurStoryDownloadController.Instance;
        if (file == "" && film.isVideoDownloadAtPathForShare())
        {
            SharePopup.Open(our_StoreImageText, film.videopath, message);
            yield break;
        }
        // The window must not open over whatever a press would start meanwhile.
        GameController.Instance.DisableInputForDelay(LongestPreparation);
        var content = World.Files.Read(file);
        var preparing = new Job<Shared?>(World, () => file == "" ? Shared.Of(our_StoreImageText) : Shared.Of(content));
        yield return preparing;
        GameController.Instance.EnableInput();
        if (preparing.Result is not { } picture) Notice.Say("txt_picture_missing");
        else if (Store(picture.Name, picture.Content) is { } stored) SharePopup.Open(picture.Preview, stored, message);
    }

    IEnumerator Print(string file, string screenType, bool isLandscape)
    {
        // A name of its own: the clean-up must not take a file that a share or another print still needs.
        var made = file == "" ? $"{our_StoreImageText.Name}-{Guid.NewGuid():N}.png" : null;
        if ((made == null ? file : Store(made, Capture.Png(our_StoreImageText))) is not { } printed) yield break;
        Notice.Say("txt_print_begins");
        var handOver = World.Platform.Print(printed, $"{GameName} {screenType}", isLandscape);
        yield return Wait.Until(() => handOver.IsCompleted);
        if (made != null) After(TimeToOpen, () => World.Files.Temporary.Delete(made));
        Notice.Say(handOver.Result switch
        {
            Printed.Sent => "txt_print_sent",
            Printed.Shown => "txt_print_shown",
            _ => "txt_print_failed",
        });
        if (handOver.Result != Printed.Failed && screenType is "Certificate" or "Worksheet") ArmRatingPrompt();
    }

    string? Store(string name, byte[] picture)
    {
        if (World.Files.Temporary.Export(name, picture)) return World.Files.Temporary.PathOf(name);
        Notice.Say("txt_picture_not_saved");
        return null;
    }

    // A family that has printed something, and was never asked, is asked for stars two launches later.
    void ArmRatingPrompt()
    {
        const int AutoLaunchStarRatingLaunchCountIncrement_Print = 2;
        DeviceFlag[] asked = [Device.WasAskedAfterPrint, Device.WasAskedAfterStory, Device.HasRated, Device.IsReviewDue];
        if (Device.Dislikes.Value > 0 || asked.Any(flag => flag.Value)) return;
        Device.WasAskedAfterPrint.Value = true;
        Device.RatingLaunch.Value = Device.Launches.Value + AutoLaunchStarRatingLaunchCountIncrement_Print;
    }

    /// <summary>A picture file on its way out, and how the share window shows it.</summary>
    sealed record Shared(string Name, byte[] Content, Picture Preview)
    {
        const int PreviewWidth = 640;

        public static Shared Of(Picture picture) => new($"{picture.Name}.png", Capture.Png(picture), picture);

        /// <summary>A captured sheet, which goes as it is. Its name is the same for every child, so that none travels with it.</summary>
        public static Shared? Of(byte[]? sheet) =>
            sheet != null && Photo.ReadSmall("preview", sheet, PreviewWidth) is { } preview ? new("Child 1.jpg", sheet, preview) : null;
    }
}
