/*
 * Listens for touches on the whole stage, from the end of the opening movement until close.
 * Waiting that long keeps the touch that opened the dialog from closing it.
 */
using quorlin;
using quorlin.display;
using quorlin.events;

namespace pellatrove.windows.@base;

/// <summary>A dialog that closes when the player touches anything.</summary>
public class DialogWindowClickAreaCloseQuorlin : DialogWindowQuorlin
{
    protected readonly Stage _stage = Quorlin.current!.stage;

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        _stage.addEventListener(TouchEvent.TOUCH, onCloseClick);
    }

    public override void onCloseClick(Event? ev)
    {
        // Only the beginning of a touch counts, not its moving or its end.
        if ((ev as TouchEvent)?.getTouch(_stage, TouchPhase.BEGAN) != null) close();
    }

    public override void close()
    {
        _stage.removeEventListener(TouchEvent.TOUCH, onCloseClick);
        base.close();
    }
}
