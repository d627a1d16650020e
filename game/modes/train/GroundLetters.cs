/*
 * Sets out the letters of a word and handles their carrying. Lay makes them, spreads them and lets
 * them appear one by one. Press picks up a letter that is ready and tells the game; Drop looks for
 * a wagon under the point and leaves the judgement to the game, or sends the letter home if there
 * is none or input is locked.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Train;

/// <summary>The grass before the train, with the word's letters among up to three others.</summary>
public sealed class GroundLetters : Carrying<DraggableLetterObject>
{
    const int FewestLetters = 4, MostLetters = 7;
    const float Spacing = 130, Scatter = 25, MostTurn = 12, EntriesApart = 0.1f;

    // From the middle: those of the word lie closest to it.
    static readonly int[] places = [0, -1, 1, -2, 2, -3, 3];

    readonly List<DraggableLetterObject> letters = [];

    public CVCCWordsMode_GamePlay Game { get; set; } = null!;
    public Source Sound { get; set; } = null!;
    public Clip Letter_Entry { get; set; } = null!;

    public DraggableLetterObject? Find(char letter) => letters.Find(other => other.CanBeTaken && other.Letter == letter);

    public IEnumerator Lay(string word)
    {
        Object.DestroyChildren();
        letters.Clear();
        // Letters of the word are left out, so none of the others can stand in for one of them.
        var others = World.Random.Mixed("abcdefghijklmnopqrstuvwxyz".Except(word));
        var count = World.Random.Range(FewestLetters, MostLetters + 1);
        // The word comes first and the count is at least four, so its four letters are never cut
        // off. For "hand" with six letters, h lies at 0, a at -130, n at 130, d at -260, and two
        // others at 260 and -390.
        foreach (var (i, letter) in word.Concat(others).Take(count).Index()) letters.Add(Make(letter, places[i]));
        // Changes only the order of appearing; the places are already given.
        World.Random.Shuffle(letters);

        Sound.PlayOnce(Letter_Entry);
        foreach (var letter in letters)
        {
            letter.Appear();
            yield return new Wait(EntriesApart);
        }
    }

    /// <summary>The word is done: what is left goes, also what is still on its way home.</summary>
    public void Clear()
    {
        // Goes by what still lies below this object, since the list also holds the letters that
        // LandOn has moved to wagons.
        foreach (var letter in Object.Below<DraggableLetterObject>()) letter.Disappear();
    }

    protected override void Press(SceneObject hit)
    {
        if (!GameController.canInput || hit.Above<DraggableLetterObject>() is not { CanBeTaken: true } letter) return;
        Take(letter, letter.Object);
        letter.Lift();
        Game.OnLetterTaken(letter);
    }

    protected override void Drop(DraggableLetterObject letter, Vector2 point)
    {
        var wagon = Array.Find(Game.Train.Wagons, wagon => wagon.Object.Covers(point));
        if (wagon == null || !GameController.canInput) SendHome();
        else
        {
            // The letter leaves the hand before the game lands it or lets it wobble.
            LetGo();
            Game.OnLetterDropped(letter, wagon);
        }
    }

    protected override void Return(DraggableLetterObject letter) => letter.FlyHome();

    protected override void OnLetGo() => Game.Help.OnLetGo(HasMoved);

    DraggableLetterObject Make(char letter, int place)
    {
        var made = World.Template("Prefab/Train/Letter", Object, $"Letter_{letter}").Need<DraggableLetterObject>();
        // Only the picture follows the style; the letter that is compared stays lower case.
        var style = xdocument_handling.StudentData[ChildSetting.HasCapitalLetters] ? "capital" : "small";
        made.Lay(letter, Picture.FromText($"art/spelling/train/letters/{style}-{letter}"),
            new(place * Spacing, World.Random.Range(-Scatter, Scatter)), World.Random.Range(-MostTurn, MostTurn));
        return made;
    }
}
