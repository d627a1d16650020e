/*
 * Shows progress as the width of a filler and as lit stars. ScoreBarFill takes the new total, not
 * an increase, and animates towards it. ResetBar empties the bar at once, and enabling does the
 * same with the bar moved to HiddenY, where it stays until ShowBar slides it in.
 */
namespace Orlenta.WordGame;

/// <summary>The progress bar: a step for each word, and a star at every second step, where a reward waits.</summary>
public sealed class BarFilling : Singleton<BarFilling>
{
    const float StepWidth = 39, EmptyWidth = 20, HiddenY = 100, Seconds = 1;
    const int StepsToAStar = 2;

    public SceneObject ScoreBarFiller { get; set; } = null!;
    public SceneObject[] Stars { get; set; } = [];
    public Source Sound { get; set; } = null!;
    public Clip clip_progress { get; set; } = null!;
    public Clip clip_star { get; set; } = null!;

    public int Step { get; private set; }

    public void ScoreBarFill(int count)
    {
        Step = count;
        // The width follows from the total alone: 3 steps give 20 + 39 * 3 = 137.
        ScoreBarFiller.Move(Sized.X, EmptyWidth + StepWidth * count, Seconds).Ease(Ease.Linear);
        Sound.PlayOnce(clip_progress);
        // Steps 2 and 4 light Stars[0] and Stars[1]. A count of 0 would ask for index -1, so
        // emptying goes through ResetBar.
        if (count % StepsToAStar == 0) StartRoutine(StarEnable(Stars[count / StepsToAStar - 1]));
        // The last star beckons once it is the only one left.
        if (count == StepsToAStar * (Stars.Length - 1)) Stars[^1].Need<Animator>().Play("Beckon");
    }

    public void ResetBar()
    {
        Step = 0;
        StopRoutines();
        // A fill still under way would otherwise overwrite the width set next.
        ScoreBarFiller.StopMoves();
        ScoreBarFiller.Size = ScoreBarFiller.Size.WithX(EmptyWidth);
        foreach (var star in Stars) star.Need<Animator>().Play("Dark", 0);
    }

    public void ShowBar() => Object.Move(Anchored.Y, 0, Seconds);
    public void HideBar() => Object.Move(Anchored.Y, HiddenY, Seconds);

    protected override void Enable()
    {
        Object.StopMoves();
        Object.Anchored = Object.Anchored.WithY(HiddenY);
        ResetBar();
    }

    IEnumerator StarEnable(SceneObject star)
    {
        star.Need<Animator>().Play("Light", 0);
        yield return new Wait(Seconds);
        Sound.PlayOnce(clip_star);
    }
}
