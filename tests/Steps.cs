namespace Orlenta.Tests;

/// <summary>What the tests of any area do again and again.</summary>
static class Steps
{
    public const int SecondFinger = 1;

    /// <summary>Presses keys, slowly enough for every one to count, and names what has the focus then.</summary>
    public static string Keys(this GameDriver game, params Key[] keys)
    {
        foreach (var key in keys)
        {
            game.WaitForGate();
            game.Press(key);
            game.Wait(1);
        }
        return game.World.Interface.Focus.Selected?.Object.Name ?? "";
    }

    /// <summary>It comes down there, or goes up if it is down, whatever the first finger is doing meanwhile.</summary>
    public static void MoveSecondFinger(this Driver game, Vector2 place)
    {
        var (touches, point) = (game.World.Touches, game.World.ToWindow(place));
        if (touches.Find(SecondFinger) == null) touches.Press(SecondFinger, point);
        else touches.Release(SecondFinger, point);
    }

    /// <summary>A second finger goes along, a little above the first. It comes later, and leaves half-way.</summary>
    public static void DragWithTwoFingers(this Driver game, Vector2 from, Vector2 to, double seconds = 0.3)
    {
        var apart = new Vector2(0, 30);
        game.Hold(from);
        for (var (frame, frames) = (1, World.FramesIn(seconds)); frame <= frames; frame++)
        {
            var place = Vector2.Lerp(from, to, (float)frame / frames);
            if (frame == frames / 8 + 1 || frame == frames / 2) game.MoveSecondFinger(place + apart);
            else game.World.Touches.Move(SecondFinger, game.World.ToWindow(place + apart));
            game.MoveTo(place, 0);
        }
        game.LetGo();
    }

    /// <summary>The hand that shows the way lies on it.</summary>
    public static bool HandHides(this Driver game, SceneObject thing)
    {
        var hand = game["handhelp/hand"];
        return new Silhouette(hand).Places.Any(place => thing.StageBounds.Contains(Vector2.Transform(place, hand.ToStage)));
    }

    public static int Preference(this GameDriver game, string key) => game.World.Preferences.GetInt(key);

    /// <summary>The letters, endings and words heard since the last call, as "bbb -at bat".</summary>
    public static string Spoken(this Driver game)
    {
        var spoken = string.Join(' ', game.Heard.Where(clip => clip.Contains("/WordSound/")).Select(clip => clip.Split('/')[^1]));
        game.Heard.Clear();
        return spoken.ToLowerInvariant();
    }

    public static bool HasHeard(this Driver game, string clip) => game.Heard.Exists(path => path.EndsWith(clip));
}
