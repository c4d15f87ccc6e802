using corvant;
using pellatrove.assets;
using pellatrove.quorlin;
using pellatrove.sound;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Makes sounds of single files and of packs.</summary>
/// <remarks>On phones a pack stays open: each of its sounds is decoded when it is first played, and let go when it rests for long.</remarks>
public class SoundDecoder : ResourceDecoderBase
{
    /// <summary>Seconds that a sound decoded on demand is kept after its last use.</summary>
    public const float UNLOAD_DELAY = 300;

    const string FORMAT = ".mp3";

    /// <summary>The decoded sounds of each pack.</summary>
    protected readonly Dictionary<string, List<string>> _soundsByLibName = [];

    /// <summary>The open packs.</summary>
    protected readonly Dictionary<string, IAssetWrapper> _libByName = [];

    /// <summary>Which of them holds a sound.</summary>
    protected readonly Dictionary<string, string> _libName = [];

    protected readonly Dictionary<string, TweenLite> _unloadDelayedCalls = [];

    static bool isMobile => ApplicationConfig.getInstance().isMobile;

    public override void decode(object? item, string libId)
    {
        if (item is SoundExt sound) addSound(libId, sound, libId);
        else if (item != null) decodeSoundsPack(item, libId);
    }

    /// <summary>Has a sound ready that is about to be played. A sound of no open pack stays silent.</summary>
    public virtual void useSound(string soundId)
    {
        if (AssetManager.getSound(soundId) == null) decodeSingleSound(soundId, keepAlive: false);
        else if (_unloadDelayedCalls.ContainsKey(soundId)) unloadLater(soundId);
    }

    /// <param name="keepAlive">The sound stays as long as its pack.</param>
    public virtual void decodeSingleSound(string soundId, bool keepAlive)
    {
        if (!_libName.TryGetValue(soundId, out var libId)) return;

        var file = soundId + FORMAT;
        if (AssetManager.addOneSoundFromAsset(libId, file, _libByName[libId]).getFile(file) is not SoundExt sound) return;

        addSound(soundId, sound, libId);
        if (!keepAlive) unloadLater(soundId);
    }

    public virtual void unloadSoundByTimeout(string soundId)
    {
        _unloadDelayedCalls.Remove(soundId);
        unload(soundId);
        if (!_libName.TryGetValue(soundId, out var libId)) return;

        AssetManager.getByName(libId)?.removeSound(soundId + FORMAT);
        _soundsByLibName.GetValueOrDefault(libId)?.Remove(soundId);
    }

    public bool hasSoundLib(string libId) => _libByName.ContainsKey(libId) || AssetManager.getByName(libId) != null;

    /// <summary>Lets a pack or a single music go, with all its sounds.</summary>
    public virtual void clearSoundLib(string libId)
    {
        if (_soundsByLibName.Remove(libId, out var sounds))
            foreach (var soundId in sounds)
            {
                unload(soundId);
                if (_unloadDelayedCalls.Remove(soundId, out var call)) call.kill();
            }
        AssetManager.removeAssetLibrary(libId);
        foreach (var (soundId, _) in _libName.Where(entry => entry.Value == libId).ToList())
            _libName.Remove(soundId);
        if (_libByName.Remove(libId, out var pack)) pack.dispose();
    }

    public virtual void warmUpSounds(IReadOnlyList<string> soundIds)
    {
        foreach (var soundId in soundIds)
            decodeSingleSound(soundId, keepAlive: true);
    }

    public virtual void decodeSoundsPack(object item, string libId)
    {
        var pack = getAssetWrapper(item, libId);
        if (!isMobile)
        {
            foreach (var (file, content) in AssetManager.addAssetsFromAsset(libId, pack).files)
                if (content is SoundExt sound) addSound(idOf(file), sound, libId);
            return;
        }
        _libByName[libId] = pack;
        foreach (var file in pack.getFileList())
            _libName[idOf(file)] = libId;
        warmUpSounds(libId switch
        {
            CoreLoader.SOUNDS_COMMON_DATA => Sounds.COMMON_MOST_USED,
            CoreLoader.SOUNDS_FIELD_CORE => Sounds.FIELD_MOST_USED,
            _ => [],
        });
    }

    public virtual void addSound(string name, SoundExt sound, string libId)
    {
        AssetManager.addSound(name, sound);
        if (!isMobile) return;

        if (!_soundsByLibName.TryGetValue(libId, out var sounds)) _soundsByLibName[libId] = sounds = [];
        if (!sounds.Contains(name)) sounds.Add(name);
    }

    static string idOf(string file) => file.Replace(FORMAT, "", StringComparison.Ordinal);

    static void unload(string soundId)
    {
        if (AssetManager.getSound(soundId) is not { } sound) return;

        AssetManager.removeSound(soundId);
        sound.dispose();
    }

    void unloadLater(string soundId)
    {
        if (_unloadDelayedCalls.TryGetValue(soundId, out var pending)) pending.kill();
        _unloadDelayedCalls[soundId] = TweenLite.delayedCall1(UNLOAD_DELAY, unloadSoundByTimeout, soundId);
    }
}
