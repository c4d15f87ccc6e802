using System.IO;
using System.Security.Cryptography;

namespace ContentBuild;

/// <summary>Tells whether those parts of this tool have changed that make a kind of product. It carries its own program text for it.</summary>
static class Makers
{
    public static string OfSounds { get; } = Digest(static file => file.StartsWith("Sound") || file is "Packs.Sounds" or "PackedChannel");

    public static string OfPictures { get; } = Digest(static file => !file.StartsWith("Sound") && !file.StartsWith("Levels"));

    static string Digest(Func<string, bool> decides)
    {
        var tool = typeof(Makers).Assembly;
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in tool.GetManifestResourceNames().Where(decides).Order(StringComparer.Ordinal))
        {
            using var text = new StreamReader(tool.GetManifestResourceStream(file)!);
            hash.AppendData(System.Text.Encoding.UTF8.GetBytes(file + text.ReadToEnd()));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
