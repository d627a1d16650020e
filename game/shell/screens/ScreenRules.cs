namespace Orlenta.Shell;

/// <summary>What sets a screen apart from the others, written in its own file. Most screens need none of it.</summary>
public sealed class ScreenRules : Component
{
    /// <summary>It lies on the upper canvas. What opens over it lies there too, without saying so.</summary>
    public bool InNewCanvas { get; set; }

    /// <summary>
    /// How its canvas fits the window while it is on top: 1 by the height, 0 by the width. Without a number it stays as the
    /// screen below wants it.
    /// </summary>
    public float? Match { get; set; }

    /// <summary>It scrolls sideways, so its canvas shows less width instead of more height in a squarer window.</summary>
    public bool KeepsLeastHeight { get; set; }

    /// <summary>The home screen's music and the air are silent while it is open.</summary>
    public bool SilencesHome { get; set; }

    /// <summary>Its buttons alone lead out of it.</summary>
    public bool IgnoresBackKey { get; set; }
}
