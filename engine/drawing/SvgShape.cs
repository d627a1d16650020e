/*
 * Makes a Skia path from a shape element and converts lengths with units into pixels, at 96 to the
 * inch. Svg uses Read for both painted shapes and clips and decides itself what a null means,
 * while Length also serves stroke widths and the shares in SvgColor.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Orlenta.Engine;

/// <summary>The outline of a picture's path, rectangle, circle or ellipse.</summary>
static class SvgShape
{
    // As drawing programs count them.
    static readonly Dictionary<string, float> units = new()
    {
        ["px"] = 1, ["pt"] = 4 / 3f, ["pc"] = 16, ["mm"] = 96 / 25.4f, ["cm"] = 96 / 2.54f, ["in"] = 96,
    };

    /// <summary>Null for any other element.</summary>
    public static SKPath? Read(XElement element)
    {
        if (element.Name.LocalName == "path") return ReadPath(element);
        using var outline = new SKPathBuilder();
        switch (element.Name.LocalName)
        {
            case "rect":
                var box = SKRect.Create(Of("x", 0), Of("y", 0), Of("width"), Of("height"));
                // A corner radius given for one direction holds for the other as well; with
                // neither, the corners are square. Each is then held to half its side, so an rx of
                // 15 on a width of 20 becomes 10.
                var (across, upright) = (Of("rx", Of("ry", 0)), Of("ry", Of("rx", 0)));
                outline.AddRoundRect(box, Math.Min(across, box.Width / 2), Math.Min(upright, box.Height / 2));
                break;
            case "circle":
                outline.AddCircle(Of("cx", 0), Of("cy", 0), Of("r"));
                break;
            case "ellipse":
                var (rx, ry) = (Of("rx"), Of("ry"));
                // Skia wants the box around the oval: a cx of 50 and an rx of 20 make it run from
                // 30 to 70.
                outline.AddOval(SKRect.Create(Of("cx", 0) - rx, Of("cy", 0) - ry, 2 * rx, 2 * ry));
                break;
            default:
                return null;
        }
        return outline.Detach();

        float Of(string name, float? usual = null)
        {
            // With a usual value the attribute may be missing or "auto"; without one it is
            // required, and XmlFile.Text is asked for it.
            if (usual != null && element.Attribute(name) is null or { Value: "auto" }) return usual.Value;
            var text = XmlFile.Text(element, name);
            return FileFault.Guard(element.Attribute(name)!, () => Length(text));
        }
    }

    /// <summary>A number, with a unit or without.</summary>
    public static float Length(string text) =>
        text.Length > 2 && units.TryGetValue(text[^2..], out var unit) ? Values.Number(text[..^2]) * unit : Values.Number(text);

    static SKPath ReadPath(XElement element)
    {
        var steps = XmlFile.Text(element, "d");
        if (SKPath.ParseSvgPathData(steps) is { } path) return path;
        // Skia only says that it failed, so the reason is sought here. The letter e is let through
        // because it can belong to a number such as 1e-3.
        var unknown = steps.FirstOrDefault(letter => char.IsLetter(letter) && !"MmLlHhVvCcSsQqTtAaZzEe".Contains(letter));
        throw new FileFault(element.Attribute("d")!,
            unknown == default ? "d: some step has too few numbers" : $"d: a path has no step \"{unknown}\"");
    }
}
