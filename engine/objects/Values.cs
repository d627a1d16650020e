using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Orlenta.Engine;

/// <summary>Reads the values that files hold. A type joins in by having a static <c>FromText(string)</c>.</summary>
public static partial class Values
{
    /// <summary>A comma is refused: "0,5" would be read as five.</summary>
    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
            : throw new FormatException($"\"{text}\" is no number"
                + (text.Contains(',') ? "; write a fraction as 0.5, and blanks between numbers" : ""));

    public static bool Flag(string text) => bool.TryParse(text, out var isTrue) ? isTrue
        : throw new FormatException($"\"{text}\" is neither true nor false");

    /// <summary>They stand between blanks. A comma might be that of "0,5".</summary>
    public static float[] Numbers(string text) =>
        [.. text.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    /// <summary>"x y", or one number for both.</summary>
    public static Vector2 Pair(string text) => Numbers(text) switch
    {
        [var both] => new(both),
        [var x, var y] => new(x, y),
        _ => throw new FormatException($"\"{text}\" is not one or two numbers"),
    };

    /// <summary>Four numbers, or one for all four.</summary>
    public static Vector4 Four(string text) => Numbers(text) switch
    {
        [var all] => new(all),
        [var x, var y, var z, var w] => new(x, y, z, w),
        _ => throw new FormatException($"\"{text}\" is not one or four numbers"),
    };

    /// <summary>The texts of a list, between commas. Where numbers may have fractions, "0,5" would be two of them.</summary>
    public static string[] Items(Type type, string text) =>
        (type == typeof(float) || type == typeof(Vector2) || type == typeof(Vector4)) && CommaInNumber().IsMatch(text)
            ? throw new FormatException($"\"{text}\" may mean a fraction or two numbers; write 0.5, or 0, 5")
            : text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public static object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(Vector2)) return Pair(text);
        if (type == typeof(Vector4)) return Four(text);
        if (type == typeof(float)) return Number(text);
        if (type == typeof(int)) return int.TryParse(text, CultureInfo.InvariantCulture, out var whole) ? whole
            : throw new FormatException($"\"{text}\" is no whole number");
        if (type == typeof(bool)) return Flag(text);
        if (type.IsEnum) return OneOf(type, text);
        var reader = type.GetMethod("FromText", BindingFlags.Public | BindingFlags.Static)
            ?? throw new FormatException($"a {type.Name} can't be written in an attribute");
        return reader.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null);
    }

    public static T OneOf<T>(string text) where T : struct, Enum => (T)OneOf(typeof(T), text);

    static object OneOf(Type type, string text) =>
        Enum.TryParse(type, text.Replace("-", ""), ignoreCase: true, out var value) && Enum.IsDefined(type, value)
            ? value
            : throw new FormatException($"there is no \"{text}\"{Spelling.Help(text, Enum.GetNames(type))}");

    [GeneratedRegex(@"\d,\d")]
    private static partial Regex CommaInNumber();
}
