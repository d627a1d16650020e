using System.Globalization;

namespace Orlenta.Parents;

/// <summary>A page to print: something to write, or from 8 on to colour.</summary>
public sealed record Worksheets(int id) : IFetchedPicture
{
    const int Free = 1;
    const string Folder = "art/worksheets/";

    public static IReadOnlyList<Worksheets> All { get; } =
        [.. new[] { 1, 2, 3, 4, 5, 8, 9, 10, 11, 12 }.Select(id => new Worksheets(id))];

    /// <summary>Its name in words.</summary>
    public string WorksheetType => $"Worksheet {id}";

    public string? Pack => id == Free ? null : "worksheet_all";

    public Picture? Sheet => World.Current.Resources.Picture($"{Folder}worksheet_{id}");

    /// <summary>For a card, as long as the page hasn't come.</summary>
    public Picture Preview => Picture.FromText($"{Folder}preview_{id}");

    public static Worksheets FromText(string id) => All.First(sheet => sheet.id == int.Parse(id, CultureInfo.InvariantCulture));
}
