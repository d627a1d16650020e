namespace Orlenta.Engine;

/// <summary>Makes its object as high as the text on it, or as wide if the text doesn't wrap.</summary>
public sealed class FitText : Layout
{
    /// <summary>Text that would get wider shrinks, down to its own smallest size.</summary>
    public float Widest { get; set; } = float.PositiveInfinity;

    string? fitted;

    protected internal override string? Missing => Get<Text>() == null ? "a Text" : null;

    protected override void Frame()
    {
        if (Object.Need<Text>().Value != fitted) Renew();
    }

    protected override void Measure()
    {
        var text = Object.Need<Text>();
        fitted = text.Value;
        Object.Size = text.Wraps
            ? Object.Size.WithY(text.PreferredSize.Y)
            : Object.Size.WithX(Math.Min(text.PreferredSize.X, Widest));
    }
}
