using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// The threads that paint. They step back for those that draw the frames. Whoever waits for a picture that nobody has begun
/// yet paints it himself, so that a small one never waits behind the landscape of the next screen.
/// </summary>
sealed class Painters : TaskScheduler
{
    const int Nicer = 5;

    readonly BlockingCollection<Task> waiting = [];
    readonly ManualResetEventSlim mayBegin = new(true);

    Painters()
    {
        // The other half draws.
        for (var i = Math.Max(1, Environment.ProcessorCount / 2); i > 0; i--)
            new Thread(Work) { IsBackground = true, Name = "painter", Priority = ThreadPriority.BelowNormal }.Start();
    }

    public static Painters All { get; } = new();

    /// <summary>They finish what they have begun, and begin nothing more: the processor is needed to draw a frame.</summary>
    public void Pause() => mayBegin.Reset();

    /// <summary>The frame is shown, or has to wait for a picture itself.</summary>
    public void GoOn() => mayBegin.Set();

    protected override void QueueTask(Task task) => waiting.Add(task);

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => waiting;

    void Work()
    {
        // There a thread's priority means nothing. Zero stands for this process, and for this thread.
        if (OperatingSystem.IsLinux()) SetNiceness(0, 0, Nicer);
        foreach (var task in waiting.GetConsumingEnumerable())
        {
            mayBegin.Wait();
            TryExecuteTask(task);
        }
    }

    [DllImport("libc", EntryPoint = "setpriority")]
    static extern int SetNiceness(int kind, int who, int niceness);
}
