namespace Orlenta.Data;

/// <summary>A kind of thing that a child collects. Its pieces are numbered from 1, and the records hold these numbers.</summary>
public sealed record Collectible(string Folder, int Count)
{
    public static readonly Collectible Sticker = new("Stickers/", 113), Toy = new("toys/", 45);

    public IEnumerable<int> Numbers => Enumerable.Range(1, Count);

    public bool Has(int number) => number >= 1 && number <= Count;

    public Picture PictureOf(int number) => Picture.FromText(Folder + number);
}
