using System.Runtime.CompilerServices;

namespace Orlenta.Tests;

/// <summary>The project as it is written, for tests that read it.</summary>
static class SourceCode
{
    public static string Project { get; } = Path.GetFullPath("..", Path.GetDirectoryName(ThisFile())!);
    public static string Game { get; } = Path.Combine(Project, "game");

    static string ThisFile([CallerFilePath] string path = "") => path;
}
