namespace Orlenta.Data;

/// <summary>How words, endings and letters sound and look, in capitals or small letters. Null where there is none.</summary>
public static class WordMedia
{
    const string Clips = "Sound/Orlenta/WordSound/";

    static Assets Resources => World.Current.Resources;

    public static Picture? Picture(string word) => Resources.Picture("images/" + word);

    public static Clip? Word(string word) => Resources.Clip(Clips + word);

    /// <summary>An ending such as "at" or "-at".</summary>
    public static Clip? Rime(string rime) => Resources.Clip($"{Clips}CVCWordType/-{rime.TrimStart('-')}");

    /// <summary>The letter's sound or its name, as the current child's setting says.</summary>
    public static Clip? Letter(char letter) =>
        xdocument_handling.StudentData[ChildSetting.PhonicSound] ? LetterSound(letter) : LetterName(letter);

    public static Clip? LetterName(char letter) => Resources.Clip($"{Clips}ABCD/{letter}");

    public static Clip? LetterSound(char letter) => Resources.Clip($"{Clips}ABCD/{letter}{letter}{letter}");
}
