using Microsoft.Xna.Framework.Graphics;

namespace Orlenta.Engine;

static class GraphicsCard
{
    /// <summary>Then the driver draws on the processor, with as many threads as that has. Only a window's own thread may ask.</summary>
    public static bool IsMissing =>
        GraphicsAdapter.DefaultAdapter.Description.StartsWith("llvmpipe", StringComparison.Ordinal);
}
