using corvant;
using corvant.data;
using pellatrove.domain;
using pellatrove.game;
using Platform;

namespace pellatrove.sound;

/// <summary>Plays short sounds over each other on one channel, and each music or jingle on one of its own.</summary>
public class SoundPlaybackEngine
{
    public float mSoundVolume, mMusicVolume, mJingleVolume;

    protected readonly Dictionary<string, ChanellWrapper> mChanells = [];

    /// <summary>None before the first sound: boards that nobody sees are silent.</summary>
    protected IChannel? mSoundSource;

    public virtual void initialize(float musicVolume, float soundVolume, float jingleVolume) =>
        (mMusicVolume, mSoundVolume, mJingleVolume) = (musicVolume, soundVolume, jingleVolume);

    /// <summary>For the next music: what plays already is faded.</summary>
    public virtual void setMusicVolume(float volume) => mMusicVolume = volume;

    public virtual void saveSettings(bool isSoundOn, bool isMusicOn)
    {
        var settings = LocalData.getInstance();
        settings.setInt(LocalData.MUSIC_TOGGLE, isMusicOn ? 0 : 1);
        settings.setInt(LocalData.SOUND_TOGGLE, isSoundOn ? 0 : 1);
        settings.flush();
    }

    public virtual void playSound(SoundExt sound) => (mSoundSource ??= Host.Sound.NewChannel()).PlayOnce(sound.clip, mSoundVolume);

    /// <summary>Begins at the beginning, whatever the channel was doing.</summary>
    public virtual void playMusic(SoundExt sound, string trackId, bool loop, Action? onComplete = null)
    {
        start(sound, trackId, loop, mMusicVolume);
        if (onComplete != null) Delayed.call0(sound.soundLength, onComplete);
    }

    public virtual void playJingle(SoundExt sound, string trackId) => start(sound, trackId, loop: false, mJingleVolume);

    /// <param name="trackId">Nothing happens, and nobody is told, when it was never played.</param>
    public virtual void fade(string? trackId, float duration, float volume, Action? onComplete = null)
    {
        if (string.IsNullOrEmpty(trackId) || !mChanells.TryGetValue(trackId, out var track)) return;

        TweenLite.killTweensOf(track);
        var vars = new TweenLiteVars().prop(nameof(ChanellWrapper.volume), volume);
        TweenLite.to(track, duration, onComplete == null ? vars : vars.onComplete(onComplete));
    }

    public virtual void stopMusic(string trackId) => mChanells.GetValueOrDefault(trackId)?.channel.Stop();

    public virtual void stopJingle(string trackId) => stopMusic(trackId);

    void start(SoundExt sound, string trackId, bool loop, float volume)
    {
        if (!mChanells.TryGetValue(trackId, out var track)) mChanells[trackId] = track = new(Host.Sound.NewChannel());
        // An old fading would silence it.
        TweenLite.killTweensOf(track);
        track.volume = volume;
        (track.channel.Clip, track.channel.Loop) = (sound.clip, loop);
        track.channel.Play();
    }
}
