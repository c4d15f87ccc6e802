/*
 * Plays the spoken lines of one part of a scene at a time. startSpeak gives both bubbles to a
 * SpeakAnimator and listens for touches, tapHandler moves on to the next line, and the animator's
 * events are sent on as this object's own. The UI must have been built through initialise before
 * startSpeak, which uses the bubbles and the click area.
 */
using pellatrove.domain;
using pellatrove.domain.speak;
using quorlin.display;
using quorlin.events;
using BusEvent = vantex.events.Event;

namespace quenby.ui.granny;

/// <summary>Lets Grandma and the cat speak. A touch leads to the next line.</summary>
public class GrannyStageUI : GrannyStageUIBase
{
    protected readonly SpeakAnimator _speak;

    /// <summary>When the last touch was made: it counts once, even if it is told several times.</summary>
    protected double _lastTime;

    public GrannyStageUI(SpeakData speakData)
    {
        _speak = new SpeakAnimator(speakData);
        _speak.addEventListener(SpeakAnimator.COMPLETE, completeSpeakHandler);
        _speak.addEventListener(SpeakAnimator.SHOW_BUBBLE, showBubbleHandler);
    }

    public override bool wantSpeak(int subType) => _speak.wantSpeak(subType);

    /// <summary>
    /// Ask wantSpeak first: for a part without lines, start would read the first entry of an empty
    /// list and throw.
    /// </summary>
    public override void startSpeak(DisplayObject? container1, DisplayObject? container2, int subType)
    {
        // The places come before start, which shows the first line at once.
        _bubble1.setContainer(container1);
        _bubble2.setContainer(container2);
        _speak.start(_bubble1, _bubble2, subType);
        _clickArea.addEventListener(TouchEvent.TOUCH, tapHandler);
    }

    public virtual void completeSpeakHandler(BusEvent @event)
    {
        _buttonSkip.visible = false;
        dispatchEventWith(Event.COMPLETE);
    }

    public virtual void showBubbleHandler(BusEvent @event) =>
        dispatchEventWith(SpeakAnimator.SHOW_BUBBLE, data: ((UIEvent)@event).data);

    public virtual void tapHandler(Event @event)
    {
        if (((TouchEvent)@event).getTouch(_clickArea) is not { phase: TouchPhase.BEGAN, cancelled: false } touch) return;
        if (touch.timestamp == _lastTime) return;

        _lastTime = touch.timestamp;
        _speak.next();
    }

    public override void removeListeners()
    {
        base.removeListeners();
        // The click area is missing until the UI is built, while _speak exists from the
        // constructor on. Skipping comes through here too, so lines that end later no longer send
        // COMPLETE.
        _clickArea?.removeEventListener(TouchEvent.TOUCH, tapHandler);
        _speak.removeEventListener(SpeakAnimator.COMPLETE, completeSpeakHandler);
        _speak.removeEventListener(SpeakAnimator.SHOW_BUBBLE, showBubbleHandler);
    }

    public override void dispose()
    {
        // Stops the pending call for the next line, which would otherwise reach into bubbles that
        // are gone.
        _speak.dispose();
        base.dispose();
    }
}
