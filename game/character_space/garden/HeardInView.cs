namespace Orlenta.CharacterSpace.Garden;

/// <summary>Silences the sounds of its object while that is scrolled out of view.</summary>
public sealed class HeardInView : Component
{
    const float HalfWidth = 100, FadeSeconds = 0.25f;

    float volume = 1;

    /// <summary>How far outside the view it is: below 0 to the left, above 0 to the right.</summary>
    public float Beyond
    {
        get
        {
            var (x, edge) = (Object.StagePlace.X, World.StageSize.X / 2 + HalfWidth);
            return x - Math.Clamp(x, -edge, edge);
        }
    }

    protected override void Frame()
    {
        var wanted = Beyond == 0 ? 1 : 0;
        if (wanted == volume) return;
        volume = wanted;
        Get<Source>()!.Fade(volume, FadeSeconds).Ease(Ease.Linear);
    }
}
