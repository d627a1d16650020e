namespace Orlenta.Shell;

/// <summary>Draws every number from 1 to <see cref="maxNum"/> once before any comes again.</summary>
public sealed class randomnumber : Singleton<randomnumber>
{
    Bag<int>? numbers;

    public int maxNum { get; set; } = 25;

    public int random_number_generation() => (numbers ??= new([.. Enumerable.Range(1, maxNum)])).Draw(World.Random);
}
