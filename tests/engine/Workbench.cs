namespace Orlenta.Tests;

/// <summary>An empty canvas, a unit to a pixel, to put a few things on and press them.</summary>
public sealed class Workbench() : Driver(Stage.EmptyCanvas(new Vector2(1136, 640)).World)
{
    /// <summary>A square that catches pointers.</summary>
    public SceneObject Put(string name, Vector2 at = default, SceneObject? parent = null, float size = 100)
    {
        var thing = World.Make(name, parent ?? this["Canvas"]);
        (thing.Size, thing.Anchored) = (new Vector2(size), at);
        thing.Add<Image>().Catches = true;
        return thing;
    }

    /// <summary>A list 200 wide and high whose content is 600 long.</summary>
    public T PutList<T>(string name, bool horizontal = false, SceneObject? parent = null) where T : ScrollList, new()
    {
        var view = Put(name, parent: parent, size: 200);
        view.Add<ClipArea>();
        var content = Put("Content", parent: view);
        content.Size = horizontal ? new(600, 200) : new(200, 600);
        return view.Add(new T { Content = content, Horizontal = horizontal, Vertical = !horizontal });
    }
}
