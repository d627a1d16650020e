using System.Xml.Linq;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>Reads the part of SVG that our pictures use: groups, paths, gradients, clips and opacity.</summary>
public sealed class Svg
{
    readonly string file;
    readonly Dictionary<string, XElement> named = [];

    Svg(string file)
    {
        this.file = file;
        var top = XmlFile.Load(file);
        foreach (var element in top.Descendants())
            if (element.Attribute("id") is { } id) named.TryAdd(id.Value, element);
        ViewBox = ReadViewBox((string?)top.Attribute("viewBox"));
        Root = ReadNode(top);
    }

    public Rect ViewBox { get; }
    public SvgNode Root { get; }

    public static Svg Load(string file) => new(file);

    internal static Rect ReadViewBox(string? text) =>
        Values.Numbers(text ?? "") is [var x, var y, var width, var height]
            ? new Rect(x, y, width, height)
            : throw new FormatException("a picture needs a viewBox");

    SvgNode ReadNode(XElement element)
    {
        var path = element.Name.LocalName switch
        {
            "path" => ReadPath(element),
            "g" or "svg" => null,
            var other => throw new FileFault(element, $"<{other}> is not drawn; use paths"),
        };
        var opacity = Number(element, "opacity", 1);
        var (fill, stroke) = (Inherited(element, "fill") ?? "#000", Inherited(element, "stroke") ?? "none");
        // A single coat of paint can carry its own opacity, which saves a layer.
        var isOneCoat = path != null && (fill == "none" || stroke == "none");
        return new SvgNode
        {
            Id = (string?)element.Attribute("id") ?? "",
            Pivot = (string?)element.Attribute("data-pivot"),
            Transform = ReadTransform((string?)element.Attribute("transform")),
            Opacity = isOneCoat ? 1 : opacity,
            IsHidden = (string?)element.Attribute("display") == "none",
            Clip = element.Attribute("clip-path") is { } clip ? ReadClip(Referred(clip.Value, element)) : null,
            Path = path,
            Fill = path == null ? null : ReadPaint(element, "fill", fill, path, isOneCoat ? opacity : 1),
            Stroke = path == null ? null : AsStroke(ReadPaint(element, "stroke", stroke, path, isOneCoat ? opacity : 1), element),
            Children = [.. element.Elements().Where(IsDrawn).Select(ReadNode)],
        };
    }

    static bool IsDrawn(XElement element) =>
        element.Name.LocalName is not ("defs" or "title" or "desc" or "clipPath" or "linearGradient" or "radialGradient");

    static SKPath ReadPath(XElement element)
    {
        var path = SKPath.ParseSvgPathData((string?)element.Attribute("d") ?? "") ?? new SKPath();
        if (Inherited(element, "fill-rule") == "evenodd") path.FillType = SKPathFillType.EvenOdd;
        return path;
    }

    static SKPath ReadClip(XElement clip) => clip.Elements().Select(element =>
    {
        var path = ReadPath(element);
        path.Transform(ReadTransform((string?)element.Attribute("transform")).ToSkia());
        return path;
    }).Aggregate((all, next) => all.Op(next, SKPathOp.Union) ?? all);

    SKPaint? ReadPaint(XElement element, string coat, string paint, SKPath path, float opacity)
    {
        if (paint == "none") return null;
        var isGradient = paint.StartsWith("url(", StringComparison.Ordinal);
        var color = isGradient ? Color.Black : ReadColor(paint);
        return new SKPaint
        {
            IsAntialias = true,
            Color = (color with { A = opacity * Values.Number(Inherited(element, $"{coat}-opacity") ?? "1") }).ToSkia(),
            Shader = isGradient ? ReadGradient(Referred(paint, element), path.TightBounds) : null,
        };
    }

    static SKPaint? AsStroke(SKPaint? paint, XElement element)
    {
        if (paint == null) return null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Values.Number(Inherited(element, "stroke-width") ?? "1");
        paint.StrokeCap = Enum.Parse<SKStrokeCap>(Inherited(element, "stroke-linecap") ?? "butt", ignoreCase: true);
        paint.StrokeJoin = Enum.Parse<SKStrokeJoin>(Inherited(element, "stroke-linejoin") ?? "miter", ignoreCase: true);
        if (Inherited(element, "stroke-dasharray") is { } dashes and not "none")
            paint.PathEffect = SKPathEffect.CreateDash(Values.Numbers($"{dashes} {dashes}"), 0);
        return paint;
    }

    static SKShader ReadGradient(XElement gradient, SKRect bounds)
    {
        var colors = gradient.Elements()
            .Select(stop => ReadColor((string)stop.Attribute("stop-color")!) with { A = Number(stop, "stop-opacity", 1) })
            .Select(color => color.ToSkia())
            .ToArray();
        var offsets = gradient.Elements().Select(stop => Number(stop, "offset", 0)).ToArray();
        var placing = ReadTransform((string?)gradient.Attribute("gradientTransform"));
        if ((string?)gradient.Attribute("gradientUnits") != "userSpaceOnUse")
            placing *= new Matrix3x2(bounds.Width, 0, 0, bounds.Height, bounds.Left, bounds.Top);
        const SKShaderTileMode Clamp = SKShaderTileMode.Clamp;
        return gradient.Name.LocalName == "linearGradient"
            ? SKShader.CreateLinearGradient(
                Point("x1", "y1", 0, 0), Point("x2", "y2", 1, 0), colors, offsets, Clamp, placing.ToSkia())
            : SKShader.CreateRadialGradient(
                Point("cx", "cy", 0.5f, 0.5f), Number(gradient, "r", 0.5f), colors, offsets, Clamp, placing.ToSkia());

        SKPoint Point(string x, string y, float usualX, float usualY) =>
            new(Number(gradient, x, usualX), Number(gradient, y, usualY));
    }

    static Matrix3x2 ReadTransform(string? text)
    {
        var all = Matrix3x2.Identity;
        foreach (var step in (text ?? "").Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var parts = step.Split('(');
            all = (parts[0].Trim(' ', ','), Values.Numbers(parts[1])) switch
            {
                ("translate", var by) => Matrix3x2.CreateTranslation(by[0], by.ElementAtOrDefault(1)),
                ("scale", var by) => Matrix3x2.CreateScale(by[0], by[^1]),
                ("rotate", var by) => Matrix3x2.CreateRotation(
                    float.DegreesToRadians(by[0]), new Vector2(by.ElementAtOrDefault(1), by.ElementAtOrDefault(2))),
                ("skewX", [var by]) => Matrix3x2.CreateSkew(float.DegreesToRadians(by), 0),
                ("skewY", [var by]) => Matrix3x2.CreateSkew(0, float.DegreesToRadians(by)),
                ("matrix", [var a, var b, var c, var d, var e, var f]) => new Matrix3x2(a, b, c, d, e, f),
                _ => throw new FormatException($"\"{step})\" is no transform"),
            } * all;
        }
        return all;
    }

    static Color ReadColor(string text) =>
        text switch { "white" => Color.White, "black" => Color.Black, _ => Color.FromText(text) };

    static string? Inherited(XElement? element, string name) =>
        element == null ? null : (string?)element.Attribute(name) ?? Inherited(element.Parent, name);

    static float Number(XElement element, string name, float usual) => (string?)element.Attribute(name) switch
    {
        null => usual,
        [.. var percent, '%'] => Values.Number(percent) / 100,
        var text => Values.Number(text),
    };

    XElement Referred(string url, XElement from) =>
        named.GetValueOrDefault(url["url(#".Length..^1]) ?? throw new FileFault(from, $"{url} leads nowhere");
}
