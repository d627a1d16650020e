/*
 * Chooses what the driver's figure does next each time an animation ends. The game starts a drive,
 * a stop, a pull at the chain or an answer; OnAnimationComplete then follows a drive with a
 * greeting or a wave and returns to driving, until StopTrain leads by way of the explanation into
 * the rests. Greeting and explanation come once in the life of this component. The rests are
 * counted, and after enough of them in a row he encourages the child.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Train;

/// <summary>Zibbo in the cab. He introduces himself and the train once a visit; all that he does leads back into his rest.</summary>
public sealed class CVCCLionAnimationController : Component
{
    const string Folder = "CVCC_Words/";
    const string Driving = Folder + "Zb_1st_Train_Driving", Waving = Folder + "Zb_1st_Train_Driving_EB";
    const string Greeting = Folder + "Vocal/Zb_Hi_I'm_Zibbo", Explaining = Folder + "Vocal/Zb_Lets_learn_CVCC_Words";
    const string Stopping = Folder + "Zb_1st_Stop_Train_Look_Front", Pulling = Folder + "Zb_1st_Pull_The_chain";
    const string Laughing = Folder + "Zb_1st_Laugh";
    const int RestsBeforePrompt = 8;

    static readonly string[] correctAnimations =
        [Folder + "Corrtect/Zb_Right2_Yes_Yes_Yes", Folder + "Corrtect/Zb_Right_Yes_Yes_Yes"];

    static readonly string[] wrongAnimations = [Folder + "Wrong/Zb_N_Table Jingle_01", Folder + "Wrong/Zb_Saying_No"];

    readonly Bag<string> randomIdleAnimations = new(
    [
        Folder + "Zb_1st_Look_Front_Idle", Folder + "Zb_1st_Look_Front_Idle_EB", Folder + "Zb_1st_Look_Front_Idle_New",
        Folder + "Zb_1st_Look_Front_Look_Back", Folder + "Zb_1st_Look_Front_Look_Front", Laughing,
    ]);

    bool hasGreeted, hasExplained;
    int idleAnimCount;

    public Source Voice { get; set; } = null!;
    public Clip Zibbo_laugh { get; set; } = null!;
    public Clip Zibbo_Yes_yes_yes { get; set; } = null!;
    public Clip Zibbo_No_no_no { get; set; } = null!;
    public Clip Hi_Im_Zibbo { get; set; } = null!;
    public Clip Lets_learn_CVCC_Words { get; set; } = null!;

    public void Drive() => PlayLionAnimation(Driving);
    public void StopTrain() => PlayLionAnimation(Stopping);
    /// <summary>
    /// Leads back into driving by itself, so the departing train needs no call to Drive.
    /// </summary>
    public void PullChain() => PlayLionAnimation(Pulling);

    public void PlayCorrectAnimation()
    {
        PlayLionAnimation(World.Random.Pick(correctAnimations));
        Voice.PlayOnce(Zibbo_Yes_yes_yes);
    }

    public void PlayWrongAnimation()
    {
        PlayLionAnimation(World.Random.Pick(wrongAnimations));
        Voice.PlayOnce(Zibbo_No_no_no);
    }

    protected override void Wake()
    {
        // The finished name is compared with the constants above, so an animation must be played
        // under exactly the string that is awaited here.
        Object.Need<Character>().Completed += entry => OnAnimationComplete(entry.Name);
        Object.Need<Character>().Event += (_, name) => OnAnimationEvent(name);
    }

    void PlayLionAnimation(string name)
    {
        // Whatever is not a rest starts the count of rests again, so an encouragement comes only
        // after a long calm.
        idleAnimCount = 0;
        Object.Need<Character>().Play(name);
    }

    void OnAnimationEvent(string name)
    {
        // The spoken lines wait for an event inside the animation instead of starting with it.
        // Only the end of the name is compared, so a folder before it makes no difference.
        if (name.EndsWith("Hi_I'm_Zibbo")) Voice.PlayOnce(Hi_Im_Zibbo);
        if (name.EndsWith("Lets_learn_CVCC_Words")) Voice.PlayOnce(Lets_learn_CVCC_Words);
    }

    void OnAnimationComplete(string finished)
    {
        switch (finished)
        {
            // The cases with a condition must stand before the plain ones, or the greeting would
            // never be reached.
            case Driving when !hasGreeted:
                hasGreeted = true;
                PlayLionAnimation(Greeting);
                break;
            case Driving: PlayLionAnimation(Waving); break;
            case Waving or Greeting or Pulling: PlayLionAnimation(Driving); break;
            case Stopping when !hasExplained:
                hasExplained = true;
                PlayLionAnimation(Explaining);
                break;
            // Answers, the explanation, the rests themselves and every later stop end here.
            default: PlayIdleAnimation(); break;
        }
    }

    void PlayIdleAnimation()
    {
        // After another animation, eight rests pass and the ninth brings a prompt. The count then
        // goes on from 1, so the next prompt comes with the eighth rest after it.
        var isPrompt = ++idleAnimCount > RestsBeforePrompt;
        var idle = randomIdleAnimations.Draw(World.Random);
        // He can't laugh while he speaks.
        if (isPrompt && idle == Laughing) idle = randomIdleAnimations.Draw(World.Random);
        // Played directly, because PlayLionAnimation would set the count back to zero and no
        // prompt would ever come.
        Object.Need<Character>().Play(idle);
        if (idle == Laughing) Voice.PlayOnce(Zibbo_laugh);
        if (!isPrompt) return;
        idleAnimCount = 1;
        if (Constants.GetRandomBoolean) Gameplay_lionSound.Instance.IBeleveInyou();
        else Gameplay_lionSound.Instance.YouCanDoIt();
    }
}
