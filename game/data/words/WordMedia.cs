namespace Orlenta.Data;

/// <summary>
/// How words, endings and letters sound and look, in capitals or small letters. Not every word has a picture; a missing clip is a fault.
/// </summary>
public static class WordMedia
{
    const string Clips = "Sound/Orlenta/WordSound/";

    public static Picture? Picture(string word) => World.Current.Resources.Picture("images/" + word);

    public static Clip? Word(string word) => Clip.OfPack(Clips + word);

    /// <summary>An ending such as "at" or "-at".</summary>
    public static Clip? Rime(string rime) => Clip.OfPack($"{Clips}CVCWordType/-{rime.TrimStart('-')}");

    /// <summary>The letter's sound or its name, as the current child's setting says.</summary>
    public static Clip? Letter(char letter) =>
        xdocument_handling.StudentData[ChildSetting.PhonicSound] ? LetterSound(letter) : LetterName(letter);

    public static Clip? LetterName(char letter) => Clip.OfPack($"{Clips}ABCD/{letter}");

    public static Clip? LetterSound(char letter) => Clip.OfPack($"{Clips}ABCD/{letter}{letter}{letter}");
}
