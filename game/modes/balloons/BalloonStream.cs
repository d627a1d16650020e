using Orlenta.WordGame;

namespace Orlenta.Modes.Balloons;

/// <summary>The balloons on the screen, and the places from which they rise.</summary>
public sealed class BalloonStream : Component
{
    const float SpawnminDelay = 1, SpawnmaxDelay = 1.5f, BurstsApart = 0.2f;

    const float NarrowestWindow = 1136, Width = 130;

    // Until then none rises at the left, where Zibbo has just stood.
    const int BalloonsUntilFirstPlace = 5;

    readonly List<BalloonExplosion> balloons = [];
    BalloonWords words = null!;
    int sent;

    /// <summary>The pattern, switched off.</summary>
    public SceneObject DefaultBalloon { get; set; } = null!;

    public BalloonFace[] Faces { get; set; } = [];

    /// <summary>From left to right, counted from the middle. A wide window spreads them.</summary>
    public float[] Places { get; set; } = [];

    public IReadOnlyList<BalloonExplosion> Balloons => balloons;

    /// <summary>Hears of each balloon that has left the window.</summary>
    public event Action<BalloonExplosion>? Gone;

    public void Begin(BalloonWords words)
    {
        (this.words, sent) = (words, 0);
        StartRoutine(GenerateBalloonRandomly(UntilNext));
    }

    public void Stop() => StopRoutines();

    /// <summary>Nothing rises until the stream goes on.</summary>
    public void Hover()
    {
        Stop();
        foreach (var balloon in balloons) balloon.Hover();
    }

    public void GoOn()
    {
        foreach (var balloon in balloons) balloon.Rise();
        StartRoutine(GenerateBalloonRandomly(delay: 0));
    }

    /// <summary>The balloon is no longer one of the rising ones.</summary>
    public void Release(BalloonExplosion balloon) => balloons.Remove(balloon);

    /// <summary>The rest burst one after the other, the newest first.</summary>
    public IEnumerator BurstAll(Action<BalloonExplosion> burst)
    {
        while (balloons.Count > 0)
        {
            yield return new Wait(BurstsApart);
            if (balloons.Count == 0) yield break;
            var last = balloons[^1];
            Release(last);
            burst(last);
        }
    }

    float UntilNext => World.Random.Range(SpawnminDelay, SpawnmaxDelay);

    // No balloon may hide the word of the one before. The window may have changed its shape since that one rose.
    float[] FreePlaces => [.. Places.Skip(sent < BalloonsUntilFirstPlace ? 1 : 0)
        .Select(place => place * World.StageSize.X / NarrowestWindow)
        .Where(x => !balloons.Exists(balloon => balloon.IsLow && Math.Abs(balloon.Object.Place.X - x) < Width))];

    IEnumerator GenerateBalloonRandomly(float delay)
    {
        while (true)
        {
            yield return new Wait(delay);
            yield return Wait.Until(() => FreePlaces.Length > 0);
            Send(World.Random.Pick(FreePlaces));
            delay = UntilNext;
        }
    }

    void Send(float place)
    {
        var word = words.Draw(isFirst: sent++ == 0);
        var balloon = DefaultBalloon.Copy(Object, $"{word}_{sent}").Need<BalloonExplosion>();
        balloon.Show(word, World.Random.Pick(Faces), place);
        balloons.Add(balloon);
        balloon.Gone += () =>
        {
            Release(balloon);
            Gone?.Invoke(balloon);
        };
    }
}
