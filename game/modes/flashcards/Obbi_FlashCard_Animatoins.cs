/*
 * Keeps Obbi moving by choosing her next animation whenever one completes. Wake starts the resting
 * animation, and the callback leads from it, and from a glance, a clap or the end of a dance, back
 * to rest. A dance loops until PlayObbiIdle plays its closing part.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Flashcards;

/// <summary>Obbi beside the cards. Left alone, she looks at the word after every third rest.</summary>
public sealed class Obbi_FlashCard_Animatoins : Component
{
    const string Idle = "Flash_Cards/Idle", Glance = "Flash_Cards/Idle_EB", Clapping = "Flash_Cards/OB_N_Clapp";
    const string Kicks = "Flash_Cards/Dance", Hops = "Flash_Cards/OB_Jump_Around", Begin = "_P", End = "_R";
    const int RestsBeforeGlance = 3;

    int obbiIdleCounter;

    Character Figure => Object.Need<Character>();

    /// <summary>
    /// In the loop of a dance its closing part comes first and useEB is ignored; the callback then
    /// brings her to rest.
    /// </summary>
    public void PlayObbiIdle(bool useEB = false) =>
        Figure.Play(Figure.Current?.Name is Kicks or Hops ? Figure.Current.Name + End : useEB ? Glance : Idle);

    public void PlayObbiClapping()
    {
        Gameplay_lionSound.Instance.LionClap();
        Figure.Play(Clapping);
    }

    /// <summary>One of two dances, until she is told to rest.</summary>
    public void Dance()
    {
        var dance = Constants.GetRandomBoolean ? Kicks : Hops;
        Figure.Play(dance + Begin);
        Figure.Queue(dance, loop: true);
    }

    protected override void Wake()
    {
        Figure.Completed += ObbiAnimationCompleteCallback;
        Figure.Play(Idle);
    }

    void ObbiAnimationCompleteCallback(Entry entry)
    {
        // The opening and the loop of a dance match no case, so the queued loop isn't cut off.
        switch (entry.Name)
        {
            case Idle:
                // Runs 1, 2, 0, so the third completed rest brings the glance. Claps and dances
                // don't reset it.
                obbiIdleCounter = (obbiIdleCounter + 1) % RestsBeforeGlance;
                Figure.Play(obbiIdleCounter == 0 ? Glance : Idle);
                break;
            case Glance or Clapping or Kicks + End or Hops + End:
                Figure.Play(Idle);
                break;
        }
    }
}
