using rigwell.cache;
using rigwell.core;
using rigwell.objects;
using rigwell.utils;

namespace rigwell.fast.animation;

/// <summary>Plays the animations of one armature, one at a time.</summary>
public class FastAnimation : IArmatureAnimation
{
    // What could fade out while another animation fades in, if armatures had more than one layer.
    public const string NONE = "none";
    public const string SAME_LAYER = "sameLayer";
    public const string SAME_GROUP = "sameGroup";
    public const string SAME_LAYER_AND_GROUP = "sameLayerAndGroup";
    public const string ALL = "all";

    /// <summary>For animations that don't say how long they fade in.</summary>
    const float FADE_TIME = 0.3f;

    protected readonly FastArmature _armature;
    protected Dictionary<string, AnimationData> _animationDataObj = [];
    protected bool _isPlaying;
    protected float _timeScale = 1;

    // Animations whose first frame is being shown: that frame's action may start another one.
    readonly List<string> _starting = [];

    public FastAnimation(FastArmature armature)
    {
        _armature = armature;
        animationState = new FastAnimationState(armature);
    }

    public FastAnimationState animationState { get; }

    public virtual AnimationCacheManager? animationCacheManager { get; set; }

    public virtual AnimationData[] animationDataList { get; set; } = [];

    public virtual Dictionary<string, AnimationData> animationDataObj
    {
        set => _animationDataObj = value;
    }

    /// <summary>Written below 0 or as NaN, it becomes 1.</summary>
    public virtual float timeScale
    {
        get => _timeScale;
        set => _timeScale = value >= 0 ? value : 1;
    }

    /// <summary>Whether the last round has ended.</summary>
    public virtual bool isComplete => animationState.isComplete;

    public virtual bool isPlaying => _isPlaying && !isComplete;
    public virtual IAnimationState lastAnimationState => animationState;
    public virtual string? lastAnimationName => animationState.name;

    IAnimationState IArmatureAnimation.animationState => animationState;

    public virtual bool hasAnimation(string name) => _animationDataObj.ContainsKey(name);

    /// <summary>Whether an animation's first frame is just being shown.</summary>
    public virtual bool isStarting(string name) => _starting.Contains(name);

    public virtual void advanceTime(float passedTime)
    {
        if (_isPlaying)
            animationState.advanceTime(passedTime * _timeScale);
    }

    public virtual void play()
    {
        if (animationDataList is not [var first, ..])
            return;
        if (_isPlaying || animationState.name == null)
        {
            gotoAndPlay(animationState.name ?? first.name);
            return;
        }
        _isPlaying = true;
        animationState.play();
    }

    public virtual void playFromStart()
    {
        animationState.restart();
        _isPlaying = true;
    }

    public virtual void stop() => _isPlaying = false;

    public virtual IAnimationState? gotoAndPlay(string animationName, float fadeInTime = -1, float duration = -1,
        int playTimes = ConstValues.PLAY_TIME_DEFAULT, int layer = 0, string? group = null, string? fadeOutMode = null,
        bool pauseFadeOut = false, bool pauseFadeIn = false)
    {
        if (!_animationDataObj.TryGetValue(animationName, out var animation))
            return null;
        _armature.completeFor(animationName);
        _isPlaying = true;
        animationState.fadeIn(animation,
            playTimes == ConstValues.PLAY_TIME_DEFAULT ? animation.playTimes : playTimes,
            1 / stretchOf(animation, duration),
            fadeInTime >= 0 ? fadeInTime : animation.fadeTime >= 0 ? animation.fadeTime : FADE_TIME);
        animationState.animationCache = _armature.enableCache ? animationCacheManager?.getAnimationCache(animationName) : null;
        showFirstFrame(animationName);
        _armature.playChildren(animationName);
        return animationState;
    }

    public virtual IAnimationState gotoAndStop(string animationName, float time, float normalizedTime = -1, float fadeInTime = 0,
        float duration = -1, int layer = 0, string? group = null, string? fadeOutMode = null)
    {
        if (animationState.name == animationName)
            animationState.resetSlotTimelineUpdateMode();
        else
            gotoAndPlay(animationName, fadeInTime, duration);
        animationState.setCurrentTime(normalizedTime >= 0 ? normalizedTime * animationState.totalTime : time);

        // Only a running armature takes the pose of the new time.
        _isPlaying = true;
        _armature.advanceTime(0);
        _isPlaying = false;
        animationState.stop();
        return animationState;
    }

    public virtual void dispose()
    {
        stop();
        animationState.dispose();
        animationDataList = [];
        _animationDataObj = [];
    }

    void showFirstFrame(string animationName)
    {
        _starting.Add(animationName);
        try
        {
            animationState.showFirstFrame();
        }
        finally
        {
            _starting.Remove(animationName);
        }
    }

    /// <summary>How many times longer than drawn the animation takes.</summary>
    static float stretchOf(AnimationData animation, float duration)
    {
        if (duration >= 0)
            return duration * 1000 / animation.duration;
        return animation.scale >= 0 ? animation.scale : 1;
    }
}
