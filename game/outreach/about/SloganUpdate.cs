/*
 * Runs one endless routine, begun when the component is enabled, that fades a single text in and
 * out.
 */
namespace Orlenta.Outreach;

/// <summary>Three slogans that come and go in turn.</summary>
public sealed class SloganUpdate : Component
{
    const float FirstDelay = 1.2f, FadeTime = 1, StayTime = 5, RestTime = 0.8f;

    static readonly string[] slogans =
        ["Check out our inspirational story.", "The story behind our journey.", "Why we create free apps without ads?"];

    protected override void Enable() => StartRoutine(Show());

    IEnumerator Show()
    {
        var text = Object.Need<Text>();
        text.Alpha = 0;
        yield return new Wait(FirstDelay);
        for (var count = 0; ; count++)
        {
            // The words change only while the text is fully transparent, so no swap is seen. The
            // remainder wraps the count: 3 gives slogan 0 again.
            text.Value = slogans[count % slogans.Length];
            yield return text.Fade(1, FadeTime).Ease(Ease.Linear);
            yield return new Wait(StayTime);
            yield return text.Fade(0, FadeTime).Ease(Ease.Linear);
            yield return new Wait(RestTime);
        }
    }
}
