using rigwell.cache;
using rigwell.utils;

namespace rigwell.core;

/// <summary>Plays the animations of one armature, one at a time.</summary>
public interface IArmatureAnimation
{
    AnimationCacheManager? animationCacheManager { get; set; }

    IAnimationState animationState { get; }

    IAnimationState lastAnimationState { get; }

    string? lastAnimationName { get; }

    /// <summary>Goes on. If it is running, it starts again.</summary>
    void play();

    void playFromStart();

    void stop();

    bool hasAnimation(string name);

    /// <summary>Nothing changes, and none is returned, when the armature has no such animation.</summary>
    /// <param name="fadeInTime">In seconds; below 0 for the animation's own.</param>
    /// <param name="duration">In seconds; below 0 for the animation's own.</param>
    /// <param name="playTimes">0 for without end; <see cref="ConstValues.PLAY_TIME_DEFAULT"/> for the animation's own.</param>
    /// <remarks>Armatures have one layer only: the other parameters have no effect.</remarks>
    IAnimationState? gotoAndPlay(string animationName, float fadeInTime = -1, float duration = -1,
        int playTimes = ConstValues.PLAY_TIME_DEFAULT, int layer = 0, string? group = null, string? fadeOutMode = null,
        bool pauseFadeOut = false, bool pauseFadeIn = false);

    /// <param name="time">In seconds.</param>
    /// <param name="normalizedTime">From 0 to 1, in place of the time; below 0 when it isn't given.</param>
    /// <inheritdoc cref="gotoAndPlay"/>
    IAnimationState? gotoAndStop(string animationName, float time, float normalizedTime = -1, float fadeInTime = 0,
        float duration = -1, int layer = 0, string? group = null, string? fadeOutMode = null);
}
