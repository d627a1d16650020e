/*
 * Checks a word table and gives back a line of text for each fault, so an empty list means that
 * the table may be packaged. Faults makes a World with the resources, then runs four groups of
 * rules: single words, families, the picture games and the alphabet. The groups only read the
 * table and go on after a fault, so one run tells a teacher everything at once. Clips and pictures
 * are asked of WordMedia, and a null from it counts as missing.
 */
namespace Orlenta.Tools;

/// <summary>What the games count on in the word table.</summary>
public static class WordRules
{
    const int SmallestFamily = 3, LargeFamily = 5, LargeFamilies = 5, WordsPerVowel = 16, PictureWords = 86;

    static readonly string[] rimes =
        "ad ab ag an ap at am ar ed eg en et id ig in ip it ob og op ot ub ug um un ut ud".Split(' ');

    // The hand that shows a game for the first time carries this letter of its first word.
    static readonly (PictureTable Game, char Letter)[] shownLetters =
        [(PictureTable.Tracing, 'b'), (PictureTable.Learning, 'c'), (PictureTable.FillTheBlank, 'h')];

    /// <summary>One line for each broken rule. Clips and pictures are looked for in the resources.</summary>
    public static List<string> Faults(WordTable table, Assets resources)
    {
        // A missing clip is told as a broken rule.
        _ = new World(new WorldSetup { Resources = resources, OnFault = _ => { } });
        // The rules are iterators: none runs before this list is filled, and by then the World has
        // been made.
        return [.. OfWords(table).Concat(OfFamilies(table)).Concat(OfPictureGames(table)).Concat(OfLetters())];
    }

    static IEnumerable<string> OfWords(WordTable table)
    {
        foreach (var (word, family, places) in table.Rows)
        {
            // The order matters: only a word of three letters gets as far as word[1] below. "cat"
            // must stand in "-at", in the others or in no family; the others still need a vowel in
            // the middle.
            if (word.Length != 3 || !word.All(char.IsAsciiLetterLower)) yield return $"{word}: needs three small letters";
            else if (family != null && !WordTable.Vowels.Contains(word[1])) yield return $"{word}: has no vowel in the middle";
            else if (family is not (null or CVCWords.Others) && family != "-" + word[1..])
                yield return $"{word}: is not of {family}";
            if (WordMedia.Word(word) == null) yield return $"{word}: has no clip";
            if (places.Count > 0 && WordMedia.Picture(word) == null) yield return $"{word}: has no picture";
        }
        // A word counts as repeated even if its rows name different families, and is told once
        // however often it stands there.
        foreach (var (word, _) in table.Rows.CountBy(row => row.Word).Where(count => count.Value > 1))
            yield return $"{word}: stands twice";
    }

    static IEnumerable<string> OfFamilies(WordTable table)
    {
        var families = table.Families.Where(line => line.Key.Family != CVCWords.Others).ToList();
        // The union checks families that only the table has, and also listed rimes that the table
        // lacks, which count 0 words and are told.
        foreach (var rime in rimes.Select(rime => "-" + rime).Union(families.Select(line => line.Key.Family)))
        {
            if (table.Rows.Count(row => row.Family == rime) < SmallestFamily)
                yield return $"{rime}: needs {SmallestFamily} words";
            if (WordMedia.Rime(rime) == null) yield return $"{rime}: has no clip";
        }
        if (families.Count(line => line.Count() >= LargeFamily) < LargeFamilies)
            yield return $"{LargeFamilies} families need {LargeFamily} words or more";

        var pictured = table.Rows.Where(row => row.Places.Count > 0).Select(row => row.Word).ToList();
        foreach (var vowel in WordTable.Vowels)
        {
            // Families are sorted by vowel alone and keep the table's order within it, so the
            // first word here is that of the vowel's first family in the table.
            var words = families.Where(line => line.Key.Vowel == vowel).SelectMany(line => line).ToList();
            if (words.Count < WordsPerVowel) yield return $"{vowel}: needs {WordsPerVowel} words in families";
            if (!words.Any(pictured.Contains)) yield return $"{vowel}: needs a word of the picture games";
            // Without any words the default "" has no b either, so this is told instead of
            // failing.
            if (!words.FirstOrDefault("").Contains('b')) yield return $"{vowel}: its first word needs a b";
        }
    }

    static IEnumerable<string> OfPictureGames(WordTable table)
    {
        foreach (var (game, letter) in shownLetters)
        {
            var rows = table.In(game);
            // The rows come sorted by place, so one comparison finds gaps, repeats and places out
            // of range: 0, 1, 1, 3 differs from 0, 1, 2, 3 at the third. Once it holds, rows[0]
            // exists.
            if (!rows.Select(row => row.Places[game]).SequenceEqual(Enumerable.Range(0, PictureWords)))
                yield return $"{game}: needs each place from 0 to {PictureWords - 1} once";
            else if (!rows[0].Word.Contains(letter)) yield return $"{game}: its first word needs a {letter}";
        }
    }

    static IEnumerable<string> OfLetters() => Enumerable.Range('a', 26).Select(code => (char)code)
        .Where(letter => WordMedia.LetterName(letter) == null || WordMedia.LetterSound(letter) == null)
        .Select(letter => $"{letter}: needs a clip of its name and one of its sound");
}
