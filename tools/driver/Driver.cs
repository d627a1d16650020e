namespace Orlenta.Tools;

/// <summary>Plays a world without a window, by pressing what it shows. Objects are named as "Name" or "A/B".</summary>
public class Driver
{
    readonly List<string> heard = [];

    public Driver(World world)
    {
        World = world;
        heard.AddRange(world.Sound.Audible.Select(clip => clip.Path));
        world.Sound.Played += clip => heard.Add(clip.Path);
    }

    public World World { get; }

    /// <summary>The path of every clip that became audible, in order.</summary>
    public List<string> Heard => heard;

    /// <summary>The frontmost of that name among what is on.</summary>
    public SceneObject this[string path] => Shown(path) ?? throw new KeyNotFoundException($"No \"{path}\" is shown.");

    public bool Shows(string path) => Shown(path) != null;

    public string TextOf(string path) => this[path].Below<Text>().First().Value;

    public void Wait(double seconds) => World.Run(seconds);

    /// <summary>Returns how long it took.</summary>
    public double WaitUntil(Func<bool> condition, double atMost = 30)
    {
        var began = World.RealTime;
        for (var frames = atMost / World.FrameLength; !condition(); frames--)
        {
            if (frames <= 0) throw new TimeoutException($"It did not happen within {atMost} s.");
            World.Step();
        }
        return World.RealTime - began;
    }

    public double WaitFor(string path, double atMost = 30) => WaitUntil(() => Shows(path), atMost);

    /// <summary>Clicks its middle; whatever lies over it there gets the click.</summary>
    public void Press(string path) => Press(this[path]);

    public void Press(SceneObject thing)
    {
        Hold(thing.StageBounds.Middle);
        LetGo();
    }

    public void Press(Key key)
    {
        World.Keys.Press(key);
        World.Step();
        World.Keys.Release(key);
        World.Step();
    }

    public void Type(string text)
    {
        World.Keys.Type(text);
        World.Step();
    }

    public void Drag(SceneObject thing, Vector2 toStagePoint, double seconds = 0.3)
    {
        Hold(thing.StageBounds.Middle);
        MoveTo(toStagePoint, seconds);
        LetGo();
    }

    public void Hold(Vector2 stagePoint)
    {
        World.Touches.Press(Touch.Mouse, World.ToWindow(stagePoint));
        World.Step();
    }

    public void MoveTo(Vector2 stagePoint, double seconds = 0.3)
    {
        var (from, frames) = (World.Touches.MousePlace, Math.Max(1, (int)(seconds / World.FrameLength)));
        for (var frame = 1; frame <= frames; frame++)
        {
            World.Touches.Move(Touch.Mouse, Vector2.Lerp(from, World.ToWindow(stagePoint), (float)frame / frames));
            World.Step();
        }
    }

    public void LetGo()
    {
        World.Touches.Release(Touch.Mouse, World.Touches.MousePlace);
        World.Step();
    }

    public void SavePicture(string file) => File.WriteAllBytes(file, Capture.Png(World));

    SceneObject? Shown(string path) =>
        World.Objects().LastOrDefault(thing => thing.Path == path || thing.Path.EndsWith($"/{path}", StringComparison.Ordinal));
}
