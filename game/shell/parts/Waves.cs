/*
 * Alternates a greeting and an idle clip on Figure, in an endless routine that Enable starts.
 */
namespace Orlenta.Shell;

/// <summary>Lets father or mother wave now and then.</summary>
public sealed class Waves : Component
{
    public Character Figure { get; set; } = null!;
    public float FirstDelay { get; set; } = 0.5f;
    public float WaveTime { get; set; } = 5;
    public float RestTime { get; set; } = 5;

    protected override void Enable() => StartRoutine(Greet());

    IEnumerator Greet()
    {
        yield return new Wait(FirstDelay);
        while (true)
        {
            Figure.Play("Hi/Hi_Loop_P");
            Figure.Queue("Hi/Hi_Loop", loop: true);
            // With the defaults, a round lasts 10 seconds: 5 from the start of the greeting and 5
            // from its closing clip.
            yield return new Wait(WaveTime);
            Figure.Play("Hi/Hi_Loop_R");
            Figure.Queue("Idle", loop: true);
            yield return new Wait(RestTime);
        }
    }
}
