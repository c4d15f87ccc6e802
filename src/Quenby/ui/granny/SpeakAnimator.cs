using pellatrove.domain;
using pellatrove.domain.speak;
using pellatrove.game;
using pellatrove.locale;
using vantex.events;

namespace quenby.ui.granny;

/// <summary>Shows the lines of a scene one after the other, in the bubbles of those who say them.</summary>
public class SpeakAnimator(SpeakData? speakData) : EventDispatcher
{
    public const string COMPLETE = Event.COMPLETE;

    /// <summary>A line is shown. A <see cref="UIEvent"/> says whose it is.</summary>
    public const string SHOW_BUBBLE = "showBubble";

    /// <summary>How many seconds a line stays that doesn't say so itself.</summary>
    public const float DELAY = 6;

    protected readonly SpeakData? _speakData = speakData;

    /// <summary>The lines of the present part.</summary>
    protected List<QueueSpeakItem> _queueSpeak = [];

    /// <summary>By who speaks.</summary>
    protected readonly Dictionary<int, SpeakBubble> _bubbles = [];

    protected SpeakBubble? _bubble;
    protected bool _complete;
    protected int _index;

    public virtual bool wantSpeak(int subType) => selectSpeak(subType).Count > 0;

    public virtual List<QueueSpeakItem> selectSpeak(int subType) => _speakData?.queueSpeak.FindAll(line => line.subType == subType) ?? [];

    /// <param name="bubble1">The cat's; the other one is Grandma's.</param>
    public virtual void start(SpeakBubble bubble1, SpeakBubble bubble2, int subType)
    {
        (_index, _complete, _queueSpeak) = (0, false, selectSpeak(subType));
        bubble1.hide();
        bubble2.hide();
        (_bubbles[QueueSpeakItem.CAT], _bubbles[QueueSpeakItem.GRANNY]) = (bubble1, bubble2);
        playBubble(0);
    }

    public virtual void playBubble(int index)
    {
        _index = index;
        var line = _queueSpeak[index];
        showBubble(line);
        Delayed.call0(line.delay > 0 ? line.delay : DELAY, nextBubble);
    }

    public virtual void nextBubble()
    {
        if (_index + 1 < _queueSpeak.Count) playBubble(_index + 1);
        else complete();
    }

    /// <summary>The player has read the line.</summary>
    public virtual void next()
    {
        if (_complete) return;

        stop();
        nextBubble();
    }

    public virtual void skip() => complete();

    public virtual void complete()
    {
        if (_complete) return;

        stop();
        hideBubble();
        _complete = true;
        dispatchEvent(new Event(COMPLETE));
    }

    public virtual void showBubble(QueueSpeakItem item)
    {
        hideBubble();
        _bubble = _bubbles.GetValueOrDefault(item.type);
        _bubble?.show(T.text(item.textId ?? ""));
        dispatchEvent(new UIEvent(SHOW_BUBBLE, item.type));
    }

    public virtual void hideBubble()
    {
        _bubble?.hide();
        _bubble = null;
    }

    public virtual void stop() => Delayed.killCallsTo(nextBubble);

    public virtual void dispose()
    {
        stop();
        _complete = true;
    }
}
