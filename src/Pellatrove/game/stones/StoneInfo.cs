using pellatrove.game.data;

namespace pellatrove.game.stones;

/// <summary>What a stone may do and what it counts as. The class follows from the stone's effect, or else from its kind.</summary>
public class StoneInfo
{
    protected GameStone _stone;
    protected StoneType _stoneType;
    protected StoneEffect? _realEffect;
    protected StoneEffect _effect = StoneEffect.NONE;

    public virtual void setStone(GameStone stone) => _stone = stone;

    public virtual void setStoneType(StoneType stoneType) => _stoneType = stoneType;

    public virtual void setEffect(StoneEffect? effect)
    {
        _realEffect = effect;
        _effect = effect ?? StoneEffect.NONE;
    }

    /// <summary>Gives the stone the level that its new effect asks for.</summary>
    public virtual void updateLevel()
    {
    }

    /// <summary>The kind that the stone counts as.</summary>
    public virtual StoneType relativeStoneType() => _stoneType;

    /// <summary>The stone's own kind.</summary>
    public virtual StoneType getStoneType() => _stoneType;

    public virtual StoneEffect getEffect() => _effect;

    /// <summary>The effect that the goals count when the stone is destroyed.</summary>
    public virtual StoneEffect counterEffect() => _effect;

    /// <summary>The effect as it was given: none and <see cref="StoneEffect.NONE"/> differ.</summary>
    public virtual StoneEffect? realEffect() => _realEffect;

    public virtual int getLevel() => _stone.level;

    /// <summary>There is a registered hit to apply.</summary>
    public virtual bool availableExplode() => _stone.explodedCount > 0;

    /// <summary>The last registered hit gets through the coverings and sets off the stone itself.</summary>
    public virtual bool canExplode() => _stone.explodedCount - _stone.getBlockersLevel() == 1;

    public virtual bool isIndestructible() => _stone.underMotion;

    public virtual bool isDestroyed() =>
        !isIndestructible() && (_stone.getLevel() < 1 || _stone.explodedCount >= _stone.getTotalLevel());

    public virtual bool isMovable() => _stone.allowedMove && !_stone.underMotion && _stone.getBlockersLevel() == 0;

    public virtual bool isBarrier() => _stoneType.barrier;

    public virtual bool canMatch() => relativeStoneType().canMatch && !isDelayedExplosion();

    /// <summary>A bomb that has fired once and waits for its second blast.</summary>
    public virtual bool isDelayedExplosion() => false;

    /// <summary>A hit may be registered now.</summary>
    public virtual bool availableMarkExplode() => !_stone.underMotion;

    /// <summary>The stone takes part in a shuffle that would give it these looks.</summary>
    public virtual bool availableShuffle(GameStoneShuffleData data) => false;
}
