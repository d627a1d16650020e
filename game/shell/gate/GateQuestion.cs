namespace Orlenta.Shell;

/// <summary>What the gate asks. The numbers are those of the preference.</summary>
public enum GrownUpNumType { NumberWords = 1, Addition, Subtraction, Multiplication }

/// <summary>A question that a young child can't answer, and the digits that answer it.</summary>
public sealed record GateQuestion(GrownUpNumType Type, string Text, string Answer)
{
    const int WordCount = 4;

    static readonly string[] numberTxt = ["Zero", "One", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine"];

    /// <summary>The kind that the family has chosen.</summary>
    public static GrownUpNumType ChosenType =>
        (GrownUpNumType)Device.GateQuestion.Value is var type && Enum.IsDefined(type)
            ? type
            : GrownUpNumType.NumberWords;

    public static GateQuestion Draw(GrownUpNumType type, Chance chance)
    {
        if (type == GrownUpNumType.NumberWords)
        {
            var digits = Enumerable.Range(0, WordCount).Select(_ => chance.Range(0, 10)).ToArray();
            return new(type, string.Join(", ", digits.Select(digit => numberTxt[digit])), string.Concat(digits));
        }
        if (type == GrownUpNumType.Multiplication)
        {
            List<int> factors = [2, 3, 4, 5];
            var first = factors[chance.Range(0, factors.Count)];
            factors.Remove(first);
            var second = factors[chance.Range(0, factors.Count)];
            return new(type, $"{first} x {second} = ", $"{first * second}");
        }
        var (a, b) = (chance.Range(5, 10), chance.Range(1, 5));
        return type == GrownUpNumType.Addition ? new(type, $"{a} + {b} = ", $"{a + b}") : new(type, $"{a} - {b} = ", $"{a - b}");
    }
}
