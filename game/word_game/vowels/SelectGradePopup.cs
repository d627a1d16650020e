/*
 * Lists the words of one vowel in a popup: Open spawns the screen and hands the vowel to setdata,
 * which fills the title and copies a pattern row for each word.
 */
namespace Orlenta.WordGame;

/// <summary>The list of one vowel's words.</summary>
public sealed class SelectGradePopup : Component
{
    public Text titleTxt { get; set; } = null!;

    /// <summary>The pattern of a word; the words become its sisters.</summary>
    public SceneObject defaultObj { get; set; } = null!;

    public static void Open(string vowel) =>
        StackManager.Instance.SpawnUIScreen("SelectGradePopup").Need<SelectGradePopup>().setdata(vowel);

    void setdata(string vowel)
    {
        titleTxt.setFormattedTextWithID("txt_wordlist_title", new("###", vowel.ToUpperInvariant()));
        foreach (var (index, entry) in CVCWordsController.Instance.getVowelsWordsLst(vowel).Index())
        {
            // Rows count from Word_0. The pattern is not switched on here, only its copies.
            var row = defaultObj.Copy(defaultObj.Parent, $"Word_{index}");
            row["Txt"].Need<Text>().Value = entry.word;
            row.On = true;
        }
    }
}
