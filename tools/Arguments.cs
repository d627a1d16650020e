using System.Globalization;

namespace Orlenta.Tools;

/// <summary>What follows a command's name: plain words first, then "--option value" and "--switch" in any order.</summary>
public sealed class Arguments(string[] words)
{
    public string[] Plain { get; } = [.. words.TakeWhile(word => !word.StartsWith("--", StringComparison.Ordinal))];

    public string First => Plain.FirstOrDefault() ?? throw new FormatException("the command needs a name to work on");

    public bool Has(string option) => words.Contains($"--{option}");

    public string? Text(string option) => words.SkipWhile(word => word != $"--{option}").ElementAtOrDefault(1);

    public float Number(string option, float usual) => Text(option) is { } text ? Number(text) : usual;

    /// <summary>"1280x720".</summary>
    public Vector2 Size(string option, Vector2 usual) => Text(option)?.Split('x') switch
    {
        null => usual,
        [var width, var height] => new Vector2(Number(width), Number(height)),
        _ => throw new FormatException($"--{option} takes a size such as 1280x720"),
    };

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
