using System.Xml;
using System.Xml.Linq;

namespace Orlenta.Tests;

/// <summary>Finds every screen file by itself, so that a new one is tried without a line being added here.</summary>
public sealed class ScreenFileTests : IDisposable
{
    readonly List<string> complaints = Complaints.Heard();

    static readonly Vector2[] windows = [new(1024, 768), new(1280, 720), new(1680, 720)];

    public static TheoryData<string> Scenes => [.. Assets.Shipped.Paths("Scenes/", ".xml")];
    public static TheoryData<string> Templates => [.. Stage.Everything.Paths("Prefab/", ".xml").Except(UsedByOthers)];
    public static TheoryData<string> Screens => [.. Stage.Everything.Paths(StackManager.ScreenFolder, ".xml").Except(UsedByScenes)];

    static IEnumerable<string> All =>
        Assets.Shipped.Paths("Scenes/", ".xml").Concat(Stage.Everything.Paths("Prefab/", ".xml"));

    // A piece may count on the file that uses it, and is loaded with that one.
    static IEnumerable<string> UsedByOthers =>
        All.SelectMany(path => Attributes(path, "use")).Concat(Assets.Shipped.Paths("Prefab/Parts/", ".xml"));
    static IEnumerable<string> UsedByScenes =>
        Assets.Shipped.Paths("Scenes/", ".xml").SelectMany(path => Attributes(path, "use"));

    // A slip that stops nothing: a text that doesn't exist, or a name that is almost that of a part.
    public void Dispose() => Assert.Empty(complaints);

    [Theory, MemberData(nameof(Scenes))]
    public void A_scene_runs(string scene)
    {
        foreach (var window in windows) RunAndDraw(Game.Start(new WorldSetup { ScreenSize = window }, scene));
    }

    [Theory, MemberData(nameof(Templates))]
    public void A_template_loads(string path)
    {
        var world = Game.Start(new WorldSetup().WithPackOf(path));
        var shelf = world.Make("Shelf", StackManager.Instance.canvas);
        shelf.On = false;
        world.Template(path, shelf);
    }

    [Theory, MemberData(nameof(Screens))]
    public void A_screen_opens_in_every_shape_of_window(string path)
    {
        var name = path[StackManager.ScreenFolder.Length..];
        foreach (var window in windows)
        {
            var world = Game.StartAtScreen(new WorldSetup { ScreenSize = window }, name);
            RunAndDraw(world);
            if (world.Find(name)?.Get<WindowTransition>()?.WindowContent?.Find("Close") is { On: true } close)
                Assert.True(Vector2.LessThanOrEqualAll(close.StageBounds.Max, world.StageSize / 2), $"Cut off at {window}.");
        }
    }

    // Only the indents tell which of many objects isn't closed.
    [Fact]
    public void Every_file_is_indented_as_deep_as_its_elements_lie()
    {
        foreach (var path in Stage.Everything.Paths("", ".xml"))
        {
            using var reader = XmlReader.Create(Stage.Everything.Find(path, ".xml")!);
            var (place, line) = ((IXmlLineInfo)reader, 0);
            while (reader.Read())
            {
                if (reader.NodeType is not (XmlNodeType.Element or XmlNodeType.EndElement) || place.LineNumber == line) continue;
                line = place.LineNumber;
                // The place is that of the name.
                var indent = place.LinePosition - (reader.NodeType == XmlNodeType.Element ? 2 : 3);
                Assert.True(indent == 2 * reader.Depth, $"{path}.xml({line}) is indented by {indent}, not by {2 * reader.Depth}.");
            }
        }
    }

    static void RunAndDraw(World world)
    {
        world.Run(1.5);
        new DrawList().Of(world);
    }

    static IEnumerable<string> Attributes(string path, string name) =>
        XElement.Parse(Stage.Everything.Text(path)!).DescendantsAndSelf().Attributes()
            .Where(attribute => name.Equals(attribute.Name.LocalName, StringComparison.OrdinalIgnoreCase))
            .Select(attribute => attribute.Value);
}
