using System.Runtime.CompilerServices;

namespace Orlenta.Tools;

/// <summary>Plays a world without a window, by pressing what it shows. Objects are named as "Name" or "A/B".</summary>
public class Driver
{
    public Driver(World world)
    {
        World = world;
        Heard.AddRange(world.Sound.Audible.Select(clip => clip.Path));
        world.Sound.Played += clip => Heard.Add(clip.Path);
    }

    public World World { get; }

    /// <summary>Takes the place of a bare step, for one who wants to draw each frame.</summary>
    public Action? Frame { get; set; }

    /// <summary>The path of every clip that became audible, in order.</summary>
    public List<string> Heard { get; } = [];

    /// <summary>The frontmost of that name among what is on.</summary>
    public SceneObject this[string path] => Shown(path) ?? throw new NotFound($"No \"{path}\" is shown.");

    public bool Shows(string path) => Shown(path) != null;

    public string TextOf(string path) => this[path].Below<Text>().First().Value;

    /// <summary>The texts that are drawn inside the window, from back to front.</summary>
    public List<string> Texts => [.. Drawn<Text>().Select(text => text.Value).Where(value => value != "")];

    /// <summary>The same for the names of the images' pictures.</summary>
    public List<string> Pictures => [.. Drawn<Image>().Select(image => image.ShownPicture?.Name).OfType<string>()];

    public void Step()
    {
        if (Frame != null) Frame();
        else World.Step();
    }

    public void Wait(double seconds)
    {
        for (var frames = World.FramesIn(seconds); frames > 0; frames--) Step();
    }

    /// <summary>Returns how long it took.</summary>
    public double WaitUntil(
        Func<bool> condition, double atMost = 30, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        var began = World.RealTime;
        for (var frames = atMost / World.FrameLength; !condition(); frames--)
        {
            if (frames <= 0) throw new TimeoutException($"Waited {atMost} s in vain for {what.Replace("() => ", "")}.");
            Step();
        }
        return World.RealTime - began;
    }

    public double WaitFor(string path, double atMost = 30) => WaitUntil(() => Shows(path), atMost, $"\"{path}\"");

    /// <summary>Fails when a finger could not: the thing is off, outside the window or covered.</summary>
    public void Press(string path) => Press(this[path]);

    public void Press(SceneObject thing) => PressAt(PlaceToTouch(thing));

    /// <summary>Whatever lies there gets the click.</summary>
    public void PressAt(Vector2 stagePoint)
    {
        Hold(stagePoint);
        LetGo();
    }

    public void Press(Key key)
    {
        World.Keys.Press(key);
        Step();
        World.Keys.Release(key);
        Step();
    }

    public void Type(string text)
    {
        World.Keys.Type(text);
        Step();
    }

    public void Drag(SceneObject thing, Vector2 toStagePoint, double seconds = 0.3) =>
        Drag(thing.StageBounds.Middle, toStagePoint, seconds);

    public void Drag(Vector2 stagePoint, Vector2 toStagePoint, double seconds = 0.3)
    {
        Hold(stagePoint);
        MoveTo(toStagePoint, seconds);
        LetGo();
    }

    public void TurnWheel(string path, float notches)
    {
        World.Touches.Move(Touch.Mouse, World.ToWindow(PlaceToTouch(this[path])));
        World.Touches.TurnWheel(notches);
        Step();
    }

    public void Resize(float width, float height)
    {
        World.ScreenSize = new Vector2(width, height);
        Step();
    }

    public void Hold(Vector2 stagePoint)
    {
        World.Touches.Press(Touch.Mouse, World.ToWindow(stagePoint));
        Step();
    }

    public void MoveTo(Vector2 stagePoint, double seconds = 0.3)
    {
        var (from, frames) = (World.Touches.MousePlace, Math.Max(1, (int)(seconds / World.FrameLength)));
        for (var frame = 1; frame <= frames; frame++)
        {
            World.Touches.Move(Touch.Mouse, Vector2.Lerp(from, World.ToWindow(stagePoint), (float)frame / frames));
            Step();
        }
    }

    public void LetGo()
    {
        World.Touches.Release(Touch.Mouse, World.Touches.MousePlace);
        Step();
    }

    public void SavePicture(string file) => File.WriteAllBytes(file, Capture.Png(World));

    IEnumerable<T> Drawn<T>() where T : Graphic => new DrawOrder().Of(World).ToArray()
        .Where(shown => shown.Alpha * shown.Graphic.Alpha > 0)
        .Where(shown => shown.Clip.Overlaps(shown.Rect.Grown(1).Transformed(shown.ToWindow)))
        .Select(shown => shown.Graphic).OfType<T>();

    Vector2 PlaceToTouch(SceneObject thing)
    {
        var place = thing.StageBounds.Middle;
        var top = World.Interface.TopAt(World.ToWindow(place));
        var isReached = top == null || top.IsInside(thing) || thing.IsInside(top) || thing.Get<HitBox>() != null;
        var obstacle = !thing.IsOn ? "switched off"
            : !World.ViewportPixels.Contains(World.ToWindow(place)) ? "outside the window"
            : !isReached ? $"covered by \"{top}\""
            : null;
        if (obstacle != null) throw new InvalidOperationException($"\"{thing}\" is {obstacle}; PressAt presses anyway.");
        return place;
    }

    SceneObject? Shown(string path) => Last(World.Roots, path);

    static SceneObject? Last(IReadOnlyList<SceneObject> things, string path)
    {
        for (var i = things.Count - 1; i >= 0; i--)
        {
            if (!things[i].On) continue;
            if (Last(things[i].Children, path) is { } below) return below;
            if (IsAt(things[i], path)) return things[i];
        }
        return null;
    }

    // By names from the end: the whole path is made anew whenever an object is asked for it.
    static bool IsAt(SceneObject thing, ReadOnlySpan<char> path)
    {
        if (!path.EndsWith(thing.Name)) return false;
        var above = path[..^thing.Name.Length];
        return above.IsEmpty || (above[^1] == '/' && thing.Parent != null && IsAt(thing.Parent, above[..^1]));
    }
}
