namespace Orlenta.CharacterSpace.Board;

/// <summary>The pencils behind the board. The chosen one stands out and gives the finger its colour.</summary>
public sealed class Pencils : Component, IDrag
{
    Pencil? chosen;

    public TexturePainter Surface { get; set; } = null!;

    /// <summary>While the duster is used.</summary>
    public void PutAway()
    {
        foreach (var pencil in Object.Below<Pencil>()) pencil.Slide(isOut: false);
    }

    public void TakeOut() => chosen?.Slide(isOut: true);

    // A drag that begins on a pencil, or misses the duster, leaves the garden where it is.
    void IDrag.OnInitializePotentialDrag(Pointer pointer)
    {
        Object.Above<ScrollHandler>()?.Stop();
        pointer.RefuseDrag();
    }

    void IDrag.OnDrag(Pointer pointer) { }

    void CycleToNextColor(SceneObject pencil)
    {
        var before = chosen;
        chosen = pencil.Need<Pencil>();
        Surface.Ink = chosen.Color;
        if (before == null) TakeOut();
        else before.Slide(isOut: false).OnEnd(TakeOut);
    }
}
