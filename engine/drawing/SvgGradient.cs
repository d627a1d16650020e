/*
 * Builds a Skia shader from a gradient element and the gradients it refers to. The constructor
 * follows the references into a chain, nearest first, and Paint then takes the stops and each
 * setting from the first link that has them. Svg makes one for each coat that needs it and passes
 * the bounds of the path to be filled.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>A gradient of a picture, with those that lend it the stops and settings it doesn't have itself.</summary>
sealed class SvgGradient
{
    static readonly XName oldReference = XName.Get("href", "http://www.w3.org/1999/xlink");

    readonly List<XElement> chain = [];

    /// <param name="find">Gives the element that a reference leads to.</param>
    public SvgGradient(XElement gradient, Func<string, XElement> find)
    {
        if (gradient.Name.LocalName is not ("linearGradient" or "radialGradient"))
            throw new FileFault(gradient, $"<{gradient.Name.LocalName}> can't be drawn; use a colour or a gradient");
        // Ends at a gradient without a reference, or at one already in the chain, so two that
        // refer to each other don't loop for ever. Only the first link's kind is checked above; it
        // alone decides between linear and radial.
        for (var link = gradient; link != null && !chain.Contains(link);)
        {
            chain.Add(link);
            var lender = link.Attribute("href") ?? link.Attribute(oldReference);
            link = lender == null ? null : FileFault.Guard(lender, () => find(lender.Value));
        }
    }

    /// <param name="bounds">Of what it fills.</param>
    public SKShader Paint(SKRect bounds)
    {
        // Stops are not mixed: the nearest link that has any supplies them all.
        var stops = chain.Select(StopsOf).FirstOrDefault(stops => stops.Length > 0)
            ?? throw new FileFault(chain[0], "a gradient needs a <stop>");
        // One alone is a plain colour.
        if (stops.Length == 1) stops = [stops[0], stops[0]];
        var colors = Array.ConvertAll(stops, ColorOf);
        var offsets = Array.ConvertAll(stops, stop => stop.Read("offset", "0", SvgColor.Share));
        var tiles = Setting("spreadMethod", "pad", Tiles);
        var placing = Setting("gradientTransform", "", Svg.ReadTransform);
        // Unless told otherwise, a gradient is written for a unit square, which is stretched over
        // the bounds after its own transform. With bounds at 10, 20 that are 100 wide and 40 high,
        // the point (0.5, 0.5) lands on (60, 40).
        if (Setting("gradientUnits", "", units => units != "userSpaceOnUse"))
            placing *= new Matrix3x2(bounds.Width, 0, 0, bounds.Height, bounds.Left, bounds.Top);
        var (x, y) = (Number("cx", 0.5f), Number("cy", 0.5f));
        // A focus that isn't given falls on the middle, and then the plain radial shader is
        // enough.
        var (middle, focus, radius) = (new SKPoint(x, y), new SKPoint(Number("fx", x), Number("fy", y)), Number("r", 0.5f));
        return chain[0].Name.LocalName == "linearGradient"
            ? SKShader.CreateLinearGradient(new(Number("x1", 0), Number("y1", 0)), new(Number("x2", 1), Number("y2", 0)),
                colors, offsets, tiles, placing.ToSkia())
            : focus == middle ? SKShader.CreateRadialGradient(middle, radius, colors, offsets, tiles, placing.ToSkia())
            : SKShader.CreateTwoPointConicalGradient(focus, 0, middle, radius, colors, offsets, tiles, placing.ToSkia());
    }

    /// <summary>
    /// The stops get no surrounding style, so a colour set on the gradient element doesn't reach
    /// them.
    /// </summary>
    static SvgStyle[] StopsOf(XElement gradient) =>
        [.. gradient.Elements().Where(inner => inner.Name.LocalName == "stop").Select(stop => new SvgStyle(stop))];

    static SKColor ColorOf(SvgStyle stop)
    {
        var color = stop.Read("stop-color", "black", SvgColor.Read);
        return (color with { A = color.A * stop.Read("stop-opacity", "1", SvgColor.Share) }).ToSkia();
    }

    static SKShaderTileMode Tiles(string spread) => spread switch
    {
        "pad" => SKShaderTileMode.Clamp,
        "reflect" => SKShaderTileMode.Mirror,
        "repeat" => SKShaderTileMode.Repeat,
        _ => throw new FormatException($"\"{spread}\" is none of pad, reflect, repeat"),
    };

    /// <summary>
    /// Looks only at plain attributes, not into a "style". The usual text goes through the same
    /// reader as a given one.
    /// </summary>
    T Setting<T>(string name, string usual, Func<string, T> read) =>
        chain.Select(link => link.Attribute(name)).FirstOrDefault(given => given != null) is { } given
            ? FileFault.Guard(given, () => read(given.Value))
            : read(usual);

    /// <summary>
    /// The empty text stands for "not given", since Setting takes its default as text; an attribute
    /// written empty therefore gives the usual number too.
    /// </summary>
    float Number(string name, float usual) =>
        Setting(name, "", text => text == "" ? usual : SvgColor.Share(text));
}
