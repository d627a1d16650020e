namespace Orlenta.Engine;

/// <summary>How a picture meets a rectangle of another shape.</summary>
public enum Fit { Stretch, Inside, Cover }

/// <summary>The side from which an image fills; round is clockwise from the top.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Round }

/// <summary>A picture in its object's rectangle; without one, a plain area of its colour.</summary>
public sealed class Image : Graphic
{
    Picture? sector;
    (Picture, float) sectorOf;

    public Picture? Picture { get; set; }
    public Fit Fit { get; set; }

    /// <summary>How much of the picture's sides keeps its shape while the middle stretches, across and upright.</summary>
    public Vector2 Ends { get; set; }

    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }
    public bool Grey { get; set; }

    /// <summary>Its picture, or the one its control shows instead while pressed or off.</summary>
    public Picture? ShownPicture => Control?.StatePicture ?? Picture;

    internal Control? Control { get; set; }

    internal override bool IsOpaque => ShownPicture == null && Tint.A >= 1 && Fill >= 1;

    Color Tint => Control == null ? Color : Color.FromVector(Color.ToVector() * Control.StateTint.ToVector());

    public void TakeOwnSize()
    {
        if (Picture != null) Object.Size = Picture.Size;
    }

    protected override void Draw(DrawList list, Rect rect)
    {
        if (Fill <= 0 || rect.IsEmpty) return;
        var picture = ShownPicture is not { } own ? Picture.White : Grey ? own.Grey : own;
        if (Fill < 1 && FillFrom == FillFrom.Round) picture = Sector(picture);
        var scales = rect.Size / picture.Size;
        var target = Fit switch
        {
            Fit.Inside => Rect.Around(rect.Middle, picture.Size * Math.Min(scales.X, scales.Y)),
            Fit.Cover => Rect.Around(rect.Middle, picture.Size * Math.Max(scales.X, scales.Y)),
            _ => rect,
        };
        var shown = Filled(Fit == Fit.Cover ? rect : target);
        if (Ends == Vector2.Zero) list.Add(picture, picture.Bounds, target, Tint, shown);
        else DrawStretched(list, picture, target, shown);
    }

    Rect Filled(Rect rect)
    {
        var part = rect.Size * Math.Min(Fill, 1);
        return FillFrom switch
        {
            FillFrom.Left => rect with { Width = part.X },
            FillFrom.Right => rect with { X = rect.Max.X - part.X, Width = part.X },
            FillFrom.Bottom => rect with { Height = part.Y },
            FillFrom.Top => rect with { Y = rect.Max.Y - part.Y, Height = part.Y },
            _ => rect,
        };
    }

    Picture Sector(Picture whole)
    {
        if (sector == null || sectorOf != (whole, Fill)) (sector, sectorOf) = (whole.Sector(Fill), (whole, Fill));
        return sector;
    }

    void DrawStretched(DrawList list, Picture picture, Rect target, Rect shown)
    {
        var size = picture.Size;
        // An axis whose ends leave no middle is scaled as a whole, and the other axis's ends with it.
        var ends = new Vector2(Ends.X * 2 < size.X ? Ends.X : 0, Ends.Y * 2 < size.Y ? Ends.Y : 0);
        var scale = ends.Y == 0 ? target.Height / size.Y : ends.X == 0 ? target.Width / size.X : 1;
        var shownEnds = Vector2.Min(ends * scale, target.Size / 2);
        ReadOnlySpan<Vector2> from = [Vector2.Zero, ends, size - ends, size];
        ReadOnlySpan<Vector2> to = [target.Min, target.Min + shownEnds, target.Max - shownEnds, target.Max];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                list.Add(picture, Cell(from, column, 2 - row), Cell(to, column, row), Tint, shown, scale);

        static Rect Cell(ReadOnlySpan<Vector2> lines, int column, int row) =>
            Rect.Between(new(lines[column].X, lines[row].Y), new(lines[column + 1].X, lines[row + 1].Y));
    }
}
