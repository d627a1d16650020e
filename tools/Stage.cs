namespace Orlenta.Tools;

/// <summary>Sets up a world that shows one thing, for looking at it or measuring it.</summary>
public static class Stage
{
    public static readonly Vector2 UsualSize = new(1280, 720);

    static readonly Color backdrop = Color.FromText("#9FD8E8");
    static readonly string[] screenFolders = ["", "Prefab/UIScreens/", "Scenes/", "Prefab/Parts/"];

    /// <summary>What ships, and all packs.</summary>
    public static Assets Everything { get; } =
        new WorldSetup().DeliveredPacks.Aggregate(Assets.Shipped, static (all, pack) => all.Behind(pack));

    /// <summary>A screen file by name or path, or a picture by path.</summary>
    public static World Showing(string name, Vector2 size)
    {
        if ((Everything.Picture(name) ?? Everything.Picture($"art/{name}")) is { } picture) return Showing(picture, size);
        var path = screenFolders.Select(folder => folder + name).FirstOrDefault(path => Everything.Find(path, ".xml") != null)
            ?? throw new FileNotFoundException($"there is no screen or picture \"{name}\""
                + Spelling.Help(name, StackManager.NamesIn(Everything).Concat(Everything.Paths("art/", ".svg"))));
        var setup = new WorldSetup { ScreenSize = size };
        if (path.StartsWith("Scenes/", StringComparison.OrdinalIgnoreCase)) return Game.Start(setup, path);
        if (path.StartsWith(StackManager.ScreenFolder, StringComparison.OrdinalIgnoreCase))
            return Game.StartAtScreen(setup, path[StackManager.ScreenFolder.Length..]);
        var canvas = EmptyCanvas(size);
        canvas.World.Template(path, canvas);
        return canvas.World;
    }

    /// <summary>A new world with nothing but a canvas, measured as the game's main one.</summary>
    public static SceneObject EmptyCanvas(Vector2 size)
    {
        var world = new World(new WorldSetup { ScreenSize = size, Resources = Everything }) { Background = backdrop };
        var canvas = world.Make("Canvas").Add<Canvas>();
        canvas.Reference = canvas.Reference.WithY(Math.Max(canvas.Reference.Y, canvas.Reference.X * size.Y / size.X));
        return canvas.Object;
    }

    static World Showing(Picture picture, Vector2 size)
    {
        var canvas = EmptyCanvas(size);
        var image = canvas.World.Make(picture.Name, canvas).Add<Image>();
        (image.Picture, image.Fit, image.Object.Size) = (picture, Fit.Inside, canvas.Size);
        return canvas.World;
    }
}
