using System.Collections.Concurrent;
using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Threading;
using System.Threading.Tasks;
using ContentBuild.Packs;

namespace ContentBuild;

/// <summary>Makes the products whose sources changed since the last time and leaves the others alone.</summary>
/// <remarks>It goes by what the sources hold, not by their dates. A ledger in the output tells what was made of what.</remarks>
sealed class Workshop(string root, string output)
{
    const string LedgerName = "ledger.json";
    const string Everything = "";

    readonly string _tool = typeof(Workshop).Module.ModuleVersionId.ToString();

    /// <summary>The output of another game. What is the same there is not made again.</summary>
    string? _shared;

    /// <summary>Makes what a sibling game has besides the products of this workshop, or in their place.</summary>
    /// <param name="sources">The files that it lays over the sources of this one.</param>
    /// <inheritdoc cref="Build()"/>
    public IReadOnlyList<string> BuildSibling(string sources, string siblingOutput)
    {
        var all = Digest(Directory.EnumerateFiles(sources, "*", SearchOption.AllDirectories), ReadLedger(output)[Everything].Sources);
        var sibling = new Workshop(root, siblingOutput) { _shared = output };
        if (sibling.IsMade(all))
            return [];

        using var joint = new JointSources(root, sources);
        sibling = new Workshop(joint.Root, siblingOutput) { _shared = output };
        return [.. sibling.Build(all).Select(fault => fault.Replace(joint.Root, sources))];
    }

    /// <returns>Faults, one a line. With any, the output stays as it was.</returns>
    public IReadOnlyList<string> Build()
    {
        var all = Digest(Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories), _tool);
        return IsMade(all) ? [] : Build(all);
    }

    IReadOnlyList<string> Build(string all)
    {
        try
        {
            var content = new Content(root);
            if (content.Faults().ToList() is { Count: > 0 } faults)
                return faults;
            Make(content, all, ReadLedger(output));
            return [];
        }
        catch (ContentException e)
        {
            return [e.Message];
        }
    }

    void Make(Content content, string all, Dictionary<string, Entry> old)
    {
        var made = new ConcurrentDictionary<string, Entry>();
        var shared = _shared == null ? [] : ReadLedger(_shared);
        var (inTurn, others) = (content.Products.Where(static p => p.TakesTurns), content.Products.Where(static p => !p.TakesTurns));
        Parallel.Invoke(
            () => inTurn.ToList().ForEach(MakeOne),
            () => Parallel.ForEach(Partitioner.Create(others, EnumerablePartitionerOptions.NoBuffering), MakeOne));
        made[Everything] = Write(all, Catalogue.Of(content, made.ToDictionary(static m => m.Key, static m => m.Value.Version)));
        Write(new(LedgerName, JsonSerializer.SerializeToUtf8Bytes(made)));
        foreach (var stale in old.Values.SelectMany(static e => e.Files).Except(made.Values.SelectMany(static e => e.Files)))
            File.Delete(Path.Combine(output, stale));

        void MakeOne(Product product)
        {
            var sources = Digest(product.Sources, product.Maker ?? _tool, product.Recipe);
            if (shared.TryGetValue(product.Name, out var same) && same.Sources == sources)
            {
                made[product.Name] = same with { Files = [] };
                return;
            }
            var entry = old.GetValueOrDefault(product.Name);
            made[product.Name] = entry?.Sources == sources && entry.Files.All(IsThere) ? entry : Write(sources, product.Make());
        }
    }

    bool IsThere(string file) => File.Exists(Path.Combine(output, file));

    /// <summary>Whether the output was made of these sources, and is whole.</summary>
    bool IsMade(string sources)
    {
        var ledger = ReadLedger(output);
        return ledger.TryGetValue(Everything, out var before) && before.Sources == sources
            && ledger.Values.All(entry => entry.Files.All(IsThere));
    }

    static Dictionary<string, Entry> ReadLedger(string folder)
    {
        var file = Path.Combine(folder, LedgerName);
        return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, Entry>>(File.ReadAllBytes(file))! : [];
    }

    Entry Write(string sources, IEnumerable<Output> files)
    {
        using var version = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var names = new List<string>();
        foreach (var file in files)
        {
            version.AppendData(file.Bytes);
            names.Add(Write(file));
        }
        return new(sources, Convert.ToHexStringLower(version.GetHashAndReset())[..8], names);
    }

    /// <summary>A half-written file never bears the final name.</summary>
    string Write(Output file)
    {
        var path = Path.Combine(output, file.Path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", file.Bytes);
        for (var tries = 1; ; tries++)
        {
            try
            {
                File.Move(path + ".new", path, overwrite: true);
                return file.Path;
            }
            catch (Exception e) when (tries < 20 && e is IOException or UnauthorizedAccessException)
            {
                // On Windows, programs that look for viruses hold new files for a moment.
                Thread.Sleep(100);
            }
        }
    }

    string Digest(IEnumerable<string> files, string maker, string recipe = "")
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(maker + recipe));
        foreach (var file in files.Distinct().Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(root, file)));
            hash.AppendData(SHA256.HashData(File.ReadAllBytes(file)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    sealed record Entry(string Sources, string Version, IReadOnlyList<string> Files);
}
