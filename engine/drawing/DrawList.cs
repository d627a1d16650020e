using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>Collects the quads of a frame. Graphics add theirs in their object's units; what can't be seen is left out.</summary>
public sealed class DrawList
{
    readonly DrawOrder order = new();
    readonly List<Quad> quads = [], nearby = [];
    Shown current;

    /// <summary>From back to front; the list holds until the next call.</summary>
    public ReadOnlySpan<Quad> Of(World world)
    {
        var quads = Collect(order.Of(world));
        world.Coming.AddTo(nearby);
        return quads;
    }

    public ReadOnlySpan<Quad> Of(SceneObject thing) => Of(thing, thing.Rect);

    /// <summary>The same with what lies beside its rectangle, or without some of what lies in it.</summary>
    internal ReadOnlySpan<Quad> Of(SceneObject thing, Rect part) => Collect(order.Of(thing, part));

    internal ReadOnlySpan<Quad> InPlace(SceneObject thing) => Collect(order.InPlace(thing));

    /// <summary>What the last list left out, but may soon come into view.</summary>
    public ReadOnlySpan<Quad> Nearby => CollectionsMarshal.AsSpan(nearby);

    /// <summary>What some of the world's graphics show in the window.</summary>
    internal ReadOnlySpan<Quad> Of(World world, Predicate<Graphic> which) => Collect(order.Of(world), which);

    /// <summary>Puts a part of a picture upright into a rectangle.</summary>
    /// <param name="shown">Leaves out what lies outside it.</param>
    /// <param name="scale">The size at which the picture is to be sharp, where stretching would overstate it.</param>
    public void Add(Picture picture, Rect source, Rect target, Color tint, Rect? shown = null, float? scale = null)
    {
        var visible = shown?.Cut(target) ?? target;
        if (source.IsEmpty || visible.IsEmpty) return;
        var placing = Upright(source, target);
        if (visible != target) source = visible.Transformed(placing.Inverse());
        Add(picture, source, placing, tint, scale is { } given ? Matrix3x2.CreateScale(given) : placing, default);
    }

    /// <summary>Has a picture painted that will soon take that place.</summary>
    public void Foresee(Picture picture, Rect target)
    {
        var toWindow = Upright(picture.Bounds, target) * current.ToWindow;
        nearby.Add(new(picture, picture.Bounds, toWindow, Color.White, Detail(picture, toWindow), current.Clip, default));
    }

    /// <summary>Puts a whole picture anywhere. The placing, and the mask's too, leads from its units to the object's.</summary>
    public void Add(Picture picture, Matrix3x2 placing, Color tint, Mask mask = default, float? scale = null) => Add(
        picture, picture.Bounds, placing, tint, scale is { } given ? Matrix3x2.CreateScale(given) : placing,
        mask with { ToWindow = mask.ToWindow * current.ToWindow });

    /// <summary>Puts back a quad that was taken from such a list. It is in the object's units.</summary>
    internal void Add(in Quad taken)
    {
        var quad = taken.On(current.ToWindow);
        quad = quad with
        {
            Clip = quad.Clip.Cut(current.Clip),
            Tint = quad.Tint with { A = quad.Tint.A * current.Alpha },
        };
        Keep(quad);
    }

    static Matrix3x2 Upright(Rect source, Rect target)
    {
        var stretch = target.Size / source.Size;
        return new(stretch.X, 0, 0, -stretch.Y, target.X - source.X * stretch.X, target.Max.Y + source.Y * stretch.Y);
    }

    static float Detail(Picture picture, Matrix3x2 toWindow)
    {
        var stretch = toWindow.Stretch();
        return Math.Min(Math.Max(stretch.X, stretch.Y), picture.MostDetail);
    }

    void Add(Picture picture, Rect source, Matrix3x2 placing, Color tint, Matrix3x2 sharpAt, Mask mask)
    {
        var quad = new Quad(
            picture, source, placing * current.ToWindow, tint with { A = Math.Min(tint.A * current.Alpha, 1) },
            Detail(picture, sharpAt * current.ToWindow), current.Clip, mask.Picture == null ? default : mask);
        Keep(quad);
    }

    void Keep(in Quad quad)
    {
        if (quad.Tint.A <= 0) return;
        if (!quad.Bounds.IsEmpty) quads.Add(quad);
        else if (quad.IsNearby) nearby.Add(quad);
    }

    Span<Quad> Collect(ReadOnlySpan<Shown> graphics, Predicate<Graphic>? which = null)
    {
        quads.Clear();
        nearby.Clear();
        // What lies behind a plain area over everything costs nothing, and neither does a screen below such a one.
        var first = graphics.Length - 1;
        while (first > 0 && !(IsWanted(graphics[first]) && graphics[first].Hides(order.Window))) first--;
        foreach (var shown in graphics[Math.Max(first, 0)..])
        {
            current = shown;
            if (shown.Alpha <= 0 || !IsWanted(shown)) continue;
            // One that can't be drawn must not take all others along.
            try { shown.Graphic.RunDraw(this, shown.Rect); }
            catch (Exception fault) when (shown.Graphic.World.Forgives(fault)) { }
        }
        return CollectionsMarshal.AsSpan(quads);

        bool IsWanted(in Shown shown) => which == null || which(shown.Graphic);
    }
}
