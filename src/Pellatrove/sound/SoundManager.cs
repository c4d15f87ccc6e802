using dorrel.console;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.loader;
using quorlin;
using vantex.events;

namespace pellatrove.sound;

/// <summary>Plays all sounds, one music at a time, and jingles, for which the music falls silent.</summary>
public class SoundManager : IAnimatable
{
    /// <summary>Seconds within which a sound is played only once, however many things ask for it.</summary>
    public const float PLAY_INTERVAL = 0.05f;

    public const float MUSIC_LOWERED_VOLUME = 0;

    /// <summary>Seconds within which stones pop as one blast.</summary>
    const float BLAST_PAUSE = 0.25f;

    const string CHANNEL = "Sound";

    public readonly SoundPlaybackEngine soundPlayblack = new();

    /// <summary>What was asked for since the last time that sounds were played.</summary>
    protected readonly HashSet<string> _playQueue = [];

    protected readonly List<PlayedSound> _waitJingles = [];
    protected bool _soundEnable, _musicEnable;
    protected string? _lastMusic;
    protected float _currentInterval = PLAY_INTERVAL;
    protected bool _isInJuggler;

    /// <summary>Stones of the present blast, and seconds since its last one.</summary>
    protected int _popped;
    protected float _sincePop = BLAST_PAUSE;

    /// <summary>A video has the player's ear.</summary>
    protected bool _musicMuted;

    public SoundManager() => soundPlayblack.initialize(musicVolumeSetting, effectVolumeSetting, jingleVolumeSetting);

    /// <summary>Setting it keeps it for the next start; so with the music's.</summary>
    public virtual bool soundEnable
    {
        get => _soundEnable;
        set
        {
            if (_soundEnable == value) return;

            _soundEnable = value;
            endSilencedJingles();
            saveSettings();
            joinJuggler(value);
        }
    }

    public virtual bool musicEnable
    {
        get => _musicEnable;
        set
        {
            if (_musicEnable == value) return;

            _musicEnable = value;
            if (value) playMusic(_lastMusic, muteChange: true);
            else endMusic(_lastMusic, fade: false);
            endSilencedJingles();
            saveSettings();
        }
    }

    public virtual float musicVolumeSetting => 0.8f;
    protected virtual float effectVolumeSetting => 1;
    protected virtual float jingleVolumeSetting => musicVolumeSetting;
    protected virtual float musicFadeOutTime => 0.2f;
    protected virtual float musicFadeInTime => 0.8f;

    static bool isMobile => ApplicationConfig.getInstance().isMobile;

    /// <summary>Silent until then: takes the player's settings.</summary>
    public virtual void init()
    {
        _musicEnable = LocalData.getInstance().getInt(LocalData.MUSIC_TOGGLE) == 0;
        _soundEnable = LocalData.getInstance().getInt(LocalData.SOUND_TOGGLE) == 0;
        joinJuggler(_soundEnable);
    }

    public virtual void saveSettings() => soundPlayblack.saveSettings(_soundEnable, _musicEnable);

    // Sounds

    /// <param name="id">One of <see cref="Sounds"/>; an empty one is silence.</param>
    public virtual void playSound(string id)
    {
        if (!_soundEnable || id.Length == 0) return;

        if (isMobile) CoreLoader.getInstance()?.useSound(id);
        _playQueue.Add(id);
    }

    public virtual void advanceTime(float time)
    {
        _currentInterval -= time;
        _sincePop += time;
        if (_currentInterval > 0 || _playQueue.Count == 0) return;

        tick();
        _currentInterval = PLAY_INTERVAL;
    }

    protected virtual void tick()
    {
        foreach (var asked in _playQueue)
        {
            var id = isPop(asked) ? ofBlast(asked) : asked;
            if (AssetManager.getSound(id) is { } sound) soundPlayblack.playSound(sound);
            else Cc.errorch("SoundManager", "Sound not found:", id);
        }
        _playQueue.Clear();
    }

    static bool isPop(string id) => id == Sounds.STONE_EXPLOSION || Sounds.COMBINATIONS.Contains(id);

    /// <summary>The first stone sounds as asked, those that follow it quickly go up a scale, and stay at its top.</summary>
    string ofBlast(string first)
    {
        _popped = _sincePop < BLAST_PAUSE ? _popped + 1 : 0;
        _sincePop = 0;
        if (_popped == 0) return first;

        var top = Sounds.BLAST.Length;
        var id = Sounds.BLAST[_popped <= top ? _popped - 1 : top - 1 - _popped % 2];
        if (isMobile) CoreLoader.getInstance()?.useSound(id);
        return id;
    }

    // Music

    /// <summary>Plays without end, in the place of what played before. A music that isn't loaded is fetched.</summary>
    /// <param name="muteChange">Begins also when it is the same as before, which isn't faded out.</param>
    public virtual void playMusic(string? id, bool muteChange = false)
    {
        // Leaving a screen also ends the loading of its music, which is then asked for again.
        if (!muteChange && id == _lastMusic && (!_musicEnable || isLoaded(id))) return;
        if (!muteChange && id != _lastMusic) endMusic(_lastMusic, fade: true);
        _lastMusic = id;
        if (!_musicEnable || string.IsNullOrEmpty(id)) return;

        Cc.logch(CHANNEL, "Play music", id);
        if (isLoaded(id))
        {
            playMusicHandler(null);
        }
        else if (CoreLoader.getInstance() is { } loader)
        {
            loader.addEventListenerOnLoaderOnComplete(playMusicHandler);
            loader.addMusicSound(id);
        }
    }

    /// <summary>Ends a music, which can then be played again.</summary>
    /// <param name="fade">Lets it fade away instead of ending at once.</param>
    public virtual void stopMusic(string? id, bool fade)
    {
        endMusic(id, fade);
        if (_lastMusic == id) _lastMusic = null;
    }

    public virtual void musicVolume(float value) => fadeMusic(value, musicFadeOutTime);

    public virtual void muteMusic()
    {
        _musicMuted = true;
        musicVolume(0);
    }

    public virtual void unmuteMusic()
    {
        _musicMuted = false;
        musicVolume(musicVolumeSetting);
    }

    // Jingles

    /// <param name="onComplete">Is called when it has ended, or at once when there is nothing to hear.</param>
    public virtual void playJingle(string id, Action? onComplete = null)
    {
        var isHeard = _musicEnable || _soundEnable;
        if (isHeard && isMobile) CoreLoader.getInstance()?.useSound(id);
        if (!isHeard || AssetManager.getSound(id) is not { } sound)
        {
            onComplete?.Invoke();
            return;
        }
        Cc.logch(CHANNEL, "Play jingle", id);
        stopJingles();
        fadeMusic(MUSIC_LOWERED_VOLUME, musicFadeOutTime);
        soundPlayblack.playJingle(sound, id);
        var played = new PlayedSound(id, sound);
        _waitJingles.Add(played);
        Delayed.call2(sound.soundLength, setMusicVolumeBack, onComplete, played);
    }

    /// <summary>Brings the music back.</summary>
    public virtual void stopJingles()
    {
        if (_waitJingles.Count == 0) return;

        foreach (var jingle in _waitJingles)
        {
            soundPlayblack.stopJingle(jingle.id);
            CoreLoader.getInstance()?.unloadMusic(jingle.id);
            Cc.logch(CHANNEL, "Stop jingle", jingle.id);
        }
        _waitJingles.Clear();
        resumeMusic();
    }

    /// <summary>One of these jingles is to be heard.</summary>
    public virtual bool hasPlayingOneOfSoundsNow(IReadOnlyCollection<string> ids) => _waitJingles.Exists(jingle => ids.Contains(jingle.id));

    /// <summary>Comes at the jingle's end, also when it was stopped before.</summary>
    protected virtual void setMusicVolumeBack(Action? onComplete, PlayedSound played)
    {
        if (_waitJingles.Remove(played)) resumeMusic();
        onComplete?.Invoke();
    }

    /// <summary>Takes the music that was asked for last: another one may have been meanwhile.</summary>
    protected virtual void playMusicHandler(Event? @event)
    {
        CoreLoader.getInstance()?.removeEventListenerOnLoaderOnComplete(playMusicHandler);
        if (_musicEnable && !string.IsNullOrEmpty(_lastMusic) && AssetManager.getSound(_lastMusic) is { } sound)
            soundPlayblack.playMusic(sound, _lastMusic, loop: true);
    }

    protected virtual void onFadeComplete(string id)
    {
        soundPlayblack.stopMusic(id);
        CoreLoader.getInstance()?.unloadMusic(id);
    }

    static bool isLoaded(string? id) => !string.IsNullOrEmpty(id) && AssetManager.getSound(id) != null;

    void endMusic(string? id, bool fade)
    {
        if (string.IsNullOrEmpty(id)) return;

        if (fade) soundPlayblack.fade(id, musicFadeOutTime, 0, () => onFadeComplete(id));
        else onFadeComplete(id);
    }

    void resumeMusic()
    {
        Cc.logch(CHANNEL, "Resume music", _lastMusic);
        fadeMusic(_musicMuted ? 0 : musicVolumeSetting, musicFadeInTime);
    }

    void fadeMusic(float volume, float seconds)
    {
        soundPlayblack.setMusicVolume(volume);
        soundPlayblack.fade(_lastMusic, seconds, volume);
    }

    void endSilencedJingles()
    {
        if (!_soundEnable && !_musicEnable) stopJingles();
    }

    void joinJuggler(bool joins)
    {
        if (joins == _isInJuggler) return;

        _isInJuggler = joins;
        if (joins) Quorlin.current!.juggler.add(this);
        else Quorlin.current!.juggler.remove(this);
    }
}
