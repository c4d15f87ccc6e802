/*
 * Turns one bone's timeline into a transform and a pivot shift on top of its rest pose. A pooled
 * state is tied to a bone by fadeIn and then driven by updateFade or by the inherited update. The
 * latter finds the frame in force and calls back here: arriveAtFrame for frames it reaches,
 * prepareTween to measure the way to the next one, then updateTween, or hold when there is nothing
 * to tween. returnObject unties the state and pools it again.
 */
using rigwell.objects;
using vantex.geom;

namespace rigwell.fast.animation;

/// <summary>Moves one bone through the present animation.</summary>
public class FastBoneTimelineState : FastTimelineState
{
    static readonly Stack<FastBoneTimelineState> _pool = new();

    /// <summary>What the bone adds to its pose at rest.</summary>
    protected internal readonly DBTransform _transform = new();

    /// <summary>By how much it shifts what its slots show.</summary>
    protected internal readonly Point _pivot = new(0, 0);

    protected FastBone _bone;
    protected Point _originPivot;

    // From the present frame to the next one.
    protected readonly DBTransform _durationTransform = new();
    protected readonly Point _durationPivot = new(0, 0);

    /// <summary>
    /// Going back even within one frame takes the cursor around again. With frames at 0 and 100 ms,
    /// each 100 long, a step from 150 to 120 arrives at the first frame and then at the second.
    /// </summary>
    protected override bool passesFramesAgain => true;

    public static FastBoneTimelineState borrowObject() => _pool.TryPop(out var spare) ? spare : new();

    /// <summary>Leaves the bone at rest. The state must not be used any more.</summary>
    public static void returnObject(FastBoneTimelineState state)
    {
        // The bone must be let go and told to update before _bone is cleared, as both steps go
        // through it.
        state._bone._timelineState = null;
        state._bone.invalidUpdate();
        state._bone = null!;
        state.end();
        _pool.Push(state);
    }

    public virtual void fadeIn(FastBone bone, FastAnimationState animationState, TransformTimeline timelineData)
    {
        start(animationState, timelineData, timelineData.offset);
        _bone = bone;
        _originPivot = timelineData.originPivot;
        _pivot.setTo(0, 0);
        bone._timelineState = this;
    }

    /// <summary>Brings the bone from its rest to the first frame, once more if it has played already.</summary>
    /// <param name="progress">From 0 to 1.</param>
    public virtual void updateFade(float progress)
    {
        // The next update then starts before the first frame and arrives at it anew, even if the
        // timeline has no frame to fade to.
        rewind();
        if (_timelineData.frameList is not [TransformFrame { transform: var target }, ..])
            return;
        _transform.x = target.x * progress;
        _transform.y = target.y * progress;
        _transform.rotation = target.skewX * progress;
        // Scale rests at 1, not 0, so only the part beyond 1 grows: a target of 1.5 gives 1.25 at
        // half the fade.
        _transform.scaleX = (target.scaleX - 1) * progress + 1;
        _transform.scaleY = (target.scaleY - 1) * progress + 1;
        _bone.invalidUpdate();
    }

    protected override void arriveAtFrame(Frame frame) => _bone.arriveAtFrame(frame, _animationState);

    protected override float easingOf(Frame frame) => ((TransformFrame)frame).tweenEasing;

    protected override void hold(Frame frame)
    {
        var held = (TransformFrame)frame;
        _transform.copy(held.transform);
        _pivot.setTo(_originPivot.x + held.pivot.x, _originPivot.y + held.pivot.y);
        _bone.invalidUpdate();
    }

    protected override bool prepareTween(Frame current, Frame next)
    {
        var (from, to) = ((TransformFrame)current, (TransformFrame)next);
        var way = _durationTransform;
        way.x = to.transform.x - from.transform.x;
        way.y = to.transform.y - from.transform.y;
        way.skewX = to.transform.skewX - from.transform.skewX;
        way.skewY = to.transform.skewY - from.transform.skewY;
        way.scaleX = to.transform.scaleX - from.transform.scaleX + to.scaleOffset.x;
        way.scaleY = to.transform.scaleY - from.transform.scaleY + to.scaleOffset.y;
        way.normalizeRotation();
        _durationPivot.setTo(to.pivot.x - from.pivot.x, to.pivot.y - from.pivot.y);
        // False when neither transform nor pivot changes; the base class then holds the current
        // frame and skips updateTween until another frame is reached.
        return way is not { x: 0, y: 0, skewX: 0, skewY: 0, scaleX: 0, scaleY: 0 } || _durationPivot is not { x: 0, y: 0 };
    }

    protected override void updateTween(float progress)
    {
        var from = (TransformFrame)currentFrame;
        var way = _durationTransform;
        _transform.x = from.transform.x + way.x * progress;
        _transform.y = from.transform.y + way.y * progress;
        _transform.skewX = from.transform.skewX + way.skewX * progress;
        _transform.skewY = from.transform.skewY + way.skewY * progress;
        _transform.scaleX = from.transform.scaleX + way.scaleX * progress;
        _transform.scaleY = from.transform.scaleY + way.scaleY * progress;
        _pivot.setTo(from.pivot.x + _durationPivot.x * progress, from.pivot.y + _durationPivot.y * progress);
        _bone.invalidUpdate();
    }
}
