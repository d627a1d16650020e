/*
 * Prints frame times for the game's renderer and for PlainRenderer, scene by scene, with their
 * ratio, garbage and memory. Run opens one window and, inside its single Draw, steps each scene
 * twice from a newly opened world, once in Ours and once in Plain. Both record the warming frames
 * too, and At leaves them out. A first word equal to WayBench.Scene hands everything to WayBench
 * instead.
 */
using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Orlenta.Tools;

/// <summary>Measures whole frames in a real window, beside the same quads drawn straight with the window library.</summary>
static class Bench
{
    const int WarmingFrames = 60;

    public static void Run(Arguments arguments)
    {
        if (arguments.Plain is [WayBench.Scene, ..])
        {
            WayBench.Run(arguments);
            return;
        }
        var size = arguments.Size("size", Stage.UsualSize);
        // A fixed count of frames, so a slow scene takes longer and is not measured on fewer.
        var frames = (int)(arguments.Number("seconds", 4) / World.FrameLength);
        Console.WriteLine($"first picture after {GameProcess.TimeToFirstPicture().TotalSeconds:0.00} s");
        Console.WriteLine($"{"ms a frame",-24}  median     99% | plain median     99% | ratio | garbage B | memory MB");
        TrialWindow.Open(size, device =>
        {
            foreach (var name in arguments.Plain is [] ? BenchScenes.Names : arguments.Plain)
            {
                var (ours, garbage, memory) = Ours(BenchScenes.Open(name, size), device, frames);
                var plain = Plain(BenchScenes.Open(name, size), device, frames);
                Console.WriteLine($"{name,-24} {At(ours, 0.5),7:0.0} {At(ours, 0.99),7:0.0}"
                    + $" | {At(plain, 0.5),12:0.0} {At(plain, 0.99),7:0.0}"
                    + $" | {At(ours, 0.5) / At(plain, 0.5),5:0.00} | {At(garbage, 0.5),9:0} | {memory >> 20,9}");
            }
        });
    }

    static (double[] Times, double[] Garbage, long Memory) Ours(World world, GraphicsDevice device, int frames)
    {
        using var renderer = new Renderer(device);
        var (times, garbage) = (new double[WarmingFrames + frames], new double[WarmingFrames + frames]);
        for (var frame = 0; frame < times.Length; frame++)
        {
            // Counts this thread's allocations only; stepping, drawing and presenting all fall
            // inside the measured span.
            var (began, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            world.Step();
            renderer.Draw(world);
            renderer.Present();
            times[frame] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
            garbage[frame] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        return (times, garbage, Environment.WorkingSet);
    }

    static double[] Plain(World world, GraphicsDevice device, int frames)
    {
        using var renderer = new PlainRenderer(device);
        var times = new double[WarmingFrames + frames];
        for (var frame = 0; frame < times.Length; frame++)
        {
            world.Step();
            // Stepping and preparing stay outside the clock, so the ratio sets a whole frame of
            // ours against bare drawing and presenting.
            var sprites = renderer.Prepare(world);
            var began = Stopwatch.GetTimestamp();
            renderer.Draw(sprites);
            times[frame] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
        return times;
    }

    /// <summary>
    /// Sorts what is left after warming and truncates the index: of 240 values, 0.5 takes index 119
    /// and 0.99 index 236. Needs at least one measured frame.
    /// </summary>
    static double At(double[] values, double share) =>
        values.Skip(WarmingFrames).Order().ElementAt((int)((values.Length - WarmingFrames - 1) * share));
}
