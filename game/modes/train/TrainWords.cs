namespace Orlenta.Modes.Train;

/// <summary>Words of four letters: a consonant, a vowel and two consonants.</summary>
static class TrainWords
{
    /// <summary>In this order on a child's first visit.</summary>
    public static readonly IReadOnlyList<string> First = ["hand", "jump", "lamp", "camp", "band"];

    public static readonly IReadOnlyList<string> All =
    [
        .. First, "land", "sand", "mend", "send", "lend", "tend", "bend", "fond", "pond", "wind", "pant", "cant", "bent", "dent",
        "rent", "sent", "went", "lent", "damp", "ramp", "limp", "hump", "bump", "bank", "sank", "tank", "rank", "pink", "link",
        "wink", "milk", "silk", "bulk", "belt", "melt", "felt", "cart", "part", "port", "sort",
    ];
}
