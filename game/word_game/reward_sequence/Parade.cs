/*
 * Swaps the pond for the toy_thread scene and back, each time while the leaf curtain is shut. Give
 * runs celebration, which builds the scene and then brings up Skip; a press, or the end of the
 * wait, goes on to Gameplay's Next handler. When RewardSequence calls Clear, CelebrationComplete
 * undoes the swap. The parade field carries the scene from one routine to the other, and Disable
 * drops it without any curtain.
 */
using Orlenta.Rewards;

namespace Orlenta.WordGame;

/// <summary>
/// The end of a cycle: behind the leaf curtain the parade takes Zibbo's place, and after its time, or at Skip, the curtain takes
/// it away again. What the parade itself does is in its own file.
/// </summary>
public sealed class Parade : Reward
{
    const string Screen = "Particles/UIParticles/Prefabs/toy_thread";
    const float SecondsUntilSkip = 4.2f, SecondsAfterSkip = 15, SkipY = 20, ParkedY = -150;

    SceneObject? parade;

    public Button Btn_Skip { get; set; } = null!;
    public Clip ParadeBackground { get; set; } = null!;
    public SceneObject Confetti { get; set; } = null!;

    public override void Give() => StartRoutine(celebration());

    public override void Clear()
    {
        // Ends the wait in celebration; otherwise, after an early Skip, its 15 seconds would still
        // run out and call Next again.
        StopRoutines();
        Btn_Skip.Interactable = false;
        Btn_Skip.Object.Move(Anchored.Y, ParkedY, 0.5f).Ease(Ease.BackIn).OnEnd(() => Btn_Skip.Object.On = false);
        StartRoutine(CelebrationComplete());
    }

    public void onSkipButtonPressed()
    {
        StackManager.Instance.DisableExitToast();
        Gameplay.Instance.IsNextButtonPressed(null);
    }

    protected override void Disable()
    {
        Btn_Skip.Object.On = false;
        // Once CelebrationComplete has destroyed the scene, the pond is already back and nothing
        // is left to undo.
        if (parade.Alive() == null) return;
        parade!.Destroy();
        ShowPond(true);
    }

    IEnumerator celebration()
    {
        Game.StepAside();
        yield return LeafCurtain.Instance.Close();
        yield return new Wait(0.2f);
        Cues.LeavesCloseRight();
        yield return new Wait(0.3f);
        GamePlay_Sound.Instance.Stop();
        parade = World.Template(Screen, Object, "toy_thread");
        parade.Index = 0;
        parade.Need<Celebration>().ToyImagesChange(xdocument_handling.StudentData.CollectedWords);
        ShowPond(false);
        BarFilling.Instance.ResetBar();
        // Thinner than usual: there is much to see behind it.
        Confetti.ShowEffect("confetti").Count /= 2;
        yield return new Wait(0.3f);
        Cues.LeavesCloseLeft();
        yield return new Wait(0.1f);
        GamePlay_Sound.Instance.Play(ParadeBackground, loop: false);
        yield return new Wait(SecondsUntilSkip);

        // Skip is parked at -150 before it is switched on, so it does not flash up at its old
        // place.
        var skip = Btn_Skip.Object;
        (skip.Anchored, skip.On, Btn_Skip.Interactable) = (skip.Anchored.WithY(ParkedY), true, true);
        skip.Move(Anchored.Y, SkipY, 0.8f).Ease(Ease.BackOut).OnEnd(Btn_Skip.Select);
        // Skip's rise is not waited for, so without a press Next is called 4.2 + 15 = 19.2 seconds
        // after the music starts.
        yield return new Wait(SecondsAfterSkip);
        onSkipButtonPressed();
    }

    IEnumerator CelebrationComplete()
    {
        yield return new Wait(0.3f);
        yield return LeafCurtain.Instance.Close();
        yield return new Wait(0.2f);
        Cues.LeavesCloseRight();
        GamePlay_Sound.Instance.PlayGameBackground();
        yield return new Wait(0.5f);
        parade.Alive()?.Destroy();
        Confetti.DestroyChildren();
        ShowPond(true);
        yield return new Wait(0.3f);
        Cues.LeavesCloseLeft();
    }

    static void ShowPond(bool isShown)
    {
        Pond.Instance.ShowLife(isShown);
        Lion.Rides.ShowLion(isShown);
    }
}
