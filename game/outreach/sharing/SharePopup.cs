/*
 * Shows a picture with its message and hands them to the desktop by clipboard, folder window or
 * mail draft. Open must run first, as it gives the popup the path, preview and text that the
 * button handlers use. Answers that take time go through Await and Tell, which run on
 * NativeShareController so that closing the window doesn't cut them off.
 */
namespace Orlenta.Outreach;

/// <summary>The share window: a file and a message, and the three ways in which a desktop can pass them on.</summary>
public sealed class SharePopup : Component
{
    public const string Screen = "SharePopup";

    string file = "";

    public Image Preview { get; set; } = null!;
    public Text FileName { get; set; } = null!;
    public Text Message { get; set; } = null!;
    public Notice Notice { get; set; } = null!;

    // The system may answer when this window is closed again.
    Notice NoticeInView => Notice.Alive() ?? NativeShareController.Instance.Notice;

    public static void Open(Picture preview, string file, string message)
    {
        var popup = StackManager.Instance.SpawnUIScreen(Screen).Need<SharePopup>();
        popup.file = file;
        popup.Preview.Picture = preview;
        popup.FileName.Value = Path.GetFileName(file);
        popup.Message.Value = message;
    }

    void CopyText() => Notice.Say(World.Platform.CopyText(Message.Value) ? "txt_share_copied" : "txt_share_not_copied");

    void ShowFile() => OpenFolder();

    void OpenFolder(Action? then = null) => Await(World.Platform.ShowInFolder(file), "txt_share_no_folder", then);

    void WriteMail()
    {
        var mail = World.Platform.WriteMail("", LocalizationExtention.GetTextFromID("txtOurStory_subject"), Message.Value);
        // WriteMail gets a subject and a text but no file, so the folder is opened as the next
        // step, and the hint to attach the file follows that.
        Await(mail, "txt_share_no_mail", () => OpenFolder(() => NoticeInView.Say("txt_share_attach")));
    }

    void Await(Task<bool> deed, string refusal, Action? then) =>
        NativeShareController.Instance.StartRoutine(Tell(deed, refusal, then));

    IEnumerator Tell(Task<bool> deed, string refusal, Action? then)
    {
        // NoticeInView is read only after this wait, so a window closed meanwhile is noticed and
        // the controller's notice speaks instead.
        yield return Wait.Until(() => deed.IsCompleted);
        yield return NoticeInView.SayIfRefused(deed, refusal, then);
    }
}
