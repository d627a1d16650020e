using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Orlenta.Tools;

/// <summary>A real window for one piece of work with its graphics device. It never waits for the screen.</summary>
sealed class TrialWindow(Action<GraphicsDevice> work) : Xna.Game
{
    public static void Open(Vector2 size, Action<GraphicsDevice> work)
    {
        NativeHeap.Tune();
        using var window = new TrialWindow(work);
        Engine.Window.Graphics(window, size).SynchronizeWithVerticalRetrace = false;
        window.Run();
    }

    protected override void Draw(Xna.GameTime time)
    {
        work(GraphicsDevice);
        Exit();
    }
}
