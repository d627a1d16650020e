namespace Orlenta.CharacterSpace.Garden;

/// <summary>Silences the sounds of its object while that is scrolled out of view.</summary>
public sealed class HeardInView : Component
{
    const float HalfWidth = 100, FadeSeconds = 0.25f;

    Tween? fade;

    /// <summary>How far outside the view it is: below 0 to the left, above 0 to the right.</summary>
    public float Beyond
    {
        get
        {
            // At the opening a friend calls before he comes into view.
            if (Get<GardenFriend>()?.CurrentStatus == Status.Intro) return 0;
            var (x, edge) = (Object.StagePlace.X, World.StageSize.X / 2 + HalfWidth);
            return x - Math.Clamp(x, -edge, edge);
        }
    }

    protected override void Frame()
    {
        var (source, wanted) = (Get<Source>()!, Beyond == 0 ? 1 : 0);
        // Whatever a friend does next ends all his moves, and a fade with them.
        if (source.Volume != wanted && fade is not { IsDone: false }) fade = source.Fade(wanted, FadeSeconds).Ease(Ease.Linear);
    }
}
