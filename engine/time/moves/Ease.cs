/*
 * Maps a share of a move's time to a share of its way. The In curves are written out, and Out and
 * InOut derive the others from them, so each In field must stand before those made from it. Glide
 * and AnimatorKeys ask At for shares; FromText finds a curve by its field's name.
 */
using System.Reflection;

namespace Orlenta.Engine;

/// <summary>How far a move has come at each share of its time.</summary>
public sealed class Ease(Func<float, float> curve)
{
    const float Overshoot = 1.7f;

    public static readonly Ease Linear = new(t => t);
    public static readonly Ease QuadIn = new(t => t * t), QuadOut = QuadIn.Out, QuadInOut = QuadIn.InOut;
    public static readonly Ease CubicIn = new(t => t * t * t), CubicOut = CubicIn.Out, CubicInOut = CubicIn.InOut;
    public static readonly Ease QuartIn = new(t => t * t * t * t), QuartOut = QuartIn.Out, QuartInOut = QuartIn.InOut;
    public static readonly Ease SineIn = new(t => 1 - MathF.Cos(t * MathF.PI / 2));
    public static readonly Ease SineOut = SineIn.Out, SineInOut = SineIn.InOut;
    /// <summary>
    /// Taking off 1 and dividing by 1023 makes the curve start at exactly 0 and end at 1.
    /// </summary>
    public static readonly Ease ExpoIn = new(t => (MathF.Pow(1024, t) - 1) / 1023);
    public static readonly Ease ExpoOut = ExpoIn.Out, ExpoInOut = ExpoIn.InOut;
    /// <summary>
    /// Falls below 0 before it rises: at 0.5 it is 0.25 * (0.5 - 0.85) = -0.0875.
    /// </summary>
    public static readonly Ease BackIn = new(t => t * t * (t + Overshoot * (t - 1)));
    public static readonly Ease BackOut = BackIn.Out, BackInOut = BackIn.InOut;
    public static readonly Ease BounceIn = new(t => 1 - Fall(1 - t)), BounceOut = BounceIn.Out, BounceInOut = BounceIn.InOut;

    /// <summary>
    /// The curve turned about its middle: QuadOut at 0.25 is 1 - 0.75 * 0.75 = 0.4375.
    /// </summary>
    Ease Out => new(t => 1 - curve(1 - t));
    /// <summary>
    /// Squeezes the curve into the first half and its mirror image into the second: QuadInOut gives
    /// 0.125 at 0.25 and 0.875 at 0.75.
    /// </summary>
    Ease InOut => new(t => t < 0.5f ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2);

    public static Ease FromText(string name)
    {
        // Hyphens and case don't count, so "quad-in-out" finds QuadInOut.
        var plain = name.Replace("-", "");
        return typeof(Ease).GetField(plain, BindingFlags.Public | BindingFlags.Static | BindingFlags.IgnoreCase)?.GetValue(null) as Ease
            ?? throw new FormatException(
                $"there is no ease \"{name}\"{Spelling.Help(plain, typeof(Ease).GetFields().Select(field => field.Name))}");
    }

    public float At(float share) => curve(Math.Clamp(share, 0, 1));

    // A ball that is dropped and hops three times, each time half as long as before.
    static float Fall(float share)
    {
        // The drop takes 1 and the hops 1, 0.5 and 0.25, together 2.75. At share 0.5 the time is
        // 1.375, in the first hop, which gives 1 - 0.25 + 0.015625 = 0.765625.
        var time = share * 2.75f;
        if (time <= 1) return time * time;
        var (top, half) = time <= 2 ? (1.5f, 0.5f) : time <= 2.5f ? (2.25f, 0.25f) : (2.625f, 0.125f);
        return 1 - half * half + (time - top) * (time - top);
    }
}
