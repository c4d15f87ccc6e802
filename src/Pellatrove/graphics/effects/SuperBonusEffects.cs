using pellatrove.game;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A super stone with another bonus: turns stones into this bonus, then they go off one after another.</summary>
public abstract class EffectSuperBonus(string sound) : StoneEffectBase(DELAY_FACTOR)
{
    public const double DELAY_FACTOR = 0.1;

    /// <summary>Seconds between the last change and the first blast, in two parts: of all, and of each.</summary>
    public const float AFTER_SUPER = 0.5f;

    /// <summary>The longest flight to one of the stones, in seconds.</summary>
    protected float _maxDelay;

    public override void preprocessing() => _maxDelay = 0;

    public override void updateChild(Explosion child, int index)
    {
        child.addDelaySec((float)(index * delayCell) + AFTER_SUPER);
        var flight = showExplosionClip(child.posX, child.posY, StoneAssets.STONE_SUPER_LEAF, createExplosionCallback(child));
        _maxDelay = Math.Max(_maxDelay, flight);
    }

    public virtual Action createExplosionCallback(Explosion child) => () =>
    {
        _stoneLayer.updateStone(child.stone);
        showHit(child);
    };

    public override void postprocessing()
    {
        showExplosionFromExplosion(StoneAssets.SUPER_GEM_EXPLOSION);
        playSound(sound);
    }

    public override void applyExplode() => applyExplodeAfter(_maxDelay + AFTER_SUPER);
}

/// <summary>A super stone with a bomb.</summary>
public class EffectSuperBomb() : EffectSuperBonus(Sounds.BOMB_STONE);

/// <summary>A super stone with a line.</summary>
public class EffectSuperLine() : EffectSuperBonus(Sounds.LINE_STONE);

/// <summary>A super stone with diagonals.</summary>
public class EffectSuperDiagonal() : EffectSuperBonus(Sounds.DIAGONAL_STONE);

/// <summary>A super stone with a square.</summary>
public class EffectSuperSquare() : EffectSuperBonus(Sounds.LINE_STONE);
