/*
 * Talks to an X server over its Unix socket and fakes pointer events with the XTEST extension. The
 * constructor has to finish the handshake and ask for the extension's request code before Send can
 * work, since that code opens each faked event. Drag builds a gesture out of such events, and
 * Press is a drag that stays in place.
 */
using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;

namespace Orlenta.Tests;

/// <summary>Moves the mouse of a <see cref="VirtualScreen"/>, by the server's own test protocol.</summary>
sealed class VirtualMouse : IDisposable
{
    const byte QueryExtension = 98, FakeInput = 2;
    const byte ButtonDown = 4, ButtonUp = 5, Moved = 6;

    // Long enough for a slow machine to draw a frame, so that the game sees each step.
    static readonly TimeSpan step = TimeSpan.FromMilliseconds(100);

    readonly Socket server = new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
    readonly byte testProtocol;

    public VirtualMouse(string display)
    {
        server.Connect(new UnixDomainSocketEndPoint($"/tmp/.X11-unix/X{display.TrimStart(':')}"));
        // The letter l announces little-endian numbers, 11 is the major protocol version, and the
        // zero lengths say that no authorization follows.
        server.Send([(byte)'l', 0, 11, 0, 0, 0, 0, 0, 0, 0, 0, 0]);
        var welcome = Receive(8);
        // The rest of the welcome, counted in units of four bytes, must be taken off the stream,
        // or it would be read as the next answer.
        Receive(4 * BinaryPrimitives.ReadUInt16LittleEndian(welcome.AsSpan(6)));

        // Lengths are in units of four bytes: 8 for the head, 5 for the name and 3 to fill up make
        // 16, hence the 4.
        server.Send([QueryExtension, 0, 4, 0, 5, 0, 0, 0, .. Encoding.ASCII.GetBytes("XTEST"), 0, 0, 0]);
        testProtocol = Receive(32)[9];
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Send(Moved, from);
        Send(ButtonDown, from);
        for (var part = 1; part <= 4; part++) Send(Moved, Vector2.Lerp(from, to, part / 4f));
        Send(ButtonUp, to);
    }

    public void Press(Vector2 place) => Drag(place, place);

    public void Dispose() => server.Dispose();

    void Send(byte kind, Vector2 place)
    {
        var request = new byte[36];
        (request[0], request[1], request[2], request[4]) = (testProtocol, FakeInput, 9, kind);
        // Names the first button. For a motion the byte stays 0, which makes the coordinates
        // absolute.
        if (kind != Moved) request[5] = 1;
        BinaryPrimitives.WriteInt16LittleEndian(request.AsSpan(24), (short)place.X);
        BinaryPrimitives.WriteInt16LittleEndian(request.AsSpan(26), (short)place.Y);
        server.Send(request);
        Thread.Sleep(step);
    }

    byte[] Receive(int length)
    {
        var answer = new byte[length];
        for (var got = 0; got < length;) got += server.Receive(answer.AsSpan(got));
        return answer;
    }
}
