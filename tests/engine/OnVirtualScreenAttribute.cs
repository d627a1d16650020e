namespace Orlenta.Tests;

/// <summary>For a test that starts the real program in a window.</summary>
sealed class OnVirtualScreenAttribute : FactAttribute
{
    public OnVirtualScreenAttribute() => Skip = File.Exists(VirtualScreen.Server) ? null : "There is no Xvfb here.";
}
