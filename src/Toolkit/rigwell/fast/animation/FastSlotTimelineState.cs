/*
 * Drives one slot through its timeline: frames reached are handed to the slot, while colour is
 * either set once by hold or blended by updateTween. The inherited update picks between the two by
 * what prepareTween returns. As with bones, fadeIn must tie a borrowed state to its slot before
 * any update, and returnObject ends its use.
 */
using rigwell.objects;
using rigwell.utils;

namespace rigwell.fast.animation;

/// <summary>Says what one slot shows through the present animation, and in which colour.</summary>
public sealed class FastSlotTimelineState : FastTimelineState
{
    static readonly Stack<FastSlotTimelineState> _pool = new();

    /// <summary>
    /// Way from the current frame's colour to the next one's; prepareTween fills it and updateTween
    /// reads it until another frame is reached.
    /// </summary>
    readonly ColorTransformLite _durationColor = new();
    FastSlot _slot;

    public static FastSlotTimelineState borrowObject() => _pool.TryPop(out var spare) ? spare : new();

    /// <summary>The state must not be used any more.</summary>
    public static void returnObject(FastSlotTimelineState state)
    {
        state._slot = null!;
        state.end();
        _pool.Push(state);
    }

    public void fadeIn(FastSlot slot, FastAnimationState animationState, SlotTimeline timelineData)
    {
        start(animationState, timelineData, timelineData.offset);
        _slot = slot;
    }

    protected override void arriveAtFrame(Frame frame) => _slot.arriveAtFrame((SlotFrame)frame, _animationState);

    protected override float easingOf(Frame frame) => ((SlotFrame)frame).tweenEasing;

    protected override void hold(Frame frame)
    {
        var held = (SlotFrame)frame;
        var color = colorOf(held);
        // A negative displayIndex leaves the slot's colour alone, and an equal colour isn't
        // applied again.
        if (held.displayIndex >= 0 && !ColorTransformUtil.isEqual(_slot.colorTransform, color))
            _slot.applyColor(color, held.colorChanged);
    }

    protected override bool prepareTween(Frame current, Frame next)
    {
        var (from, to) = ((SlotFrame)current, (SlotFrame)next);
        // No blending towards or away from a frame with a negative index; the current one is held
        // instead.
        if (from.displayIndex < 0 || to.displayIndex < 0)
            return false;
        // Next minus current: alpha from 1 to 0.5 gives -0.5, so updateTween sets 0.75 halfway.
        ColorTransformUtil.minus(colorOf(to), colorOf(from), _durationColor);
        return _durationColor is not { alphaMultiplier: 0, redMultiplier: 0, greenMultiplier: 0, blueMultiplier: 0 };
    }

    protected override void updateTween(float progress)
    {
        var from = colorOf((SlotFrame)currentFrame);
        _slot.updateDisplayColor(
            from.alphaMultiplier + _durationColor.alphaMultiplier * progress,
            from.redMultiplier + _durationColor.redMultiplier * progress,
            from.greenMultiplier + _durationColor.greenMultiplier * progress,
            from.blueMultiplier + _durationColor.blueMultiplier * progress,
            true);
    }

    /// <summary>
    /// A frame without a colour counts as the shared original one, so callers must only read the
    /// result.
    /// </summary>
    static ColorTransformLite colorOf(SlotFrame frame) => frame.color ?? ColorTransformUtil.originalColor;
}
