using System.IO;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>What the readers of all key frames have in common.</summary>
public abstract class FrameReader<T>(AmfReader reader) : RecordReader<T>(reader)
{
    protected readonly TransformReader _transforms = new(reader);

    /// <summary>Files count frames, records thousandths of them until the frame rate is known.</summary>
    protected int readDuration() => toThousandths(_reader.readIntNumber());

    public static int toThousandths(int frames) => frames is >= 0 and <= int.MaxValue / 1000
        ? frames * 1000
        : throw new InvalidDataException($"A duration of {frames} frames");
}
