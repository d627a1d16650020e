using System.Xml;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A picture file. Only its size is read until it is first painted.</summary>
sealed class SvgPicture(string file) : Picture
{
    // Some drawing programs begin their files with one of these.
    static readonly XmlReaderSettings withDocumentType = new() { DtdProcessing = DtdProcessing.Parse };

    // Pixels to a unit of a soft one.
    const float SoftDetail = 4;

    // Only what is painted: the text of the file would take several times the memory.
    readonly Lazy<SvgNode> drawing = new(() => Disk.Read(() => Svg.Load(file).Root));
    readonly (Rect ViewBox, bool IsSoft) frame = ReadFrame(file);

    public override string Name { get; } = Path.GetFileNameWithoutExtension(file);
    public override Vector2 Size => frame.ViewBox.Size;
    internal override float MostDetail => frame.IsSoft ? SoftDetail : base.MostDetail;

    public void ReadAhead() => _ = drawing.Value;

    public override void Paint(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(-frame.ViewBox.X, -frame.ViewBox.Y);
        drawing.Value.Paint(canvas);
        canvas.Restore();
    }

    // A damaged file is reported when it is painted, and leaves its place empty.
    static (Rect, bool) ReadFrame(string file)
    {
        try
        {
            using var reader = XmlReader.Create(file, withDocumentType);
            reader.MoveToContent();
            return (Svg.ReadViewBox(reader.GetAttribute), reader.GetAttribute("data-soft") != null);
        }
        catch (Exception fault) when (fault is XmlException or FormatException) { return (new Rect(0, 0, 1, 1), false); }
    }
}
