/*
 * Moves one letter between the grass, the hand, a wagon and the cloud. Lay sets its home and
 * Appear makes it ready; Lift takes it up, and then either LandOn keeps it or FlyHome brings it
 * back, after a wrong wagon by way of Refuse. CanBeTaken is false from Lift until a flight home
 * has ended, so a letter that lands is never offered again.
 */
namespace Orlenta.Modes.Train;

/// <summary>A letter that lies on the grass, to be carried onto its wagon.</summary>
public sealed class DraggableLetterObject : Component
{
    const float HomeSeconds = 0.3f, LandSeconds = 0.12f, UprightSeconds = 0.2f, CarriedScale = 1.12f, WobbleSeconds = 0.55f;

    Vector2 originalPosition;
    float originalRotation;

    public Image Face { get; set; } = null!;

    public char Letter { get; private set; }

    /// <summary>It lies on the grass: neither in the hand nor on its way home, nor used.</summary>
    public bool CanBeTaken { get; private set; }

    public void Lay(char letter, Picture? picture, Vector2 place, float turn)
    {
        (Letter, Face.Picture) = (letter, picture);
        (Object.Place, Object.Turn) = (originalPosition, originalRotation) = (place, turn);
    }

    public void Appear() => Object.On = CanBeTaken = true;

    public void Lift()
    {
        // Stays false through the wobble and the flight, so a letter on its way can't be caught.
        CanBeTaken = false;
        Object.Need<Canvas>().On = true;
        Object.TurnTo(0, UprightSeconds);
        Object.ScaleTo(CarriedScale, UprightSeconds).Ease(Ease.BackOut);
    }

    public void FlyHome()
    {
        // A short carry may end while the growing and turning of Lift still run; they would pull
        // against the moves that follow.
        Object.StopMoves();
        Object.ScaleTo(1, HomeSeconds);
        Object.TurnTo(originalRotation, HomeSeconds);
        Object.Move(Local.XY, originalPosition, HomeSeconds).Ease(Ease.BackOut).OnEnd(() =>
        {
            Object.Need<Canvas>().On = false;
            CanBeTaken = true;
        });
    }

    /// <summary>It wobbles on the wrong wagon, and then hops off again.</summary>
    public void Refuse(Action hopped)
    {
        Play("Letter_Wrong");
        Object.TurnTo(originalRotation, UprightSeconds);
        After(WobbleSeconds, () =>
        {
            hopped();
            Object.ShowEffect("wrongParticlesPrefab").Object.Index = 0;
            FlyHome();
        });
    }

    public void LandOn(SceneObject place)
    {
        Object.StopMoves();
        Object.Need<Canvas>().On = false;
        // The parent comes first, because the move to zero below is measured from it.
        Object.SetParent(place);
        Object.ScaleTo(1, LandSeconds);
        Object.TurnTo(0, LandSeconds);
        Object.Move(Local.XY, Vector2.Zero, LandSeconds);
        Object.ShowEffect("font_effect").Object.Index = 0;
        Play("Letter_Drop");
    }

    public void Disappear()
    {
        CanBeTaken = false;
        // A waiting hop or a running flight would end by making the letter ready again, so both
        // are stopped.
        CancelCalls();
        Object.StopMoves();
        Play("Letter_Disappear");
    }

    /// <summary>Out of its wagon and up into the cloud.</summary>
    public Tween RiseTo(SceneObject place, float delay, float seconds)
    {
        Play("Letter_Exit_DropBack");
        Object.SetParent(place);
        // The tween is handed back so that the cloud can act on the arrival.
        return Object.Move(Local.XY, Vector2.Zero, seconds).Delay(delay).Ease(Ease.SineInOut);
    }

    public void Highlight() => Play("Letter_Exit_Highlight");

    void Play(string state) => Object.Need<Animator>().Play(state, 0);
}
