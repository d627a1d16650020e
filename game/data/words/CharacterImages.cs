namespace Orlenta.Data;

public enum ImageColor { Pink, Yellow, Green, Purple }

/// <summary>The colour of each letter's tile.</summary>
public static class CharacterImages
{
    // In the order of the colours. Each has a vowel, so a consonant like t can't differ from all its neighbours:
    // it does in the words that children meet first.
    static readonly string[] groups = ["alquz", "cefgx", "bdhijmrt", "knopsvwy"];

    /// <summary>The same for small and capital; null for anything but a letter.</summary>
    public static ImageColor? GetImageData(char letter) =>
        Array.FindIndex(groups, group => group.Contains(char.ToLowerInvariant(letter))) is >= 0 and var color
            ? (ImageColor)color
            : null;
}
