namespace Orlenta.CharacterSpace.Garden;

/// <summary>A friend sings with the egg. Two songs take turns from visit to visit.</summary>
public sealed class GardenEggActivity : GardenActivity
{
    static readonly string[] happySong =
        ["I_am_so_happy_01", "I_am_so_happy_02", "I_am_so_happy_03", "I_am_so_happy_04", "I_am_so_happy_05_06"];

    bool wavesNext;

    public GardenEggControl Egg { get; set; } = null!;

    public override bool IsactivityFree => base.IsactivityFree && !Egg.IsBusy;

    protected override IEnumerator Scene()
    {
        TakeMusic();
        yield return wavesNext ? Wave() : SingHappily();
        // The egg ends at the same moment. Tidying up before it has would break its song off.
        yield return Wait.Until(() => Egg.Singer == null);
    }

    protected override void Reset()
    {
        if (Egg.Singer != null) Egg.TriggerIntruption();
    }

    IEnumerator Wave()
    {
        wavesNext = false;
        Egg.Sing(Friend, "Wave Wave and say hello");
        yield return Acts("Wave_Jingle/Zb_N_Wave Wave and say hello");
    }

    IEnumerator SingHappily()
    {
        Egg.Sing(Friend, happySong);
        foreach (var part in happySong)
        {
            yield return Acts($"I_am_so_happy_Jingle/Zb_N_{part}");
            // Who has heard no more than the beginning hears this song again.
            wavesNext = true;
        }
    }
}
