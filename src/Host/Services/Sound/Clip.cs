using System;
using System.Buffers.Binary;

namespace Platform;

/// <summary>A sound in memory, 16 bits a sample.</summary>
public sealed class Clip : IClip
{
    const int Plain = 1, Extensible = 0xFFFE;

    double _started = double.NegativeInfinity;
    int _repeats;

    Clip(int channels, int rate, ReadOnlyMemory<byte> samples)
    {
        (Channels, Rate, Samples) = (channels, rate, samples);
        Seconds = samples.Length / (2f * channels * rate);
    }

    public float Seconds { get; }
    internal int Channels { get; }
    internal int Rate { get; }

    /// <summary>Empty once the clip is disposed of; what plays already goes on to its end.</summary>
    internal ReadOnlyMemory<byte> Samples { get; private set; }

    /// <summary>Reads a WAV file. Any other content gives null and a warning.</summary>
    public static Clip? Read(byte[] wav)
    {
        var file = wav.AsSpan();
        var (channels, rate) = (0, 0);
        for (var at = 12; IsWav(file) && at + 8 <= file.Length;)
        {
            var name = file.Slice(at, 4);
            var size = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]), file.Length - at - 8);
            var chunk = file.Slice(at + 8, size);
            if (name.SequenceEqual("fmt "u8) && size >= 16)
                (channels, rate) = ReadFormat(chunk);
            else if (name.SequenceEqual("data"u8) && channels > 0 && rate > 0)
                return new Clip(channels, rate, wav.AsMemory(at + 8, size - size % (2 * channels)));
            at += 8 + size + size % 2;
        }
        Host.Log.Write(LogKind.Warning, "A sound is no WAV file with 16 bits a sample and stays silent");
        return null;
    }

    /// <summary>
    /// How loud the clip is when it starts now. What starts again within a quarter of a second is one event, to which each
    /// repeat adds less.
    /// </summary>
    internal float NextShare()
    {
        _repeats = Clock.SinceStart - _started < 0.25 ? _repeats + 1 : 0;
        _started = Clock.SinceStart;
        return MathF.Max(0.15f, MathF.Pow(0.6f, _repeats));
    }

    public void Dispose() => Samples = default;

    static bool IsWav(ReadOnlySpan<byte> file) => file.Length >= 12 && file.StartsWith("RIFF"u8) && file[8..].StartsWith("WAVE"u8);

    static (int Channels, int Rate) ReadFormat(ReadOnlySpan<byte> chunk)
    {
        var coding = BinaryPrimitives.ReadUInt16LittleEndian(chunk);
        var bits = BinaryPrimitives.ReadUInt16LittleEndian(chunk[14..]);
        return coding is Plain or Extensible && bits == 16
            ? (BinaryPrimitives.ReadUInt16LittleEndian(chunk[2..]), BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]))
            : (0, 0);
    }
}
