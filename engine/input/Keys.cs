namespace Orlenta.Engine;

/// <summary>The keyboard. What the window reports between two frames shows in the next one.</summary>
public sealed class Keys
{
    const double FirstRepeat = 0.45, RepeatInterval = 0.05;

    readonly List<(Key Key, bool IsDown)> reported = [];
    readonly HashSet<Key> down = [], wentDown = [];
    string reportedText = "";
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

    public void Press(Key key) => reported.Add((key, true));
    public void Release(Key key) => reported.Add((key, false));
    public void Type(string text) => reportedText += string.Concat(text.Where(character => !char.IsControl(character)));

    internal void ReleaseAll()
    {
        reported.Clear();
        down.Clear();
    }

    internal void Step(double now)
    {
        wentDown.Clear();
        foreach (var (key, isDown) in reported)
        {
            if (!isDown) down.Remove(key);
            else if (down.Add(key) && wentDown.Add(key)) repeat = (key, now + FirstRepeat);
        }
        reported.Clear();
        (Typed, reportedText) = (reportedText, "");
        repeatsNow = down.Contains(repeat.Key) && now >= repeat.Due;
        if (repeatsNow) repeat.Due = now + RepeatInterval;
    }
}
