using dorrel.console;
using Platform;
using quorlin.events;

namespace quorlin.display;

/// <summary>Turns the pointer into touches, and lets the stage take part in every frame.</summary>
public class EnterFrameHelper : Script
{
    /// <summary>Whether touches are told of while the button is up. A game made for fingers doesn't expect them.</summary>
    public static bool sendsHover;

    public Stage stage;

    readonly Touch _touch = new(0);
    readonly WheelEvent _wheelUp = new(Event.SCROLL, true, 1);
    readonly WheelEvent _wheelDown = new(Event.SCROLL, true, -1);
    Vec2 _lastMousePos;
    bool _down;
    float _wheel;

    public override int Turn => Turns.Stage;

    public override void EachFrame()
    {
        samplePointer();
        sampleWheel();
        stage.onEnterFrame();
    }

    public override void AfterFrame() => stage.onLateUpdate();

    public override void Dropped() => Quorlin.current?.dispose();

    void samplePointer()
    {
        var moved = Pointer.Place != _lastMousePos;
        if (Pointer.WentDown && !_down)
        {
            _down = true;
            _touch.cancelled = false;
            send(TouchPhase.BEGAN);
        }
        else if (Pointer.Down)
        {
            if (moved)
                send(TouchPhase.MOVED);
        }
        else if (_down)
        {
            _down = false;
            // Whoever has begun something hears that no button is down, and gives it up.
            if (Pointer.Place == Pointer.Nowhere)
                send(TouchPhase.HOVER);
            send(TouchPhase.ENDED);
        }
        else if (sendsHover && moved)
        {
            send(TouchPhase.HOVER);
        }
    }

    void send(string phase)
    {
        _lastMousePos = Pointer.Place;
        if (Cc.visible)
            return;
        var place = Eye.ToWorld(Pointer.Place);
        _touch.id++;
        _touch.phase = phase;
        _touch.timestamp = Clock.SinceScene;
        _touch.globalX = place.X;
        _touch.globalY = -place.Y;
        stage.onMouseEvent(_touch);
    }

    /// <summary>Who scrolls looks at the direction only, so every notch is an event of its own.</summary>
    void sampleWheel()
    {
        _wheel += Pointer.Wheel;
        for (; _wheel >= 1; _wheel--)
            scroll(_wheelUp);
        for (; _wheel <= -1; _wheel++)
            scroll(_wheelDown);
    }

    void scroll(WheelEvent @event)
    {
        if (Cc.visible)
            return;
        var place = Eye.ToWorld(Pointer.Place);
        @event.reset(@event.type, true);
        (stage.findTouched(place.X, -place.Y) ?? stage).dispatchEvent(@event);
    }
}
