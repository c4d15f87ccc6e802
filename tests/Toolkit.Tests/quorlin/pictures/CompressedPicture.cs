namespace Toolkit.Tests.quorlin.pictures;

/// <summary>A container with a compressed picture of eight by eight pixels.</summary>
static class CompressedPicture
{
    // Alphas 255 and 0 or 0 and 255, their indices, two colours, their indices.
    static readonly byte[] _blocks =
    [
        // Red over blue, opaque.
        255, 0, 0, 0, 0, 0, 0, 0, 0x00, 0xF8, 0x1F, 0x00, 0x00, 0x00, 0x55, 0x55,
        // Green fading out to the right: indices 0, 3, 5 and 1 in every row.
        255, 0, 0x58, 0x83, 0x35, 0x58, 0x83, 0x35, 0xE0, 0x07, 0xE0, 0x07, 0, 0, 0, 0,
        // Yellow, then its mixtures with black.
        255, 0, 0, 0, 0, 0, 0, 0, 0xE0, 0xFF, 0x00, 0x00, 0x78, 0x78, 0x78, 0x78,
        // White with a hole: indices 7 and 6.
        0, 255, 0xFF, 0x7F, 0xFB, 0xB7, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0, 0, 0, 0,
    ];

    /// <param name="format">5 for compressed blocks with alpha.</param>
    public static byte[] make(byte format = 5) =>
        [.. "ATF"u8, 0, 0, 0, 0xFF, 3, 0, 0, 0, 0, format, 3, 3, 1, 0, 0, 0, (byte)_blocks.Length, .. _blocks];
}
