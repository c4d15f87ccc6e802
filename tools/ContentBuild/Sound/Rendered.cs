using System.IO;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace ContentBuild.Sound;

/// <summary>A finished sound: samples of 16 bits, the channels taking turns.</summary>
sealed record Rendered(string Id, int Channels, short[] Samples)
{
    public int Frames => Samples.Length / Channels;
    public string Hash => Convert.ToHexStringLower(SHA256.HashData(Bytes));

    // WAV wants the low byte first, as all machines that build content have it.
    ReadOnlySpan<byte> Bytes => MemoryMarshal.AsBytes(Samples.AsSpan());

    public byte[] ToPackedWav() => PackedWav.Write(Samples, Channels, Voice.Rate);

    public byte[] ToWav()
    {
        var file = new MemoryStream(44 + Bytes.Length);
        var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + Bytes.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)Channels);
        writer.Write(Voice.Rate);
        writer.Write(Voice.Rate * Channels * 2);
        writer.Write((short)(Channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(Bytes.Length);
        writer.Write(Bytes);
        return file.GetBuffer();
    }
}
