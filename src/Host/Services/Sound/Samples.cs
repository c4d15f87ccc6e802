using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Platform;

/// <summary>What a clip sounds like: 16 bits a sample, the channels taking turns. Packed sound is unpacked where it is read.</summary>
/// <param name="block">Bytes that are packed together; 0 for plain sound.</param>
/// <param name="frames">Samples of each channel, as far as the data go.</param>
sealed class Samples(ReadOnlyMemory<byte> data, int channels, int rate, int block = 0, int frames = int.MaxValue)
{
    // Each channel begins a block with 4 bytes, which hold a whole sample.
    readonly int _blockFrames = (block - 4 * channels) * 2 / channels + 1;

    public int Channels => channels;
    public int Rate => rate;
    public int Frames => Math.Min(frames, block == 0 ? data.Length / (2 * channels) : data.Length / block * _blockFrames);

    /// <summary>Reads on at the beginning after the end.</summary>
    public void Read(int frame, Span<short> to)
    {
        while (to.Length > 0)
        {
            var part = to[..Math.Min(to.Length, (Frames - frame) * channels)];
            if (block == 0)
                MemoryMarshal.Cast<byte, short>(data.Span).Slice(frame * channels, part.Length).CopyTo(part);
            else
                Unpack(frame, part);
            frame = 0;
            to = to[part.Length..];
        }
    }

    void Unpack(int frame, Span<short> to)
    {
        for (var done = 0; done < to.Length;)
        {
            var (number, first) = Math.DivRem(frame + done / channels, _blockFrames);
            var count = Math.Min(_blockFrames - first, (to.Length - done) / channels);
            for (var c = 0; c < channels; c++)
                Unpack(data.Span.Slice(number * block, block), c, first, count, to[(done + c)..]);
            done += count * channels;
        }
    }

    /// <summary>Goes through a block from its beginning, as each sample needs the one before.</summary>
    void Unpack(ReadOnlySpan<byte> from, int channel, int first, int count, Span<short> to)
    {
        var sample = BinaryPrimitives.ReadInt16LittleEndian(from[(4 * channel)..]);
        var unpacked = new PackedChannel(sample, from[4 * channel + 2]);
        for (var i = 0; i < first + count; i++)
        {
            if (i > 0)
            {
                // Eight codes of one channel, in 4 bytes, then eight of the next.
                var code = i - 1;
                var two = from[4 * (channels * (1 + code / 8) + channel) + code % 8 / 2];
                sample = unpacked.Next(code % 2 == 0 ? two & 15 : two >> 4);
            }
            if (i >= first)
                to[(i - first) * channels] = sample;
        }
    }
}
