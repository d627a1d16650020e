/*
 * Renders worlds at even steps of time and joins the pictures into one PNG, which See.Save writes.
 * Each of the three commands sets up a world per subject and has Film advance it, giving one row
 * of encoded frames. Sheet then lays the rows out in a grid. A row changes its world as it is
 * filmed, so a second row from the same world carries on from where that world stands.
 */
using SkiaSharp;

namespace Orlenta.Tools;

/// <summary>Film strips of characters, effects and screens: frames at even steps of time, side by side.</summary>
public static class Strip
{
    static readonly Vector2 characterFrame = new(300, 380), effectFrame = new(426, 240), screenFrame = new(480, 270);

    /// <summary>A role at rest, or one row for each of the animations named after it.</summary>
    public static void OfCharacter(Arguments arguments)
    {
        var (role, frames) = (arguments.First, arguments.Count("frames", 8));
        // With no animation named, DefaultIfEmpty yields one null, so that the role itself is
        // still checked. This happens before anything is rendered.
        foreach (var name in arguments.Plain[1..].DefaultIfEmpty())
            if (Cast.Of(Stage.Everything).Unknown(role, name) is { } unknown) throw new FormatException($"this needs {unknown}");
        var rows = arguments.Plain[1..].Select(Playing).ToArray();
        See.Save(rows.Length == 0 ? Capture.Png(Standing().World) : Sheet(rows), arguments);

        byte[][] Playing(string name)
        {
            // A fresh world for each row keeps one animation from running into the next.
            var character = Standing();
            return Film(character.World, character.Play(name)!.Length, frames);
        }

        Character Standing()
        {
            var canvas = Stage.EmptyCanvas(arguments.Size("size", characterFrame));
            canvas.Need<Canvas>().Reference = characterFrame * arguments.Number("room", 1);
            var thing = canvas.World.Make(role, canvas);
            thing.Place = new Vector2(0, -characterFrame.Y * 0.4f);
            return thing.Add(new Character { Role = role });
        }
    }

    /// <summary>One row for each effect named.</summary>
    public static void OfEffects(Arguments arguments)
    {
        See.Save(Sheet([.. arguments.Plain.DefaultIfEmpty(arguments.First).Select(Running)]), arguments);

        byte[][] Running(string name)
        {
            var canvas = Stage.EmptyCanvas(arguments.Size("size", effectFrame));
            canvas.Need<Canvas>().Reference *= arguments.Number("room", 1);
            canvas.World.Background = Color.FromText("#3FB0CB");
            canvas.World.Effects.Take(name, canvas).Place = new Vector2(0, arguments.Number("y", 0));
            return Film(canvas.World, arguments.Number("seconds", 1), arguments.Count("frames", 6));
        }
    }

    /// <summary>How each screen named comes, and in a second row how it goes.</summary>
    public static void OfScreens(Arguments arguments)
    {
        See.Save(Sheet([.. arguments.Plain.DefaultIfEmpty(arguments.First).SelectMany(ComingAndGoing)]), arguments);

        byte[][][] ComingAndGoing(string name)
        {
            var size = arguments.Size("size", screenFrame);
            var game = GameDriver.AtHome(new WorldSetup { ScreenSize = size, Resources = Stage.Everything });
            var (seconds, frames) = (arguments.Number("seconds", 0.5f), arguments.Count("frames", 6));
            StackManager.Instance.SpawnUIScreen(name);
            var coming = Film(game.World, seconds, frames);
            // Counted from the end of the first row: by default the back button comes 0.5 + 1 =
            // 1.5 seconds after the screen is spawned.
            game.Wait(arguments.Number("after", 1));
            StackManager.Instance.OnBackButtonPressed(ignoreTouch: true);
            return [coming, Film(game.World, seconds, frames)];
        }
    }

    // Every step is drawn, as in the window, because ears and tails trail only while they are seen.
    static byte[][] Film(World world, float seconds, int frames)
    {
        var (list, began) = (new DrawList(), world.GameTime);
        return [.. Enumerable.Range(0, frames).Select(frame =>
        {
            // The first frame is the starting moment and the last falls on the full length: 6
            // frames over 1 second lie 0.2 apart. Math.Max keeps a single frame from dividing by
            // zero.
            var time = began + seconds * frame / Math.Max(1, frames - 1);
            while (!world.HasReached(time))
            {
                // The last step is cut short to land on the frame's time instead of overshooting
                // it.
                world.Step(Math.Min(World.FrameLength, time - world.GameTime));
                list.Of(world);
            }
            return Capture.Png(world);
        })];
    }

    static byte[] Sheet(byte[][][] rows)
    {
        const int Gap = 2;
        // The first picture sets the cell size and the first row the number of columns, so all
        // rows need equally many frames. Eight pictures 300 wide give 302 * 8 - 2 = 2414 pixels,
        // without a gap after the last.
        var frame = SKBitmap.DecodeBounds(rows[0][0]);
        var (width, height) = (frame.Width + Gap, frame.Height + Gap);
        using var surface = SKSurface.Create(new SKImageInfo(width * rows[0].Length - Gap, height * rows.Length - Gap));
        surface.Canvas.Clear(SKColors.White);
        foreach (var (y, row) in rows.Index())
            foreach (var (x, png) in row.Index())
            {
                using var image = SKImage.FromEncodedData(png);
                surface.Canvas.DrawImage(image, x * width, y * height, SKSamplingOptions.Default);
            }
        using var sheet = surface.Snapshot();
        using var data = sheet.Encode();
        return data.ToArray();
    }
}
