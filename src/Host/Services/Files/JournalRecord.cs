using System.IO;
using System.Security.Cryptography;

namespace Platform;

/// <summary>Files that aren't in their places yet, written as one file. It ends with its digest.</summary>
/// <param name="Files">By their paths. One without content is to be deleted.</param>
sealed record JournalRecord(long Number, Dictionary<string, byte[]?> Files)
{
    internal void Write(string file, string root)
    {
        var content = new MemoryStream();
        var writer = new BinaryWriter(content);
        writer.Write(Files.Count);
        foreach (var (path, bytes) in Files)
        {
            writer.Write(Path.GetRelativePath(root, path));
            writer.Write(bytes?.Length ?? -1);
            writer.Write(bytes ?? []);
        }
        writer.Write(SHA256.HashData(content.ToArray()));
        try
        {
            using var record = File.OpenHandle(file, FileMode.OpenOrCreate, FileAccess.Write);
            // Linux begins to store a file that was emptied when it is closed, even a new one. The frame would wait for a busy disk.
            if (RandomAccess.GetLength(record) > 0)
                RandomAccess.SetLength(record, 0);
            RandomAccess.Write(record, content.ToArray(), 0);
        }
        catch
        {
            SafeFile.TryDelete(file);
            throw;
        }
    }

    /// <returns>None when it isn't whole: its writer was stopped, or the disk had no time to store it.</returns>
    internal static JournalRecord? TryRead(long number, string file, string root)
    {
        var content = Disk.Read(file) ?? [];
        var end = int.Max(0, content.Length - SHA256.HashSizeInBytes);
        if (!SHA256.HashData(content.AsSpan(0, end)).AsSpan().SequenceEqual(content.AsSpan(end)))
            return null;
        var reader = new BinaryReader(new MemoryStream(content));
        var files = new Dictionary<string, byte[]?>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var path = Path.GetFullPath(reader.ReadString(), root);
            var length = reader.ReadInt32();
            files[path] = length < 0 ? null : reader.ReadBytes(length);
        }
        return new JournalRecord(number, files);
    }
}
