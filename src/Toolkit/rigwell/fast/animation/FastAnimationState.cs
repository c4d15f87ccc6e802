using rigwell.cache;
using rigwell.core;
using rigwell.events;
using rigwell.objects;

namespace rigwell.fast.animation;

/// <summary>The clock of an armature's present animation, and what it moves.</summary>
public class FastAnimationState(FastArmature armature) : IAnimationState
{
    /// <summary>None until one has been played.</summary>
    public AnimationData? animationData;

    protected readonly FastArmature _armature = armature;
    protected readonly List<FastBoneTimelineState> _boneTimelineStateList = [];
    protected readonly List<FastSlotTimelineState> _slotTimelineStateList = [];
    protected AnimationCache? _animationCache;
    protected string? _name;

    // In seconds, and through all rounds; while it fades in, the time of the fade. A float would stand still after days.
    protected double _time;
    protected float _fadeTotalTime;
    protected bool _fading;

    // In milliseconds, within the present round; -1 before the first frame.
    protected int _currentTime;
    protected int _totalTime;

    protected int _playTimes;
    protected int _currentPlayTimes;
    protected float _progress;
    protected float _timeScale = 1;
    protected bool _isPlaying;
    protected bool _isComplete;
    FrameCursor _cursor;

    public virtual string? name => _name;
    public virtual float progress => _progress;
    public virtual float totalTime => _totalTime * 0.001f;
    public virtual float realTotalTime => totalTime / _timeScale;
    public virtual float currentTime => Math.Max(0, _currentTime) * 0.001f;

    /// <summary>0 for without end.</summary>
    public virtual int playTimes => _playTimes;

    /// <summary>1 during the first round.</summary>
    public virtual int currentPlayTimes => Math.Max(0, _currentPlayTimes);

    /// <summary>Whether no other round follows.</summary>
    public virtual bool isLastRound => _playTimes != 0 && _currentPlayTimes >= _playTimes;

    public virtual bool isComplete => _isComplete;
    public virtual bool isPlaying => _isPlaying && !_isComplete;

    /// <summary>The record that the armature takes its poses from; none to compute them.</summary>
    public virtual AnimationCache? animationCache
    {
        set
        {
            if (value == _animationCache)
                return;
            _animationCache = value;
            bindSlotsCaches();
        }
    }

    bool isSingleFrame => (int)MathF.Floor(totalTime * animationData!.frameRate + 0.5f) < 2;

    // In milliseconds, cut to whole ones. Seconds such as 0.7 are a trace less as a float, but count in full.
    long elapsed => (long)(_time * 1000 + 0.001);

    public virtual bool isUseCache() => _armature.enableCache && _animationCache != null && !_fading;

    public virtual IAnimationState play()
    {
        _isPlaying = true;
        return this;
    }

    public virtual IAnimationState stop()
    {
        _isPlaying = false;
        return this;
    }

    /// <summary>Lets the present animation run from its start again.</summary>
    public virtual void restart()
    {
        setCurrentTime(0);
        _isComplete = false;
        play();
    }

    /// <param name="seconds">Below 0 or NaN for 0.</param>
    public virtual IAnimationState setCurrentTime(float seconds)
    {
        _time = seconds > 0 ? seconds : 0;
        _currentTime = (int)elapsed;
        return this;
    }

    /// <summary>NaN and infinite values become 1.</summary>
    public virtual IAnimationState setTimeScale(float value)
    {
        _timeScale = float.IsFinite(value) ? value : 1;
        return this;
    }

    /// <remarks>A single frame has nothing to repeat: it is shown once, and ends silently if the count is below 0.</remarks>
    public virtual IAnimationState setPlayTimes(int value)
    {
        if (isSingleFrame)
            _playTimes = value < 0 ? -1 : 1;
        else
            _playTimes = value < 0 ? -value : value;
        return this;
    }

    /// <summary>Starts an animation. The present one starts anew, with the speed that it has.</summary>
    /// <param name="timeScale">How many times faster than drawn it plays.</param>
    /// <param name="fadeTotalTime">In seconds.</param>
    public virtual void fadeIn(AnimationData animation, int playTimes, float timeScale, float fadeTotalTime)
    {
        animationData = animation;
        if (_name == animation.name)
            fadeInSame(playTimes, fadeTotalTime);
        else
            fadeInOther(playTimes, timeScale, fadeTotalTime);
    }

    public virtual void advanceTime(float passedTime)
    {
        if (animationData == null)
            return;
        passedTime *= _timeScale;
        if (!_fading || !fade(passedTime))
            advanceTimelinesTime(passedTime);
    }

    public virtual void showFirstFrame()
    {
        if (!isUseCache())
        {
            _armature.advanceTime(0);
            return;
        }
        updateCaches(0);
        _armature.updateMesh();
    }

    /// <summary>Lets go of bones and slots. No animation is the present one then.</summary>
    public virtual void resetTimelineStateList()
    {
        _boneTimelineStateList.ForEach(FastBoneTimelineState.returnObject);
        _slotTimelineStateList.ForEach(FastSlotTimelineState.returnObject);
        _boneTimelineStateList.Clear();
        _slotTimelineStateList.Clear();
        _name = null;
    }

    /// <summary>Lets slots whose timeline has a single frame show it once more.</summary>
    public virtual void resetSlotTimelineUpdateMode()
    {
        foreach (var state in _slotTimelineStateList)
            state.resetUpdateMode();
    }

    /// <summary>Ends all movement.</summary>
    public virtual void dispose() => resetTimelineStateList();

    protected virtual void fadeInSame(int playTimes, float fadeTotalTime)
    {
        setPlayTimes(playTimes);
        rewind();
        _fadeTotalTime = _timeScale * fadeTotalTime;
        _fading = _fadeTotalTime > 0;
    }

    protected virtual void fadeInOther(int playTimes, float timeScale, float fadeTotalTime)
    {
        _totalTime = animationData!.duration;
        setTimeScale(timeScale);
        fadeInSame(playTimes, fadeTotalTime);
        updateTimelineStateList();
        hideBones();
        _name = animationData.name;
    }

    /// <remarks>The last timeline comes first: listeners hear of key frames in this order.</remarks>
    protected virtual void updateTransformTimeline(float progress)
    {
        for (var i = _boneTimelineStateList.Count - 1; i >= 0; i--)
            _boneTimelineStateList[i].update(progress);
        for (var i = _slotTimelineStateList.Count - 1; i >= 0; i--)
            _slotTimelineStateList[i].update(progress);
    }

    void rewind()
    {
        _cursor = new FrameCursor();
        _currentPlayTimes = -1;
        _currentTime = isSingleFrame ? _totalTime : -1;
        (_time, _progress) = (0, 0);
        _isComplete = false;
        _isPlaying = true;
    }

    void updateTimelineStateList()
    {
        resetTimelineStateList();
        foreach (var timeline in animationData!.timelineList)
        {
            if (_armature.getBone(timeline.name) is not { } bone)
                continue;
            var state = FastBoneTimelineState.borrowObject();
            state.fadeIn(bone, this, timeline);
            _boneTimelineStateList.Add(state);
            bone.showExtraSlots();
        }
        foreach (var timeline in animationData.slotTimelineList)
        {
            // One without displays, too: a view may give it one later.
            if (_armature.getSlot(timeline.name) is not { } slot)
                continue;
            var state = FastSlotTimelineState.borrowObject();
            state.fadeIn(slot, this, timeline);
            _slotTimelineStateList.Add(state);
        }
    }

    /// <summary>An animation shows only what hangs on bones that it moves.</summary>
    void hideBones()
    {
        foreach (var boneName in animationData!.hideTimelineNameMap)
            _armature.getBone(boneName)?.hideSlots();
        foreach (var slotName in animationData.hideSlotTimelineNameMap)
            _armature.getSlot(slotName)?.resetToOrigin();
    }

    /// <summary>The animation's own time stands still meanwhile. False when the fade has ended.</summary>
    bool fade(float passedTime)
    {
        _time += passedTime;
        _progress = (float)(_time / _fadeTotalTime);
        if (_progress < 1)
        {
            foreach (var state in _boneTimelineStateList)
                state.updateFade(_progress);
            return true;
        }
        (_time, _progress) = (0, 0);
        _fading = false;
        return false;
    }

    void advanceTimelinesTime(float passedTime)
    {
        if (_isPlaying)
            _time += passedTime;
        var (lastTime, lastRound) = (_currentTime, _currentPlayTimes);
        locate();
        var isEnd = _isComplete;
        updatePoses();
        if (_currentTime == lastTime && _currentPlayTimes == lastRound)
            return;

        var played = animationData;
        updateMainTimeline(lastTime);
        // A frame's action has gone on to another one, which has told of itself.
        if (animationData != played)
            return;
        if (lastTime < 0)
            send(AnimationEvent.START);
        if (isEnd)
            send(AnimationEvent.COMPLETE);
        else if (_currentPlayTimes != lastRound && _currentPlayTimes >= 2 && lastRound >= 1)
            send(AnimationEvent.LOOP_COMPLETE);
    }

    /// <summary>Finds the round, and the time and progress in it.</summary>
    void locate()
    {
        var time = elapsed;
        _isComplete = _playTimes != 0 && time >= (long)_playTimes * _totalTime;
        if (_isComplete)
        {
            (_currentPlayTimes, _currentTime, _progress) = (_playTimes, _totalTime, 1);
            return;
        }
        var rounds = (double)time / _totalTime;
        _currentPlayTimes = Math.Max(1, (int)Math.Ceiling(rounds));
        _currentTime = (int)(time % _totalTime);
        _progress = (float)(rounds - Math.Floor(rounds));
    }

    void updatePoses()
    {
        if (isUseCache())
            updateCaches(_animationCache!.update(_progress));
        else
            updateTransformTimeline(_progress);
    }

    void updateCaches(int frame)
    {
        foreach (var slot in _armature.slotList)
        {
            slot.useCacheFrame(frame);
            slot.updateByCache();
        }
    }

    void bindSlotsCaches()
    {
        foreach (var slot in _armature.slotList)
            slot.frameCaches = _animationCache?.slotTimelineCacheDic.GetValueOrDefault(slot.name)?.frameCacheList;
    }

    /// <remarks>A frame's action may start another animation, which has come to its own first frame then.</remarks>
    void updateMainTimeline(int lastTime)
    {
        _cursor.moveTo(_currentTime, lastTime);
        while (_cursor.next(animationData!.frameList, _isComplete))
            _armature.arriveAtFrame(animationData.frameList[_cursor.index], this);
    }

    void send(string type)
    {
        if (_armature.hasEventListener(type))
            _armature.addEvent(new AnimationEvent(type) { animationState = this });
    }
}
