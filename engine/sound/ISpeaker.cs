namespace Orlenta.Engine;

/// <summary>Makes sounds audible. The world keeps their time itself, so it plays alike without one.</summary>
public interface ISpeaker
{
    IPlayback Play(Clip clip, float from, bool loop, float volume);
}

/// <summary>One clip in a speaker.</summary>
public interface IPlayback
{
    float Volume { set; }

    /// <summary>Cuts it off. A clip that reaches its end is left to ring out, and the speaker clears it away.</summary>
    void Stop();
}
