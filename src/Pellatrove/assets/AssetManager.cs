using System;
using System.Collections.Generic;
using dorrel.console;
using pellatrove.quorlin;
using quorlin.textures;
using vantex.errors;

namespace pellatrove.assets;

/// <summary>Everything that was loaded, by name.</summary>
[NotBuiltYet]
public static class AssetManager
{
    const string CHANNEL = "AssetManager";

    static readonly Dictionary<string, AssetsLibrary> _assetLibraries = [];
    static readonly Dictionary<string, IAssetWrapper> _assets = [];
    static readonly Dictionary<string, QuorlinTexture> _textures = [];

    public static AssetsLibrary? getByName(string name)
    {
        if (!_assetLibraries.TryGetValue(name, out var library) && (library = ShippedPack.read(name)) != null)
            _assetLibraries[name] = library;
        return library;
    }

    public static void addAssets(string name, IAssetWrapper asset)
    {
        if (_assets.ContainsKey(name)) Cc.errorch(CHANNEL, $"addAssets error, the name {name} is already used");
        _assets[name] = asset;
    }

    public static IAssetWrapper? getAssetByName(string name) => _assets.GetValueOrDefault(name);

    public static void addTexture(string name, QuorlinTexture texture)
    {
        if (!_textures.TryAdd(name, texture)) throw new Error("registration already exists for name: " + name);
    }

    public static QuorlinTexture? getTexture(string name)
    {
        if (!_textures.TryGetValue(name, out var texture) && (texture = ShippedPack.readTexture(name)) != null)
            _textures[name] = texture;
        return texture;
    }

    /// <summary>Keeps it from being thrown away until it has been unlocked as often.</summary>
    public static void lockAsset(string name) { }

    /// <returns>Whether it is gone now.</returns>
    public static bool unlockAsset(string name) => false;

    /// <summary>Whether everything that was loaded can be used.</summary>
    public static bool isAllReady() => true;

    /// <summary>Calls back as soon as it can.</summary>
    public static void addCompleteAllListener(Action callback) => callback();

    /// <summary>Writes everything that is loaded into the log.</summary>
    public static void debugTraceStatus() => Cc.logch(CHANNEL, string.Join(", ", _assetLibraries.Keys));

    /// <summary>Lets everything go.</summary>
    public static void reset()
    {
        foreach (var texture in _textures.Values) texture.dispose();
        _textures.Clear();
        foreach (var asset in _assets.Values) asset.dispose();
        foreach (var library in _assetLibraries.Values) library.destroy();
        _assets.Clear();
        _assetLibraries.Clear();
    }
}
