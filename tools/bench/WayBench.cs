/*
 * Starts this program anew for each run, one after another, and prints the median of every step.
 * Run serves both sides: with the once switch it measures through WayRun and prints rows of name,
 * tab and value; without it, it gathers such rows from the children for Compare. The printing in
 * Run and the parsing in InOwnProgram must therefore change together.
 */
using System.Diagnostics;
using System.Globalization;

namespace Orlenta.Tools;

/// <summary>
/// Finds the worst frame of each step of the <see cref="Way"/>. Every run is a program of its own: a second visit would find all
/// in memory.
/// </summary>
static class WayBench
{
    public const string Scene = "way";

    const string Once = "once";

    public static void Run(Arguments arguments)
    {
        var size = arguments.Size("size", Stage.UsualSize);
        var parts = arguments.Plain.Length > 1 ? arguments.Plain[1..] : Way.Parts;
        if (arguments.Has(Once))
            foreach (var (name, value) in new WayRun(size).Measure(parts))
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}\t{value:0.0}"));
        else Compare([.. Enumerable.Range(0, arguments.Count("runs", 3)).Select(_ => InOwnProgram(size, parts))]);
    }

    static List<(string Name, double Value)> InOwnProgram(Vector2 size, string[] parts)
    {
        var start = new ProcessStartInfo(
            "dotnet", [typeof(WayBench).Assembly.Location, "bench", Scene, .. parts, "--size", $"{size.X}x{size.Y}", $"--{Once}"])
        {
            RedirectStandardOutput = true, Environment = { ["ALSOFT_DRIVERS"] = "null" },
        };
        using var run = Process.Start(start)!;
        // Read to the end before the wait: a child that fills the pipe would block and never exit.
        var rows = run.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split('\t'));
        run.WaitForExit();
        if (run.ExitCode != 0) throw new IOException("A run broke off.");
        return [.. rows.Select(row => (row[0], double.Parse(row[1], CultureInfo.InvariantCulture)))];
    }

    static void Compare(List<(string Name, double Value)>[] runs)
    {
        Console.WriteLine($"{"ms of the worst frame",-36} median | each run");
        // Rows are matched by position, so all runs need the same steps in the same order.
        for (var row = 0; row < runs[0].Count; row++)
        {
            var values = runs.Select(run => run[row].Value).ToList();
            // An even count takes the upper middle: of 4 runs, index 2, the third smallest.
            var median = values.Order().ElementAt(values.Count / 2);
            Console.WriteLine($"{runs[0][row].Name,-36} {median,6:0} | {string.Join(' ', values.Select(value => $"{value,5:0}"))}");
        }
    }
}
