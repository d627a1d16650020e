using System.Globalization;

namespace Orlenta.Shell;

/// <summary>
/// Owns the input gate, which every handler asks before it acts and closes while its action plays, and with it the way
/// every button answers a press.
/// </summary>
public sealed class GameController : Singleton<GameController>
{
    public const float buttonClickPerformActionDelay = 0.25f;
    public const float UsualGateTime = 0.5f;

    const int NativePopupHours = 120;

    bool isGateOpen = true;
    DelayedCall? reopening, answer;

    /// <summary>The air of the pond, under all music.</summary>
    public Source? SoundBG { get; set; }

    public Notice? ChangeUserSuccessPopup { get; set; }

    public static bool canInput => Existing?.IsOpen ?? true;

    /// <summary>Flipped after each word, so that lotus and frog take turns.</summary>
    public bool CallLotusAnim { get; set; }

    // However long a frame takes, a press has acted before the next one counts.
    bool IsOpen => isGateOpen && answer is not { IsDone: false } && LeafCurtain.Existing is not { IsInView: true };

    /// <summary>Closes the gate until further notice, and shuts all controls too.</summary>
    public void DisableInput()
    {
        SetGate(open: false);
        World.Interface.Input = false;
    }

    public void EnableInput()
    {
        SetGate(open: true);
        World.Interface.Input = true;
    }

    /// <summary>Closes the gate for a real time. The last call decides, even when an earlier one asked for longer.</summary>
    public void DisableInputForDelay(float delay)
    {
        SetGate(open: false);
        if (delay > 0) reopening = World.After(delay, Clock.Real, EnableInput);
        else EnableInput();
    }

    /// <summary>What a timed lock guards is over: whatever stands in view now answers, and only looked asleep for longer.</summary>
    public void EndTimedLock()
    {
        if (reopening != null) EnableInput();
    }

    /// <summary>For what comes or goes by itself: a press that was meant for what was there until now reaches nothing.</summary>
    public void IgnoreLatePress() => DisableInputForDelay(UsualGateTime);

    /// <summary>
    /// A button's press: unless the gate is closed, it closes it, bounces and clicks, and acts after the delay if the
    /// button still exists: a moment later, if what it opens isn't painted by then. The gate stays closed at least until then.
    /// False when it was closed already.
    /// </summary>
    public bool Press(
        SceneObject? button, Action? act, float gate = UsualGateTime, float delay = buttonClickPerformActionDelay,
        ClickSound click = ClickSound.Button)
    {
        if (!IsOpen) return false;
        DisableInputForDelay(gate);
        Object_Scale_Animation(button);
        if (click == ClickSound.Button) soundplay.Existing?.onClickSound();
        if (click == ClickSound.Mode) ModeSoundPlay.Existing?.onClickSound();
        if (click == ClickSound.Paper) PaperClick.Existing?.onClickSound();
        if (delay > 0) answer = After(delay, Clock.Real, ActWhenPainted);
        else Act();
        return true;

        void ActWhenPainted()
        {
            if (World.Coming.IsPainted) Act();
            else answer = After(0, Clock.Real, ActWhenPainted);
        }

        void Act()
        {
            if (button is not { IsDestroyed: true }) act?.Invoke();
        }
    }

    public void Object_Scale_Animation(SceneObject? thing, float SetDelay = 0) => Bounce.OfButton.Play(thing, SetDelay);

    public void OnSuccessUserChange() => ChangeUserSuccessPopup?.Show();

    public void PlayBGSound()
    {
        if (!Device.IsAirOff.Value) SoundBG?.Play();
        else SoundBG?.Stop();
    }

    public bool Is5daysForNativePopup() =>
        DateTime.TryParse(Device.FirstLaunchDate.Value, CultureInfo.InvariantCulture, out var first)
        && (World.Platform.Now - first).TotalHours >= NativePopupHours;

    protected override void Wake()
    {
        base.Wake();
        World.Interface.IsBusy = () => !canInput;
    }

    protected override void Enable()
    {
        if (Device.HasLaunched.Value) return;
        Device.FirstLaunchDate.Value = World.Platform.Now.ToString(CultureInfo.InvariantCulture);
        Device.HasLaunched.Value = true;
    }

    protected override void Start() => CallIn(nameof(PlayBGSound), 0.05f);

    protected override void Frame()
    {
        if (!World.Keys.WentDown(Key.Escape) || !IsOpen) return;
        if (StackManager.Existing?.OnBackButtonPressedEvent() == true) World.Keys.Use(Key.Escape);
    }

    void SetGate(bool open)
    {
        reopening?.Cancel();
        reopening = null;
        isGateOpen = open;
    }
}
