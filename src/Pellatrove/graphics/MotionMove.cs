using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using pellatrove.sound;
using vantex.events;
using vantex.geom;

namespace pellatrove.graphics;

/// <summary>Shows the steps of one travelling stone, one after the other.</summary>
public class MotionMove(GameStone stone)
{
    /// <summary>Seconds before the first step, and before each kind of step.</summary>
    protected const float FIRST_DELAY = 0.8f, MOVE_DELAY = 0.1f, PORTAL_DELAY = 0.4f, BLOCKED_DELAY = 0.5f;

    /// <summary>Seconds by which the next step begins before the end of a walk, of what a portal shows, and of a finish.</summary>
    protected const float WALK_OVERLAP = 0.08f, PORTAL_OVERLAP = 0.1f, FINISH_OVERLAP = 0.5f;

    /// <summary>Seconds from a portal's entrance to its exit. As long, the window moves to another place.</summary>
    protected const float TUNNEL = 1.5f;

    /// <summary>Seconds a pixel on the way into a portal, and those of the way out of a portal or a finish.</summary>
    protected const float PACE = 0.3f / CellsLayer.CELL_SIZE, OUT = 0.3f;

    /// <summary>No step lasts longer, by far.</summary>
    const float LONGEST_STEP = 3;

    [Injected] protected GameField _field;
    [Injected] protected SwapAnimator _swapAnimator;
    [Injected] protected StoneLayer _stoneLayer;
    [Injected] protected CellsLayer _cellLayer;
    [Injected] protected MotionLayer _motionLayer;
    [Injected] protected MotionController _motionController;
    [Injected] protected IEventDispatcher _ed;

    protected readonly List<MotionSwaps> _motionSwaps = stone.motionSwaps!;

    /// <summary>The steps that have begun.</summary>
    protected int _motionIndex;

    /// <summary>The stone is between the two ends of a portal.</summary>
    protected bool _isInside;

    Action _onEnd;

    /// <summary>A generous guess of all steps, in seconds.</summary>
    public virtual float longest => _motionSwaps.Sum(step => LONGEST_STEP + step.getMotionPause() * getDelayPause());

    public virtual void start(Action onEnd)
    {
        _onEnd = onEnd;
        nextMove();
    }

    protected virtual void nextMove()
    {
        hideStoneUnderPortal();
        if (_motionIndex == _motionSwaps.Count)
        {
            _onEnd();
            return;
        }
        var step = _motionSwaps[_motionIndex];
        Delayed.call1(getDelay(step.getMotionType()) + step.getMotionPause() * getDelayPause(), startMove, step);
    }

    /// <summary>Seconds that a stone stands for each turn in which it waited for another one.</summary>
    protected virtual float getDelayPause() => 1;

    protected virtual float getDelay(int motionType) => motionType switch
    {
        MotionData.TYPE_PORTAL_IN or MotionData.TYPE_PORTAL_OUT => PORTAL_DELAY,
        MotionData.TYPE_BLOCKED => BLOCKED_DELAY,
        MotionData.TYPE_MOVED when _motionIndex == 0 => FIRST_DELAY,
        _ => MOVE_DELAY,
    };

    protected virtual void startMove(MotionSwaps step)
    {
        _motionIndex++;
        switch (step.getMotionType())
        {
            case MotionData.TYPE_BLOCKED:
                play(getDirection(step).name + MotionGfx.BLOCKER);
                nextMove();
                break;
            case MotionData.TYPE_PORTAL_IN:
                moveToPortal(step);
                break;
            case MotionData.TYPE_PORTAL_OUT:
                leavePortal(step);
                break;
            case MotionData.TYPE_FINISH:
                finishMove(step);
                break;
            default:
                moveStones(step);
                break;
        }
    }

    // Steps

    protected virtual void moveStones(MotionSwaps step)
    {
        var seconds = play(getMoveAnimation(step));
        changePlaces(step, seconds);
        _swapAnimator.moveStone(stone, _stoneLayer.getPoint(stone), center(step.getNextCell()), seconds);
        // After the last step everything must be in its place.
        Delayed.call0(_motionIndex == _motionSwaps.Count ? seconds : Math.Max(seconds - WALK_OVERLAP, 0), nextMove);
    }

    /// <summary>The stone on the way goes where the traveller has been.</summary>
    void changePlaces(MotionSwaps step, float seconds)
    {
        if (step.partner is { } other && _stoneLayer.getStoneWrapper(other) != null)
            _swapAnimator.moveStone(other, center(step.getNextCell()), center(step.getCurrentCell()!), seconds);
    }

    /// <summary>Nothing stays at a portal.</summary>
    protected virtual void hideStoneUnderPortal()
    {
        if (_motionIndex > 0 && _motionSwaps[_motionIndex - 1] is { isPartnerGone: true, partner: { } gone })
            _stoneLayer.removeWrapper(gone, destroyWrapper: true);
    }

    protected virtual void moveToPortal(MotionSwaps step)
    {
        var (from, to) = (_stoneLayer.getPoint(stone), door(step.getNextCell()));
        var distance = Point.distance(from, to);
        if (distance >= CellsLayer.CELL_SIZE && Direction.getDirectionByAngle(from, to) is { } direction) play(direction.name);
        changePlaces(step, distance * PACE);
        _swapAnimator.moveStone(stone, from, to, distance * PACE);
        Delayed.call1(distance * PACE, portalEffect, step);
    }

    protected virtual void portalEffect(MotionSwaps step)
    {
        setVisible(false);
        Delayed.call0(_motionLayer.portalEffect(step.getNextCell(), stone), nextMove);
    }

    /// <summary>Meanwhile the game goes on. At an exit that can't be seen the stone waits for the window.</summary>
    protected virtual void leavePortal(MotionSwaps step)
    {
        _isInside = true;
        if (_stoneLayer.getStoneWrapper(stone) is { } wrapper)
        {
            var place = center(step.getNextCell());
            Delayed.killTweensOf(wrapper);
            (wrapper.x, wrapper.y, wrapper.visible) = (place.x, place.y, isSeen);
            wrapper.view?.setLevel(stone.getLevel());
        }
        nextMove();
        if (isSeen) Delayed.call0(TUNNEL, playPortalOut);
        else _ed.addEventListener(GameEvent.CAMERA_MOVED, onCameraMoved);
    }

    bool isSeen => _field.activeArea.contains(stone.posX, stone.posY);

    protected virtual void onCameraMoved(Event @event)
    {
        if (!isSeen) return;

        _ed.removeEventListener(GameEvent.CAMERA_MOVED, onCameraMoved);
        Delayed.call0(TUNNEL, playPortalOut);
    }

    protected virtual void playPortalOut()
    {
        var seconds = _motionController.cellParent(_field.getCell(stone.posX, stone.posY)) is { } portal
            ? _motionLayer.portalEffect(portal, stone)
            : 0;
        Delayed.call0(Math.Max(seconds - PORTAL_OVERLAP, 0), rollOut);
    }

    /// <summary>The stone belongs to its cell already; only its picture still comes from the door.</summary>
    protected virtual void rollOut()
    {
        if (!_isInside) return;

        arrive();
        var cell = _field.getCell(stone.posX, stone.posY);
        if (_stoneLayer.getStoneWrapper(stone)?.view is not { } view
            || _motionController.cellParent(cell) is not { } portal) return;

        var (from, home) = (door(portal), center(cell!));
        (view.x, view.y) = (from.x - home.x, from.y - home.y);
        TweenLite.to(view, OUT, new TweenLiteVars().prop("x", 0).prop("y", 0).ease(Quad.easeOut));
    }

    /// <summary>Ends the way through a portal at once.</summary>
    public virtual void arrive()
    {
        if (!_isInside) return;

        _isInside = false;
        _ed.removeEventListener(GameEvent.CAMERA_MOVED, onCameraMoved);
        Delayed.killCallsTo(playPortalOut);
        setVisible(true);
    }

    /// <summary>The finish shows how the stone comes in.</summary>
    protected virtual void finishMove(MotionSwaps step)
    {
        Repository.getInstance().soundManager.playSound(Sounds.MOTION_DESTROY);
        setVisible(false);
        changePlaces(step, OUT);
        var seconds = _motionLayer.finishEffect(step.getNextCell(), stone, getDirection(step));
        Delayed.call0(Math.Max(seconds - FINISH_OVERLAP, 0), nextMove);
    }

    // The picture

    /// <returns>How long it lasts, in seconds; without a picture, as long as a step of any stone.</returns>
    protected virtual float play(string animation)
    {
        var seconds = _stoneLayer.getStoneWrapper(stone)?.view?.playAnimation(new PlayAnimationData(animation, 0)) ?? 0;
        return seconds is > 0.1 and < LONGEST_STEP ? (float)seconds : 0.3f;
    }

    protected virtual string getMoveAnimation(MotionSwaps step) => getDirection(step).name + step.typeLine;

    protected virtual void setVisible(bool visible) => _stoneLayer.getStoneWrapper(stone)?.view?.visible = visible;

    /// <summary>The straight direction of a step; of others, the side.</summary>
    public static Direction getDirection(MotionSwaps step)
    {
        var (from, to) = (step.getCurrentCell()!, step.getNextCell());
        return Direction.getDirection(to.posX - from.posX, to.posY - from.posY)
            ?? (to.posX < from.posX ? Direction.LEFT : Direction.RIGHT);
    }

    Point center(GameCell cell) => _cellLayer.getPoint(cell.posX, cell.posY);

    /// <summary>Where stones go into a portal, and come out.</summary>
    protected virtual Point door(GameCell portal)
    {
        var point = _motionLayer.getCenterView(portal) ?? center(portal);
        point.offset(0, CellsLayer.CELL_SIZE / 8);
        return point;
    }
}
