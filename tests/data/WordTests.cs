/*
 * Checks the word table, the lists made from it and the colours of the letters. WordRules looks
 * for faults in the table's source text, while CVCWordsController builds the lists and stores them
 * encrypted in the data folder. Calling Start again over the same folder shows whether a stored
 * list is reused, renewed or made again. Which words are offered depends on the current child's
 * vowels, so those tests go through StudentData and the store.
 */
using static Orlenta.Data.xdocument_handling;

namespace Orlenta.Tests;

public class WordTests
{
    static readonly string source = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "words", "words.tsv"));

    readonly DataFolder files = new();

    [Fact]
    public void The_table_keeps_its_rules_and_is_what_the_game_ships()
    {
        var (table, world) = (new WordTable(source), new World());
        Assert.Empty(WordRules.Faults(table, Assets.Shipped));
        // Line endings are evened out first, so a checkout with other ones does not count as a
        // difference.
        Assert.All(table.Packaged(),
            file => Assert.Equal(file.Content, world.Resources.Text(file.Path)!.ReplaceLineEndings("\n")));
        Assert.Equal(["cat", "web"], PictureTable.Learning.Words().Take(2));
        Assert.NotSame(WordMedia.LetterName('A'), WordMedia.LetterSound('A'));
    }

    /// <summary>
    /// Each case swaps one piece of the real table for a faulty one. The first text must occur in
    /// the source, or nothing is replaced and no fault appears.
    /// </summary>
    [Theory]
    [InlineData("mat\t-at", "cat\t-at", "cat: stands twice"), InlineData("mat\t-at", "vat\t-at", "vat: has no clip")]
    [InlineData("wag\t-ag", "wag\tothers", "-ag: needs 3 words"), InlineData("mat\t-at", "mat\t-an", "mat: is not of -an")]
    [InlineData("mat\t-at\t.", "mat\t-at\t5", "Tracing: needs each place from 0 to 85 once")]
    public void A_faulty_line_is_named(string line, string faulty, string fault) =>
        Assert.Contains(fault, WordRules.Faults(new WordTable(source.Replace(line, faulty)), Assets.Shipped));

    [Fact]
    public void Each_child_gets_the_families_of_its_own_vowels()
    {
        var words = Start();
        StudentData[ChildScore.LearnToSpellCount] = 7;
        // The repeated u is dropped and the order of choice kept, giving "u,e". The score of 7 has
        // to fall back to 0, since it counted for other words.
        words.updateVowels(["u", "e", "u"]);
        Assert.Equal(("u,e", 0), (StudentData[ChildPreference.SelectedVowels], StudentData[ChildScore.LearnToSpellCount]));
        Assert.Equal("eu", string.Concat(words.getWordsLstAsSelectedVowels().Select(entry => entry.word[1]).Distinct()));
        Assert.DoesNotContain(words.getWordsLstAsSelectedVowels(), entry => entry.word == "bus");
        Assert.Contains(words.getVowelsWordsLst("U"), entry => entry.word == "bus");

        // The new child has vowels of her own, and the list that the controller already holds must
        // follow the switch.
        xdocument_handling.Instance.CreateNewStudent("Sam");
        Assert.Equal(words.getWordsLstAsSelectedVowels().Select(entry => entry.word).Order(),
            words.lstOfFillInHheBlankCVCMode.Order());
    }

    /// <summary>
    /// The list is once not decryptable, once plain XML that breaks off, and once intact but
    /// without its key.
    /// </summary>
    [Theory]
    [InlineData("CVCWords.xml", "AAAA"), InlineData("CVCWords.xml", "<resource><lst"), InlineData("cipher.key", "lost")]
    public void A_word_list_that_cannot_be_read_is_made_again(string file, string damage)
    {
        var words = Start().getAllWordsLst();
        files.Write(file, damage);
        Assert.Equal(words, Start().getAllWordsLst());
        Assert.StartsWith("""<resource><lstOfAllCVCWords><CVCWords word_vowel="a" wordType="-at"><ListOfCVCWordDetail>""",
            new DataEncryptor(files).Decrypt(files.ReadText("CVCWords.xml")!));
    }

    [Fact]
    public void Another_table_renews_the_stored_list_but_a_damaged_one_takes_no_word_from_it()
    {
        Start();
        CVCWordDetail[] words = [new() { id = 0, word = "cat" }, new() { id = 1, word = "box" }];
        // Ids count up across the families, the spaces around cat are trimmed, and the line for
        // -an has no word and adds none.
        Assert.Equal(words, WordsOf("a,-at, cat \na,-an\no,others,box\n"));
        // This table yields no word, so the list stored by the call before has to stay. OnFault is
        // empty so that a reported fault does not end the test.
        Assert.Equal(words, WordsOf("\0\0\0\0\0\0\n\0\0\0"));

        List<CVCWordDetail> WordsOf(string table)
        {
            using var resources = new ScratchFolder();
            resources.Put("CSVFile/CVCWords.csv", table);
            var setup = new WorldSetup { Files = files, Resources = new Assets(resources.Location), OnFault = static _ => { } };
            return new World(setup).Make("Words").Add<CVCWordsController>().getAllWordsLst();
        }
    }

    [Fact]
    public void Every_letter_has_a_colour_and_the_first_words_have_no_equal_neighbours()
    {
        _ = new World();
        Assert.All("abcdefghijklmnopqrstuvwxyzAZ", letter => Assert.NotNull(CharacterImages.GetImageData(letter)));
        // Five vowels share four colours, so exactly two of them look alike.
        Assert.Equal(4, "aeiou".Select(CharacterImages.GetImageData).Distinct().Count());
        // The middle letter is compared with the rest: in "cat", the colour of a must differ from
        // those of c and t.
        Assert.All(Enum.GetValues<PictureTable>().SelectMany(table => table.Words().Take(24)), word =>
            Assert.DoesNotContain(CharacterImages.GetImageData(word[1]), word.Remove(1, 1).Select(CharacterImages.GetImageData)));
    }

    CVCWordsController Start() => BareStore.Start(files).Object.Add<CVCWordsController>();
}
