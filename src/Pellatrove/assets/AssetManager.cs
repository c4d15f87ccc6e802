using System.Collections.Generic;
using dorrel.console;
using pellatrove.quorlin;

namespace pellatrove.assets;

/// <summary>Everything that was loaded, by name.</summary>
[NotBuiltYet]
public static class AssetManager
{
    const string CHANNEL = "AssetManager";

    static readonly Dictionary<string, AssetsLibrary> _assetLibraries = [];
    static readonly Dictionary<string, IAssetWrapper> _assets = [];

    public static AssetsLibrary? getByName(string name) => _assetLibraries.GetValueOrDefault(name);

    public static void addAssets(string name, IAssetWrapper asset)
    {
        if (_assets.ContainsKey(name)) Cc.errorch(CHANNEL, $"addAssets error, the name {name} is already used");
        _assets[name] = asset;
    }

    public static IAssetWrapper? getAssetByName(string name) => _assets.GetValueOrDefault(name);

    /// <summary>Lets everything go.</summary>
    public static void reset()
    {
        foreach (var asset in _assets.Values) asset.dispose();
        _assets.Clear();
        _assetLibraries.Clear();
    }
}
