namespace Orlenta.Engine;

/// <summary>
/// Fetches an https address into the data folder, for a routine to yield. The file appears only when it is whole. It may take any
/// time, but neither stay silent for long nor bring more than expected.
/// </summary>
public sealed class Download : IAwaited
{
    const int BufferBytes = 64 * 1024;
    const long Megabyte = 1024 * 1024;

    readonly CancellationTokenSource stop = new();
    readonly TimeSpan patience;
    readonly long mostBytes;
    readonly Task<bool> transfer;

    /// <param name="patience">How long the server may send nothing.</param>
    public Download(World world, string address, string file, long mostMegabytes, TimeSpan patience)
    {
        this.patience = patience;
        // Whatever comes, what children have reached still finds room on the disk.
        mostBytes = Math.Min(mostMegabytes, world.Platform.FreeMegabytes / 2) * Megabyte;
        transfer = Transfer(world, Links.Web(address), file);
    }

    public bool IsDone => transfer.IsCompleted;
    public bool Succeeded => transfer is { IsCompletedSuccessfully: true, Result: true };

    /// <summary>From 0 to 1; it stays 0 when the server doesn't tell the length.</summary>
    public float Progress { get; private set; }

    public void Stop() => stop.Cancel();

    // It goes on in the background, so it keeps to the disk and leaves the world alone.
    async Task<bool> Transfer(World world, Uri? address, string file)
    {
        if (address?.Scheme != Uri.UriSchemeHttps || world.Files.Location == null) return false;
        var (whole, unfinished) = (world.Files.PathOf(file), world.Files.PathOf(file + ".new"));
        try
        {
            stop.CancelAfter(patience);
            var (content, length) = await world.Platform.Fetch(address, stop.Token).ConfigureAwait(false);
            using (content) await Task.Run(() => Store(content, length, unfinished)).ConfigureAwait(false);
            Disk.Insist(() => File.Move(unfinished, whole, overwrite: true));
            return true;
        }
        catch (Exception fault)
            when (fault is HttpRequestException or IOException or UnauthorizedAccessException or OperationCanceledException)
        {
            Log.Warning($"{address} did not arrive: {fault.Message}");
            Disk.Try(() => File.Delete(unfinished));
            return false;
        }
    }

    async Task Store(Stream content, long? length, string file)
    {
        using var stored = File.Create(file);
        var buffer = new byte[BufferBytes];
        for (int count; (count = await content.ReadAsync(buffer, stop.Token)) > 0;)
        {
            stop.CancelAfter(patience);
            if (Math.Max(stored.Position + count, length ?? 0) > mostBytes) throw new IOException("It is too large.");
            stored.Write(buffer, 0, count);
            Progress = (float)stored.Position / length ?? 0;
        }
        if (stored.Position < length) throw new IOException("The connection ended early.");
        stored.Flush(flushToDisk: true);
    }
}
