namespace Orlenta.Engine;

/// <summary>The keyboard. One key goes down in a frame, so a slow frame loses none and mixes none up.</summary>
public sealed class Keys
{
    const double FirstRepeat = 0.45, RepeatInterval = 0.05;

    readonly Queue<(Key Key, bool IsDown, string? Text)> reported = [];
    readonly HashSet<Key> down = [], wentDown = [];
    (Key Key, double Due) repeat;
    bool repeatsNow;

    /// <summary>The characters typed for this frame, without control characters.</summary>
    public string Typed { get; private set; } = "";

    public bool AnyWentDown => wentDown.Count > 0;

    public bool WentDown(Key key) => wentDown.Contains(key);
    public bool IsDown(Key key) => down.Contains(key) || WentDown(key);

    /// <summary>It went down, or has been held long enough to count again.</summary>
    public bool Strikes(Key key) => WentDown(key) || (repeatsNow && repeat.Key == key);

    /// <summary>Whether the key went down; nobody who asks later in this frame will hear of it.</summary>
    public bool Use(Key key) => wentDown.Remove(key);

    public void UseAll() => wentDown.Clear();

    public void Press(Key key) => reported.Enqueue((key, true, null));
    public void Release(Key key) => reported.Enqueue((key, false, null));

    public void Type(string text) =>
        reported.Enqueue((Key.Other, false, string.Concat(text.Where(character => !char.IsControl(character)))));

    internal void ReleaseAll()
    {
        reported.Clear();
        down.Clear();
    }

    internal void Step(double now)
    {
        wentDown.Clear();
        Typed = "";
        while (reported.TryPeek(out var next) && !(next.IsDown && AnyWentDown))
        {
            var (key, isDown, text) = reported.Dequeue();
            if (text != null) Typed += text;
            else if (!isDown) down.Remove(key);
            else if (down.Add(key) && wentDown.Add(key)) repeat = (key, now + FirstRepeat);
        }
        repeatsNow = down.Contains(repeat.Key) && now >= repeat.Due;
        if (repeatsNow) repeat.Due = now + RepeatInterval;
    }
}
