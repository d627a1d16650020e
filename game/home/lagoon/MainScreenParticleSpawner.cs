using Orlenta.WordGame;

namespace Orlenta.Home;

/// <summary>
/// Keeps the lagoon alive once the logo has come: wind and waves, drops, the fish, and the coaches that shine in turn.
/// </summary>
public sealed class MainScreenParticleSpawner : Component
{
    const int SideDrops = 3;

    static readonly Wait startDelay = new(0.5f), firstShine = new(4), shine = new(2), betweenDrops = new(3);

    bool gamestart = true;

    /// <summary>The effects that run all the time.</summary>
    public SceneObject[] Standing { get; set; } = [];

    /// <summary>The first lies at the bow.</summary>
    public SceneObject[] DropSpots { get; set; } = [];

    public Coach[] Coaches { get; set; } = [];
    public FishAnimation Fish { get; set; } = null!;

    // Under another page nothing is to splash unseen.
    protected override void Wake() => Fish.StaysUnder = () => !Main_menu.IsShowing;

    protected override void Enable() => StartRoutine(particlestart());

    protected override void Disable()
    {
        foreach (var effect in Standing) effect.On = false;
    }

    IEnumerator particlestart()
    {
        yield return startDelay;
        foreach (var effect in Standing) effect.On = true;
        StartRoutine(BoatShineParticles());
        SceneObject[] spots = [.. DropSpots];
        while (true)
        {
            while (!Main_menu.IsShowing) yield return betweenDrops;
            World.Random.Shuffle(spots);
            DropSpots[0].ShowEffect("water_drops_front");
            foreach (var spot in spots[..SideDrops]) spot.ShowEffect("water_drops");
            yield return betweenDrops;
        }
    }

    IEnumerator BoatShineParticles()
    {
        if (gamestart)
        {
            gamestart = false;
            yield return firstShine;
        }
        for (var turn = 0; ; turn = (turn + 1) % Coaches.Length)
        {
            Coaches[turn].Shines = true;
            yield return shine;
            Coaches[turn].Shines = false;
        }
    }
}
