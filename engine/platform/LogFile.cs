namespace Orlenta.Engine;

/// <summary>The newest lines of a log, of this run and earlier ones. Where it can't be written, the game goes on without.</summary>
public sealed class LogFile(string path)
{
    const int Longest = 32 * 1024;

    readonly Lock turn = new();

    public void Add(string text)
    {
        lock (turn)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                text = text[..Math.Min(text.Length, Longest)];
                if (new FileInfo(path) is { Exists: true } file && file.Length + text.Length > Longest)
                    file.MoveTo(path + ".before", overwrite: true);
                File.AppendAllText(path, $"{DateTime.Now:s} {text}\n");
            }
            catch (Exception refusal) when (Disk.IsRefusal(refusal)) { }
        }
    }
}
