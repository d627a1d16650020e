namespace Orlenta.Engine;

/// <summary>What is shown on top of an object's own place, scale and turn. Its scale is a share of the object's.</summary>
readonly record struct Offset(Vector2 Place, Vector2 Scale, float Turn)
{
    public static Offset operator +(Offset a, Offset b) => new(a.Place + b.Place, a.Scale + b.Scale, a.Turn + b.Turn);
}
