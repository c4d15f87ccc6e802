using injection;
using pellatrove.game;
using quorlin.display;
using vantex.events;

namespace pellatrove.graphics.layers;

/// <summary>Shows something on the board again and again while the player may move.</summary>
public abstract class RepeatedTipLayer(string layerName) : BaseLayer(layerName)
{
    /// <summary>Seconds until the first time.</summary>
    public const int DELAY_AFTER_ACTIVE = 5;

    /// <summary>Seconds from one time to the next.</summary>
    public const int DELAY_REPEAT = 10;

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected CellsLayer _cells;

    public virtual void initialize()
    {
        _ed.addEventListener(GameEvent.ACTIVATE_INTERACTION, onFieldActive);
        _ed.addEventListener(GameEvent.DEACTIVATE_INTERACTION, onFieldLock);
        startTimer(DELAY_AFTER_ACTIVE);
    }

    public virtual void onFieldActive(Event @event)
    {
        stopTimer();
        startTimer(DELAY_AFTER_ACTIVE);
    }

    public virtual void onFieldLock(Event @event) => stopTimer();

    public virtual void startTimer(double delay) => Delayed.call0((float)delay, showGravityHint);

    public virtual void stopTimer() => Delayed.killCallsTo(showGravityHint);

    public virtual void showGravityHint()
    {
        stopTimer();
        createHintAnimations();
        startTimer(DELAY_REPEAT);
    }

    public abstract void createHintAnimations();

    /// <summary>Adds an animation that is seen nowhere before it is given points.</summary>
    protected EffectMultipointAnimation add(string effect)
    {
        var animation = (EffectMultipointAnimation)EffectsPool.getFromPool(effect);
        animation.clear();
        (animation.x, animation.y) = (0, 0);
        addChild(animation);
        return animation;
    }

    protected void show(EffectMultipointAnimation animation, GameCell cell, Direction direction) => animation.addRenderPoint(
        new EffectMultipointDrawData(_cells.getPoint(cell.posX, cell.posY), direction.rads, 1, 1));
}
