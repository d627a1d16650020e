namespace Orlenta.Outreach;

/// <summary>What shows or opens something of an <see cref="Offer"/>.</summary>
public interface ITakesOffer
{
    void Take(Offer offer);
}

/// <summary>
/// Makes a button, or a page, for each line that the addresses file has under a heading. Their pattern is a child, switched off.
/// </summary>
public sealed class Offers : Component
{
    public string Heading { get; set; } = "";
    public SceneObject Pattern { get; set; } = null!;

    /// <summary>How many fit.</summary>
    public int AtMost { get; set; } = 100;

    /// <summary>What is shown as long as there are no more than so many.</summary>
    public SceneObject? Else { get; set; }

    public int ElseUpTo { get; set; }

    protected override string? Doubt => Addresses.Doubt(Heading);

    protected override void Wake()
    {
        var offers = Addresses.Offers(Heading);
        Else?.On = offers.Count <= ElseUpTo;
        foreach (var offer in offers.Take(AtMost))
        {
            var button = Pattern.Copy(Pattern.Parent, offer.Name);
            button["Picture"].Need<Image>().Picture = offer.Look;
            button.Find("Label")?.Need<Text>().Value = TextOf(offer.Title);
            button.Find("Text")?.Need<Text>().Value = TextOf(offer.Text);
            foreach (var taker in button.Below<ITakesOffer>(alsoOff: true)) taker.Take(offer);
            button.On = true;
        }
    }

    // Where there are more than fit, the first ones show.
    protected override void Start() => Object.Above<ScrollList>()?.ScrollTo(new(0, 1));

    /// <summary>The string table's text of an id, or the words themselves.</summary>
    public static string TextOf(string words) =>
        LocalizationExtention.GetTextFromID(words) is { Length: > 0 } text ? text : words;
}
