namespace Orlenta.Data;

/// <summary>A pack of the catalogue.</summary>
/// <param name="AvailableKey">The preference that is 1 once the pack has arrived on this device.</param>
public sealed record ContentPack(string Name, string? AvailableKey)
{
    public static readonly ContentPack
        Speech = new("speechfounder", "IsSpeechBundleDownloaded"),
        Banners = new("moreappsbanner", AvailableKey: null),
        Rooms = new("zibboroomrewamp", "isNewZibboRoomAvilable"),
        Garden = new("zibbogarden", "IsZibbogardenDownloaded"),
        Fishing = new("mode_fishing", "isFishModeAvilable"),
        WordSequence = new("mode_wordsequence", "isWordSequenceGameModeAvilable"),
        EggAndDino = new("mode_egganddino", "isEggAndDinoModeAvilable"),
        DigraphsRocket = new("mode_digraphsrocket", "isDiagraphsRocketModeAvilable"),
        CVCCWords = new("mode_cvccwords", "isCVCCWordsModeAvilable");

    /// <summary>In the order they are asked for at the start.</summary>
    public static readonly IReadOnlyList<ContentPack> Modes = [Fishing, WordSequence, EggAndDino, DigraphsRocket, CVCCWords];

    public bool IsAvailable => AvailableKey != null && World.Current.Preferences.GetInt(AvailableKey) == 1;

    public static ContentPack FromText(string name) =>
        Modes.Concat([Speech, Banners, Rooms, Garden]).FirstOrDefault(pack => pack.Name == name)
        ?? throw new FormatException($"there is no pack \"{name}\"");
}
