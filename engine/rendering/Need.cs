namespace Orlenta.Engine;

/// <summary>
/// How large a picture has to be painted, and how much of it, in its own units. A landscape reaches far beyond most windows; of
/// such a one, only the window and its surroundings are painted.
/// </summary>
/// <param name="Size">Of the whole picture, in pixels.</param>
/// <param name="Shown">What can be seen now.</param>
/// <param name="Soon">What a movement may bring in while more is being painted.</param>
/// <param name="Painted">What is painted at first.</param>
readonly record struct Need(Vector2 Size, Rect Shown, Rect Soon, Rect Painted)
{
    // On each side, in shares of the window.
    const float SoonShare = 0.03f, PaintedShare = 0.06f;

    /// <summary>In a single texture, as a mask has to be.</summary>
    public bool InOnePiece { get; init; }

    public static Need Whole(Picture picture, Vector2 size) => new(size, picture.Bounds, picture.Bounds, picture.Bounds);

    public static Need Of(in Quad quad, Vector2 size, Vector2 window)
    {
        var whole = Whole(quad.Picture, size);
        if (!quad.IsUpright || size.X * size.Y <= window.X * window.Y) return whole;
        var (placed, toPicture) = (quad.Picture.Bounds.Transformed(quad.ToWindow), quad.ToWindow.Inverse());
        var around = Around(PaintedShare);
        // What ends near the window is on its way in or out, and needed up to that end.
        var (isLong, isTall) = (IsBeyond(0), IsBeyond(1));
        var painted = Rect.Between(
            new(isLong ? around.X : placed.X, isTall ? around.Y : placed.Y),
            new(isLong ? around.Max.X : placed.Max.X, isTall ? around.Max.Y : placed.Max.Y));
        return new(size, InPicture(Around(0)), InPicture(Around(SoonShare)), InPicture(painted));

        Rect Around(float share) => Rect.Between(-window * share, window * (1 + share));
        Rect InPicture(Rect area) => area.Transformed(toPicture).Cut(whole.Painted);
        bool IsBeyond(int axis) => placed.Min[axis] < around.Min[axis] && placed.Max[axis] > around.Max[axis];
    }
}
