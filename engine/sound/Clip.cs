using NVorbis;

namespace Orlenta.Engine;

/// <summary>A sound file. Only its length is read here; a speaker reads the rest.</summary>
public sealed class Clip
{
    readonly Lazy<float> length;

    internal Clip(string path, string file)
    {
        (Path, File) = (path, file);
        length = new(() =>
        {
            using var reader = new VorbisReader(file);
            return (float)reader.TotalTime.TotalSeconds;
        });
    }

    /// <summary>Its path in the resources or its pack, spelled as its file is.</summary>
    public string Path { get; }

    public string File { get; }
    public string Name => System.IO.Path.GetFileNameWithoutExtension(File);
    public float Length => length.Value;

    /// <summary>A clip of the resources that must exist.</summary>
    public static Clip FromText(string path) =>
        World.Current.Resources.Clip(path) ?? throw new FileNotFoundException($"there is no sound \"{path}\"");

    public override string ToString() => Path;
}
