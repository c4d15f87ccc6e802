using injection;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.events;
using pellatrove.tutorial;
using pellatrove.windows.dialogManager;
using quorlin.display;
using quorlin.events;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>
/// The stones that the player can touch. Drags, clicks on two neighbours and swipes become events on the level's bus; what
/// they do, and whether they do anything now, is decided there.
/// </summary>
public class InteractiveStoneLayer : StoneLayer
{
    /// <summary>A pointer that moves no further holds the stone still. In pixels of the screen, at any scale of the board.</summary>
    public const double DRAG_MIN_DISTANCE = 20;

    [Injected] protected GameField field;
    [Injected(Optional = true)] protected ITutorialView? tutorialView;
    [Injected] protected SelectedLayer _selectedLayer;
    [Injected] protected MotionController _motionController;
    [Injected] protected InteractionController _interactionController;
    [Injected] protected SwipeController _swipeController;

    /// <summary>None for a board that stands alone, without the rest of the application.</summary>
    [Injected(Optional = true)] protected DialogManager? _dialogManager;

    /// <summary>Where the pointer went down on a stone that it can still drag.</summary>
    protected Point? _dragStart;

    protected bool _isBoosterMode;
    protected bool _isConsoleMode;

    /// <summary>When each phase of a touch was last seen: one change may be told several times.</summary>
    protected readonly Dictionary<string, double> _timestamp = [];

    protected readonly Point _globalPoint = new(0, 0);
    protected readonly Point _localPoint = new(0, 0);

    /// <summary>The cell of the stone that would move.</summary>
    protected GameCell? _selected;

    /// <summary>The cell under the pointer.</summary>
    protected GameCell? _lastTarget;

    public InteractiveStoneLayer() => stage.addEventListener(TouchEvent.TOUCH, onStageTouch);

    protected virtual Stage stage => Stage.globalStage!;

    /// <summary>Clicks choose what a booster hits.</summary>
    public virtual bool isBoosterMode
    {
        get => _isBoosterMode;
        set => _isBoosterMode = value;
    }

    /// <summary>Clicks go to the developers' console.</summary>
    public virtual bool isConsoleMode
    {
        set => _isConsoleMode = value;
    }

    bool isAiming => _isBoosterMode || _isConsoleMode;

    public override Point getLocalPoint() => _localPoint;

    public override void dispose()
    {
        if (_disposed) return;

        _lastTarget = null;
        stage.removeEventListener(TouchEvent.TOUCH, onStageTouch);
        base.dispose();
    }

    // Touches

    /// <remarks>
    /// A touch counts even when it is on nothing, as one that ends beside the board. What a former touch held has been let go,
    /// though that may have gone unheard.
    /// </remarks>
    public virtual void onStageTouch(Event @event)
    {
        if (((TouchEvent)@event).touches is not [var touch, ..]) return;

        if (touch.phase is TouchPhase.BEGAN or TouchPhase.HOVER) onMouseUp();
        if (_dialogManager?.currentWindow() != null || !_interactionController.active && !_isBoosterMode) return;
        if (_timestamp.TryGetValue(touch.phase, out var seen) && seen == touch.timestamp) return;
        _timestamp[touch.phase] = touch.timestamp;
        if (touch.phase is TouchPhase.BEGAN or TouchPhase.HOVER) _swipeController.dropChain();

        _globalPoint.setTo(touch.globalX, touch.globalY);
        _mainLayer.globalToLocal(_globalPoint, _localPoint);
        var target = cellAt(_localPoint);
        if (_localPoint is { x: >= 0, y: >= 0 } && _swipeController.swipeStarted())
            _ed.dispatchEvent(new SwipeEvent(SwipeEvent.NEXT, null, target));
        if (target != null && !availableTouch(target, touch)) target = null;
        // A quick drag may be over, or beside the board or what a lesson lights, before any movement was told.
        onMouseMoved(target, touch);
        if (target != null) touchCell(target, touch);
        else touchElsewhere(touch);
    }

    GameCell? cellAt(Point point)
    {
        if (point is not { x: >= 0, y: >= 0 }) return null;

        var cell = _fieldTable.getCell((int)point.x / CellsLayer.CELL_SIZE, (int)point.y / CellsLayer.CELL_SIZE);
        return _motionController.cellParent(cell) ?? cell;
    }

    void touchCell(GameCell target, Touch touch)
    {
        switch (touch.phase)
        {
            case TouchPhase.BEGAN:
                onMouseDown(target, (int)touch.globalX, (int)touch.globalY);
                break;
            case TouchPhase.HOVER or TouchPhase.MOVED:
                processOverOutEvents(target);
                break;
            case TouchPhase.ENDED:
                onMouseEnded(target);
                onMouseUp();
                break;
        }
    }

    void touchElsewhere(Touch touch)
    {
        if (touch.phase == TouchPhase.ENDED) onMouseEnded(null);
        onMouseUp();
        processOverOutEvents(null);
    }

    /// <summary>Whether the player may touch the cell at all.</summary>
    public virtual bool availableTouch(GameCell target, Touch touch) =>
        field.activeArea.contains(target.posX, target.posY)
        && target.motionData is null
            or { motionType: MotionData.TYPE_START }
            or { motionType: MotionData.TYPE_PORTAL_IN, keyCount: > 0 }
        && tutorialView?.hitBlocker(_globalPoint) != true;

    /// <summary>Tells who listens to this layer which cell the pointer enters and leaves.</summary>
    public virtual void processOverOutEvents(GameCell? target)
    {
        if (target == _lastTarget) return;

        tell(InteractiveStoneMouseEvent.OUT, _lastTarget);
        _lastTarget = target;
        tell(InteractiveStoneMouseEvent.OVER, target);
    }

    void tell(string type, GameCell? cell)
    {
        if (cell != null) dispatchEvent(new InteractiveStoneMouseEvent(type, new Point(cell.posX, cell.posY), cell));
    }

    // The pointer on a cell

    public virtual void onMouseDown(GameCell target, int x, int y)
    {
        if (!isAiming) onMouseStart(target);
        else if (!target.isNull) dispatchBoosterEvent(target);
        if (target.stone?.isMovable() != true) return;

        if (_selected?.stone != null && getClickDirection(target) is { } direction)
        {
            dispatchMoveEvent(direction);
            return;
        }
        removeSelection();
        _dragStart = new Point(x, y);
        if (!isAiming) select(target);
    }

    /// <summary>A chain begins with its bonus stone.</summary>
    public virtual void onMouseStart(GameCell target)
    {
        if (target.stone is not { } stone || stone.effect != StoneEffect.SWIPE) return;

        select(target);
        _interactionController.dispatchSwipeEvent(SwipeEvent.START, stone);
    }

    public virtual void onMouseMoved(GameCell? target, Touch touch)
    {
        if (_dragStart == null || getDirection(touch.globalX, touch.globalY) is not { } direction) return;

        dispatchMoveEvent(direction);
        onMouseUp();
    }

    public virtual void onMouseEnded(GameCell? target)
    {
        if (target != _selected) removeSelection();
        _interactionController.dispatchSwipeEvent(SwipeEvent.END, null);
    }

    public virtual void onMouseUp() => _dragStart = null;

    /// <summary>What the player points at, in boosters' terms. Most of what can't be destroyed is no target.</summary>
    public virtual void dispatchBoosterEvent(GameCell target)
    {
        if (target.stone is not { } stone) return;

        var isTarget = !stone.isIndestructible() || _motionController.cellParent(target) != null
            || stone.stoneType == StoneType.SWIPE || stone.stoneType == StoneType.LOCK || stone.stoneType == StoneType.GHOST;
        if (!isTarget) return;
        _ed.dispatchEvent(
            new InteractiveStoneMouseEvent(InteractiveStoneMouseEvent.RAW_CLICK, new Point(target.posX, target.posY), target));
        removeSelection();
    }

    /// <summary>Asks for a move of the selected stone.</summary>
    public virtual void dispatchMoveEvent(Direction direction)
    {
        if (_selected?.stone is { } stone)
        {
            var neighbour = field.getStoneNear(_selected.posX, _selected.posY, direction, SelectType.ACTIVE_FIELD);
            _ed.dispatchEvent(new DragEvent(stone, neighbour, direction));
        }
        removeSelection();
    }

    void select(GameCell target)
    {
        _selected = target;
        _selectedLayer.updatePosition(target);
    }

    public virtual void removeSelection()
    {
        if (_selected == null) return;

        _selectedLayer.hideSelection();
        _selected = null;
    }

    /// <summary>From the selected cell to a direct neighbour; none to any other cell.</summary>
    public virtual Direction? getClickDirection(GameCell target) =>
        _selected != null && Math.Abs(target.posX - _selected.posX) + Math.Abs(target.posY - _selected.posY) == 1
            ? Direction.getDirection(target.posX - _selected.posX, target.posY - _selected.posY)
            : null;

    /// <summary>Where a drag goes that has come to this point; none as long as it may still be a click.</summary>
    public virtual Direction? getDirection(double endX, double endY)
    {
        var (dx, dy) = (endX - _dragStart!.x, endY - _dragStart.y);
        var (width, height) = (Math.Abs(dx), Math.Abs(dy));
        if (Math.Max(width, height) <= DRAG_MIN_DISTANCE) return null;
        return height > width
            ? dy < 0 ? Direction.TOP : Direction.BOTTOM
            : dx < 0 ? Direction.LEFT : Direction.RIGHT;
    }
}
