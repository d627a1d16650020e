using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>Something in a file of ours does not fit; the message names file and line.</summary>
public sealed class FileFault(string file, int line, string what, Exception? cause = null)
    : Exception($"{Shown(file)}({line}): {what}", cause)
{
    public FileFault(XObject where, string what, Exception? cause = null)
        : this(FileOf(where), ((IXmlLineInfo)where).LineNumber, what, cause) { }

    /// <summary>Blames whatever went wrong on the place of the file that was being read.</summary>
    public static FileFault At(XObject where, Exception cause) => cause as FileFault
        ?? new FileFault(where, (where is XAttribute given ? $"{given.Name.LocalName}: " : "") + ReasonOf(cause), cause);

    public static T Guard<T>(XObject where, Func<T> read)
    {
        try { return read(); }
        catch (Exception fault) { throw At(where, fault); }
    }

    public static void Guard(XObject where, Action read) => Guard(where, () =>
    {
        read();
        return true;
    });

    static string ReasonOf(Exception fault) => fault switch
    {
        // What fails while a class is made comes wrapped up.
        TargetInvocationException or TypeInitializationException => ReasonOf(fault.InnerException!),
        // Such a mistake is the code's, and only the stack trace says where.
        KeyNotFoundException or IndexOutOfRangeException or ArgumentOutOfRangeException or NullReferenceException
            or InvalidCastException => $"{fault}",
        _ => fault.Message,
    };

    static string FileOf(XObject where) => where.BaseUri == "" ? "" : new Uri(where.BaseUri).LocalPath;

    // What lies beside the program is known by its place there.
    static string Shown(string file) => !file.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal) ? file
        : file[AppContext.BaseDirectory.Length..].Replace('\\', '/');
}
