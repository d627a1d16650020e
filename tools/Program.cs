/*
 * Runs the tool that the first word of the command line names and turns the outcome into an exit
 * code. The table pairs each name with its usage text and method; the words after the name go to
 * that method as Arguments. The code is 0 when the tool returns, 1 when it fails with an expected
 * exception, and 2 when no command matches.
 */
namespace Orlenta.Tools;

public static class Program
{
    static readonly (string Name, string Usage, Action<Arguments> Run)[] commands =
    [
        ("see", "SCREEN|SCENE|PICTURE [--size 1280x720] [--after SECONDS] [--keyboard] [--window] [--out FILE]", See.Run),
        ("bench", "[SCREEN|SCENE...] [--seconds 4] | way [PART...] [--runs 3] [--once], with [--size 1280x720]", Bench.Run),
        ("character", "ROLE [ANIMATION...] [--frames 8] [--size 300x380] [--room 1] [--out FILE]", Strip.OfCharacter),
        ("effect", "NAME... [--seconds 1] [--frames 6] [--y 0] [--size 426x240] [--room 1] [--out FILE]", Strip.OfEffects),
        ("screens", "SCREEN... [--seconds 0.5] [--frames 6] [--after 1] [--size 480x270] [--out FILE]", Strip.OfScreens),
        ("listen", "[GAME...] [--out FOLDER]", Listen.Run),
        ("words", "(checks tools/words/words.tsv and packages it for the game)", WordTable.Run),
        ("endings", "[--letters 2] [--words 2]", Endings.Run),
    ];

    public static int Main(string[] words)
    {
        // Without a match this is a tuple of nulls, so the test below looks at Run; an empty
        // command line lands there too, since no Name is null.
        var command = commands.FirstOrDefault(command => command.Name == words.FirstOrDefault());
        if (command.Run == null)
        {
            if (words is [var unknown, ..]) Console.Error.WriteLine($"There is no command \"{unknown}\". These are all:");
            foreach (var (name, usage, _) in commands) Console.Error.WriteLine($"{name} {usage}");
            return 2;
        }
        try { command.Run(new Arguments(words[1..], command.Usage)); }
        catch (Exception fault) when (fault is FileFault or FormatException or NotFound or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
        return 0;
    }
}
