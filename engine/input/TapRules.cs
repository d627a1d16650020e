namespace Orlenta.Engine;

/// <summary>
/// How all below it is reached by a hand that goes on tapping where it has come under the finger: see <see cref="TapSeries"/>.
/// Without it, after a pause or with some patience.
/// </summary>
public sealed class TapRules : Component
{
    /// <summary>After so many seconds without a tap in a place, the next one there means whatever is there now.</summary>
    public const float FullPause = 1.1f;

    /// <summary>
    /// Another pause that is enough for it, also below other rules that name none. After a tap on it, what has come waits at least
    /// as long.
    /// </summary>
    public float? Pause { get; set; }

    /// <summary>It answers nobody who doesn't pause, however long the tapping goes on.</summary>
    public bool NeedsPause { get; set; }

    /// <summary>These things move under the finger or take each other's place: who has tapped one taps the next at once.</summary>
    public bool Together { get; set; }

    internal float NearestPause => Pause ?? Object.Parent?.Above<TapRules>()?.NearestPause ?? FullPause;
}
