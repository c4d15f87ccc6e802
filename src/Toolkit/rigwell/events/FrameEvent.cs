using quorlin.events;
using rigwell.core;
using rigwell.fast;

namespace rigwell.events;

/// <summary>An animation has reached a key frame with a label.</summary>
public class FrameEvent(string type, bool cancelable = false) : Event(type, false, cancelable)
{
    public const string ANIMATION_FRAME_EVENT = "animationFrameEvent";
    public const string BONE_FRAME_EVENT = "boneFrameEvent";

    public string frameLabel;

    /// <summary>None when the frame is the animation's own.</summary>
    public FastBone? bone;

    public IAnimationState animationState;

    public static string MOVEMENT_FRAME_EVENT => ANIMATION_FRAME_EVENT;
}
