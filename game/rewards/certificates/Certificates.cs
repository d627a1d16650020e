namespace Orlenta.Rewards;

/// <summary>One of the eleven certificates. What a family reads on it comes from the string table.</summary>
/// <param name="certificateType">Its description for the log.</param>
public sealed record Certificates(int id, string certificateType) : IFetchedPicture
{
    /// <summary>The finished words or rounds that earn one.</summary>
    public const int maxCount = 30;

    const string Folder = "art/stickers/certificates/";

    public static IReadOnlyList<Certificates> All { get; } =
    [
        new(1, "Complete 30 Spelling in Spelling Mode") { IsFree = true },
        new(2, "Complete 30 Spelling in Spelling Mode") { IsFree = true },
        new(3, "Complete 30 fill in the blank Mode") { Pack = "certificates_3" },
        new(4, "Complete 30 fill in the blank Mode") { Pack = "certificates_4" },
        new(5, "Complete 30 blank Spelling Mode") { Pack = "certificates_5" },
        new(6, "Complete 30 blank Spelling Mode") { Pack = "certificates_6" },
        new(7, "Complete 30 Learn Spelling Easy Mode"),
        new(8, "Complete 30 Learn Spelling Medium Mode"),
        new(9, "Complete 30 Fill In The Blank CVC Mode"),
        new(10, "Complete 30 Bubble Mode"),
        new(11, "Complete 30 Memory Card Mode"),
    ];

    /// <summary>Finished words are counted. Otherwise the child's record lists what is to be done, each thing once.</summary>
    public bool isIncrement { get; init; } = true;

    /// <summary>The home screen leads straight to it, instead of to the collection.</summary>
    public bool IsFree { get; private init; }

    /// <summary>The pack that brings its picture; none where that is built in.</summary>
    public string? Pack { get; private init; }

    public string Title => LocaleManager.Instance.GetTextFromID($"txt_certi_title_{id}");
    public string WhatToDo => LocaleManager.Instance.GetTextFromID($"Spell_Task_{id}_Start");
    public string WhatWasDone => LocaleManager.Instance.GetTextFromID($"Spell_Task_{id}_End");

    public Picture Badge => Picture.FromText($"{Folder}badge-{id}");

    /// <summary>None until its pack has come.</summary>
    public Picture? Sheet => World.Current.Resources.Picture(Folder + id);

    public Picture SheetOrPreview => Sheet ?? Picture.FromText($"{Folder}preview-{id}");

    public static Certificates? Find(int id) => All.FirstOrDefault(certificate => certificate.id == id);
}
