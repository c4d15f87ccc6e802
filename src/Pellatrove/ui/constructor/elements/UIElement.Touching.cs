using pellatrove.domain;
using pellatrove.sound;
using quorlin.events;
using vantex.geom;

namespace pellatrove.ui.constructor.elements;

/// <remarks>This part turns touches into clicks.</remarks>
public partial class UIElement
{
    /// <summary>From now on the element can be pressed.</summary>
    /// <param name="isClickOnTouchBegin">Whether a click doesn't wait until the pointer is let go.</param>
    public virtual void initTouch(bool isClickOnTouchBegin)
    {
        mTriggerBounds = new Rectangle(0, 0, 0, 0);
        mState = TouchState.UP;
        useHandCursor = touchGroup = mEnabled = true;
        mClickOnTouchBegin = isClickOnTouchBegin;
        addEventListener(TouchEvent.TOUCH, onTouch);
    }

    public virtual void deactivateTouch()
    {
        useHandCursor = touchGroup = false;
        removeEventListener(TouchEvent.TOUCH, onTouch);
    }

    public virtual void onTouch(Event ev)
    {
        if (!mEnabled) return;

        var touch = ((TouchEvent)ev).getTouch(this);
        switch (touch?.phase)
        {
            case null:
                state = TouchState.UP;
                break;
            case TouchPhase.HOVER:
                state = TouchState.OVER;
                break;
            case TouchPhase.BEGAN when mState != TouchState.DOWN:
                press(ev, touch);
                break;
            case TouchPhase.MOVED:
                follow(!touch.cancelled && mTriggerBounds!.contains(touch.globalX, touch.globalY));
                break;
            case TouchPhase.ENDED when mState == TouchState.DOWN:
                state = TouchState.UP;
                if (!touch.cancelled && !mClickOnTouchBegin) onClicked(ev);
                break;
        }
    }

    public virtual void onClicked(Event @event)
    {
        Repository.getInstance().soundManager.playSound(Sounds.CLICK);
        triggered();
        if (mStopImidiate) @event.stopImmediatePropagation();
    }

    /// <summary>Tells all who hold the element that it was clicked.</summary>
    public virtual void triggered() => dispatchEventWith(Event.TRIGGERED, true);

    void press(Event ev, Touch touch)
    {
        getBounds(stage, mTriggerBounds);
        mTriggerBounds!.inflate(MAX_DRAG_DIST, MAX_DRAG_DIST);
        if (!touch.cancelled && mClickOnTouchBegin) onClicked(ev);
        else state = TouchState.DOWN;
    }

    /// <summary>A finger may leave a pressed element and come back.</summary>
    void follow(bool isInside)
    {
        if (isInside && mState == TouchState.UP) state = TouchState.DOWN;
        else if (!isInside && mState == TouchState.DOWN) state = TouchState.UP;
    }
}
