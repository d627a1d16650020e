namespace Orlenta.Engine;

public static class Links
{
    /// <summary>The address if it is one of the web; any other kind could start a program.</summary>
    public static Uri? Web(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "http" or "https" ? link : null;
}
