namespace Orlenta.Tools;

/// <summary>Plays rounds of games and tells how clearly each letter, word and instruction was heard.</summary>
public static class Listen
{
    public static void Run(Arguments arguments)
    {
        if (arguments.Text("out") is { } place) Directory.CreateDirectory(place);
        foreach (var name in arguments.Plain is [] ? Rounds.Names : arguments.Plain)
        {
            var round = Rounds.Play(name);
            Console.WriteLine(name);
            foreach (var line in SpokenLine.In(round)) Console.WriteLine(line);
            if (arguments.Text("out") is { } folder) WaveFile.Save(round.Recording, Path.Combine(folder, $"{name}.wav"));
        }
    }
}
