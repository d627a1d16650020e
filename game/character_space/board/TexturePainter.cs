namespace Orlenta.CharacterSpace.Board;

/// <summary>The white of the drawing board. Fingers and the duster paint on it, and the picture lasts.</summary>
public sealed class TexturePainter : Component, IPress, IDrag
{
    const string FileName = "paintedTexture.png";
    const int Side = 512;

    // Until the duster was used, it shows itself after so many strokes.
    const int StrokesToHint = 2;

    static readonly Brush tip = new(5);

    readonly Dictionary<Pointer, Stroke> strokes = [];

    // What was painted while the picture's file couldn't be read.
    readonly List<(Stroke Stroke, (int X, int Y) To)> paintedMeanwhile = [];

    Pixels picture = null!;
    bool isChanged;
    int strokesSinceHint;

    /// <summary>One hand on the board.</summary>
    record struct Stroke(Brush Brush, Pixel Color, (int X, int Y) At);

    public Duster Duster { get; set; } = null!;

    /// <summary>What fingers paint with.</summary>
    public Color Ink { get; set; } = new(1, 0, 0);

    protected override string? Missing => Get<PixelImage>() is { Catches: true } ? null : "a pixel image that catches";

    public void OnPointerDown(Pointer pointer) => Begin(pointer, tip, Ink);

    public void OnBeginDrag(Pointer pointer) => strokesSinceHint++;

    /// <summary>Each stroke is followed frame by frame, so that the smallest circle is painted too.</summary>
    public void OnDrag(Pointer pointer) { }

    public void OnPointerUp(Pointer pointer)
    {
        End(pointer);
        if (Device.KnowsDuster.Value || strokesSinceHint < StrokesToHint) return;
        strokesSinceHint = 0;
        Duster.ShowItself();
    }

    public void Begin(Pointer pointer, Brush brush, Color color)
    {
        var at = PixelAt(pointer);
        strokes[pointer] = new(brush, Pixel.Of(color), at);
        Paint(strokes[pointer], at);
        HoldGarden();
    }

    public void End(Pointer pointer)
    {
        Follow(pointer);
        strokes.Remove(pointer);
        HoldGarden();
        Save();
    }

    protected override void Wake() => Read();

    protected override void Frame()
    {
        foreach (var pointer in strokes.Keys) Follow(pointer);
    }

    protected override void Disable()
    {
        strokes.Clear();
        HoldGarden();
        Save();
    }

    protected override void Quitting() => Save();

    // Also outside the picture: so the stroke reaches its edge, and comes back in where the finger does.
    void Follow(Pointer pointer)
    {
        if (!strokes.TryGetValue(pointer, out var stroke) || PixelAt(pointer) is var at && at == stroke.At) return;
        Paint(stroke, at);
        strokes[pointer] = stroke with { At = at };
    }

    void Paint(Stroke stroke, (int X, int Y) to)
    {
        stroke.Brush.Draw(picture, stroke.Color, stroke.At, to);
        isChanged = true;
        if (World.Files.IsUnread(FileName)) paintedMeanwhile.Add((stroke, to));
    }

    (int X, int Y) PixelAt(Pointer pointer)
    {
        var pixel = Vector2.Round((Object.FromStage(pointer.StagePlace) - Object.Rect.Min) / Object.Size * Side);
        return ((int)pixel.X, (int)pixel.Y);
    }

    // Whatever scrolls the board stands still while somebody paints.
    void HoldGarden()
    {
        if (Object.Above<ScrollHandler>() is { } scroll) scroll.On = strokes.Count == 0;
    }

    void Read()
    {
        picture = World.Files.RecoverBytes(FileName, file => Pixels.Read(file, Side, Side), ReadAgain)
            ?? new(Side, Side, Pixel.White);
        Get<PixelImage>()!.Pixels = picture;
    }

    void ReadAgain()
    {
        Read();
        foreach (var (stroke, to) in paintedMeanwhile.ToArray()) stroke.Brush.Draw(picture, stroke.Color, stroke.At, to);
        World.Files.Write(FileName, picture.Png);
    }

    void Save()
    {
        if (isChanged) World.Files.Write(FileName, picture.Png);
        isChanged = false;
    }
}
