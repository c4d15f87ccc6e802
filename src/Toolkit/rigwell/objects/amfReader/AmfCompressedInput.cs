using System.IO;

namespace rigwell.objects.amfReader;

/// <summary>Reads bytes while they are inflated, so that a file is never in memory as a whole.</summary>
public class AmfCompressedInput(Stream inflater) : ByteInput
{
    /// <summary>Some hundred times the largest skeleton: a small file can inflate to anything.</summary>
    const int MAX_SIZE = 1 << 26;

    readonly byte[] _buffer = new byte[1024];
    int _count, _position, _total;

    public override int readByte()
    {
        if (_position == _count)
            refill();
        return _buffer[_position++];
    }

    void refill()
    {
        (_position, _count) = (0, inflater.Read(_buffer));
        _total += _count;
        if (_count == 0 || _total > MAX_SIZE)
            throw new InvalidDataException(_count == 0 ? "Data end" : $"More than {MAX_SIZE} bytes of data");
    }
}
