using System.IO;
using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Makes small sound files.</summary>
static class Wav
{
    public const int Rate = 44100;

    /// <summary>One channel that holds one value: not to be heard, but easy to find again in a mix.</summary>
    public static byte[] Constant(short value, int frames)
    {
        var samples = MemoryMarshal.AsBytes(Enumerable.Repeat(value, frames).ToArray().AsSpan());
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + samples.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Rate);
        writer.Write(Rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(samples.Length);
        writer.Write(samples);
        return file.ToArray();
    }
}
