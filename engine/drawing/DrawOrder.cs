using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>A graphic as it stands in the window, with what its parents do to it.</summary>
public readonly record struct Shown(Graphic Graphic, Rect Rect, Matrix3x2 ToWindow, float Alpha, Rect Clip, bool Catches)
{
    /// <summary>It lies over a whole area, and nothing shows through.</summary>
    public bool Hides(Rect area) =>
        Alpha >= 1 && Graphic.IsOpaque && ToWindow is { M12: 0, M21: 0 }
        && Rect.Transformed(ToWindow).Cut(Clip).Grown(0.01f).Contains(area);

    /// <summary>Whether a pointer at a window point stops here.</summary>
    public bool CatchesAt(Vector2 point) => Catches && Clip.Contains(point) && Rect.Contains(point, ToWindow)
        && Graphic.CatchesIn?.IsNear(ToWindow.Undo(point)) != false;
}

/// <summary>Lists graphics from back to front, by layer, order and tree. Drawing and pressing share it.</summary>
public sealed class DrawOrder
{
    readonly List<Shown> shown = [];
    readonly List<(Layer Layer, int Order, int InTree)> keys = [];

    /// <summary>What was drawn into last, in pixels.</summary>
    public Rect Window { get; private set; }

    record struct Inherited(Rect Rect, Matrix3x2 ToWindow, Rect Clip, float Alpha, bool Catches, Layer Layer, int Order);

    /// <summary>The list holds until the next call.</summary>
    public ReadOnlySpan<Shown> Of(World world)
    {
        Begin(world, world.ViewportPixels);
        var rect = Rect.Around(Vector2.Zero, world.StageSize);
        var stage = new Inherited(rect, world.StageToWindow, Window, 1, true, Layer.Back, 0);
        foreach (var root in world.RootList) Visit(root, stage);
        return Sorted();
    }

    /// <summary>One object in its place in the window, even if it is off.</summary>
    public ReadOnlySpan<Shown> InPlace(SceneObject thing)
    {
        var world = thing.World;
        Begin(world, world.ViewportPixels);
        Take(thing, new Inherited(thing.Rect, thing.ToStage * world.StageToWindow, Window, 1, true, Layer.Back, 0));
        return Sorted();
    }

    /// <summary>One object alone, a pixel to a unit, in a window that shows a part of its surroundings.</summary>
    public ReadOnlySpan<Shown> Of(SceneObject thing, Rect part)
    {
        Begin(thing.World, Rect.Between(Vector2.Zero, part.Size));
        Take(thing, new Inherited(thing.Rect, Matrix3x2.CreateTranslation(-part.Min), Window, 1, true, Layer.Back, 0));
        return Sorted();
    }

    void Begin(World world, Rect pixels)
    {
        world.FinishLayout();
        shown.Clear();
        keys.Clear();
        Window = pixels;
    }

    Span<Shown> Sorted()
    {
        CollectionsMarshal.AsSpan(keys).Sort(CollectionsMarshal.AsSpan(shown));
        return CollectionsMarshal.AsSpan(shown);
    }

    void Visit(SceneObject thing, in Inherited parent)
    {
        if (!thing.On) return;
        Take(thing, parent with { Rect = thing.RectIn(parent.Rect), ToWindow = thing.ToParent(parent.Rect) * parent.ToWindow });
    }

    void Take(SceneObject thing, Inherited own)
    {
        if (thing.Get<Canvas>() is { On: true } canvas) (own.Layer, own.Order, own.Clip) = (canvas.Layer, canvas.Order, Window);
        if (thing.Get<Group>() is { On: true } group)
            (own.Alpha, own.Catches) = (own.Alpha * group.Alpha, own.Catches && group.Catches);
        if (thing.Get<ClipArea>() is { On: true }) own.Clip = own.Clip.Cut(own.Rect.Transformed(own.ToWindow));
        for (var i = 0; i < thing.Components.Count; i++)
        {
            if (thing.Components[i] is not Graphic { On: true } graphic) continue;
            keys.Add((own.Layer, own.Order, keys.Count));
            shown.Add(new Shown(graphic, own.Rect, own.ToWindow, own.Alpha, own.Clip, own.Catches && graphic.Catches));
        }
        for (var i = 0; i < thing.Children.Count; i++) Visit(thing.Children[i], own);
    }
}
