namespace rigwell.core;

/// <summary>Where an armature stands in its current animation.</summary>
public interface IAnimationState
{
    /// <summary>From 0 to 1: of the fade while it fades in, then of the present round.</summary>
    float progress { get; }

    /// <summary>One round, in seconds, at the animation's own speed.</summary>
    float totalTime { get; }

    /// <summary>One round, in seconds, at the speed that it is played.</summary>
    float realTotalTime { get; }

    /// <summary>In seconds.</summary>
    float currentTime { get; }

    string? name { get; }

    /// <summary>Whether the poses come from a record.</summary>
    bool isUseCache();

    void resetTimelineStateList();

    IAnimationState setCurrentTime(float seconds);
}
