using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A set text with its outlines, drawn like any other picture.</summary>
sealed class TextPicture(TextStyle style) : Picture
{
    public TextStyle Style => style;
    public TextBlock Block { get; } = TextBlock.Set(style);

    public override string Name => style.Value;
    public override Vector2 Size => Block.Size + new Vector2(2 * Margin);

    // Accents, tails and outlines reach beyond the lines.
    float Margin => MathF.Ceiling(style.Outline + style.OuterOutline + Block.FontSize * 0.2f);

    public override void Paint(SKCanvas canvas)
    {
        using var letters = TextBlock.Letters(style, Block.FontSize);
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        if (style.OuterOutline > 0) PaintLines(style.OuterOutlineColor, style.Outline + style.OuterOutline);
        if (style.Outline > 0) PaintLines(style.OutlineColor, style.Outline);
        PaintLines(style.Color, 0);

        void PaintLines(Color color, float outline)
        {
            (paint.Color, paint.StrokeWidth) = (color.ToSkia(), outline * 2);
            paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            for (var i = 0; i < Block.Lines.Count; i++)
            {
                // Capitals stand in the middle of their line, whatever room a font keeps for accents.
                var baseline = Margin + Block.LineHeight * (i + 0.5f) + letters.CapHeight / 2;
                var left = Margin + (Block.Size.X - letters.Width(Block.Lines[i].Value)) * style.AlignX;
                using var line = letters.Path(Block.Lines[i].Value, new SKPoint(left, baseline));
                canvas.DrawPath(line, paint);
            }
        }
    }
}
