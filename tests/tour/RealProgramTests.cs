using System.Diagnostics;

namespace Orlenta.Tests;

/// <summary>The program as a family starts it, in a real window and played with a real mouse.</summary>
public sealed class RealProgramTests
{
    // Of 765. The friends move, and the letters lie in another order.
    const double Alike = 40;

    static readonly TimeSpan patience = TimeSpan.FromMinutes(4);

    [OnVirtualScreen(Timeout = 900_000)]
    public async Task A_word_made_with_the_mouse_is_stored_after_a_restart()
    {
        using var screen = new VirtualScreen();
        using var data = new ScratchFolder();
        await Run(screen, data, Mode.SpellingChooser, () => SpellFirstWord(screen, data));
        await Run(screen, data, StackManager.HomeScreen, () => { });

        BareStore.Start(data.Files);
        var child = xdocument_handling.StudentData;
        Assert.Equal(("cat", 1), (Assert.Single(child.Report).Spelling, child[ChildScore.Learning]));
    }

    static async Task Run(VirtualScreen screen, ScratchFolder data, string opened, Action play)
    {
        string[] options = ["--data", data.Location, "--size", VirtualScreen.Size, "--screen", opened];
        using var game = new GameProcess(screen.Display, options);
        await Task.Run(game.WaitForFirstPicture);
        await Task.Run(play);
        VirtualScreen.AskToEnd(game.Process);
        Assert.DoesNotContain("Error:", await game.Process.StandardError.ReadToEndAsync());
        await game.Process.WaitForExitAsync();
        Assert.Equal(0, game.Process.ExitCode);
    }

    /// <summary>
    /// A game without a window runs ahead, and knows how things look and where they lie. Only the order of the letters differs,
    /// so each tile is tried on each box, as by a child who doesn't know them yet.
    /// </summary>
    static void SpellFirstWord(VirtualScreen screen, ScratchFolder data)
    {
        using var mouse = new VirtualMouse(screen.Display);
        var guide = GameDriver.AtHome(new WorldSetup { ScreenSize = new(800, 600) });
        guide.Open(Mode.SpellingChooser);
        guide.Wait(0.5);
        WaitForItsLook();
        mouse.Press(PlaceOf(guide["Btn_Learning"]));

        guide.Press("Btn_Learning");
        guide.WaitForWord();
        WaitForItsLook();
        var tiles = guide.Board.Tray.Tiles.Select(tile => PlaceOf(tile.Object)).ToList();
        var boxes = guide.Board.Boxes.Select(box => PlaceOf(box.Object)).ToList();
        guide.Spell();
        guide.WaitForNext();
        Repeat(until: IsStored, () =>
        {
            foreach (var box in boxes) tiles.ForEach(tile => mouse.Drag(tile, box));
            mouse.Press(PlaceOf(guide["Btn_Next"]));
        });

        // The mouse counts from above, the game from below.
        Vector2 PlaceOf(SceneObject thing)
        {
            var place = guide.World.ToWindow(thing.StageBounds.Middle);
            return place with { Y = guide.World.ScreenSize.Y - place.Y };
        }

        bool IsStored() => File.ReadAllText(data["Child 1.xml"]).Contains("\"cat\"");

        void WaitForItsLook()
        {
            var look = Capture.Png(guide.World);
            Repeat(until: () => screen.DifferenceFrom(look) < Alike, () => Thread.Sleep(200));
        }
    }

    static void Repeat(Func<bool> until, Action step)
    {
        for (var watch = Stopwatch.StartNew(); !until(); step()) Assert.True(watch.Elapsed < patience, "Nothing came of it.");
    }
}
