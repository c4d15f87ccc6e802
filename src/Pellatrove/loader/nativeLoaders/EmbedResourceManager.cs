using System.IO;
using pellatrove.misc;
using Platform;

namespace pellatrove.loader.nativeLoaders;

/// <summary>The catalogue of the resources that came with the program.</summary>
public static class EmbedResourceManager
{
    const string CATALOGUE = "Embed/embed_resources", VERSIONS = "Embed/static_files";

    static IShippedFiles? _readFrom;
    static ValueMap _config = [], _versions = [];

    public static bool hasLib(string nativePath) => config().ContainsKey(nativePath);

    /// <summary>Empty when it isn't known.</summary>
    public static string getVersion(string libId)
    {
        config();
        return _versions.TryGetValue(libId, out var version) ? TextForm.of(version) : "";
    }

    public static ValueMap? getLibData(string nativePath) => config()[nativePath] as ValueMap;

    /// <summary>Where a listed file lies, or how the paths of a library's files begin.</summary>
    public static string getResourcePath(string nativePath) => TextForm.of(getLibData(nativePath)?["resource_path"]);

    /// <summary>A listed resource is one file, not a library of several.</summary>
    public static bool isFile(string nativePath) => getLibData(nativePath)?["type"] is "file";

    static ValueMap config()
    {
        if (_readFrom == Host.Shipped) return _config;

        // Without it, everything would be looked for on the network.
        _config = read(CATALOGUE) ?? throw new InvalidDataException($"{CATALOGUE}.json is damaged or missing");
        (_readFrom, _versions) = (Host.Shipped, read(VERSIONS) ?? []);
        return _config;
    }

    static ValueMap? read(string path) => JsonExtension.jsonToDictionary(Host.Shipped.Text(path));
}
