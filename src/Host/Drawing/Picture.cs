using System;

namespace Platform;

/// <summary>A picture that paints can show. Its pixels live with the drawing device; without one only its size is kept.</summary>
public sealed class Picture
{
    /// <summary>Whether <see cref="FromDxt5"/> can be used on this computer.</summary>
    public static bool Dxt5Works => throw new NotImplementedException();

    /// <summary>Empty for pictures made at run time.</summary>
    public string Name { get; set; } = "";

    public int Width { get; }
    public int Height { get; }
    public bool Removed { get; private set; }

    /// <param name="rowsFromBottom">Straight alpha, the bottom row first.</param>
    public static Picture FromPixels(int width, int height, ReadOnlySpan<Rgba8> rowsFromBottom) => throw new NotImplementedException();

    /// <summary>Decodes a PNG or JPEG. When that fails, the picture is a small placeholder and a warning is logged.</summary>
    public static bool TryDecode(ReadOnlySpan<byte> file, out Picture picture) => throw new NotImplementedException();

    /// <summary>Takes compressed blocks; <paramref name="blocks"/> may be longer than the picture needs.</summary>
    public static Picture FromDxt5(int width, int height, ReadOnlySpan<byte> blocks) => throw new NotImplementedException();

    /// <summary>An empty picture with one channel, for glyphs that are put into it one by one.</summary>
    public static Picture ForGlyphs(int width, int height) => throw new NotImplementedException();

    /// <summary>Writes a part of a picture made by <see cref="ForGlyphs"/>.</summary>
    /// <param name="x">From the left.</param>
    /// <param name="y">From the bottom.</param>
    public void PutGlyph(int x, int y, int width, int height, ReadOnlySpan<byte> rowsFromBottom) => throw new NotImplementedException();

    public byte[] ToJpeg(int quality) => throw new NotImplementedException();

    public byte[] ToPng() => throw new NotImplementedException();

    public void Remove() => throw new NotImplementedException();
}
