namespace Orlenta.Outreach;

/// <summary>Asks what could be better, and sends the answer to the maker. It says nothing about a child.</summary>
public sealed class FeedbackForm : Component
{
    public const string Screen = "FeedbackForm", Thanks = "FeedbackThanks";

    const string Path = "feedback_api/userfeedback_api.php";

    bool isSending;

    public InputField Field { get; set; } = null!;
    public Button btnSend { get; set; } = null!;

    protected override void Start() => Field.Edit();

    protected override void Frame() => btnSend.Interactable = !isSending && !string.IsNullOrWhiteSpace(Field.Value);

    void OnSendBtnClick()
    {
        if (!isSending) NativeReview_Manager.Instance.StartRoutine(PostUserFeedback());
    }

    // The text stays until it has arrived. Who closes the form before is told of a failure, but no child at play is.
    IEnumerator PostUserFeedback()
    {
        isSending = true;
        var post = World.Platform.Post($"{Addresses.Of("FeedbackHost").TrimEnd('/')}/{Path}", new Dictionary<string, string>
        {
            ["feedback"] = Field.Value.Trim(),
            ["appname"] = LocalizationExtention.GetTextFromID("txt_gamename"),
            ["language"] = LocaleManager.Instance.currentLocale.languageLocale,
            ["appversion"] = $"{GetType().Assembly.GetName().Version}",
            ["platform"] = World.Platform.SystemName,
        });
        yield return Wait.Until(() => post.IsCompleted);
        isSending = false;
        var isClosed = Object.Alive() == null;
        if (post.Result && StackManager.Instance.IsOnTop(Object))
        {
            StackManager.Instance.Close(Object);
            StackManager.Instance.SpawnUIScreen(Thanks);
        }
        if (post.Result || (isClosed && !ParentMenu.IsOpen)) yield break;
        if (isClosed || StackManager.Instance.isInternetAvailable()) NotNow.Say("txt_feedback_failed");
        else StackManager.Instance.SpawnUIScreen(PackGate.NoConnection);
    }
}
