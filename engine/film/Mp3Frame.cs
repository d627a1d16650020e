using NLayer;

namespace Orlenta.Engine;

/// <summary>A frame of MP3 sound as the decoder wants to read it: the fields of its head, then bit by bit.</summary>
sealed class Mp3Frame(byte[] content) : IMpegFrame
{
    const int HeadBytes = 4, CheckBytes = 2;

    static readonly int[] rates = [44100, 48000, 32000];
    static readonly int[] kilobits = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];

    int bit;

    public MpegVersion Version => MpegVersion.Version1;
    public MpegLayer Layer => MpegLayer.LayerIII;
    public int SampleCount => 1152;
    public int FrameLength => content.Length;
    public bool HasCrc => (content[1] & 1) == 0;
    public int BitRateIndex => content[2] >> 4;
    public int BitRate => kilobits[BitRateIndex] * 1000;
    public int SampleRateIndex => content[2] >> 2 & 3;
    public int SampleRate => rates[SampleRateIndex];
    public MpegChannelMode ChannelMode => (MpegChannelMode)(content[3] >> 6);
    public int ChannelModeExtension => content[3] >> 4 & 3;
    public bool IsCopyrighted => (content[3] & 8) != 0;
    public bool IsCorrupted => false;

    /// <summary>It begins as every frame of the one version and layer that films have.</summary>
    public bool IsSound => content.Length > HeadBytes && content[0] == 0xFF && (content[1] & 0xFE) == 0xFA;

    public void Reset() => bit = 8 * (HasCrc ? HeadBytes + CheckBytes : HeadBytes);

    public int ReadBits(int bitCount)
    {
        if (bit + bitCount > 8 * content.Length) return -1;
        var value = 0;
        for (var end = bit + bitCount; bit < end; bit++) value = value << 1 | content[bit / 8] >> 7 - bit % 8 & 1;
        return value;
    }
}
