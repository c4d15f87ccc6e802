using System.IO;

namespace pellatrove.quorlin;

/// <summary>The checksum of files in zip archives.</summary>
static class Crc32
{
    const uint POLYNOMIAL = 0xEDB88320;

    static readonly uint[] TABLE = [.. Enumerable.Range(0, 256).Select(static value => step((uint)value, 8))];

    public static uint of(MemoryStream content)
    {
        var sum = uint.MaxValue;
        foreach (var value in content.GetBuffer().AsSpan(0, (int)content.Length)) sum = TABLE[(byte)(sum ^ value)] ^ sum >> 8;
        return ~sum;
    }

    static uint step(uint value, int bits) => bits == 0 ? value : step((value & 1) == 0 ? value >> 1 : value >> 1 ^ POLYNOMIAL, bits - 1);
}
