namespace Orlenta.Engine;

// Where an object stands and how large it is. Reading either first finishes a layout that is due.
public sealed partial class SceneObject
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), sizeDelta, anchored;

    /// <summary>A share of the parent's rectangle, from its lower left.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Reshape(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Reshape(ref anchorMax, value); }

    /// <summary>The point it stands on and turns about, as a share of its own rectangle.</summary>
    public Vector2 Pivot { get => pivot; set => Reshape(ref pivot, value); }

    /// <summary>Its size beyond the span of the anchors.</summary>
    public Vector2 SizeDelta { get => LaidOut.sizeDelta; set => Reshape(ref sizeDelta, value); }

    /// <summary>The pivot, from the same share of the anchors' span.</summary>
    public Vector2 Anchored { get => LaidOut.anchored; set => anchored = value; }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn { get; set; }

    /// <summary>Degrees about the upright axis: it squeezes the width.</summary>
    public float TurnY { get; set; }

    public Vector2 Size { get => SizeDelta + Span; set => SizeDelta = value - Span; }

    /// <summary>Its rectangle in its own units, the pivot at zero.</summary>
    public Rect Rect => RectOf(Size);

    /// <summary>The pivot, from the parent's pivot.</summary>
    public Vector2 Place { get => Anchored + AnchorPoint(ParentRect); set => Anchored = value - AnchorPoint(ParentRect); }

    /// <summary>The pivot in units of the main canvas, from the middle of the window.</summary>
    public Vector2 StagePlace { get => Vector2.Transform(Place, ParentToStage); set => Place = ParentToStage.Undo(value); }

    public Vector2 WorldPlace { get => StagePlace / World.Unit; set => StagePlace = value * World.Unit; }

    /// <summary>The lower left corner, from the lower left anchor.</summary>
    public Vector2 OffsetMin { get => Anchored - SizeDelta * pivot; set => SetOffsets(value, OffsetMax); }

    public Vector2 OffsetMax { get => OffsetMin + SizeDelta; set => SetOffsets(OffsetMin, value); }

    /// <summary>From its own units to the stage.</summary>
    public Matrix3x2 ToStage => ToParent(ParentRect) * ParentToStage;

    public Rect StageBounds => Rect.Transformed(ToStage);

    /// <summary>What punches and shakes add in this frame. It shows, but is no part of place, scale and turn.</summary>
    internal Offset Jolt { get; set; }

    /// <summary>What an animator adds in the same way.</summary>
    internal Offset Pose { get; set; }

    /// <summary>Where it stands when nothing is added.</summary>
    Matrix3x2 RestToStage => ToParent(ParentRect, default) * ParentToStage;

    internal Rect ParentRect => Parent?.Rect ?? Rect.Around(Vector2.Zero, World.StageSize);

    Matrix3x2 ParentToStage => Parent?.ToStage ?? Matrix3x2.Identity;

    Vector2 Span => anchorMin == anchorMax ? Vector2.Zero : (anchorMax - anchorMin) * ParentRect.Size;

    SceneObject LaidOut
    {
        get
        {
            World.FinishLayout();
            return this;
        }
    }

    /// <summary>A point of the stage in the object's own units.</summary>
    public Vector2 FromStage(Vector2 stagePoint) => ToStage.Undo(stagePoint);

    public bool Covers(Vector2 stagePoint) => Rect.Contains(stagePoint, ToStage);

    /// <summary>Another object's rectangle in this one's units.</summary>
    public Rect BoundsOf(SceneObject other) => other.Rect.Transformed(other.ToStage * ToStage.Inverse());

    internal Rect RectIn(Rect parent) => RectOf(sizeDelta + (anchorMax - anchorMin) * parent.Size);

    internal Matrix3x2 ToParent(Rect parent) => ToParent(parent, Jolt + Pose);

    Matrix3x2 ToParent(Rect parent, Offset added)
    {
        var scale = Scale * (Vector2.One + added.Scale);
        if (TurnY != 0) scale.X *= MathF.Cos(float.DegreesToRadians(TurnY));
        var matrix = Matrix3x2.CreateScale(scale);
        if (Turn + added.Turn != 0) matrix *= Matrix3x2.CreateRotation(float.DegreesToRadians(Turn + added.Turn));
        matrix.Translation = Anchored + AnchorPoint(parent) + added.Place;
        return matrix;
    }

    internal void SetOffsets(Vector2 min, Vector2 max) => (SizeDelta, Anchored) = (max - min, min + (max - min) * pivot);

    internal void ShapeLike(SceneObject other)
    {
        (anchorMin, anchorMax, pivot) = (other.anchorMin, other.anchorMax, other.pivot);
        (sizeDelta, anchored) = (other.SizeDelta, other.Anchored);
        (Scale, Turn, TurnY) = (other.Scale, other.Turn, other.TurnY);
    }

    Rect RectOf(Vector2 size) => new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);

    Vector2 AnchorPoint(Rect parent) => parent.Min + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);

    void Reshape(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        World.LayoutIsDue = World.SizesAreOld = true;
    }

    void StandAt(Matrix3x2 toStage, Vector2 size)
    {
        var local = toStage * ParentToStage.Inverse();
        var across = new Vector2(local.M11, local.M12);
        var mirror = local.GetDeterminant() < 0 ? -1 : 1;
        Size = size;
        Place = local.Translation;
        Scale = new Vector2(across.Length() * mirror, new Vector2(local.M21, local.M22).Length());
        if (across != Vector2.Zero) Turn = float.RadiansToDegrees(MathF.Atan2(across.Y * mirror, across.X * mirror));
        TurnY = 0;
    }
}
