using System.Collections.Generic;
using injection;
using pellatrove.game.generators;

namespace pellatrove.game.controllers;

/// <summary>A blocker that takes a neighbour at the end of every move in which none of its kind was hit.</summary>
public abstract class SpreadingMechanicBase : BlockerMechanicBase
{
    [Injected] protected RandomGenerator _random;

    public override bool permitExecute(int levelState) =>
        base.permitExecute(levelState) && levelState != GameField.LEVEL_STATUS_FIRST_DROP;

    /// <summary>Looks whether a step of explosions has hit one.</summary>
    public virtual void update(List<Explosion> explosions) => _rests |= _isInLevel && hasHit(explosions);

    bool hasHit(List<Explosion> explosions) =>
        explosions.Exists(explosion => isHit(explosion) || hasHit(explosion.explosions));

    /// <summary>Whether the explosion reached such a blocker, and not only what lies over it.</summary>
    protected abstract bool isHit(Explosion explosion);

    /// <summary>Whether the blocker can take others.</summary>
    protected abstract bool canSpread(GameStone source);

    /// <summary>Whether the blocker can take such a stone.</summary>
    protected abstract bool canTake(GameStone stone);

    /// <summary>
    /// Draws the stone that is taken next, and the blocker that takes it. A stone beside two of them is drawn twice as often.
    /// </summary>
    protected (GameStone source, GameStone stone)? chooseNext()
    {
        List<(GameStone, GameStone)> found = [];
        foreach (var source in _field.selectStones(blocker, SelectType.ACTIVE_FIELD))
            if (canSpread(source))
                foreach (var stone in _field.selectAround(source))
                    if (canTake(stone) && isOpen(stone)) found.Add((source, stone));
        return found.Count > 0 ? found[_random.nextInt(found.Count)] : null;
    }

    /// <summary>Nothing spreads onto a bare mirror.</summary>
    bool isOpen(GameStone stone) =>
        _field.getCell(stone.posX, stone.posY)! is var cell && (!cell.mirror || cell.hasIce() || cell.hasPuddle());

    protected override void onGrown()
    {
        tellBoss();
        base.onGrown();
    }
}
