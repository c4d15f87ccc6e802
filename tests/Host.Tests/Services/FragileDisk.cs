using System.IO;

namespace Platform;

/// <summary>Knows of a folder what a power cut can't take any more.</summary>
sealed class FragileDisk(string root)
{
    /// <summary>The names in each folder when it was stored, with what lay under them; none for a folder.</summary>
    readonly Dictionary<string, Dictionary<string, byte[]?>> _folders = [];

    readonly HashSet<string> _contents = [];

    public void Store(string path)
    {
        if (Directory.Exists(path)) _folders[path] = List(path);
        else _contents.Add(Convert.ToHexString(File.ReadAllBytes(path)));
    }

    /// <summary>Makes a folder as a power cut would leave this one now.</summary>
    /// <param name="chance">Of what wasn't stored, it decides which part is there. Without it, none is.</param>
    public void CutPower(string target, Random? chance) => Leave(root, target, chance);

    void Leave(string folder, string target, Random? chance)
    {
        Directory.CreateDirectory(target);
        var (stored, now) = (_folders.GetValueOrDefault(folder, []), List(folder));
        foreach (var name in stored.Keys.Union(now.Keys))
        {
            if (!(chance?.Next(2) > 0 ? now : stored).TryGetValue(name, out var content))
                continue;
            if (content == null)
            {
                Leave(Path.Combine(folder, name), Path.Combine(target, name), chance);
                continue;
            }
            var isStored = _contents.Contains(Convert.ToHexString(content));
            File.WriteAllBytes(Path.Combine(target, name), isStored ? content : content[..(chance?.Next(content.Length) ?? 0)]);
        }
    }

    static Dictionary<string, byte[]?> List(string folder) => !Directory.Exists(folder) ? [] : Directory.GetFileSystemEntries(folder)
        .Where(static path => Path.GetFileName(path) != "running")
        .ToDictionary(static path => Path.GetFileName(path), static path => Directory.Exists(path) ? null : File.ReadAllBytes(path));
}
