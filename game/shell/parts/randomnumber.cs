namespace Orlenta.Shell;

/// <summary>Draws every number from 1 to <see cref="maxNum"/> once before any comes again.</summary>
public sealed class randomnumber : Singleton<randomnumber>
{
    readonly List<int> randomList = [];

    public int maxNum { get; set; } = 25;

    public int random_number_generation()
    {
        if (randomList.Count == 0) randomList.AddRange(Enumerable.Range(1, maxNum));
        var number = World.Random.Pick(randomList);
        randomList.Remove(number);
        return number;
    }
}
