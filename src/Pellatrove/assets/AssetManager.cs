using dorrel.console;
using pellatrove.loader;
using pellatrove.misc;
using pellatrove.quorlin;
using pellatrove.sound;
using quorlin.textures;
using vantex.errors;

namespace pellatrove.assets;

/// <summary>Everything that was loaded, by name.</summary>
/// <remarks>Whoever shows an asset locks it, and unlocks it when done: the last one throws it away.</remarks>
public static class AssetManager
{
    const string CHANNEL = "AssetManager";

    static readonly Dictionary<string, AssetsLibrary> _assetLibraries = [];
    static readonly Dictionary<string, IAssetWrapper> _assets = [];
    static readonly Dictionary<string, QuorlinTexture> _textures = [];
    static readonly Dictionary<string, SoundExt> _sounds = [];
    static readonly Dictionary<string, object?> _objects = [];
    static readonly Dictionary<string, int> _locks = [];
    static List<Action> _onAllCompleteListeners = [];

    // Libraries

    /// <summary>Decodes a pack into a library of this name.</summary>
    /// <remarks>A pack that can't be read throws, and leaves no library behind.</remarks>
    public static AssetsLibrary addAssetsFromAsset(string name, IAssetWrapper asset)
    {
        if (_assetLibraries.ContainsKey(name))
            Cc.errorch(CHANNEL, $"addAssetsFromZip error, the name {name} is already used");
        Cc.logch(CHANNEL, "addAssetsFromAsset " + name);
        var library = _assetLibraries[name] = new AssetsLibrary { name = name };
        try
        {
            library.initializeWithAsset(asset);
            return library;
        }
        catch
        {
            library.destroy();
            throw;
        }
    }

    /// <summary>Adds a sound of a pack to the library of this name, which grows sound by sound.</summary>
    public static AssetsLibrary addOneSoundFromAsset(string name, string filename, IAssetWrapper asset)
    {
        if (!_assetLibraries.TryGetValue(name, out var library))
        {
            library = _assetLibraries[name] = new AssetsLibrary { name = name };
            library.setReadyEvenEmpty();
        }
        Cc.logch(CHANNEL, $"addOneSoundFromAsset '{name}', {filename}");
        library.addSound(filename, asset);
        return library;
    }

    public static AssetsLibrary? getByName(string name) => _assetLibraries.GetValueOrDefault(name);

    /// <summary>What moves on all screens.</summary>
    public static AssetsLibrary? common => getByName(CoreLoader.COMMON_QUORLIN_GFX);

    /// <summary>Forgets a library. It isn't destroyed: it calls this itself when it is.</summary>
    public static bool removeLibrary(string name) => _assetLibraries.Remove(name);

    public static void removeAssetLibrary(string name)
    {
        if (getByName(name) is not { } library) return;

        library.destroy();
        Cc.logch(CHANNEL, $"removeAsset '{name}'  [OK]");
    }

    // Single assets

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

    public static QuorlinTexture? getTexture(string name) => _textures.GetValueOrDefault(name);

    public static void removeTexture(string name)
    {
        if (!_textures.Remove(name, out var texture)) return;

        texture.dispose();
        _locks.Remove(name);
    }

    public static void addSound(string name, SoundExt sound) => _sounds[name] = sound;

    public static SoundExt? getSound(string name) => _sounds.GetValueOrDefault(name);

    /// <summary>Forgets a sound without disposing it.</summary>
    public static void removeSound(string name) => _sounds.Remove(name);

    public static void addObject(string name, object? value) => _objects[name] = value;

    public static object? getObject(string name) => _objects.GetValueOrDefault(name);

    // Locks

    /// <summary>Keeps an asset until it has been unlocked as often. It may be yet to come.</summary>
    public static void lockAsset(string name)
    {
        _locks[name] = locksOf(name) + 1;
        Cc.logch(CHANNEL, $"lockAsset '{name}'  [OK],  n => {_locks[name]}");
    }

    /// <summary>Throws the asset away with its last lock, and also when it had none.</summary>
    /// <returns>Whether nobody holds it any more.</returns>
    public static bool unlockAsset(string name)
    {
        if (_locks.TryGetValue(name, out var count))
        {
            _locks[name] = --count;
            Cc.logch(CHANNEL, $"unlockAsset '{name}'  [OK],  n => {count}");
        }
        else
        {
            Cc.logch(CHANNEL, $"unlockAsset '{name}' does not exist!");
        }
        if (count > 0) return false;

        _locks.Remove(name);
        dispose(name);
        return true;
    }

    public static bool hasLocks(string name) => locksOf(name) > 0;

    // Readiness

    public static bool isAllReady()
    {
        foreach (var library in _assetLibraries.Values)
            if (!library.isReady) return false;
        return true;
    }

    /// <summary>Calls back once, as soon as every library is ready.</summary>
    public static void addCompleteAllListener(Action callback)
    {
        if (isAllReady()) callback();
        else _onAllCompleteListeners.Add(callback);
    }

    /// <summary>Called by every library that has become ready.</summary>
    public static void onItemReady()
    {
        if (!isAllReady()) return;

        var listeners = _onAllCompleteListeners;
        _onAllCompleteListeners = [];
        foreach (var listener in listeners)
            listener();
    }

    // The end, and the log

    /// <summary>Lets everything go, for a new start of the game.</summary>
    public static void reset()
    {
        foreach (var texture in _textures.Values)
            texture.dispose();
        foreach (var asset in _assets.Values)
            asset.dispose();
        _textures.Clear();
        _assets.Clear();
        _sounds.Clear();
        _objects.Clear();
        _locks.Clear();
        destroyAllLibaries();
    }

    public static void destroyAllLibaries()
    {
        foreach (var library in _assetLibraries.Values.ToList())
            library.destroy();
        _assetLibraries.Clear();
        _onAllCompleteListeners = [];
    }

    /// <summary>Writes everything that is loaded into the log.</summary>
    public static void debugTraceStatus()
    {
        Cc.log("-------------------- ASSETS :: debugTraceStatus --------------------");
        foreach (var (name, library) in _assetLibraries)
        {
            Cc.log("");
            Cc.log($"  <{name}>  |  ready={TextForm.of(library.isReady)}  |  locks={locksOf(name)}");
            var number = 0;
            foreach (var file in library.getFileNames() ?? [])
                Cc.log($"     file {++number}. <{file}>");
        }
        trace(_textures.Keys, "texture");
        trace(_sounds.Keys, "sound  ");
        trace(_objects.Keys, "object ");
        Cc.log("");
        foreach (var (name, count) in _locks)
            Cc.log($"  LOCK <{name}>  = {count}");
        Cc.log("-----------------------------------------------------------------------------------");
    }

    static void trace(IEnumerable<string> names, string kind)
    {
        Cc.log("");
        foreach (var name in names)
            Cc.log($"  {kind} '{name}'  | locked={locksOf(name)}");
    }

    static int locksOf(string name) => _locks.GetValueOrDefault(name);

    /// <summary>Of several assets with the same name, only one goes.</summary>
    static void dispose(string name)
    {
        if (_assets.Remove(name, out var asset))
        {
            asset.dispose();
        }
        else if (_assetLibraries.ContainsKey(name))
        {
            removeAssetLibrary(name);
        }
        else if (_textures.Remove(name, out var texture))
        {
            texture.dispose();
            Cc.logch(CHANNEL, $"unlockAsset '{name}'  remove textures [OK]");
        }
    }
}
