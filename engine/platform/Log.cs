namespace Orlenta.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>Lines for whoever looks into a fault. They go to the error stream, warnings and errors also to a file.</summary>
public static class Log
{
    /// <summary>The environment variable that names the lowest level to write.</summary>
    public const string LevelVariable = "ORLENTA_LOG";

    public static LogLevel Lowest { get; set; } =
        Enum.TryParse<LogLevel>(Environment.GetEnvironmentVariable(LevelVariable), true, out var level)
            ? level
            : LogLevel.Warning;

    /// <summary>Only the real program has one: a family never sees the error stream.</summary>
    public static LogFile? File { get; set; }

    /// <summary>Hears each warning and error, in the flow of execution that wrote it.</summary>
    public static event Action<string>? Complained;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    static void Write(LogLevel level, string text)
    {
        if (level >= Lowest) Console.Error.WriteLine($"{level}: {text}");
        if (level == LogLevel.Info) return;
        File?.Add($"{level}: {text}");
        Complained?.Invoke(text);
    }
}
