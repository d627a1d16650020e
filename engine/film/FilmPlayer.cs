namespace Orlenta.Engine;

/// <summary>
/// Shows a film as large as its object allows, with its sound from the <see cref="Source"/> beside it. The pictures follow the
/// sound's time, so that a late frame leaves some out.
/// </summary>
public sealed class FilmPlayer : Graphic
{
    // So late a frame may have left the loudspeaker without sound.
    const float LongestFrame = 0.4f;

    // Enough that a busy machine has them ready in time.
    const int PaintedAhead = 3;

    Film? film;

    /// <summary>The film has come to its end by itself; its last picture stays.</summary>
    public event Action? Ended;

    /// <summary>The world's window stays awake meanwhile.</summary>
    public bool IsPlaying { get; private set => World.StaysAwake = field = value; }

    public float Time { get; private set; }
    public float Length => film?.Length ?? 0;

    protected internal override string? Missing => Get<Source>() == null ? "a Source" : null;

    Source Sound => Object.Need<Source>();

    /// <summary>From its beginning.</summary>
    public void Play(Film newFilm)
    {
        film = newFilm;
        Go(from: 0);
    }

    public void Pause()
    {
        Sound.Pause();
        IsPlaying = false;
    }

    /// <summary>After a pause.</summary>
    public void Resume()
    {
        if (film == null || IsPlaying) return;
        Sound.Resume();
        IsPlaying = true;
    }

    protected override void Frame()
    {
        if (!IsPlaying) return;
        if (World.Sound.BeginsAnew)
        {
            Go(Time);
            return;
        }
        Time = Sound.IsPlaying ? Math.Min(Sound.HeardTime, Length) : Length;
        if (Time >= Length)
        {
            Pause();
            Ended?.Invoke();
        }
        else if (World.RealDeltaTime > LongestFrame) Go(Time);
    }

    protected override void Disable() => IsPlaying = false;

    protected override void Draw(DrawList list, Rect rect)
    {
        if (film == null) return;
        var now = film.PictureAt(Time);
        var scale = rect.Size / now.Size;
        var target = Rect.Around(rect.Middle, now.Size * Math.Min(scale.X, scale.Y));
        list.Add(now, now.Bounds, target, Color);
        for (var ahead = 1; ahead <= PaintedAhead; ahead++) list.Foresee(film.PictureAt(Time, ahead), target);
    }

    void Go(float from)
    {
        Sound.Play(film!.Sound, from);
        (Time, IsPlaying) = (from, true);
    }
}
