using pellatrove.game;
using pellatrove.graphics.gfx;
using quorlin.display;

namespace pellatrove.graphics.layers.motion;

/// <summary>Something at a road: an entrance or an exit of a portal, or a finish.</summary>
public abstract class MotionView : Sprite
{
    /// <summary>Seconds by which what follows an animation begins before its end.</summary>
    const float OVERLAP = 0.05f;

    /// <summary>Its cell, once it has a place.</summary>
    public int posX = -1, posY = -1;

    protected EffectAnimation? _view;
    protected int _level;
    protected Direction? _pivot;

    /// <summary>What the passing stone adds to the names of animations.</summary>
    protected string _typePostfix = "";

    public virtual void initialise() => updateView();

    /// <summary>Shows it at rest.</summary>
    public abstract void updateView();

    /// <param name="loop">It stays; otherwise it rests again afterwards.</param>
    /// <returns>How long it lasts, in seconds.</returns>
    protected virtual float createView(string id, bool loop)
    {
        removeView();
        Delayed.killCallsTo(updateView);
        _view = EffectsPool.getFromPool(id, loop: true);
        addChildAt(_view, 0);
        var seconds = _view.totalTime;
        if (!loop) Delayed.call0(Math.Max(seconds - OVERLAP, 0), updateView);
        return seconds;
    }

    protected virtual void removeView()
    {
        _view?.clean();
        _view = null;
    }

    /// <summary>It has been hit.</summary>
    public virtual void explode()
    {
    }

    /// <summary>A stone goes in or comes out.</summary>
    /// <returns>How long that is seen, in seconds.</returns>
    public virtual float portalEffect() => 0;

    /// <summary>A stone comes in.</summary>
    /// <inheritdoc cref="portalEffect"/>
    public virtual float finishEffect(Direction direction) => 0;

    public virtual void updateEffect(string effectName) =>
        _typePostfix = MotionGfx.MOTION_EFFFECT_TO_TYPE.TryGetValue(effectName, out var postfix) ? postfix : "";

    public virtual void setLevel(int value) => _level = value;

    public virtual void setPivot(Direction? value) => _pivot = value;

    /// <summary>Portals stand between their cell and the one beside it.</summary>
    protected void moveToSide()
    {
        if (_pivot == null) return;
        x += _pivot.x * CellsLayer.CELL_SIZE / 2;
        y += _pivot.y * CellsLayer.CELL_SIZE / 2;
    }

    public override void dispose()
    {
        removeView();
        Delayed.killCallsTo(updateView);
        base.dispose();
    }
}
