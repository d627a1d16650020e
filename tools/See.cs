namespace Orlenta.Tools;

/// <summary>Paints a screen, a bench scene or a picture into a PNG, so that a change can be looked at.</summary>
public static class See
{
    public static void Run(Arguments arguments)
    {
        var world = BenchScenes.Open(arguments.First, arguments.Size("size", Stage.UsualSize));
        var seconds = arguments.Number("after", 1);
        if (arguments.Has("keyboard"))
        {
            // Screens choose their first control once they have arrived.
            world.Run(seconds);
            new Driver(world).Press(Key.Tab);
            seconds = 0.5f;
        }
        if (arguments.Has("window"))
            TrialWindow.Open(world.ScreenSize, device => Save(Rendered(world, seconds, device), arguments));
        else
        {
            world.Run(seconds);
            Save(Capture.Png(world), arguments);
        }
    }

    /// <summary>Writes the file that "--out" names, or one in the folder "out", and prints its path.</summary>
    public static void Save(byte[] png, Arguments arguments)
    {
        var file = Path.GetFullPath(arguments.Text("out") ?? $"out/{Path.GetFileName(arguments.First)}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, png);
        Console.WriteLine(file);
    }

    // Every frame is drawn, because the renderer builds each on the one before.
    static byte[] Rendered(World world, float seconds, Microsoft.Xna.Framework.Graphics.GraphicsDevice device)
    {
        using var renderer = new Renderer(device);
        var end = world.RealTime + seconds;
        renderer.Draw(world);
        while (!world.HasReached(end, Clock.Real) && !world.IsQuitting)
        {
            world.Step();
            renderer.Draw(world);
            renderer.Present();
        }
        renderer.Draw(world, keeps: true);
        return renderer.Png();
    }
}
