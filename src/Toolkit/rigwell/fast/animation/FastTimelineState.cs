using rigwell.objects;
using rigwell.utils;

namespace rigwell.fast.animation;

/// <summary>Follows one timeline of the present animation, and tweens from key frame to key frame.</summary>
public abstract class FastTimelineState
{
    /// <summary>What key frames have that give no easing of their own.</summary>
    const float NOT_GIVEN = 10;

    protected FastAnimationState _animationState;
    protected Timeline _timelineData;
    protected float _offset;

    /// <summary>In milliseconds; -1 before the first frame.</summary>
    protected int _currentTime;

    protected bool _isComplete;
    protected bool _isTweening;
    float _tweenEasing;
    CurveData? _tweenCurve;
    FrameCursor _cursor;
    bool _isApplied;

    /// <summary>Whether going back in time passes the frames up to there once more.</summary>
    protected virtual bool passesFramesAgain => false;

    protected Frame currentFrame => _timelineData.frameList[_cursor.index];

    /// <param name="progress">From 0 to 1, of the present round.</param>
    public virtual void update(float progress)
    {
        if (_timelineData.frameList.Length > 1)
            updateMultipleFrame(progress);
        else if (_timelineData.frameList is [var only] && !_isApplied)
            updateSingleFrame(only);
    }

    /// <summary>Lets a timeline of one frame show it once more.</summary>
    public virtual void resetUpdateMode() => _isApplied = false;

    protected void start(FastAnimationState animationState, Timeline timelineData, float offset)
    {
        (_animationState, _timelineData, _offset) = (animationState, timelineData, offset);
        rewind();
    }

    /// <summary>A spare state keeps nothing alive.</summary>
    protected void end() => (_animationState, _timelineData) = (null!, null!);

    protected void rewind()
    {
        _cursor = new FrameCursor();
        _currentTime = -1;
        _isApplied = _isComplete = _isTweening = false;
    }

    protected abstract void arriveAtFrame(Frame frame);

    /// <summary>Shows a frame as it is.</summary>
    protected abstract void hold(Frame frame);

    protected abstract float easingOf(Frame frame);

    /// <summary>Whether there is anything to tween between two frames.</summary>
    protected abstract bool prepareTween(Frame current, Frame next);

    /// <param name="progress">From 0 to 1 and eased, on the way to the next frame.</param>
    protected abstract void updateTween(float progress);

    void updateSingleFrame(Frame frame)
    {
        _isApplied = _isComplete = true;
        arriveAtFrame(frame);
        hold(frame);
    }

    void updateMultipleFrame(float progress)
    {
        var time = timeAt(progress);
        if (time == _currentTime)
            return;
        _cursor.moveTo(time, passesFramesAgain ? _currentTime : int.MinValue);
        _currentTime = time;
        var isNewFrame = false;
        while (_cursor.next(_timelineData.frameList, _isComplete))
        {
            isNewFrame = true;
            arriveAtFrame(currentFrame);
        }
        if (isNewFrame)
            updateToNextFrame();
        if (_isTweening)
            updateTween(ease(_cursor.progress));
    }

    int timeAt(float progress)
    {
        long duration = _timelineData.duration;
        var time = (int)(duration * (progress / _timelineData.scale + _offset));

        // The animation's progress is that of one round. At its end, all rounds lie behind.
        var end = duration * (_animationState.isComplete ? 1 : _animationState.playTimes);
        _isComplete = end != 0 && (time >= end || time <= -end);
        if (_isComplete)
            return (int)duration;
        time = (int)(time % duration);
        return time < 0 ? (int)(time + duration) : time;
    }

    void updateToNextFrame()
    {
        var frames = _timelineData.frameList;
        var next = (_cursor.index + 1) % frames.Length;
        var leadsOn = next != 0 || !_animationState.isLastRound;
        _isTweening = leadsOn && chooseEasing(currentFrame) && prepareTween(currentFrame, frames[next]);
        if (!_isTweening)
            hold(currentFrame);
    }

    /// <summary>Whether there is any: the animation's, if it has one for all frames, or the frame's.</summary>
    bool chooseEasing(Frame frame)
    {
        var animation = _animationState.animationData!;
        _tweenCurve = null;
        _tweenEasing = animation.tweenEasing;
        if (!animation.autoTween || float.IsNaN(_tweenEasing))
        {
            _tweenCurve = frame.curve;
            _tweenEasing = easingOf(frame);
        }
        if (_tweenEasing == NOT_GIVEN)
            _tweenEasing = animation.autoTween ? 0 : float.NaN;
        return !float.IsNaN(_tweenEasing);
    }

    float ease(float progress) => MathUtil.getEaseValue(_tweenCurve?.getValueByProgress(progress) ?? progress, _tweenEasing);
}
