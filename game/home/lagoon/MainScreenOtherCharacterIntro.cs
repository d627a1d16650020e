namespace Orlenta.Home;

/// <summary>A friend leans in from behind the window's edge, waves, says who it is, waves again and is gone.</summary>
public sealed class MainScreenOtherCharacterIntro : Component
{
    const float Hesitation = 0.5f, LeanTime = 0.3f;

    public Character Figure { get; set; } = null!;

    /// <summary>The names of its two animations.</summary>
    public string Entry { get; set; } = "";
    public string Intro { get; set; } = "";

    public Source Voice { get; set; } = null!;

    /// <summary>Silence for a friend that only waves.</summary>
    public Clip? Sound { get; set; }
    public Clip? Laugh { get; set; }

    public void startCharacterAnimation(IntroPlace place, Action whenDone) => StartRoutine(Visit(place, whenDone));

    protected override void Wake() => Figure.Event += (_, name) =>
    {
        if (Main_menu.IsShowing) Voice.PlayOnce(name.EndsWith("_Lipsing") ? Sound : Laugh);
    };

    IEnumerator Visit(IntroPlace place, Action whenDone)
    {
        Object.Anchored = place.HidesAt;
        yield return new Wait(Hesitation);
        Lean(place.Showing, place.Tilt, Ease.SineOut);
        foreach (var animation in (string[])[Entry, Intro, Entry])
        {
            Figure.Play(animation);
            yield return new Wait(Figure.Length);
        }
        whenDone();
        yield return Lean(place.HidesAt, 0, Ease.SineIn);
        Object.Destroy();
    }

    Tween Lean(Vector2 place, float tilt, Ease ease)
    {
        Object.TurnTo(tilt, LeanTime).Ease(ease);
        return Object.Move(Anchored.XY, place, LeanTime).Ease(ease);
    }
}
