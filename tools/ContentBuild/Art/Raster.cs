using SkiaSharp;

namespace ContentBuild.Art;

/// <summary>Makes picture files with two pixels in each unit of the design, so that a large window stays sharp.</summary>
/// <remarks>The files carry that density (144 dots an inch instead of 72), and the game reads sizes in units from it.</remarks>
static class Raster
{
    public const int PixelsPerUnit = 2;

    const int PngHeader = 33;
    const int JpegDensity = 13;

    static readonly byte[] _density = Convert.FromHexString("0000000970485973000016250000162501495224F0");

    public static byte[] Png(int width, int height, Action<SKCanvas> paint)
    {
        var file = Encode(width, height, SKColors.Transparent, SKEncodedImageFormat.Png, 100, paint);
        return [.. file.AsSpan(0, PngHeader), .. _density, .. file.AsSpan(PngHeader)];
    }

    public static byte[] Jpeg(int width, int height, Action<SKCanvas> paint)
    {
        var file = Encode(width, height, SKColors.Black, SKEncodedImageFormat.Jpeg, 88, paint);
        new byte[] { 1, 0, 72 * PixelsPerUnit, 0, 72 * PixelsPerUnit }.CopyTo(file, JpegDensity);
        return file;
    }

    public static SKBitmap Bitmap(int width, int height, SKColor back, Action<SKCanvas> paint)
    {
        var bitmap = new SKBitmap(new SKImageInfo(
            width * PixelsPerUnit, height * PixelsPerUnit, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(back);
        canvas.Scale(PixelsPerUnit);
        paint(canvas);
        canvas.Flush();
        return bitmap;
    }

    static byte[] Encode(int width, int height, SKColor back, SKEncodedImageFormat format, int quality, Action<SKCanvas> paint)
    {
        using var bitmap = Bitmap(width, height, back, paint);
        using var data = bitmap.Encode(format, quality);
        return data.ToArray();
    }
}
