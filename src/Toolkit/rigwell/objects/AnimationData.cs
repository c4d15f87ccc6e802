using vantex.errors;

namespace rigwell.objects;

/// <summary>A named animation: how bones move and what their slots show.</summary>
/// <remarks>Its own frames carry actions, events and sounds.</remarks>
public class AnimationData : Timeline
{
    public string name = "";
    public int frameRate;

    /// <summary>In seconds.</summary>
    public float fadeTime;

    /// <summary>0 for without end.</summary>
    public int playTimes;

    /// <summary>Overrides the easing of all frames; NaN when it isn't given.</summary>
    public float tweenEasing = float.NaN;

    public bool autoTween = true;

    /// <summary>The shortest last frame of all timelines.</summary>
    public int lastFrameDuration;

    /// <summary>Bones without a timeline, which the animation hides.</summary>
    public readonly List<string> hideTimelineNameMap = [];

    public readonly List<string> hideSlotTimelineNameMap = [];

    protected readonly List<TransformTimeline> _timelineList = [];
    protected readonly List<SlotTimeline> _slotTimelineList = [];

    public virtual List<TransformTimeline> timelineList => _timelineList;

    /// <summary>In the order of <see cref="timelineList"/>.</summary>
    public virtual List<SlotTimeline> slotTimelineList => _slotTimelineList;

    public virtual TransformTimeline? getTimeline(string name) => _timelineList.FindLast(timeline => timeline.name == name);

    public virtual SlotTimeline? getSlotTimeline(string name) => _slotTimelineList.FindLast(timeline => timeline.name == name);

    public virtual void addTimeline(TransformTimeline timeline) => addOnce(_timelineList, timeline);

    public virtual void addSlotTimeline(SlotTimeline timeline) => addOnce(_slotTimelineList, timeline);

    public override void dispose()
    {
        base.dispose();
        hideTimelineNameMap.Clear();
        _timelineList.ForEach(timeline => timeline.dispose());
        _slotTimelineList.ForEach(timeline => timeline.dispose());
        _timelineList.Clear();
        _slotTimelineList.Clear();
    }

    static void addOnce<T>(List<T> list, T timeline) where T : Timeline
    {
        if (timeline == null)
            throw new ArgumentError();
        if (!list.Contains(timeline))
            list.Add(timeline);
    }
}
