/*
 * Keeps the state of one card and shows it through pictures, rings and animator triggers. Fill
 * resets the card for a new board, Open and Close turn it, and Match or Refuse shows the verdict
 * on a pair. The card judges nothing itself: a click goes up to MemoryCardGameMode, which decides
 * whether it counts.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.MemoryCards;

/// <summary>A card of the board. It lies face down until it is tapped, and stays open once its partner is found.</summary>
public sealed class MemoryCard : Component
{
    const float PopSeconds = 0.3f, PulseSeconds = 0.1f, PulseScale = 1.1f, WrongRingSeconds = 1;

    public Image Face { get; set; } = null!;
    public Image Back { get; set; } = null!;
    public Text Txt_SightWord { get; set; } = null!;
    public SceneObject RightRing { get; set; } = null!;
    public SceneObject WrongRing { get; set; } = null!;

    /// <summary>Where the helping hand taps.</summary>
    public SceneObject Fingertip { get; set; } = null!;

    public string Word => Txt_SightWord.Value;
    public bool IsOpen { get; private set; }
    public bool IsMatched { get; private set; }
    public bool CanBeTapped { set => Object.Need<Button>().Interactable = value; }

    /// <summary>
    /// Only Fill clears IsMatched, so a used card must pass through here before its next board. The
    /// scale is left alone; Appear brings the card to full size.
    /// </summary>
    public void Fill(string word, Color color, Picture face, Picture back)
    {
        (Txt_SightWord.Value, Txt_SightWord.Color, Face.Picture, Back.Picture) = (word, color, face, back);
        (IsOpen, IsMatched) = (false, false);
        (Back.Object.On, Face.Object.On, RightRing.On, WrongRing.On) = (true, false, false, false);
    }

    public void Appear() => Object.ScaleTo(1, PopSeconds).Ease(Ease.BackOut);

    public void Vanish() => Object.ScaleTo(0, PopSeconds).Ease(Ease.BackIn);

    public void Open()
    {
        IsOpen = true;
        Object.Need<Animator>().Trigger("MemoryCardClick");
    }

    public void Close()
    {
        // The right ring goes too, because a change of vowels also closes cards that are already
        // matched.
        IsOpen = RightRing.On = false;
        Object.Need<Animator>().Trigger("MemoryCardClose");
    }

    public void Match(Picture face)
    {
        (IsMatched, Face.Picture, RightRing.On) = (true, face, true);
        // Two rounds, out to 1.1 and back, leave the card at the scale it had.
        Object.ScaleTo(PulseScale, PulseSeconds).Rounds(2, Repeat.BackAndForth);
    }

    public void Refuse() => WrongRing.ShowFor(WrongRingSeconds);

    void OnClicked() => Object.Above<MemoryCardGameMode>()!.OnMemoryCardbuttonPressed(this);
}
