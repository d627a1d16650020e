/*
 * Puts the store link behind a ready-made text and sends it off in one of two ways. Share picks
 * the text by its key and goes through the share window of NativeShareController, while
 * ShareOnGmail asks the platform for a mail draft directly.
 */
namespace Orlenta.Outreach;

/// <summary>Recommends the game, in words that fit the place where they will be read.</summary>
public sealed class SharingOnMedia : Component
{
    const string GmailSubject = "Free educational game for kids – thought you would like it!";

    const string GmailText =
        """
        Orlenta is the best free spelling and phonics game for toddlers, preschool & kindergarten kids!

        Best of all, Orlenta is absolutely free, with no third party ads, paywalls, or other distractions.

        Download now and let the learning adventure begin 
        """;

    /// <summary>
    /// The link is appended without a separator, so each text must end with its own line break or
    /// space. Keys are matched by exact case.
    /// </summary>
    static readonly Dictionary<string, string> texts = new()
    {
        ["Facebook"] =
            "Best free spelling and phonics game for toddlers, preschool & kindergarten kids! Download now.\n",
        ["Whatsapp"] =
            "Orlenta is an exciting game to teach children reading and spelling skills, all for FREE!\n",
        ["Twitter"] =
            "#Orlenta is the best free spelling and phonics game for toddlers, preschool & kindergarten kids! Download now.\n",
        ["General"] =
            "Orlenta is the best free spelling and phonics game for toddlers, preschool & kindergarten kids! Download now ",
    };

    public Notice Notice { get; set; } = null!;

    static string gameLink => Addresses.Of("StorePage");

    /// <summary>
    /// An unknown place throws KeyNotFoundException. ShareText does nothing while another share is
    /// being prepared or its window is open.
    /// </summary>
    void Share(string place) => NativeShareController.Instance.ShareText(texts[place] + gameLink);

    // The page may be closed before the system answers.
    void ShareOnGmail() => NativeShareController.Instance.StartRoutine(
        Notice.SayIfRefused(World.Platform.WriteMail("", GmailSubject, GmailText + gameLink), "txt_share_no_mail"));
}
