using System.Diagnostics;
using FrameworkDispatcher = Microsoft.Xna.Framework.FrameworkDispatcher;

namespace Orlenta.Tools;

/// <summary>Leads the game along the way at its real pace: what is done beside the frames has the time it has at home.</summary>
sealed class WayRun(Vector2 size)
{
    // A longer one is felt as a jerk.
    const double Felt = 33;

    readonly List<(string Name, double Value)> worst = [];
    readonly Stopwatch clock = new();
    TimeSpan due;
    int frames, felt;

    /// <summary>The worst frame of each step in milliseconds, and then what the whole way adds up to.</summary>
    public List<(string Name, double Value)> Measure(string[] parts)
    {
        var data = Directory.CreateTempSubdirectory(Game.Name);
        TrialWindow.Open(size, device =>
        {
            using var renderer = new Renderer(device);
            renderer.WarmUp();
            using var speaker = new Speaker();
            var game = GameDriver.AtLoading(
                new WorldSetup { ScreenSize = size, Files = DataFolder.Open(data.FullName), WorksInBackground = true });
            game.World.Sound.Speaker = speaker;
            // Until the first picture shows, nothing moves that could be held up.
            Draw();
            clock.Start();
            game.Frame = () => Time(Draw);
            new Way(game, step => worst.Add((step, 0))).Go(parts);
            game.World.Quit();

            void Draw()
            {
                game.World.Step();
                if (renderer.Draw(game.World)) renderer.Present();
            }
        });
        data.Delete(recursive: true);
        var memory = Process.GetCurrentProcess().PeakWorkingSet64 >> 20;
        return [.. worst, ($"frames over {Felt} ms", felt), ("all frames", frames), ("peak of memory, MB", memory)];
    }

    void Time(Action draw)
    {
        // The window library looks after its sounds here.
        FrameworkDispatcher.Update();
        var began = clock.Elapsed;
        draw();
        var time = (clock.Elapsed - began).TotalMilliseconds;
        frames++;
        if (time > Felt) felt++;
        if (time > worst[^1].Value) worst[^1] = worst[^1] with { Value = time };
        due += TimeSpan.FromSeconds(World.FrameLength);
        if (due > clock.Elapsed) Thread.Sleep(due - clock.Elapsed);
        else due = clock.Elapsed;
    }
}
