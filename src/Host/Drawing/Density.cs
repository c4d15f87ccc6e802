/*
 * Takes the density from a PNG's pHYs chunk or a JPEG's JFIF header; a file with no usable entry
 * yields 0 dots, which Of raises to 1.
 */
using System.Buffers.Binary;

namespace Platform;

/// <summary>Reads how many pixels of a picture file make one unit: its dots an inch, of which 72 count as one.</summary>
static class Density
{
    const double InchesPerMetre = 39.37;

    public static int Of(ReadOnlySpan<byte> file)
    {
        var dots = file.Length > 8 && file[1..].StartsWith("PNG"u8) ? OfPng(file) : OfJpeg(file);
        // 144 dots give 2; 100 give 1.39, so 1.
        return Math.Max(1, (int)Math.Round(dots / 72));
    }

    static double OfPng(ReadOnlySpan<byte> file)
    {
        // A chunk has 12 bytes besides its data: length, type and checksum. With its 9, pHYs takes
        // 21.
        for (var at = 8L; at + 21 <= file.Length;)
        {
            var chunk = file[(int)at..];
            if (chunk[4..].StartsWith("IDAT"u8))
                break;
            if (chunk[4..].StartsWith("pHYs"u8) && chunk[16] == 1)
                return BinaryPrimitives.ReadUInt32BigEndian(chunk[8..]) / InchesPerMetre;
            at += 12L + BinaryPrimitives.ReadUInt32BigEndian(chunk);
        }
        return 0;
    }

    static double OfJpeg(ReadOnlySpan<byte> file) => file.Length > 18 && file[6..].StartsWith("JFIF"u8) && file[13] == 1
        ? BinaryPrimitives.ReadUInt16BigEndian(file[14..])
        : 0;
}
