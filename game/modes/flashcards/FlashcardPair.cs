/*
 * Changes the word on the cards by sliding two cards past each other or by turning one over.
 * InitializeCardSetup comes first and leaves only Top showing; after that each PlayCardAnimation
 * draws one of the three ways and returns a routine for the caller to run. A swap exchanges Top
 * and Bottom, while both flips put the new word on the same card.
 */
namespace Orlenta.Modes.Flashcards;

public enum CardAnimationType { CardSwap, CardFlip, CardFlip3D }

/// <summary>The card that is read, and the one behind it, which takes its turn when the two change places.</summary>
public sealed class FlashcardPair : Component
{
    readonly Bag<CardAnimationType> animations = new(Enum.GetValues<CardAnimationType>());

    /// <summary>
    /// May be another card after a swap, so read it afresh after each animation and don't keep it.
    /// </summary>
    public Flashcard Top { get; set; } = null!;
    public Flashcard Bottom { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip cardFlipSound { get; set; } = null!;

    /// <summary>Sparkles come out from behind the cards.</summary>
    public SceneObject Behind { get; set; } = null!;

    /// <summary>
    /// The time of each half, so a swap lasts 1.2 seconds, whereas cardFlipDuration covers a whole
    /// flip.
    /// </summary>
    public float cardSwapDuration { get; set; } = 0.6f;
    public float cardMoveDistance { get; set; } = 1500;
    public float cardFlipDuration { get; set; } = 0.6f;
    public float cardFlip3DDepthScale { get; set; } = 0.7f;

    public void InitializeCardSetup(string word)
    {
        // No picture has the number -1, so the first card may take any colour.
        Top.Show(word, lastImage: -1);
        Bottom.Object.On = false;
    }

    /// <summary>Brings another word, in one of three ways that take turns.</summary>
    public IEnumerator PlayCardAnimation(bool reverse, string newWord)
    {
        // Sound, sparkles and the draw happen at the call itself; the movement waits until the
        // returned routine is run.
        Sound.PlayOnce(cardFlipSound);
        Behind.ShowEffect("cardFlipParticle");
        return animations.Draw(World.Random) switch
        {
            CardAnimationType.CardSwap => AnimateCardSwap(reverse ? 1 : -1, newWord),
            CardAnimationType.CardFlip => AnimateCardFlip(reverse ? -90 : 90, newWord, depthScale: 1),
            _ => AnimateCardFlip(reverse ? -90 : 90, newWord, cardFlip3DDepthScale),
        };
    }

    IEnumerator AnimateCardSwap(int side, string newWord)
    {
        // Given the colour of the card in front, so that the two differ while both are in sight.
        Bottom.Show(newWord, Top.CardImage);
        Bottom.Object.On = true;
        // Both cards leave together, to opposite sides. With side 1, Top goes to 1500 and Bottom
        // to -1500.
        Slide(Bottom, -side * cardMoveDistance, Ease.QuadIn);
        yield return Slide(Top, side * cardMoveDistance, Ease.QuadIn);
        (Top, Bottom) = (Bottom, Top);
        // Top now means the new card. It comes to the front while the cards are apart, so that it
        // covers the old one when they meet again.
        Top.Object.BringToFront();
        Slide(Bottom, 0, Ease.QuadOut);
        yield return Slide(Top, 0, Ease.QuadOut);
        Bottom.Object.On = false;
    }

    /// <summary>
    /// At 90 degrees the card is seen edge-on, and there the word changes unnoticed. It then turns
    /// back to 0 instead of on to 180, which would show the letters mirrored. A depthScale of 1
    /// leaves the size alone.
    /// </summary>
    IEnumerator AnimateCardFlip(float edgeOn, string newWord, float depthScale)
    {
        var half = cardFlipDuration / 2;
        Top.Object.ScaleTo(depthScale, half).Ease(Ease.QuadIn);
        yield return Turn(edgeOn, Ease.QuadIn);
        Top.Show(newWord, Top.CardImage);
        Top.Object.ScaleTo(1, half).Ease(Ease.QuadOut);
        yield return Turn(0, Ease.QuadOut);

        Tween Turn(float angle, Ease ease)
        {
            var card = Top.Object;
            return card.Change("turn y", () => card.TurnY, value => card.TurnY = value, angle, half).Ease(ease);
        }
    }

    Tween Slide(Flashcard card, float x, Ease ease) => card.Object.Move(Local.X, x, cardSwapDuration).Ease(ease);
}
