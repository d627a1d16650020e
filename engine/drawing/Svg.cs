/*
 * Turns an SVG file into a tree of SvgNode objects that can be painted without the XML. Load runs
 * the constructor, which first collects the elements that have an id and then walks down from the
 * root with ReadNode, so a reference may point further down the file. For each element SvgStyle
 * settles the attributes, SvgShape makes the outline, and ReadClip, ReadPaint and AsStroke make
 * the clip and the coats of paint. ReadViewBox and ReadTransform also serve SvgPicture and
 * SvgGradient.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>
/// Reads pictures as drawing programs save them: groups, paths and simple shapes, with colours, gradients, clips and opacity.
/// What it can't draw, it refuses.
/// </summary>
public sealed class Svg
{
    // They draw nothing themselves; whoever refers to one that isn't read is refused.
    static readonly HashSet<string> undrawn =
    [
        "defs", "title", "desc", "metadata", "clipPath", "linearGradient", "radialGradient",
        "filter", "mask", "marker", "pattern", "symbol", "style",
    ];

    /// <summary>
    /// Must be complete before ReadNode runs, because clips and gradients are looked up here while
    /// the tree is read. If an id occurs twice, the first element keeps it.
    /// </summary>
    readonly Dictionary<string, XElement> named = [];
    /// <summary>
    /// The root's namespace, even if it is the empty one; IsDrawn compares elements with it.
    /// </summary>
    readonly XNamespace language;

    Svg(string file)
    {
        var top = XmlFile.Load(file);
        language = top.Name.Namespace;
        foreach (var element in top.Descendants())
        {
            if (element.Attribute("id") is { } id) named.TryAdd(id.Value, element);
            if (element.Name.LocalName == "style" && element.Value.Trim() != "")
                throw new FileFault(element, "a <style> isn't read; save the picture with its styles as attributes");
        }
        ViewBox = FileFault.Guard(top, () => ReadViewBox(name => (string?)top.Attribute(name)));
        Root = ReadNode(top, null);
    }

    /// <summary>
    /// In the file's own units. The nodes under Root are not shifted by it, so whoever paints Root
    /// first moves by its corner, as SvgPicture does.
    /// </summary>
    public Rect ViewBox { get; }
    public SvgNode Root { get; }

    public static Svg Load(string file) => new(file);

    /// <summary>
    /// Asks through a function, so that SvgPicture can read the frame from an XmlReader without
    /// loading the tree. A viewBox wins over width and height, which put the corner at 0, 0. Keep
    /// the exception a FormatException: SvgPicture catches it and takes a 1 by 1 frame instead.
    /// </summary>
    internal static Rect ReadViewBox(Func<string, string?> attribute)
    {
        if (attribute("viewBox") is { } box)
            return Numbers(box) is [var x, var y, var wide, var high] ? new Rect(x, y, wide, high)
                : throw new FormatException($"viewBox: \"{box}\" is not four numbers");
        return attribute("width") is { } width && attribute("height") is { } height
            ? new Rect(0, 0, SvgShape.Length(width), SvgShape.Length(height))
            : throw new FormatException("a picture needs a viewBox");
    }

    static Vector2? ReadPivot(string text) => Numbers(text) is [var x, var y] ? new(x, y)
        : throw new FormatException($"\"{text}\" is not two numbers");

    // Here commas may stand between them too.
    static float[] Numbers(string text) => Values.Numbers(text.Replace(',', ' '));

    internal static Matrix3x2 ReadTransform(string text)
    {
        var all = Matrix3x2.Identity;
        if (text == "") return all;
        foreach (var step in text.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var parts = step.Split('(');
            // Each new step is multiplied in front, so the step written last acts on a point
            // first. "translate(10 0) scale(2)" takes (1, 0) to (2, 0) and then to (12, 0). A
            // missing second number means 0 for translate and the same factor again for scale;
            // rotate turns about 0, 0 unless a centre is given.
            all = (parts[0].Trim(' ', ','), Numbers(parts[^1])) switch
            {
                ("translate", [var x, .. var y]) => Matrix3x2.CreateTranslation(x, y.FirstOrDefault()),
                ("scale", [var x, .. var y]) => Matrix3x2.CreateScale(x, y is [var given] ? given : x),
                ("rotate", [var by, .. var about]) => Matrix3x2.CreateRotation(
                    float.DegreesToRadians(by), new Vector2(about.ElementAtOrDefault(0), about.ElementAtOrDefault(1))),
                ("skewX", [var by]) => Matrix3x2.CreateSkew(float.DegreesToRadians(by), 0),
                ("skewY", [var by]) => Matrix3x2.CreateSkew(0, float.DegreesToRadians(by)),
                ("matrix", [var a, var b, var c, var d, var e, var f]) => new Matrix3x2(a, b, c, d, e, f),
                _ => throw new FormatException($"\"{step})\" is no transform"),
            } * all;
        }
        return all;
    }

    /// <summary>
    /// Children get this element's style as their surroundings; the root has none. A hidden element
    /// is still read in full, so a fault inside it is reported too.
    /// </summary>
    SvgNode ReadNode(XElement element, SvgStyle? around)
    {
        var (style, path) = (new SvgStyle(element, around), SvgShape.Read(element));
        if (path == null && element.Name.LocalName is not ("g" or "svg"))
            throw new FileFault(element, $"<{element.Name.LocalName}> can't be drawn; turn it into a path");
        if (path != null && style.Read("fill-rule", "", IsEvenOdd)) path.FillType = SKPathFillType.EvenOdd;
        // Where fill and stroke are both painted, the opacity stays on the node: half the stroke
        // lies over the fill, which would show through if each coat were faded alone. With one
        // coat it goes into the paint instead, so opacity 0.5 and fill-opacity 0.5 give an alpha
        // of 0.25 and the node keeps 1.
        var opacity = style.Read("opacity", "1", SvgColor.Share);
        // A single coat of paint can carry its own opacity, which saves a layer.
        var isOneCoat = path != null && (style.Read("fill", "", IsNone) || style.Read("stroke", "none", IsNone));
        return new SvgNode
        {
            Id = (string?)element.Attribute("id") ?? "",
            Pivot = element.Attribute("data-pivot") is { } pivot ? FileFault.Guard(pivot, () => ReadPivot(pivot.Value)) : null,
            Transform = style.Read("transform", "", ReadTransform),
            Opacity = isOneCoat ? 1 : opacity,
            IsHidden = style.Read("display", "", IsNone),
            Clip = style.Read("clip-path", "none", clip => IsNone(clip) ? null : ReadClip(Referred(clip))),
            Path = path,
            Fill = path == null ? null : ReadPaint(style, "fill", "black", path, isOneCoat ? opacity : 1),
            Stroke = path == null ? null : AsStroke(ReadPaint(style, "stroke", "none", path, isOneCoat ? opacity : 1), style),
            Children = [.. element.Elements().Where(IsDrawn).Select(inner => ReadNode(inner, style))],
        };
    }

    // What is written in another language is the drawing program's own.
    bool IsDrawn(XElement element) => element.Name.Namespace == language && !undrawn.Contains(element.Name.LocalName);

    static bool IsNone(string text) => text == "none";

    static bool IsEvenOdd(string rule) => rule == "evenodd";

    /// <summary>
    /// Joins the shapes into one path, each moved by its own transform first. They inherit from the
    /// clip element, not from the element being clipped. A clip without shapes gives an empty path,
    /// which hides everything, and if Skia can't join a shape, the path gathered so far is kept.
    /// </summary>
    SKPath ReadClip(XElement clip) => clip.Elements().Where(IsDrawn).Select(element =>
    {
        var style = new SvgStyle(element, new SvgStyle(clip));
        var path = SvgShape.Read(element) ?? throw new FileFault(element, $"<{element.Name.LocalName}> can't clip; use a path");
        if (style.Read("clip-rule", "", IsEvenOdd)) path.FillType = SKPathFillType.EvenOdd;
        path.Transform(style.Read("transform", "", ReadTransform).ToSkia());
        return path;
    }).DefaultIfEmpty(new SKPath()).Aggregate((all, next) => all.Op(next, SKPathOp.Union) ?? all);

    /// <summary>
    /// Null means that this coat is not painted. An inherited gradient is resolved anew for each
    /// path, because it may be laid out over that path's own bounds, measured without the stroke.
    /// </summary>
    SKPaint? ReadPaint(SvgStyle style, string coat, string usual, SKPath path, float opacity) => style.Read(coat, usual, paint =>
    {
        if (paint == "none") return null;
        var isGradient = paint.StartsWith("url(", StringComparison.Ordinal);
        // Under a shader only the alpha of this colour counts, so an opaque black lets the
        // gradient keep its colours and still take the opacities.
        var color = isGradient ? Color.Black : SvgColor.Read(paint);
        return new SKPaint
        {
            IsAntialias = true,
            Color = (color with { A = color.A * opacity * style.Read($"{coat}-opacity", "1", SvgColor.Share) }).ToSkia(),
            Shader = isGradient ? new SvgGradient(Referred(paint), Named).Paint(path.TightBounds) : null,
        };
    });

    /// <summary>
    /// Alters the paint it is given and hands the same one back.
    /// </summary>
    static SKPaint? AsStroke(SKPaint? paint, SvgStyle style)
    {
        if (paint == null) return null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = style.Read("stroke-width", "1", SvgShape.Length);
        paint.StrokeMiter = style.Read("stroke-miterlimit", "4", Values.Number);
        paint.StrokeCap = style.Read("stroke-linecap", "butt", Values.OneOf<SKStrokeCap>);
        paint.StrokeJoin = style.Read("stroke-linejoin", "miter", Values.OneOf<SKStrokeJoin>);
        // Skia wants an even count of dashes and gaps, so the list is written twice: "5 3 1"
        // becomes 5 3 1 5 3 1. An even list keeps its pattern when doubled.
        if (style.Read("stroke-dasharray", "none", text => IsNone(text) ? null : Numbers($"{text} {text}")) is { } dashes)
            paint.PathEffect = SKPathEffect.CreateDash(dashes, style.Read("stroke-dashoffset", "0", SvgShape.Length));
        return paint;
    }

    // "url(#name)", with quotation marks or without.
    XElement Referred(string url) => Named(url.Split('(', ')').ElementAtOrDefault(1)?.Trim('"', '\'') ?? url);

    /// <summary>
    /// Serves both "url(#name)", once Referred has unwrapped it, and the plain "#name" of a
    /// gradient's href.
    /// </summary>
    XElement Named(string reference) =>
        named.GetValueOrDefault(reference.TrimStart('#')) ?? throw new FormatException($"\"{reference}\" leads nowhere");
}
