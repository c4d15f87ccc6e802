using System.IO;
using Platform;

namespace ContentBuild.Sound;

/// <summary>Writes WAV files with 4 bits a sample, for what is long.</summary>
static class PackedWav
{
    /// <summary>Bytes of each channel in a block, which is the smallest piece that can be unpacked.</summary>
    const int Block = 1024;
    const int BlockFrames = (Block - 4) * 2 + 1;

    /// <param name="samples">The channels taking turns.</param>
    public static byte[] Write(ReadOnlySpan<short> samples, int channels, int rate)
    {
        var frames = samples.Length / channels;
        var blocks = (frames + BlockFrames - 1) / BlockFrames;
        var data = new byte[blocks * Block * channels];
        for (var c = 0; c < channels; c++)
            Pack(samples, channels, c, data);

        var file = new MemoryStream(60 + data.Length);
        var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(52 + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(20);
        writer.Write((short)0x11);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write((int)((long)rate * Block * channels / BlockFrames));
        writer.Write((short)(Block * channels));
        writer.Write((short)4);
        writer.Write((short)2);
        writer.Write((short)BlockFrames);
        writer.Write("fact"u8);
        writer.Write(4);
        writer.Write(frames);
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        return file.GetBuffer();
    }

    static void Pack(ReadOnlySpan<short> samples, int channels, int channel, Span<byte> data)
    {
        var (state, error) = (new PackedChannel(), 0);
        for (var block = 0; block < data.Length / channels / Block; block++)
        {
            var to = data.Slice(block * Block * channels, Block * channels);
            var first = At(samples, block * BlockFrames);
            state = new PackedChannel(first, state.Step);
            BitConverter.TryWriteBytes(to[(4 * channel)..], first);
            to[4 * channel + 2] = (byte)state.Step;
            for (var i = 0; i < BlockFrames - 1; i++)
            {
                int wanted = At(samples, block * BlockFrames + i + 1);
                // Half an error is made good by the next sample, which moves its noise up to where it's hardly heard.
                var code = state.CodeFor(wanted + error / 2);
                error = wanted - state.Next(code);
                to[4 * (channels * (1 + i / 8) + channel) + i % 8 / 2] |= (byte)(i % 2 == 0 ? code : code << 4);
            }
        }

        // The last block repeats the last sample.
        short At(ReadOnlySpan<short> samples, int frame) => samples[Math.Min(frame * channels + channel, samples.Length - channels + channel)];
    }
}
