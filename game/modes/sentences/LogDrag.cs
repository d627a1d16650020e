/*
 * Turns a press, a carry and a drop into the motions of a log, and reports to the game mode what
 * came of them. A log lands only on its own place and otherwise goes back to its slot.
 */
using Orlenta.WordGame;

namespace Orlenta.Modes.Sentences;

/// <summary>A child's finger on the logs. After each that was carried the others rest for a moment.</summary>
public sealed class LogDrag : Carrying<DraggableLogObject>
{
    const float RestSeconds = 1.5f;

    double restsUntil;
    DropArea? lit;

    WordSequenceGameMode Rules => Object.Need<WordSequenceGameMode>();

    /// <summary>A log can be taken now.</summary>
    public bool GivesLogs => IsOn && Carried == null && World.HasReached(restsUntil);

    protected override void Press(SceneObject hit)
    {
        if (!GivesLogs || hit.Above<DraggableLogObject>() is not { IsPlaced: false } log) return;
        Take(log, log.Piece);
        log.Lift();
    }

    protected override void OnMoved() => Rules.OnTaken();

    protected override void Approach(Vector2 point) => LightUp(Rules.Sentence.PlaceAt(point));

    protected override void Drop(DraggableLogObject log, Vector2 point)
    {
        var place = Rules.Sentence.PlaceAt(point);
        LetGo();
        if (place == log.CorrectDropZone)
        {
            log.Land();
            Rules.OnPlaced(log);
            return;
        }
        // Dropped beside the places, it goes home without the motion for a wrong answer, and no
        // refusal is reported.
        log.GoHome(wasRefused: place != null);
        if (place != null) Rules.OnRefused(place);
    }

    protected override void Return(DraggableLogObject log) => log.GoHome(wasRefused: false);

    protected override void OnLetGo()
    {
        // A mere tap sets no rest, so the next log can be taken at once.
        if (HasMoved) restsUntil = World.GameTime + RestSeconds;
        LightUp(null);
    }

    void LightUp(DropArea? place)
    {
        // A taken place counts as none, so the light goes out over it.
        if (place is { IsTaken: true }) place = null;
        lit?.Lit.On = false;
        lit = place;
        lit?.Lit.On = true;
    }
}
