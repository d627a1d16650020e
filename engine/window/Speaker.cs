using System.Diagnostics;
using Microsoft.Xna.Framework.Audio;

namespace Orlenta.Engine;

/// <summary>The sound card, if there is one. Clips are decoded on other threads, a little ahead of what is heard.</summary>
sealed class Speaker : ISpeaker, IDisposable
{
    // Enough to outlast any frame that is late.
    const int PiecesAhead = 4;

    readonly List<Playback> playing = [];

    // It takes longer than a frame may.
    readonly Task opening = Task.Run(SoundEffect.Initialize);

    bool hasNoCard;

    public IPlayback Play(Clip clip, Clip? then, float from, float volume)
    {
        if (hasNoCard) return new Silence();
        playing.Add(new Playback(clip, then, from) { Volume = volume });
        return playing[^1];
    }

    public void Step(float seconds)
    {
        if (!opening.IsCompleted) return;
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var playback = playing[i];
            try
            {
                opening.GetAwaiter().GetResult();
                if (playback.GoesOn()) continue;
            }
            catch (NoAudioHardwareException) { hasNoCard = true; }
            catch (Exception fault) { Log.Warning($"a sound can't be played: {fault.Message}"); }
            playback.Close();
            playing.RemoveAt(i);
        }
    }

    /// <summary>Fades all out in a tenth of a second: the game would leave with a click.</summary>
    public void Dispose()
    {
        for (var steps = 10; steps > 0 && playing.Count > 0; steps--)
        {
            foreach (var playback in playing) playback.Volume *= 0.6f;
            Step(0);
            Thread.Sleep(10);
        }
        playing.ForEach(playback => playback.Close());
    }

    sealed class Silence : IPlayback
    {
        public float Volume { set { } }
        public float Late => 0;

        public void Stop() { }
    }

    sealed class Playback : IPlayback
    {
        readonly Stopwatch clock = Stopwatch.StartNew();
        ClipReader? reader;
        Task reading;
        DynamicSoundEffectInstance? voice;
        bool isStopped, isClosed;

        // Seconds of sound handed over, the moment at which they will have been heard, and by how much that is too late.
        double given, heardUntil, late;

        public Playback(Clip clip, Clip? then, float from) =>
            reading = Task.Run(() => (reader = new(clip, then, from)).ReadPiece());

        public float Volume { get; set => field = Math.Clamp(value, 0, 1); }

        public float Late => (float)(voice != null || isClosed ? late : clock.Elapsed.TotalSeconds);

        public void Stop() => isStopped = true;

        public bool GoesOn()
        {
            if (isStopped) return false;
            if (voice != null && voice.Volume != Volume) voice.Volume = Volume;
            if (!reading.IsCompleted || voice?.PendingBufferCount >= PiecesAhead) return true;
            reading.GetAwaiter().GetResult();
            if (reader!.Filled == 0) return voice?.PendingBufferCount > 0;
            voice ??= new DynamicSoundEffectInstance(reader.Rate, AudioChannels.Stereo) { Volume = Volume };
            voice.SubmitBuffer(reader.Piece, 0, reader.Filled);
            voice.Play();
            KeepTime(reader.Seconds);
            reading = Task.Run(reader.ReadPiece);
            return true;
        }

        public void Close()
        {
            isClosed = true;
            voice?.Dispose();
            reading.ContinueWith(_ => reader?.Dispose());
        }

        void KeepTime(double seconds)
        {
            var begins = Math.Max(clock.Elapsed.TotalSeconds, heardUntil);
            (late, given, heardUntil) = (begins - given, given + seconds, begins + seconds);
        }
    }
}
