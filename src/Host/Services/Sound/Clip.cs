using System.Buffers.Binary;

namespace Platform;

/// <summary>A sound in memory, as its file holds it.</summary>
public sealed class Clip : IClip
{
    const int Plain = 1, Packed = 0x11, Extensible = 0xFFFE;

    double _started = double.NegativeInfinity;
    int _repeats;

    Clip(Samples samples) => (Samples, Seconds) = (samples, (float)samples.Frames / samples.Rate);

    public float Seconds { get; }

    /// <summary>None once the clip is disposed of; what plays already goes on to its end.</summary>
    internal Samples? Samples { get; private set; }

    /// <summary>Reads a WAV file, plain or packed. Any other content gives null and a warning.</summary>
    public static Clip? Read(byte[] wav)
    {
        var file = wav.AsSpan();
        var (format, frames) = (default(Format), int.MaxValue);
        for (var at = 12; IsWav(file) && at + 8 <= file.Length;)
        {
            var name = file.Slice(at, 4);
            var size = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]), file.Length - at - 8);
            var chunk = file.Slice(at + 8, size);
            if (name.SequenceEqual("fmt "u8) && size >= 16)
                format = ReadFormat(chunk);
            else if (name.SequenceEqual("fact"u8) && size >= 4)
                frames = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(chunk), int.MaxValue);
            else if (name.SequenceEqual("data"u8) && format is { Channels: > 0, Rate: > 0 })
                return new Clip(new Samples(wav.AsMemory(at + 8, size), format.Channels, format.Rate, format.Block, format.Block > 0 ? frames : int.MaxValue));
            at += 8 + size + size % 2;
        }
        Host.Log.Write(LogKind.Warning, "A sound is no WAV file with 16 or packed 4 bits a sample and stays silent");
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

    public void Dispose() => Samples = null;

    static bool IsWav(ReadOnlySpan<byte> file) => file.Length >= 12 && file.StartsWith("RIFF"u8) && file[8..].StartsWith("WAVE"u8);

    static Format ReadFormat(ReadOnlySpan<byte> chunk)
    {
        var (channels, rate) = (BinaryPrimitives.ReadUInt16LittleEndian(chunk[2..]), BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]));
        var (block, bits) = (BinaryPrimitives.ReadUInt16LittleEndian(chunk[12..]), BinaryPrimitives.ReadUInt16LittleEndian(chunk[14..]));
        return (BinaryPrimitives.ReadUInt16LittleEndian(chunk), bits) switch
        {
            (Plain or Extensible, 16) => new(channels, rate, 0),
            (Packed, 4) when block >= 8 * channels && block % (4 * channels) == 0 => new(channels, rate, block),
            _ => default,
        };
    }

    /// <param name="Block">Bytes of packed sound that belong together.</param>
    readonly record struct Format(int Channels, int Rate, int Block);
}
