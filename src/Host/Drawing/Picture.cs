using System.Runtime.InteropServices;
using SkiaSharp;

namespace Platform;

/// <summary>A picture that paints can show. Its pixels live with the drawing device; without one only its size is kept.</summary>
public sealed class Picture
{
    /// <summary>Older graphics cards take no more, and a damaged file may claim any size.</summary>
    const int MaxSide = 8192;

    readonly IDrawDevice _device = Renderer.Device;
    readonly PictureFormat _format;
    readonly (int Width, int Height) _pixels;

    Picture(int width, int height, PictureFormat format, uint id, int pixelsPerUnit = 1)
    {
        (_pixels, _format, Id) = ((width, height), format, id);
        (Width, Height) = (width / pixelsPerUnit, height / pixelsPerUnit);
    }

    Picture(int width, int height, PictureFormat format, ReadOnlySpan<byte> data)
        : this(width, height, format, Renderer.Device.MakePicture(width, height, format, data)) { }

    /// <summary>Whether <see cref="FromDxt5"/> can be used on this computer.</summary>
    public static bool Dxt5Works => Renderer.Device.Dxt5Works;

    /// <summary>Empty for pictures made at run time.</summary>
    public string Name { get; set; } = "";

    /// <summary>In units of the design. A sharp picture has several pixels in each, as its file says.</summary>
    public int Width { get; }
    public int Height { get; }
    public bool Removed { get; private set; }

    internal uint Id { get; }
    internal bool IsStraight => _format == PictureFormat.Dxt5;

    /// <summary>As photographs and pictures of the scene are. Others may be, without saying so.</summary>
    internal bool IsOpaque { get; set; }

    /// <summary>A drawing device that ends takes its pictures with it.</summary>
    internal bool HasPixels => Id != 0 && !Removed && _device == Renderer.Device;

    /// <param name="rowsFromBottom">Straight alpha, the bottom row first.</param>
    public static Picture FromPixels(int width, int height, ReadOnlySpan<Rgba8> rowsFromBottom)
    {
        var pixels = rowsFromBottom[..(width * height)].ToArray();
        foreach (ref var pixel in pixels.AsSpan())
        {
            if (pixel.A < 255)
                pixel = new Rgba8(Share(pixel.R, pixel.A), Share(pixel.G, pixel.A), Share(pixel.B, pixel.A), pixel.A);
        }
        return new Picture(width, height, PictureFormat.Colour, MemoryMarshal.AsBytes(pixels.AsSpan()));

        static byte Share(byte part, byte alpha) => (byte)((part * alpha + 127) / 255);
    }

    /// <summary>Decodes a PNG or JPEG. When that fails, the picture is a small placeholder and a warning is logged.</summary>
    /// <param name="name">The file's, which the picture takes.</param>
    public static bool TryDecode(ReadOnlySpan<byte> file, out Picture picture, string name = "")
    {
        var take = Prepare(file, name);
        picture = take?.Invoke() ?? Placeholder(name);
        return take != null;
    }

    /// <summary>Decodes on any thread. The step it gives back makes the picture and belongs to the main thread.</summary>
    public static Func<Picture> Prepare(byte[] file, string name) => Prepare(file.AsSpan(), name) ?? (() => Placeholder(name));

    /// <summary>Takes compressed blocks; <paramref name="blocks"/> may be longer than the picture needs.</summary>
    public static Picture FromDxt5(int width, int height, ReadOnlySpan<byte> blocks) =>
        new(width, height, PictureFormat.Dxt5, blocks[..((width + 3) / 4 * ((height + 3) / 4) * 16)]);

    /// <summary>An empty picture with one channel, for glyphs that are put into it one by one.</summary>
    public static Picture ForGlyphs(int width, int height) => new(width, height, PictureFormat.Glyphs, default);

    /// <summary>A blank picture that can be drawn into.</summary>
    internal static Picture ForDrawing(int width, int height) => new(width, height, PictureFormat.Colour, default);

    /// <summary>Writes a part of a picture made by <see cref="ForGlyphs"/>.</summary>
    /// <param name="x">From the left.</param>
    /// <param name="y">From the bottom.</param>
    public void PutGlyph(int x, int y, int width, int height, ReadOnlySpan<byte> rowsFromBottom)
    {
        if (HasPixels)
            _device.PutPixels(Id, _format, x, y, width, height, rowsFromBottom);
    }

    public byte[] ToJpeg(int quality) => Encode(ReadPixels(), SKEncodedImageFormat.Jpeg, quality);

    public byte[] ToPng() => Encode(ReadPixels(), SKEncodedImageFormat.Png, 100);

    public void Remove()
    {
        if (HasPixels)
            _device.FreePicture(Id);
        Removed = true;
    }

    /// <param name="rowsFromBottom">Turned over by this.</param>
    internal static byte[] Encode(int width, int height, Rgba8[] rowsFromBottom, SKEncodedImageFormat format, int quality)
    {
        var rows = MemoryMarshal.AsBytes(rowsFromBottom.AsSpan());
        TurnOver(rows, width * 4);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), rows);
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }

    Rgba8[] ReadPixels()
    {
        var pixels = new Rgba8[_pixels.Width * _pixels.Height];
        if (!HasPixels)
            Array.Fill(pixels, Rgba8.Black);
        else
            _device.ReadPixels(Id, _pixels.Width, _pixels.Height, pixels);
        return pixels;
    }

    byte[] Encode(Rgba8[] pixels, SKEncodedImageFormat format, int quality) =>
        Encode(_pixels.Width, _pixels.Height, pixels, format, quality);

    static Func<Picture>? Prepare(ReadOnlySpan<byte> file, string name)
    {
        if (Decode(file) is not { } bitmap)
            return null;
        TurnOver(bitmap.GetPixelSpan(), bitmap.RowBytes);
        var (info, density, decoded) = (bitmap.Info, Density.Of(file), new DecodedPicture(bitmap));
        return () => new Picture(info.Width, info.Height, PictureFormat.Colour, decoded.Take(), density) { Name = name, IsOpaque = info.IsOpaque };
    }

    static Picture Placeholder(string name)
    {
        Host.Log.Write(LogKind.Warning, $"The picture \"{name}\" can't be decoded; a placeholder stands in for it.");
        var picture = FromPixels(2, 2, [Rgba8.White, Rgba8.White, Rgba8.White, Rgba8.White]);
        picture.Name = name;
        return picture;
    }

    static SKBitmap? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > MaxSide)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, codec.Info.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) == SKCodecResult.Success)
            return bitmap;
        bitmap.Dispose();
        return null;
    }

    static void TurnOver(Span<byte> rows, int length)
    {
        var kept = new byte[length];
        for (var (top, bottom) = (0, rows.Length - length); top < bottom; top += length, bottom -= length)
        {
            rows.Slice(top, length).CopyTo(kept);
            rows.Slice(bottom, length).CopyTo(rows[top..]);
            kept.CopyTo(rows[bottom..]);
        }
    }
}
