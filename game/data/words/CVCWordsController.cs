using System.Security.Cryptography;
using System.Text;
using static Orlenta.Data.xdocument_handling;

namespace Orlenta.Data;

/// <summary>The one source of three-letter words. Its lists are new ones, in the table's order, for the caller to keep.</summary>
public sealed class CVCWordsController : Singleton<CVCWordsController>
{
    public const string Table = "CSVFile/CVCWords";

    const string StoredList = "CVCWords.xml";
    const int FillBlankWordsPerFamily = 11;

    public static readonly IReadOnlyList<string> Vowels = ["a", "e", "i", "o", "u"];

    List<CVCWords> lines = [];
    List<string> fillBlankOrder = [];

    /// <summary>The vowels that the current child practises: all of them, should her document name none.</summary>
    public string[] lstOfSelectedVowels =>
        StudentData[ChildPreference.SelectedVowels].Split(',').Intersect(Vowels).ToArray() is [_, ..] chosen
            ? chosen
            : [.. Vowels];

    /// <summary>The word families of the selected vowels.</summary>
    public List<CVCWords> SelectedFamilies =>
        [.. lines.Where(line => line.IsFamily && lstOfSelectedVowels.Contains(line.word_vowel))];

    /// <summary>The first words of every family, shuffled.</summary>
    public IReadOnlyList<string> lstOfFillInHheBlankCVCMode => fillBlankOrder;

    /// <summary>Where fill-in-the-blank goes on when it is opened again in this run.</summary>
    public int FillInTheBlankWordPlayedCount { get; private set; }

    /// <summary>Saves another choice of vowels. The places in the old lists of words mean nothing then.</summary>
    public void updateVowels(IReadOnlyCollection<string> vowels)
    {
        if (vowels.Count > 0) StudentData[ChildScore.LearnToSpellCount] = StudentData[ChildScore.LearnToSpellMediumCount] = 0;
        StudentData[ChildPreference.SelectedVowels] = string.Join(',', vowels.Distinct());
    }

    public List<CVCWordDetail> getAllWordsLst() => WordsOf(lines);

    public List<CVCWordDetail> getWordsLstAsSelectedVowels() => WordsOf(SelectedFamilies);

    /// <summary>The words of one family, such as "at".</summary>
    public List<CVCWordDetail> getWordsLstAsVowels(string rime) => WordsOf(lines.Where(line => line.wordType == "-" + rime));

    /// <summary>All words of a vowel, also those without a family.</summary>
    public List<CVCWordDetail> getVowelsWordsLst(string vowel) =>
        WordsOf(lines.Where(line => line.word_vowel.Equals(vowel, StringComparison.OrdinalIgnoreCase)));

    /// <summary>Starting again from 0 shuffles the words anew.</summary>
    public void updateFillBlankWordCount(int count)
    {
        FillInTheBlankWordPlayedCount = count;
        if (count == 0) World.Random.Shuffle(fillBlankOrder);
    }

    protected override void Wake()
    {
        base.Wake();
        lines = LoadWords().lstOfAllCVCWords;
        fillBlankOrder = [.. lines.Where(line => line.IsFamily)
            .SelectMany(line => line.LstOfCVCWordDetail.Take(FillBlankWordsPerFamily), (_, entry) => entry.word)];
        updateFillBlankWordCount(0);
    }

    allCVCWords LoadWords()
    {
        var table = World.Resources.Text(Table) ?? "";
        var checksum = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(table)));
        if (Device.WordListChecksum.Value == checksum && Stored() is { } known) return known;

        var words = allCVCWords.FromTable(table);
        if (words.lstOfAllCVCWords is [])
        {
            World.Fault($"there are no words in \"{Table}\"");
            // Whoever has played before still has them.
            return Stored() ?? words;
        }
        XmlToClass.ClassToXml(words, StoredList, World.Files);
        Device.WordListChecksum.Value = checksum;
        return words;
    }

    allCVCWords? Stored() => XmlToClass.xmlToClass<allCVCWords>(StoredList, World.Files) is { lstOfAllCVCWords: not [] } stored
        ? stored
        : null;

    static List<CVCWordDetail> WordsOf(IEnumerable<CVCWords> chosen) => [.. chosen.SelectMany(line => line.LstOfCVCWordDetail)];
}
