using System.Buffers.Binary;
using System.Text;

namespace Orlenta.Engine;

/// <summary>An MP4 file is made of boxes: a length, a name of four letters, and a content that may be boxes again.</summary>
readonly record struct Mp4Box(ReadOnlyMemory<byte> Content)
{
    const int HeadBytes = 8;

    /// <summary>The box that tells where in the file everything lies. Only this one is read.</summary>
    public static Mp4Box IndexOf(FileStream file)
    {
        var head = new byte[HeadBytes];
        while (true)
        {
            file.ReadExactly(head);
            var (length, name) = Head(head);
            if (length > file.Length - file.Position) throw new InvalidDataException("The file is cut short.");
            if (name == "moov")
            {
                var content = new byte[length];
                file.ReadExactly(content);
                return new(content);
            }
            file.Position += length;
        }
    }

    /// <summary>The first box of that name in this one, or at the end of a path of names.</summary>
    public Mp4Box this[params ReadOnlySpan<string> path]
    {
        get
        {
            var box = this;
            foreach (var name in path) box = box.All(name).First();
            return box;
        }
    }

    public IEnumerable<Mp4Box> All(string name)
    {
        for (var at = 0; at + HeadBytes <= Content.Length;)
        {
            var (length, found) = Head(Content.Span[at..]);
            if (found == name) yield return new(Content.Slice(at + HeadBytes, length));
            at += HeadBytes + length;
        }
    }

    /// <summary>The content without its first bytes.</summary>
    public Mp4Box From(int at) => new(Content[at..]);

    public int Number(int at) => checked((int)BinaryPrimitives.ReadUInt32BigEndian(Content.Span[at..]));

    /// <summary>The rows of a table: some numbers each, after a count.</summary>
    public int[][] Rows(int countAt, int numbers)
    {
        var box = this;
        var count = Number(countAt);
        if (count > Content.Length / numbers / sizeof(int)) throw new InvalidDataException("A table is cut short.");
        return [.. Enumerable.Range(0, count).Select(row =>
            Enumerable.Range(row * numbers, numbers).Select(at => box.Number(countAt + sizeof(int) * (at + 1))).ToArray())];
    }

    static (int Length, string Name) Head(ReadOnlySpan<byte> head)
    {
        var length = BinaryPrimitives.ReadUInt32BigEndian(head);
        if (length is < HeadBytes or > int.MaxValue) throw new InvalidDataException("A box has no sensible length.");
        return ((int)length - HeadBytes, Encoding.Latin1.GetString(head.Slice(sizeof(int), 4)));
    }
}
