namespace Orlenta.Data;

/// <summary>A pack of the catalogue.</summary>
/// <param name="AvailableKey">Is 1 once the pack has arrived on this device.</param>
public sealed record ContentPack(string Name, DeviceNumber? AvailableKey)
{
    public static readonly ContentPack
        Speech = new("speechfounder", Device.HasSpeech),
        Banners = new("moreappsbanner", AvailableKey: null),
        Rooms = new("zibboroomrewamp", Device.HasRooms),
        Garden = new("zibbogarden", Device.HasGarden),
        Fishing = new("mode_fishing", Device.HasFishing),
        WordSequence = new("mode_wordsequence", Device.HasWordSequence),
        EggAndDino = new("mode_egganddino", Device.HasEggAndDino),
        DigraphsRocket = new("mode_digraphsrocket", Device.HasDigraphsRocket),
        CVCCWords = new("mode_cvccwords", Device.HasCVCCWords);

    /// <summary>In the order they are asked for at the start.</summary>
    public static readonly IReadOnlyList<ContentPack> Modes = [Fishing, WordSequence, EggAndDino, DigraphsRocket, CVCCWords];

    public bool IsAvailable => AvailableKey?.Value == 1;

    public static ContentPack FromText(string name) =>
        Modes.Concat([Speech, Banners, Rooms, Garden]).FirstOrDefault(pack => pack.Name == name)
        ?? throw new FormatException($"there is no pack \"{name}\"");
}
