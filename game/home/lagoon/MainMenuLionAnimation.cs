namespace Orlenta.Home;

/// <summary>
/// Zibbo in his boat: he looks ahead, blinks, waves now and then and when he is tapped, and says who he is when he is called.
/// </summary>
public sealed class MainMenuLionAnimation : Component, IClick
{
    const string Idle = "Standing_Left_Pose_Idle", Blink = "Standing_Left_Pose_Idle_EB";
    const string Wave = "Lion_Saying_Hi", Greeting = "Saying_Hi_From_Left_To_Front";
    const int IdlesBetweenWaves = 6;
    const float TurnTime = 0.5f, SpeechTime = 2.7f;

    Action? afterGreeting;

    public Character Figure { get; set; } = null!;
    public Source Voice { get; set; } = null!;
    public Clip? LionSay_hi { get; set; }
    public Clip? Lion_Sound { get; set; }
    public Clip? Lion_Laugh { get; set; }

    void IClick.OnPointerClick(Pointer pointer)
    {
        if (GameController.canInput && afterGreeting == null && Figure.Current?.Name != Wave) LionHiAnimation();
    }

    /// <summary>He greets when his present move has ended.</summary>
    public void CalledLionIntroAnimation(Action whenDone) => afterGreeting = whenDone;

    /// <summary>He waves at once.</summary>
    public void LionHiAnimation() => LiveOn(idles: IdlesBetweenWaves);

    /// <summary>The same without a word.</summary>
    public void LionImGladUHere() => LiveOn(idles: 0, beginsWith: Wave);

    protected override void Enable() => LiveOn(idles: 0);

    void LiveOn(int idles, string? beginsWith = null)
    {
        StopRoutines();
        afterGreeting = null;
        StartRoutine(Live(idles, beginsWith));
    }

    IEnumerator Live(int idles, string? beginsWith)
    {
        if (beginsWith != null) yield return Play(beginsWith);
        for (; ; idles++)
        {
            if (afterGreeting != null)
            {
                StartRoutine(HiZibboSound());
                yield return Play(Greeting);
                afterGreeting();
                (afterGreeting, idles) = (null, 0);
            }
            if (idles < IdlesBetweenWaves) yield return Play(idles % 2 == 0 ? Idle : Blink);
            else
            {
                if (Main_menu.Instance.LetterSoundEnable) Say(LionSay_hi);
                yield return Play(Wave);
                idles = -1;
            }
        }
    }

    IEnumerator HiZibboSound()
    {
        yield return new Wait(TurnTime);
        Say(Lion_Sound);
        yield return new Wait(SpeechTime);
        Say(Lion_Laugh);
    }

    // Without a pause for what he can't play, he would greet all the time.
    Wait Play(string animation) => new(Figure.Play(animation)?.Length ?? 1);

    void Say(Clip? clip)
    {
        if (Main_menu.IsShowing) Voice.PlayOnce(clip);
    }
}
