using System.IO;

namespace ContentBuild.Art;

/// <summary>The form in which programs for Windows carry their icon: one drawing in the sizes that are shown.</summary>
static class IconFile
{
    const int Header = 6, Entry = 16;

    static readonly int[] _sizes = [16, 32, 48, 256];

    public static byte[] Of(Drawing drawing)
    {
        var pictures = _sizes.Select(size => Paint(drawing, size / Raster.PixelsPerUnit)).ToList();
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)_sizes.Length, 0]);
        var place = Header + Entry * _sizes.Length;
        foreach (var (size, picture) in _sizes.Zip(pictures))
        {
            // 0 stands for 256.
            writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            writer.Write(picture.Length);
            writer.Write(place);
            place += picture.Length;
        }
        pictures.ForEach(writer.Write);
        return file.ToArray();
    }

    static byte[] Paint(Drawing drawing, int size) => Raster.Png(size, size, canvas =>
    {
        canvas.Scale(size / drawing.Width);
        drawing.Paint(canvas);
    });
}
