namespace Orlenta.Modes.Rocket;

/// <summary>All that sounds in the rocket game. Switched off, it is silent, whatever still happens.</summary>
public sealed class RocketModeAudio : Component
{
    Bag<Clip> pops = null!, blasts = null!;

    /// <summary>The rocket's own engine.</summary>
    public Source Engine { get; set; } = null!;

    public Clip balloonEntryFirstTime { get; set; } = null!;
    public Clip balloonEntry { get; set; } = null!;
    public Clip RocketEntry { get; set; } = null!;
    public Clip barComming { get; set; } = null!;
    public Clip Lion_InOutScreen { get; set; } = null!;
    public Clip[] lstCorrectBalloonPop { get; set; } = [];
    public Clip WrongBalloonGoingoup { get; set; } = null!;
    public Clip WrongBalloonZibbo { get; set; } = null!;
    public Clip RocketActive_End { get; set; } = null!;
    public Clip Rocket_Starttomove { get; set; } = null!;
    public Clip ConfettiBlast { get; set; } = null!;
    public Clip ConfettiBlastCheers { get; set; } = null!;
    public Clip[] lstFireblast { get; set; } = [];
    public Clip ZibboHurray { get; set; } = null!;
    public Clip EndRocketoutofScreen { get; set; } = null!;
    public Clip EndRocketoutofScreenMix { get; set; } = null!;

    public Clip NextPop() => pops.Draw(World.Random);
    public Clip NextBlast() => blasts.Draw(World.Random);

    public void Play(Clip? clip) => Get<Source>()!.PlayOnce(clip);
    public void Play(Clip clip, float delay) => After(delay, () => Play(clip));

    /// <summary>By its path: an event of one of Zibbo's motions names the line that he says.</summary>
    public Clip? Say(string line)
    {
        var clip = Clip.OfPack(line);
        Play(clip);
        return clip;
    }

    protected override void Wake() => (pops, blasts) = (new(lstCorrectBalloonPop), new(lstFireblast));
}
