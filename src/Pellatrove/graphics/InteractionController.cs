using injection;
using pellatrove.game;
using pellatrove.graphics.events;
using pellatrove.graphics.layers;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>Lets the player's gestures on the board reach the game, while the game listens. Others are lost.</summary>
public class InteractionController
{
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected GameField _field;

    /// <summary>One for all moves, filled before each.</summary>
    protected readonly SwapEvent _swapEvent = new(SwapEvent.SWAP, null!, null!);

    [AfterInjection]
    public virtual void initalize()
    {
        _ed.addEventListener(DragEvent.DRAG, onStoneDrag);
        _ed.addEventListener(InteractiveStoneMouseEvent.RAW_CLICK, onStoneClick);
    }

    /// <summary>Whether the player may act now.</summary>
    public bool active => _field.active;

    public virtual void activate() => _field.active = true;

    public virtual void deactivate() => _field.active = false;

    public virtual void onStoneDrag(Event ev)
    {
        if (!active) return;

        var drag = (DragEvent)ev;
        (_swapEvent.stone, _swapEvent.direction) = (drag.stone, drag.direction);
        _ed.dispatchEvent(_swapEvent);
    }

    /// <summary>Tells the place of the cell in pixels of the board.</summary>
    public virtual void onStoneClick(Event ev)
    {
        if (!active) return;

        var cell = ((InteractiveStoneMouseEvent)ev).cell;
        var (x, y) = CellsLayer.center(cell.posX, cell.posY);
        _ed.dispatchEvent(new InteractiveStoneMouseEvent(InteractiveStoneMouseEvent.CLICK, new(x, y), cell));
    }

    /// <param name="stone">The one that the chain begins with; none at its end.</param>
    public virtual void dispatchSwipeEvent(string type, GameStone? stone)
    {
        if (active) _ed.dispatchEvent(new SwipeEvent(type, stone, null));
    }
}
