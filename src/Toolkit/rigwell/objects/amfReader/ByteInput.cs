using System.Buffers.Binary;

namespace rigwell.objects.amfReader;

/// <summary>Bytes that are read one after another.</summary>
public abstract class ByteInput
{
    /// <summary>Whether numbers have their high byte first.</summary>
    public bool bigEndian;

    /// <summary>From 0 to 255. Throws at the end of the data.</summary>
    public abstract int readByte();

    public double readDouble()
    {
        Span<byte> bytes = stackalloc byte[8];
        foreach (ref var b in bytes)
            b = (byte)readByte();
        return bigEndian ? BinaryPrimitives.ReadDoubleBigEndian(bytes) : BinaryPrimitives.ReadDoubleLittleEndian(bytes);
    }
}
