namespace Orlenta.Engine;

/// <summary>A sound file. Only its length is read here; a speaker reads the rest.</summary>
public sealed class Clip
{
    readonly Lazy<float> length;
    readonly Func<ISoundReader> open;

    internal Clip(string path, string file, Func<ISoundReader>? open = null)
    {
        (Path, File, this.open) = (path, file, open ?? (() => Disk.Read(() => new VorbisSound(file))));
        length = new(ReadLength);
    }

    /// <summary>Its path in the resources or its pack, spelled as its file is.</summary>
    public string Path { get; }

    public string File { get; }
    public string Name => System.IO.Path.GetFileNameWithoutExtension(File);

    /// <summary>In seconds; none for a damaged or missing file, which is left out.</summary>
    public float Length => length.Value;

    /// <summary>A clip of the resources. One that is missing is a mistake, but nothing to stop a child's game for.</summary>
    public static Clip FromText(string path)
    {
        if (World.Current.Resources.Clip(path) is { } clip) return clip;
        World.Current.FaultOfMissing("sound", path, ".ogg");
        return new Clip(path, path, static () => throw new FileNotFoundException("there is no such file"));
    }

    /// <summary>One that is named while playing. It may still have to come with its pack; if no pack has it, that is a fault.</summary>
    public static Clip? OfPack(string path) =>
        World.Current.Resources.Clip(path) ?? World.Current.Awaited<Clip>(path, "sound", ".ogg");

    public override string ToString() => Path;

    internal ISoundReader Open() => open();

    float ReadLength()
    {
        try
        {
            using var reader = Open();
            return (float)((double)reader.Length / reader.Rate);
        }
        catch (Exception fault)
        {
            Log.Error($"the sound \"{Path}\" is left out: {fault.Message}");
            return 0;
        }
    }
}
