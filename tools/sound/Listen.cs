namespace Orlenta.Tools;

/// <summary>Plays rounds of games and tells how clearly each letter, word and instruction was heard.</summary>
public static class Listen
{
    public static void Run(Arguments arguments)
    {
        if (arguments.Text("out") is { } place) Directory.CreateDirectory(place);
        foreach (var name in arguments.Plain is [] ? Rounds.Names : arguments.Plain)
        {
            var recording = Rounds.Record(name, out var game);
            Console.WriteLine(name);
            foreach (var line in SpokenLine.In(recording, game.World.Sound)) Console.WriteLine(Described(line));
            if (arguments.Text("out") is { } folder) WaveFile.Save(recording, Path.Combine(folder, $"{name}.wav"));
        }
    }

    static string Described(SpokenLine line) =>
        $"{line.At,7:0.0} s {line.Lead,4:0} dB  {line.Clip.Name}"
        + (line.Against == null ? "" : $"  TOO SOFT against {line.Against}")
        + (!line.IsBrokenOff ? "" : $"  broken off after {line.Share:0%}");
}
