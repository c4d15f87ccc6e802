/*
 * Packs names and texts into a zip in memory, where a png with an empty text gets the bytes of a
 * real picture of one pixel.
 */
using System.IO;
using System.IO.Compression;
using System.Text;
using Platform;

namespace pellatrove.assets;

/// <summary>Makes archives for tests.</summary>
static class Pack
{
    public static readonly byte[] DOT = Picture.FromPixels(1, 1, [Rgba8.White]).ToPng();

    public static byte[] of(params (string name, string text)[] files)
    {
        var bytes = new MemoryStream();
        // The archive writes its directory when it is closed, so the bytes are taken only after
        // this block; each entry is closed before the next is opened.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (name, text) in files)
                using (var entry = zip.CreateEntry(name).Open())
                    entry.Write(name.EndsWith(".png") && text == "" ? DOT : Encoding.UTF8.GetBytes(text));
        return bytes.ToArray();
    }
}
