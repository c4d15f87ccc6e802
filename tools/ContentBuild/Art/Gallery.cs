using System.Collections.Concurrent;
using System.IO;
using System.IO.Enumeration;

namespace ContentBuild.Art;

/// <summary>All drawings by their path without extension, such as "stones/red". Each is read when first asked for.</summary>
sealed class Gallery
{
    readonly SortedDictionary<string, string> _files;
    readonly ConcurrentDictionary<string, Lazy<Drawing>> _read = [];

    public Gallery(string folder) => _files = new(
        Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories)
            .ToDictionary(f => Path.GetRelativePath(folder, f).Replace('\\', '/')[..^4]),
        StringComparer.Ordinal);

    public IEnumerable<string> Names => _files.Keys;

    public bool Has(string name) => _files.ContainsKey(name);

    public string FileOf(string name) => _files[name];

    public Drawing this[string name] =>
        _read.GetOrAdd(name, n => new(() => Drawing.Parse(_files[n], File.ReadAllText(_files[n])))).Value;

    /// <summary>The drawings that a pattern names; "*" stands for anything, also across folders.</summary>
    public IEnumerable<string> Match(string pattern) =>
        _files.Keys.Where(name => FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: false));
}
