namespace Orlenta.Engine;

/// <summary>Makes sounds audible. The world keeps their time itself, so it plays alike without one.</summary>
public interface ISpeaker
{
    /// <summary>
    /// False while no sound card answers: nothing can be played then, and what played has been cut off. It changes in
    /// <see cref="Step"/> alone.
    /// </summary>
    bool IsReady { get; }

    /// <param name="then">Follows without a joint and repeats until it is stopped.</param>
    IPlayback Play(Clip clip, Clip? then, float from, float volume);

    /// <summary>Comes once a frame, after all changes.</summary>
    void Step(float seconds);
}

/// <summary>One clip in a speaker.</summary>
public interface IPlayback
{
    float Volume { set; }

    /// <summary>Seconds by which it is heard later than the world plays it.</summary>
    float Late { get; }

    /// <summary>Cuts it off. A clip that reaches its end is left to ring out, and the speaker clears it away.</summary>
    void Stop();
}
