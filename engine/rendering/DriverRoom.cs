using System.Runtime.InteropServices;

namespace Orlenta.Engine;

/// <summary>
/// The driver that draws without a graphics card takes a block of memory for each call. A screen that opens makes a hundred calls
/// more than the frame before, and to take so much anew costs it 10 ms. So what a full frame needs is taken bit by bit
/// beforehand, and handed over when a frame grows.
/// </summary>
sealed class DriverRoom : IDisposable
{
    // As Mesa's llvmpipe asks for it: 64 KB of data, and 16 bytes that count what is used and lead to the next block.
    const int BlockBytes = (64 << 10) + 16, PageBytes = 4 << 10;
    const int MostCalls = 240, TakenAtOnce = 8;

    // Some calls more or less are nothing unusual.
    const int Growth = 8;

    readonly bool isNeeded = GraphicsCard.IsMissing;
    readonly Stack<nint> blocks = new();
    int calls, callsBefore;

    public void BeginFrame() => (callsBefore, calls) = (calls, 0);

    public void BeginCall()
    {
        if (++calls == callsBefore + Growth) HandOver();
    }

    /// <summary>To be called between frames that leave time for it.</summary>
    public void Take()
    {
        if (!isNeeded) return;
        for (var i = 0; i < TakenAtOnce && blocks.Count + calls < MostCalls; i++)
        {
            var block = Marshal.AllocHGlobal(BlockBytes);
            // The system hands out a page only when something is written there.
            for (var page = 0; page < BlockBytes; page += PageBytes) Marshal.WriteByte(block, page, 0);
            blocks.Push(block);
        }
        while (blocks.Count > Math.Max(MostCalls - calls, 0)) Marshal.FreeHGlobal(blocks.Pop());
    }

    public void Dispose() => HandOver();

    void HandOver()
    {
        while (blocks.TryPop(out var block)) Marshal.FreeHGlobal(block);
    }
}
