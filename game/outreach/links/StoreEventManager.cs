namespace Orlenta.Outreach;

/// <summary>Keeps the event for which a link started the game, for any part that wants to greet it.</summary>
public sealed class StoreEventManager : Singleton<StoreEventManager>
{
    static readonly string[] known =
    [
        "stickeraddition", "woodentoys", "eastertheme", "mothersday", "environmentday", "chocolateday", "gardenactivities",
        "rhymingwords", "backtoschool", "wordsentence", "wordsentances4", "halloween", "diagraphs", "cvccwords", "zibbostickers",
        "eggdino", "diphthongs",
    ];

    /// <summary>Empty without one. Who has acted on it may clear it.</summary>
    public string myEventName { get; set; } = "";

    /// <summary>The name stands between the first "=" and the next one, or the end. Any other text counts for nothing.</summary>
    public void onDeepLinkActivated(string link)
    {
        if (link.Split('=') is [_, var name, ..] && known.Contains(name)) myEventName = name;
    }

    protected override void Wake()
    {
        base.Wake();
        onDeepLinkActivated(World.Platform.StartLink);
    }
}
