namespace Orlenta.Engine;

/// <summary>The attributes of an <c>Object</c> in a screen file.</summary>
static class Placement
{
    static readonly Dictionary<string, Vector4> anchors = new()
    {
        ["top-left"] = new(0, 1, 0, 1), ["top"] = new(0.5f, 1, 0.5f, 1), ["top-right"] = new(1, 1, 1, 1),
        ["left"] = new(0, 0.5f, 0, 0.5f), ["middle"] = new(0.5f), ["right"] = new(1, 0.5f, 1, 0.5f),
        ["bottom-left"] = new(0, 0, 0, 0), ["bottom"] = new(0.5f, 0, 0.5f, 0), ["bottom-right"] = new(1, 0, 1, 0),
        ["fill"] = new(0, 0, 1, 1),
    };

    public static void Apply(SceneObject thing, string attribute, string text)
    {
        switch (attribute)
        {
            case "name": thing.Name = text; break;
            case "tag": thing.Tag = text; break;
            case "on": thing.On = bool.Parse(text); break;
            case "keep": thing.Keep = bool.Parse(text); break;
            case "at": thing.Anchored = Values.Pair(text); break;
            case "size": thing.SizeDelta = Values.Pair(text); break;
            case "pivot": thing.Pivot = Values.Pair(text); break;
            case "scale": thing.Scale = Values.Pair(text); break;
            case "turn": thing.Turn = Values.Number(text); break;
            case "anchor":
                var corners = anchors.TryGetValue(text, out var named) ? named : Values.Four(text);
                (thing.AnchorMin, thing.AnchorMax) = (new(corners.X, corners.Y), new(corners.Z, corners.W));
                break;
            case "margins":
                var margins = Values.Four(text);
                thing.SetOffsets(new(margins.X, margins.Y), new(-margins.Z, -margins.W));
                break;
            default: throw new FormatException($"an object has no \"{attribute}\"");
        }
    }
}
