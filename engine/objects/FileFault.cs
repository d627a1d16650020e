using System.Xml;
using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>Something in a file of ours does not fit; the message names file and line.</summary>
public sealed class FileFault(string file, int line, string what, Exception? cause = null)
    : Exception($"{file}({line}): {what}", cause)
{
    public FileFault(string file, XObject where, string what, Exception? cause = null)
        : this(file, ((IXmlLineInfo)where).LineNumber, what, cause) { }

    /// <summary>Whatever goes wrong while reading is blamed on that place of the file.</summary>
    public static T Guard<T>(string file, XObject where, Func<T> read)
    {
        try { return read(); }
        catch (Exception fault) when (fault is not FileFault) { throw new FileFault(file, where, fault.Message, fault); }
    }

    public static void Guard(string file, XObject where, Action read) => Guard(file, where, () =>
    {
        read();
        return true;
    });
}
