namespace Orlenta.Tools;

/// <summary>Paints a screen or a picture into a PNG, so that a change can be looked at before it is believed.</summary>
public static class See
{
    public static void Run(Arguments arguments)
    {
        var world = Stage.Showing(arguments.First, arguments.Size("size", Stage.UsualSize));
        world.Run(arguments.Number("after", 1));
        Save(Capture.Png(world), arguments);
    }

    /// <summary>Writes the file that "--out" names, or one in the folder "out", and prints its path.</summary>
    public static void Save(byte[] png, Arguments arguments)
    {
        var file = Path.GetFullPath(arguments.Text("out") ?? $"out/{Path.GetFileName(arguments.First)}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, png);
        Console.WriteLine(file);
    }
}
