/*
 * Runs the closing flight as one timed routine: ignition, climb, fireworks, the rocket's exit and
 * a white cover. Speed lines and fireworks run in routines beside it, so they don't hold it up.
 * The stars and the sky go back only once the white has covered them.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Rocket;

/// <summary>The show that ends a level: the rocket flies up to the stars, and a white flash brings the child back.</summary>
public sealed class RocketFlight : Component
{
    const float SkySeconds = 8, LinesApart = 1.5f;
    const float WhiteSeconds = 0.5f;

    SceneObject? stars, speedLines;

    public RocketSpineController Pilot { get; set; } = null!;
    public RocketShip Ship { get; set; } = null!;
    public FuelTank Tank { get; set; } = null!;
    public RocketSky Sky { get; set; } = null!;
    public RocketModeAudio Audio { get; set; } = null!;

    /// <summary>Holds the wind behind the rocket.</summary>
    public SceneObject Wind { get; set; } = null!;

    public WhiteFlash whiteFlashScreen { get; set; } = null!;

    /// <summary>Ends while all is white.</summary>
    public IEnumerator Fly()
    {
        yield return new Wait(1);
        Audio.Play(Audio.RocketActive_End);
        Ship.Object.ShowEffect("Final_Particle");
        yield return new Wait(1.53f);
        Ship.Ignite();
        Tank.Leave();
        yield return new Wait(2);

        Ship.Fly();
        Audio.Engine.Play();
        Pilot.PlayRocktFlyingAnimation();
        StartRoutine(HideSpeedLines(World.Effects.Take("parSpeed_Lines_Light", Wind)));
        // The second lines come 1.5 seconds into a climb of 8, so the field is filled before the
        // climb ends and they are sent away.
        After(LinesApart, () => speedLines = World.Effects.Take("parSpeed_Lines", Wind));
        stars = World.Effects.Take("particleGalaxy", Sky.TopSky);
        yield return Sky.Fly(SkySeconds);

        StartRoutine(HideSpeedLines(speedLines));
        Ship.Rocket_Ignition.Need<Effect>().StopEmission();
        ShowFireworks();
        yield return new Wait(3);
        Audio.Play(Audio.ZibboHurray);
        yield return new Wait(1);
        Ship.LeaveSky();
        yield return new Wait(1.6f);
        Audio.Engine.Stop();
        yield return new Wait(2);
        yield return whiteFlashScreen.Cover();
        World.Effects.Give(stars);
        Sky.Return();
        // This isn't waited for: the routine ends here, and the white begins to clear half a
        // second later.
        whiteFlashScreen.Clear(delay: WhiteSeconds);
    }

    void ShowFireworks()
    {
        var fireworks = World.Effects.Take("Fireworks", Sky.TopSky);
        foreach (var blast in fireworks.Children) StartRoutine(PlayFireworkParticlesWithRandomDelay(blast));
        // The last blast starts after at most 1.5 seconds, which leaves it at least 2.6 before the
        // fireworks are given back.
        World.Effects.Give(fireworks, after: 4.1f);
        Audio.Play(Audio.ConfettiBlast);
        Audio.Play(Audio.ConfettiBlastCheers, delay: 0.8f);
    }

    IEnumerator PlayFireworkParticlesWithRandomDelay(SceneObject blast)
    {
        // Off at first, so that the blasts start one by one, each together with its sound.
        blast.On = false;
        yield return new Wait(World.Random.Range(0.5f, 1.5f));
        blast.On = true;
        Audio.Play(Audio.NextBlast());
    }

    IEnumerator HideSpeedLines(SceneObject? lines)
    {
        yield return new Wait(2.5f);
        // Emission stops a second before the effect is given back, so that the particles already
        // in the air can fade.
        lines.Alive()?.Need<Effect>().StopEmission();
        World.Effects.Give(lines, after: 1);
    }
}
