/*
 * Carries the state of the animation that the event is about; both names are read from it at each
 * access, so animationState must be set before they are used.
 */
using quorlin.events;
using rigwell.core;

namespace rigwell.events;

/// <summary>An armature's animation has started, begun another round or ended.</summary>
public class AnimationEvent(string type, bool cancelable = false) : Event(type, false, cancelable)
{
    public const string FADE_IN = "fadeIn";
    public const string FADE_OUT = "fadeOut";
    public const string START = "start";
    public new const string COMPLETE = "complete";
    public const string LOOP_COMPLETE = "loopComplete";
    public const string FADE_IN_COMPLETE = "fadeInComplete";
    public const string FADE_OUT_COMPLETE = "fadeOutComplete";

    public IAnimationState animationState;

    /// <summary>
    /// Another name for the same type: listening for it means listening for "fadeIn".
    /// </summary>
    public static string MOVEMENT_CHANGE => FADE_IN;

    public virtual string? animationName => animationState.name;
    public virtual string? movementID => animationName;
}
