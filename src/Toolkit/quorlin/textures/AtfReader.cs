using vantex.errors;

namespace quorlin.textures;

/// <summary>Reads the container in which compressed pictures are shipped.</summary>
/// <remarks>Only its first block counts: the picture in full size.</remarks>
public class AtfReader(byte[] data, int offset)
{
    public const int RGB888 = 0;
    public const int RGBA8888 = 1;
    public const int COMPRESSED = 2;
    public const int RAW_COMPRESSED = 3;
    public const int COMPRESSED_ALPHA = 4;
    public const int RAW_COMPRESSED_ALPHA = 5;

    /// <summary>Bytes for four by four pixels.</summary>
    public const int BLOCK_SIZE = 16;

    const int NEW_LAYOUT = 0xFF;

    public int width, height, format, version, mipCount;

    /// <summary>The first byte after the header.</summary>
    public int dataOffset;

    public void readHeader()
    {
        if (!data.AsSpan(offset).StartsWith("ATF"u8))
            throw new ArgumentError("ATF signature not found", "");
        var isNew = at(6) == NEW_LAYOUT;
        version = isNew ? at(7) : 0;
        var header = isNew ? 12 : 6;
        format = at(header) & 0x7F;
        width = 1 << Math.Min(at(header + 1) & 31, 30);
        height = 1 << Math.Min(at(header + 2) & 31, 30);
        mipCount = at(header + 3);
        dataOffset = offset + header + 4;
    }

    /// <summary>Where the picture's compressed blocks lie; none if there are none.</summary>
    public AtfOffsetData? getDxtOffset()
    {
        if (mipCount < 1)
            return null;
        var lengthSize = version == 0 ? 3 : 4;
        var start = dataOffset + lengthSize;
        if (start > data.Length)
            throw tooLong();
        var length = 0L;
        foreach (var part in data.AsSpan(dataOffset, lengthSize))
            length = length << 8 | part;
        if (start + length > data.Length)
            throw tooLong();
        return length == 0 ? null : new AtfOffsetData(start, (int)length);
    }

    /// <summary>The picture's compressed blocks, in their place in the container; empty if there are none.</summary>
    public ReadOnlySpan<byte> getDxtBytes()
    {
        if (getDxtOffset() is not { } block)
            return default;
        if (block.length < ((long)width + 3) / 4 * (((long)height + 3) / 4) * BLOCK_SIZE)
            throw new ArgumentError($"ATF data too short for a picture of {width} by {height}", "");
        return data.AsSpan(block.offset, block.length);
    }

    byte at(int index) => data[offset + index];

    static ArgumentError tooLong() => new("Block length exceeds ATF file length", "");
}
