/*
 * Checks how CameraScript turns a piece of the scene into a JPEG in the child's name. Piece builds
 * a picture with known corners, the call gets written.Add as its callback, and the path that
 * arrives there shows that the file is done. The tests look at size, content and name of the file,
 * and at what happens when it can't be written.
 */
using SkiaSharp;

namespace Orlenta.Tests;

public class CaptureTests
{
    readonly List<string> written = [];

    /// <summary>
    /// A wide piece gives a sheet of 3508 by 2480 pixels, which is A4 at 300 dots an inch, and a
    /// tall one the same turned upright. The window's size must make no difference.
    /// </summary>
    [Theory]
    [InlineData(1024, 768, 1754, 1240, 3508, 2480)]
    [InlineData(1680, 720, 710, 502, 3508, 2480)]
    [InlineData(1280, 720, 1240, 1754, 2480, 3508)]
    public void The_whole_piece_fills_a_sheet_as_it_looked_at_the_call(
        int windowWidth, int windowHeight, int width, int height, int across, int down)
    {
        var game = GameDriver.AtHome(new WorldSetup { ScreenSize = new(windowWidth, windowHeight), WorksInBackground = true });
        var piece = Piece(game, new(width, height));
        (piece.Scale, piece.Anchored) = (new(0.3f), new(900, 0));
        CameraScript.Instance.loadScreenForCapture(piece, written.Add);
        // Destroyed right after the call, so the picture must already have been taken by then;
        // only the rest may happen later.
        piece.Destroy();
        // The background work runs in real time, so each look gives it up to 20 real milliseconds.
        game.WaitUntil(() => SpinWait.SpinUntil(() => written.Count > 0, millisecondsTimeout: 20));

        var file = game.World.Files.Read(Assert.Single(written))!;
        using var sheet = SKBitmap.Decode(file);
        Assert.Equal((across, down), (sheet.Width, sheet.Height));
        // JPEG changes colours slightly, hence limits in place of exact values.
        Assert.True(sheet.GetPixel(3, 3) is { Red: > 240, Blue: < 15 }, "The upper left corner is missing.");
        Assert.True(sheet.GetPixel(across - 4, down - 4) is { Red: < 15, Blue: > 240 }, "The lower right corner is missing.");
        // The density in the JFIF header: unit 1 is dots per inch, then 300 in two bytes, 1 and
        // 44.
        Assert.Equal([1, 300 / 256, 300 % 256], file[13..16]);
    }

    [Fact]
    public void Each_child_has_one_file_with_a_safe_name()
    {
        var game = GameDriver.AtHome();
        // Four names make three files: the repeated one shares its file, the characters of "../"
        // become underscores, and CON, a reserved name on Windows, gets a number.
        foreach (var name in (string[])["Child 1", "Child 1", "../Zoë", "CON"])
        {
            xdocument_handling.Instance.CreateNewStudent(name);
            CameraScript.Instance.loadScreenForCapture(Piece(game, new(297, 210)), written.Add);
            game.Wait(0.1);
        }
        Assert.Equal(["CON (2).jpg", "Child 1.jpg", "___Zoë.jpg"], game.World.Files.Names().Where(name => name.Contains(".jpg")));
    }

    [Fact]
    public void A_file_that_cannot_be_written_is_told_and_holds_up_nothing()
    {
        using var folder = new ScratchFolder();
        var game = GameDriver.AtHome(new WorldSetup { Files = folder.Files });
        var piece = Piece(game, new(297, 210));
        // A folder with the file's name makes the writing fail.
        Directory.CreateDirectory(folder["Child 1.jpg"]);
        CameraScript.Instance.loadScreenForCapture(piece, written.Add);
        game.Wait(0.5);
        Assert.Empty(written);
        Assert.Contains("The picture can't be saved just now.", game.Texts);

        // Saving the report must still work after the failed picture.
        game.Child.AddToReport("cat", "Spelling");
        Assert.Contains("\"cat\"", File.ReadAllText(folder["Child 1.xml"]));

        Directory.Delete(folder["Child 1.jpg"]);
        CameraScript.Instance.loadScreenForCapture(piece, written.Add);
        game.Wait(0.1);
        Assert.Equal([folder["Child 1.jpg"]], written);
    }

    // Blue, with a red upper left quarter.
    static SceneObject Piece(GameDriver game, Vector2 size)
    {
        var piece = game.World.Make("Piece", StackManager.Instance.canvas);
        var quarter = game.World.Make("Quarter", piece);
        (piece.Size, quarter.Size, quarter.Anchored) = (size, size / 2, size * new Vector2(-0.25f, 0.25f));
        piece.Add(new Image { Color = new(0, 0, 1) });
        quarter.Add(new Image { Color = new(1, 0, 0) });
        return piece;
    }
}
