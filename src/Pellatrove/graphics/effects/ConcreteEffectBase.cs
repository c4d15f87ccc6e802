using pellatrove.game;

namespace pellatrove.graphics.effects;

/// <summary>Shows what happened to a cell, or to a mechanic that is bound to it.</summary>
public abstract class ConcreteEffectBase : BaseEffect
{
    /// <param name="explosion">The one that did it, if any.</param>
    public virtual void show(int pX, int pY, int level, Explosion? explosion, Direction? direction) { }

    /// <summary>Seconds for which the caller may wait.</summary>
    public virtual float duration() => 0;

    /// <summary>Plays an animation once under the stone of a cell.</summary>
    /// <returns>How long it lasts, in seconds.</returns>
    protected float showUnderStone(int pX, int pY, string assetId, bool movable = false)
    {
        var animation = play(assetId, _grid.getPoint(pX, pY));
        _cellEffects.addView(gameField.getCell(pX, pY)!, animation, movable);
        return animation.totalTime;
    }
}
