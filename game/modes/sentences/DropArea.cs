/*
 * Holds one word's place and whether its log has landed, from a reset while switched off, through
 * its entry, to being taken or refusing a log.
 */
namespace Orlenta.Modes.Sentences;

/// <summary>The place of a word in the sentence.</summary>
public sealed class DropArea : Component
{
    public Text DropAreaText { get; set; } = null!;

    /// <summary>Shows while a log hovers over it.</summary>
    public SceneObject Lit { get; set; } = null!;

    public string Word => DropAreaText.Value;
    public bool IsTaken { get; private set; }

    public void Show(string word) => (DropAreaText.Value, IsTaken, Lit.On, Object.On) = (word, false, false, false);

    public void Enter()
    {
        Object.On = true;
        Play("EntryAnim");
    }

    public void Take()
    {
        // SentenceBoard.IsComplete counts on this, and LogDrag stops lighting the place.
        IsTaken = true;
        Play("RightDrop");
        Object.ShowEffect("Water_Splash").Object.Index = 0;
    }

    public void Refuse() => Play("WrongDrop");

    void Play(string state) => Object.Need<Animator>().Play(state, 0);
}
