/*
 * Pointer and arrow input both assign Value; Allowed sets its bounds and rounding, and Show turns
 * it into anchors through Share.
 */
namespace Orlenta.Engine;

/// <summary>A number along its object's width. Not interactable, it is a progress bar.</summary>
public sealed class Slider() : ValueControl<float>(0), IDrag
{
    const float ArrowShare = 0.1f;

    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public bool WholeNumbers { get; set; }

    /// <summary>Reaches from the left of its parent as far as the value.</summary>
    public SceneObject? Fill { get; set; }

    /// <summary>Travels across its parent.</summary>
    public SceneObject? Knob { get; set; }

    /// <summary>
    /// An empty range gives 0 instead of dividing by zero. From 20 to 60, a value of 30 gives 0.25.
    /// </summary>
    public float Share => Max > Min ? (Value - Min) / (Max - Min) : 0;

    public override bool TakesArrow(Direction direction)
    {
        if (direction is Direction.Up or Direction.Down) return false;
        // A tenth of a short range would round back to where it was: from 0 to 4 it is 0.4.
        var step = WholeNumbers ? 1 : (Max - Min) * ArrowShare;
        Value += direction == Direction.Right ? step : -step;
        // Also at either end, so the focus doesn't slip away sideways.
        return true;
    }

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        if (Waits) pointer.RefuseDrag();
        else OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        var track = Knob?.Parent ?? Object;
        // Lerp doesn't stop at the track's ends; Allowed does.
        if (Answers) Value = float.Lerp(Min, Max, (track.FromStage(pointer.StagePlace).X - track.Rect.X) / track.Rect.Width);
    }

    /// <summary>
    /// The inner Max keeps Clamp from throwing when Max is below Min.
    /// </summary>
    protected override float Allowed(float value) =>
        Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, Math.Max(Min, Max));

    protected override void Show()
    {
        if (Fill != null) (Fill.AnchorMin, Fill.AnchorMax) = (Fill.AnchorMin.WithX(0), Fill.AnchorMax.WithX(Share));
        // Both anchors share one X, so the knob moves without stretching.
        if (Knob != null) (Knob.AnchorMin, Knob.AnchorMax) = (Knob.AnchorMin.WithX(Share), Knob.AnchorMax.WithX(Share));
    }
}
