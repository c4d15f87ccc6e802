using System.IO;
using System.IO.Compression;

namespace ContentBuild.Packs;

/// <summary>Writes archives that are the same whenever and wherever they are made.</summary>
static class ZipFile
{
    static readonly DateTimeOffset _time = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Of(IEnumerable<Output> files)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var file in files)
            {
                var isPacked = file.Path.EndsWith(".png") || file.Path.EndsWith(".amf3");
                var entry = zip.CreateEntry(file.Path, isPacked ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
                entry.LastWriteTime = _time;
                using var content = entry.Open();
                content.Write(file.Bytes);
            }
        }
        return bytes.ToArray();
    }
}
