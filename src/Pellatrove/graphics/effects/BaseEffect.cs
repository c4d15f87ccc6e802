using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics.layers;
using pellatrove.graphics.tweens;
using quorlin.display;
using vantex.geom;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.graphics.effects;

/// <summary>
/// Something that the board plays for an explosion or a cell. One object serves all that show it during a level, so whatever
/// it does later must hold on to what it needs for it.
/// </summary>
public abstract class BaseEffect
{
    [Injected] protected GameField gameField;
    [Injected] protected CellsLayer _grid;
    [Injected] protected StoneLayer _stoneLayer;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected EffectsLayer _effectsLayer;

    protected EffectMovedLayer _stoneEffects => _effectsLayer.stoneEffects;
    protected EffectMovedLayer _cellEffects => _effectsLayer.cellEffects;

    /// <summary>Plays an animation once over a cell.</summary>
    /// <param name="toBottom">Below all others that play there.</param>
    /// <param name="movable">It goes where the cell goes.</param>
    /// <returns>How long it lasts, in seconds.</returns>
    public virtual float showExplosion(
        int posX, int posY, string assetId, float rad = 0, bool toBottom = false, bool movable = false)
    {
        var animation = play(assetId, _grid.getPoint(posX, posY), rad);
        var place = toBottom ? 0 : -1;
        if (gameField.getCell(posX, posY) is { } cell) _stoneEffects.addView(cell, animation, movable, place);
        else _stoneEffects.addChildAt(animation, place);
        return animation.totalTime;
    }

    /// <inheritdoc cref="createExplosion"/>
    /// <returns>How long it lasts, in seconds.</returns>
    public virtual float showExplosionOnCell(int posX, int posY, string assetId, float rad = 0, bool movable = false) =>
        createExplosion(posX, posY, assetId, rad, movable).totalTime;

    /// <summary>Plays an animation once over a cell; at a portal, over the side at which it stands.</summary>
    public virtual EffectAnimation createExplosion(int posX, int posY, string assetId, float rad = 0, bool movable = false)
    {
        var cell = gameField.getCell(posX, posY)!;
        var animation = play(assetId, _grid.getPoint2(cell), rad);
        _stoneEffects.addView(cell, animation, movable);
        return animation;
    }

    /// <summary>Throws an animation from one place to another.</summary>
    /// <param name="tween">The kind of throw; straight by default.</param>
    /// <param name="container">By default over the stones.</param>
    public virtual ITweenFireball showTweenedClip(Point pointFrom, Point pointTo, string bulletId, Action? explosionCallback,
        ITweenFireball? tween = null, object? tweenData = null, DisplayObjectContainer? container = null, int layer = -1)
    {
        tween ??= new TweenFireball();
        var animation = EffectsPool.getFromPool(bulletId, loop: true);
        animation.skipEntrance();
        (container ?? _stoneEffects).addChildAt(animation, layer);
        tween.start(animation, pointFrom, pointTo, explosionCallback, tweenData);
        return tween;
    }

    public virtual void playSound(string id) => Repository.getInstance().soundManager.playSound(id);

    /// <summary>Takes an animation that goes by itself when it has ended.</summary>
    protected static EffectAnimation play(string assetId, Point place, float rad = 0)
    {
        var animation = EffectsPool.getFromPool(assetId);
        (animation.x, animation.y, animation.rotation) = (place.x, place.y, rad);
        return animation;
    }
}
