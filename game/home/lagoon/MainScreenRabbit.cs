namespace Orlenta.Home;

/// <summary>Obbi leans in from behind the window's edge, waves, says who he is, waves again and is gone.</summary>
public sealed class MainScreenRabbit : Component
{
    const float Hesitation = 0.5f, LeanTime = 0.3f;

    public Character Figure = null!;
    public Source Voice = null!;
    public Clip? Rabbit_Sound, RabbitLaugh;

    /// <summary>His place and tilt while he is in view.</summary>
    public Vector2 LeansAt;

    public float Tilt;

    public void startCharacterAnimation(Action whenDone) => StartRoutine(Visit(whenDone));

    protected override void Wake() => Figure.Event += (_, name) =>
    {
        if (Main_menu.IsShowing && Main_menu.Instance.LetterSoundEnable)
            Voice.PlayOnce(name == "Rabbit_Lipsing" ? Rabbit_Sound : RabbitLaugh);
    };

    IEnumerator Visit(Action whenDone)
    {
        var hidingPlace = Object.Anchored;
        yield return new Wait(Hesitation);
        Lean(LeansAt, Tilt, Ease.SineOut);
        foreach (var animation in (string[])["Entry", "Intro", "Entry"])
        {
            Figure.Play(animation);
            yield return new Wait(Figure.Length);
        }
        whenDone();
        yield return Lean(hidingPlace, 0, Ease.SineIn);
        Object.Destroy();
    }

    Tween Lean(Vector2 place, float tilt, Ease ease)
    {
        Object.TurnTo(tilt, LeanTime).Ease(ease);
        return Object.Move(Anchored.XY, place, LeanTime).Ease(ease);
    }
}
