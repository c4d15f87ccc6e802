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
    protected abstract bool canFiling(GameStone stone);

    /// <summary>How much of the blocker comes onto a stone beside it.</summary>
    protected abstract int levelBeside(GameStone source);

    /// <summary>What the blockers of the window can take next. A stone beside two of them is there twice.</summary>
    protected List<FillStone> selectPotentialStonesForFill()
    {
        List<FillStone> found = [];
        foreach (var source in _field.selectStones(blocker, SelectType.ACTIVE_FIELD))
            if (canSpread(source))
                foreach (var stone in _field.selectAround(source))
                    if (canFiling(stone) && canFilingCell(stone)) found.Add(new FillStone(stone, levelBeside(source)));
        return found;
    }

    /// <summary>Nothing spreads onto a bare mirror.</summary>
    bool canFilingCell(GameStone stone) =>
        _field.getCell(stone.posX, stone.posY)! is var cell && (!cell.mirror || cell.hasIce() || cell.hasPuddle());

    /// <summary>Draws one of them, if there are any.</summary>
    protected FillStone? getFilledStone(List<FillStone> list) => list.Count > 0 ? list[_random.nextInt(list.Count)] : null;

    protected override void onGrown()
    {
        tellBoss();
        base.onGrown();
    }
}

/// <summary>A stone that a blocker may take, and the level that it gets then.</summary>
public record FillStone(GameStone stone, int level);
