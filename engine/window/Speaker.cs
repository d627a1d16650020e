using System.Diagnostics;
using Microsoft.Xna.Framework.Audio;

namespace Orlenta.Engine;

/// <summary>Plays on the system's sound card. Clips are decoded on other threads, a little ahead of what is heard.</summary>
/// <param name="openCard">False when there is none. Like the other question it may take a while, or never return.</param>
/// <param name="isCardRight">False when the open one is gone, or the system uses another.</param>
sealed class Speaker(Func<bool> openCard, Func<bool> isCardRight) : ISpeaker, IDisposable
{
    // Enough to outlast any frame that is late.
    const int PiecesAhead = 4;

    const float SecondsBetweenQuestions = 1;

    // Who owes an answer for so long plays nothing either. What piled up would be heard all at once when it goes on.
    const float LongestAnswer = 2;

    readonly List<Playback> playing = [];

    // Whether there is a card that is right. The answer takes longer than a frame may.
    Task<bool> question = Ask(openCard);
    float sinceQuestion;

    public Speaker() : this(SoundCard.TryOpen, SoundCard.IsStillRight) { }

    public bool IsReady { get; private set; }

    public IPlayback Play(Clip clip, Clip? then, float from, float volume)
    {
        playing.Add(new Playback(clip, then, from) { Volume = volume });
        return playing[^1];
    }

    public void Step(float seconds)
    {
        FollowCard(seconds);
        if (!IsReady) CloseAll();
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var playback = playing[i];
            try
            {
                if (playback.GoesOn()) continue;
            }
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
        CloseAll();
    }

    // A fault is the last answer: all stays as it is.
    static Task<bool> Ask(Func<bool> question) => Task.Run(() =>
    {
        try { return question(); }
        catch (Exception fault)
        {
            Log.Warning($"the sound card can't be asked: {fault.Message}");
            throw;
        }
    });

    void FollowCard(float seconds)
    {
        sinceQuestion += seconds;
        if (!question.IsCompleted && sinceQuestion > LongestAnswer) IsReady = false;
        if (!question.IsCompletedSuccessfully) return;
        var isLost = IsReady && !question.Result;
        IsReady = question.Result;
        if (!isLost && sinceQuestion < SecondsBetweenQuestions) return;
        question = Ask(IsReady ? isCardRight : openCard);
        sinceQuestion = 0;
    }

    void CloseAll()
    {
        playing.ForEach(playback => playback.Close());
        playing.Clear();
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
