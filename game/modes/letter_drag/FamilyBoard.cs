namespace Orlenta.Modes.LetterDrag;

/// <summary>The three words of one family that a board of medium holds.</summary>
/// <param name="NextId">The id of the first word of the board after it.</param>
public sealed record FamilyBoard(string[] Words, int NextId)
{
    const int Size = 3;

    /// <summary>Begins at the first playable word from that id on. A family that runs out lends its first words again.</summary>
    public static FamilyBoard From(int id, List<CVCWords> families)
    {
        var playable = families.SelectMany(family => family.LstOfCVCWordDetail).ToList();
        var first = AtOrAfter(id);
        var family = families.First(family => family.LstOfCVCWordDetail.Contains(first)).LstOfCVCWordDetail;
        var start = family.IndexOf(first);
        return new(
            [.. Enumerable.Range(start, Size).Select(index => family[index % family.Count].word)],
            AtOrAfter(first.id + Math.Min(Size, family.Count - start)).id);

        CVCWordDetail AtOrAfter(int id) => playable.Find(word => word.id >= id) ?? playable[0];
    }
}
