/*
 * Tests the drawing board by touch: strokes, pencils, the duster, the stored picture and the
 * garden behind it. At turns a pixel of the 512 by 512 picture into a place on the stage, Stroke
 * and Take act there, and Picture shows the result. The field files outlives the board, so calling
 * Open again acts as a restart on the same stored data. Helpers use the current board, which is
 * why tests assign the field. Rows of Picture count from the bottom, those of the PNG from the
 * top.
 */
using SkiaSharp;

namespace Orlenta.Tests;

public class DrawingBoardTests
{
    const string FileName = "paintedTexture.png";

    static readonly Pixel red = new(255, 0, 0), green = new(0, 255, 0);

    /// <summary>
    /// xUnit makes a new instance for each test case, so no painting is carried from one to
    /// another.
    /// </summary>
    DataFolder files = new();
    Driver board;

    public DrawingBoardTests() => board = Open();

    /// <summary>
    /// Looked up at each use, so it follows a board that was opened again.
    /// </summary>
    Pixels Picture => board["_texturePainter"].Get<PixelImage>()!.Pixels!;

    [Fact]
    public void The_fastest_stroke_has_no_gap_and_any_viewer_shows_it_the_right_way_up()
    {
        Stroke((100, 500), (420, 400));
        using var picture = SKBitmap.Decode(files.Read(FileName));
        Assert.Equal((512, 512), (picture.Width, picture.Height));
        // The line falls 100 rows over 320 columns. At x = 260 it is at 500 - 50 = 450 from the
        // bottom, which is row 61 of the PNG.
        for (var x = 100; x <= 420; x++)
            Assert.Equal(SKColors.Red, picture.GetPixel(x, 511 - (int)MathF.Round(500 - (x - 100) * 100 / 320f)));

        board = Open();
        Assert.Equal(red, Picture[100, 500]);
        // Row 11 is 511 - 500, where the stroke's start would lie if the picture were loaded
        // upside down.
        Assert.Equal(Pixel.White, Picture[100, 11]);
    }

    [Fact]
    public void A_dot_fades_at_its_rim_and_ends_at_that_of_the_board()
    {
        Stroke((256, 256));
        // Measured from the middle of the dot: 4 pixels away is full red, about 4.47 is mixed with
        // white, and 5 is white.
        Assert.Equal(
            (red, red, new Pixel(255, 120, 120), Pixel.White),
            (Picture[256, 256], Picture[260, 256], Picture[260, 258], Picture[259, 260]));
        // Paint beyond the right edge must not turn up at the left one.
        Stroke((511, 1));
        Assert.Equal((red, Pixel.White), (Picture[511, 0], Picture[0, 1]));
    }

    [Fact]
    public void A_stroke_that_leaves_the_board_comes_back_where_the_finger_does()
    {
        // Leaves on the right at row 400, goes down outside and returns at row 100. Row 250 stays
        // white near the edge, so exit and return are not joined by a line.
        Stroke((400, 400), (700, 400), (700, 100), (400, 100));
        Assert.Equal((red, Pixel.White, red), (Picture[509, 400], Picture[509, 250], Picture[509, 100]));
    }

    [Theory]
    [InlineData("Red", 255, 0, 0)]
    [InlineData("Skyblue", 76, 204, 255)]
    [InlineData("Green", 0, 255, 0)]
    [InlineData("Yellow", 255, 255, 0)]
    [InlineData("Purple", 178, 51, 178)]
    public void The_chosen_pencil_stands_out_and_gives_its_colour(string name, byte r, byte g, byte b)
    {
        var place = board[name].Anchored.X;
        // Another pencil comes first, because the finger paints red even before any is taken.
        Take(name == "Green" ? "Red" : "Green");
        Take(name);
        Stroke((50, 50));
        // Taking the same pencil again must neither put it back nor push it further out than 30.
        Take(name);
        Assert.Equal(place + 30, board[name].Anchored.X);
        // All pencils rest at the same X, so only the chosen one may be beyond it.
        Assert.Single(board.World.All<Pencil>(), pencil => pencil.Object.Anchored.X > place);
        Assert.Equal(new Pixel(r, g, b), Picture[50, 50]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_duster_wipes_to_pure_white_and_leaves_the_finger_its_colour(bool hasPencil)
    {
        if (hasPencil) Take("Green");
        Stroke((100, 250), (400, 250));
        // Noted before the duster moves, to be compared when it has been let go.
        var (place, pencil) = (board["Duster"].StagePlace, board["Green"].Anchored);
        board.Hold(board["Duster"].StageBounds.Middle);
        board.MoveTo(At((450, 250)), 0.1);
        board.Wait(0.2);
        // The same place is expected whether or not the pencil was taken: a taken one steps back
        // while the duster is in hand.
        Assert.Equal(330, board["Green"].Anchored.X);
        // Crosses 400 pixels in 0.05 s, so the wiping has to fill the gaps between frames as a
        // stroke does.
        board.MoveTo(At((50, 250)), 0.05);
        board.LetGo();
        board.Wait(0.5);
        Assert.All(Enumerable.Range(0, 512), x => Assert.Equal(Pixel.White, Picture[x, 250]));
        Assert.Equal((place, 0, pencil), (board["Duster"].StagePlace, board["Duster"].Turn, board["Green"].Anchored));

        Stroke((250, 250));
        // Ten pixels off is still white, so the finger is back to its own thin line and not the
        // duster's width.
        Assert.Equal((hasPencil ? green : red, Pixel.White), (Picture[250, 250], Picture[250, 260]));
    }

    [Fact]
    public void The_duster_shows_itself_after_every_second_stroke_until_it_was_used()
    {
        Assert.Equal([false, true, false, true, false], Enumerable.Range(0, 5).Select(_ => HintsAfterStroke()).ToArray());
        // Two hands begin the second and the third together.
        board.DragWithTwoFingers(At((100, 100)), At((200, 100)));
        Assert.True(IsHinting());
        board.Drag(board["Duster"], At((50, 50)));
        Assert.True(Device.KnowsDuster.Value);
        // Each call must give false for the next to run, so three more strokes pass without a
        // hint.
        Assert.False(HintsAfterStroke() || HintsAfterStroke() || HintsAfterStroke());

        bool HintsAfterStroke()
        {
            Stroke((100, 100), (200, 100));
            // Read before the wait, which gives the highlight time to end ahead of the next
            // stroke.
            var isHinting = IsHinting();
            board.Wait(2);
            return isHinting;
        }

        bool IsHinting() => board["Duster"].Get<Animator>()!.StateName == "DusterHighlight";
    }

    [Theory]
    [InlineData("no picture")]
    [InlineData("another size")]
    [InlineData("cut off")]
    public void A_file_that_is_no_such_picture_is_set_aside(string damage)
    {
        // Three kinds of damage: bytes that are no image, a whole PNG of 300 rows instead of 512,
        // and a PNG without its last 200 bytes.
        var file = damage switch
        {
            "another size" => new Pixels(512, 300, red).Png()(),
            "cut off" => new Pixels(512, 512, red).Png()()[..^200],
            _ => "no picture"u8.ToArray(),
        };
        files.Write(FileName, file);

        board = Open();
        // The board opens blank, and the damaged bytes are kept unchanged under another name.
        Assert.Equal(Pixel.White, Picture[0, 511]);
        Assert.Equal(file, files.Read($"{FileName}.1.aside"));
        // Painting must still be stored under the usual name after that.
        Stroke((100, 100));
        board["_texturePainter"].On = false;
        board = Open();
        Assert.Equal(red, Picture[100, 100]);
    }

    [Fact]
    public void What_is_painted_while_another_program_holds_the_picture_lies_on_top_of_it()
    {
        // A real folder is needed, because the lock is a real one: File.Open with FileShare.None.
        using var folder = new ScratchFolder();
        files = folder.Files;
        board = Open();
        Stroke((100, 100));
        using (File.Open(folder[FileName], FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            // Opened during the lock, this board cannot read the first dot. Its own dot must later
            // join the stored picture and not replace it.
            board = Open();
            Stroke((200, 200));
        }
        // With the lock gone, the board gets a little over a second to store its work before the
        // next one reads it.
        board.Wait(1.1);
        board = Open();
        Assert.Equal((red, red), (Picture[100, 100], Picture[200, 200]));
    }

    [Fact]
    public void The_garden_stands_still_while_somebody_paints()
    {
        var visit = new Visit();
        var (garden, touches) = (visit.Garden, visit.Game.World.Touches);
        (board, garden.ViewX) = (visit.Game, 4700);
        board.Wait(0.1);
        var lawn = new Vector2(0, -300);
        board.Hold(At((100, 100)));
        board.MoveTo(At((400, 400)));
        // A second finger drags the lawn while the first is still down on the board.
        touches.Press(1, board.World.ToWindow(lawn));
        board.Wait(0.1);
        touches.Move(1, board.World.ToWindow(lawn + new Vector2(200, 0)));
        board.Wait(0.1);
        touches.Release(1, board.World.ToWindow(lawn + new Vector2(200, 0)));
        board.LetGo();
        board.Wait(0.5);
        Assert.Equal((4700, red), (garden.ViewX, Picture[250, 250]));

        // The same drag with nobody painting does move the view. Without this, the check above
        // would also pass if the lawn could not be dragged at all.
        board.Hold(lawn);
        board.MoveTo(lawn + new Vector2(200, 0));
        board.LetGo();
        Assert.InRange(garden.ViewX, 4000, 4600);
    }

    [Theory]
    [InlineData("_texturePainter/Frame", -195, true)]
    [InlineData("Purple", 80, false)]
    [InlineData("Duster", 65, false)]
    public void A_drag_that_begins_beside_the_white_leaves_the_garden_where_it_is(string beside, float x, bool paints)
    {
        var visit = new Visit();
        (board, visit.Garden.ViewX) = (visit.Game, 4700);
        board.Wait(0.1);
        // x is an offset from the middle of the thing, so that the finger starts near its side.
        board.Hold(board[beside].StageBounds.Middle + new Vector2(x, 0));
        board.MoveTo(At((256, 256)));
        board.LetGo();
        board.Wait(0.5);
        // Pixel (100, 256) lies on the way from the left of the frame to the middle. It turns red
        // only for the drag that began on the frame; pencil and duster leave it unpainted.
        Assert.Equal((4700, paints), (visit.Garden.ViewX, Picture[100, 256] == red));
    }

    Driver Open()
    {
        // Uses whatever files holds now, so a test that wants another folder sets it before
        // calling this.
        var world = new World(new WorldSetup { Files = files, Resources = Stage.Everything });
        var thing = world.Template("Prefab/Garden/DrawingBoard", world.Make("Canvas").Add<Canvas>().Object);
        thing.StagePlace = new(0, -255);
        world.Step();
        return new(world);
    }

    Vector2 At((int X, int Y) pixel)
    {
        var surface = board["_texturePainter"];
        // The pixel becomes a share of the surface, 256 of 512 being its middle, and ToStage then
        // accounts for where the board stands.
        return Vector2.Transform(surface.Rect.Min + surface.Size * new Vector2(pixel.X, pixel.Y) / 512, surface.ToStage);
    }

    /// <summary>A frame from corner to corner.</summary>
    void Stroke(params (int, int)[] corners)
    {
        board.Hold(At(corners[0]));
        // With one corner the loop does nothing, and the touch leaves a dot.
        foreach (var corner in corners[1..]) board.MoveTo(At(corner), 0);
        board.LetGo();
    }

    void Take(string pencil)
    {
        board.Press(pencil);
        // Gives the pencil time to come to rest before its place is read.
        board.Wait(0.6);
    }
}
