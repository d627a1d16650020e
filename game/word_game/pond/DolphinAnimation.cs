namespace Orlenta.WordGame;

/// <summary>The small dolphin, which jumps once when Zibbo has come on the back of a large one.</summary>
public sealed class DolphinAnimation : PondDolphin<DolphinAnimation>
{
    const float Depth = -120;

    public void startDolphinJump(float delay) => StartRoutine(Jump(delay));

    IEnumerator Jump(float delay)
    {
        yield return new Wait(delay);
        // Beside an opened gift another one dances, in the same place.
        if (RewardSequence.Instance.Current is GiftBox { IsOpen: true }) yield break;
        Body.Scale = Body.Scale.WithX(Constants.GetRandomBoolean ? Body.Scale.Y : -Body.Scale.Y);
        Body.Anchored = new(0, Depth);
        Surface("Dolphin_State_Jump");
        ShowTrail("rear", delay: 0.25f, seconds: 0.6f);
        Cues.DolphinMoveOncomplteSound();
        Body.Move(Anchored.Y, 0, 0.25f).Ease(Ease.QuadOut);
        yield return new Wait(0.9f);
        Splash(Body.Scale.X * 30);
        yield return Body.Move(Anchored.Y, Depth, 0.25f).Ease(Ease.QuadIn);
        Body.On = false;
    }
}
