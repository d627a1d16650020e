using System.Xml.Serialization;

namespace Orlenta.Data;

/// <summary>The word table, in the shape of the stored word list.</summary>
[XmlRoot("resource")]
public sealed class allCVCWords
{
    public List<CVCWords> lstOfAllCVCWords = [];

    /// <summary>Reads lines of "vowel,-rime,word,word", each ended by a line feed, and numbers the words from 0.</summary>
    public static allCVCWords FromTable(string table)
    {
        var id = 0;
        // Of a damaged table the other lines still hold.
        var rows = table.Split('\n').SkipLast(1).Select(line => line.Split(',')).Where(fields => fields is [_, _, ..]);
        var lines = rows.Select(fields => new CVCWords
        {
            word_vowel = fields[0],
            wordType = fields[1],
            LstOfCVCWordDetail = [.. fields.Skip(2).Select(word => new CVCWordDetail { id = id++, word = word.Trim() })],
        });
        return new allCVCWords { lstOfAllCVCWords = [.. lines] };
    }
}

/// <summary>One line of the table: a word family such as "-at", or a vowel's words that have none.</summary>
public sealed class CVCWords
{
    public const string Others = "others";

    [XmlAttribute] public string word_vowel = "";
    [XmlAttribute] public string wordType = "";
    [XmlArray("ListOfCVCWordDetail")] public List<CVCWordDetail> LstOfCVCWordDetail = [];

    public bool IsFamily => !wordType.Equals(Others, StringComparison.OrdinalIgnoreCase);
}

public sealed record CVCWordDetail
{
    [XmlAttribute] public int id { get; init; }
    [XmlAttribute] public string word { get; init; } = "";
}
