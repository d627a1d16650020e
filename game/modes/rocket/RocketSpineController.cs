/*
 * Moves Zibbo and plays his animations, first as a teacher and then as a passenger. Teach is a
 * routine that waits for each animation before it starts the next, while the reactions return at
 * once and leave him in a loop. His speech isn't started by these steps: events inside the
 * animations name the lines, and the handler set in Wake passes them to Audio.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Rocket;

/// <summary>Zibbo of the rocket game: he teaches the two letters, and then sits in the rocket and shares what happens.</summary>
public sealed class RocketSpineController : Component
{
    const float SlideSeconds = 0.5f;
    const string Vocals = "4_Letters/Vocals/", Ride = "4_Letters/Rocket/";

    /// <summary>
    /// In the order he performs them. Teach looks a digraph up directly, so one without an entry
    /// here throws.
    /// </summary>
    static readonly Dictionary<string, string[]> digraphAnimations = new()
    {
        ["CH"] = ["C_and_H_are_best_buddies", "The_train_sound_choo_choo", "Letter_C_And_H"],
        ["CK"] = ["C_and_K_are_kicking_friends", "The_kicking_sound_like", "Letter_C_And_K"],
        ["SH"] = ["S_and_H_are_best_friends", "The_quiet_sound_When_we", "Letter_S_And_H"],
        ["TH"] = ["T_and_H_are_tongue_tickling", "Put_your_tongue_out_a_little", "Letter_T_And_H"],
    };

    public Character zibboSpine { get; set; } = null!;

    /// <summary>Where he teaches.</summary>
    public SceneObject introSpineParent { get; set; } = null!;

    /// <summary>Outside the window, from where he comes and to where he goes.</summary>
    public SceneObject zibboStartPosition { get; set; } = null!;

    public LetterPair Letters { get; set; } = null!;
    public RocketModeAudio Audio { get; set; } = null!;

    /// <summary>He runs in, tells about the two letters and runs off again.</summary>
    /// <param name="withOpening">He first says what a digraph is.</param>
    public IEnumerator Teach(string digraph, bool withOpening)
    {
        SitIn(introSpineParent);
        // SitIn has just put him in the middle of the teaching place, so he must be moved outside
        // before he can run in.
        Object.StagePlace = zibboStartPosition.StagePlace;
        yield return Run("Screen_Entry", introSpineParent);
        if (withOpening)
        {
            yield return Acts("4_Letters/Lets_learn_the_digraph");
            yield return Acts("4_Letters/A_digraph_is_when");
        }
        Letters.Enter(digraph);
        // For "SH" the sound is "4_Letters/Vocals/SH/SH". It is played twice, before and after the
        // task is explained.
        var (lines, sound) = (digraphAnimations[digraph], $"{Vocals}{digraph}/{digraph}");
        foreach (var line in lines) yield return Acts($"{Vocals}{digraph}/{line}");
        Letters.LightUp();
        yield return Acts(sound);
        yield return Acts("4_Letters/Zb_Tap_The_World_Start_Or_Ends");
        yield return Acts(sound);
        Letters.Leave();
        yield return Run("Screen_Exit", zibboStartPosition);
        zibboSpine.Play("Idle", loop: true);
    }

    public void SitIn(SceneObject place)
    {
        // He takes the new parent's position, with his own offset and scale reset, so nothing is
        // left over from a run.
        Object.SetParent(place, keepPlace: false);
        (Object.Place, Object.Scale) = (Vector2.Zero, Vector2.One);
    }

    public void PlayCorrectAnimation() => React("Correct_1", "Correct_2");
    public void PlayWrongAnimation() => React("Wrong_1", "Wrong_2");

    public void PlayRocktFlyingAnimation()
    {
        zibboSpine.Play(Ride + "So_Much_Fun");
        zibboSpine.Queue(Ride + "Happy", loop: true);
    }

    protected override void Wake() => zibboSpine.Event += (_, line) => Audio.Say(line);

    void React(params string[] ways)
    {
        zibboSpine.Play(Ride + World.Random.Pick(ways));
        zibboSpine.Queue("Idle", loop: true);
    }

    /// <summary>
    /// The slide takes half a second, but the wait returned is for the animation, which may end
    /// sooner or later than the slide.
    /// </summary>
    IAwaited Run(string animation, SceneObject to)
    {
        Audio.Play(Audio.Lion_InOutScreen);
        Object.Move(OnStage.XY, to.StagePlace, SlideSeconds).Ease(Ease.Linear);
        return Acts(animation);
    }

    IAwaited Acts(string animation)
    {
        var entry = zibboSpine.Play(animation);
        // True for a finished entry and also for null, so a missing entry ends the wait instead of
        // blocking the lesson.
        return Wait.Until(() => entry is not { IsFinished: false });
    }
}
