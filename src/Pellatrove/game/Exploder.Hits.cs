namespace pellatrove.game;

/// <summary>Applying explosions to the layers of the cells and to the stones.</summary>
public partial class Exploder
{
    /// <summary>Hits the cells, under coverings that the stones still have: each explosion's own cell, then those that it causes.</summary>
    public virtual void explodeCells(List<Explosion> explosions, bool isChild)
    {
        foreach (var explosion in explosions)
        {
            if (explosion.markOnly)
                continue;
            explosion.stone.explodeIteration++;

            // Bonus stones that come with the start of a level leave the board as it is.
            if (explosion.effect == ExplosionEffect.SPAWN_START_BOOSTER)
                return;

            explodeCell(explosion);
            _glassController.updatePuddle(explosion, isChild);
            explodeCells(explosion.explosions, isChild: true);
            _inkwellController.updateInk(explosion, isChild);
        }
    }

    void explodeCell(Explosion explosion)
    {
        var cell = _fieldTable.getCell(explosion.posX, explosion.posY)!;
        var stone = coveringStone(explosion, cell);
        if (!stone.isBarrier())
        {
            var effect = _fieldTable.explodeCell(cell.posX, cell.posY, stone);
            if (effect != null)
                addCellEffect(explosion, cell, effect);
            _scoreController.addScoreForCell(explosion, cell, effect);
        }
        addCellCouts(explosion, cell);
    }

    /// <summary>A copy that only stands in a combination covers nothing: the stone in its place does.</summary>
    static GameStone coveringStone(Explosion explosion, GameCell cell)
    {
        var stone = explosion.stone;
        return stone.duplicate && explosion.effect != ExplosionEffect.EXCALIBUR ? cell.getStone() ?? stone : stone;
    }

    void addCellEffect(Explosion explosion, GameCell cell, ConcreteEffect effect)
    {
        explosion.showView = true;
        explosion.addSubEffect(effect, levelBefore(cell, effect));
        if (effect == ConcreteEffect.ICE_DESTROYED)
            _posterController.hitPostersAtCell(cell);
    }

    static int levelBefore(GameCell cell, ConcreteEffect effect)
    {
        if (effect == ConcreteEffect.INK)
            return cell.inkLevel + 1;
        if (effect == ConcreteEffect.PUDDLE)
            return cell.puddleLevel + 1;
        return effect == ConcreteEffect.ICE || effect == ConcreteEffect.ICE_DESTROYED ? cell.iceLevel + 1 : 1;
    }

    /// <summary>Applies the hits to the stones, one level of the trees after the other.</summary>
    /// <param name="calcRegular">Plain stones score. Only the main stone of a combination does.</param>
    public virtual void explodeStones(List<Explosion> explosions, bool calcRegular = true)
    {
        foreach (var explosion in explosions)
        {
            if (explosion.stone.explodedCount > 0)
                explodeStone(explosion, calcRegular);
            _scoreController.addScoreForSubEffect(explosion);
            addStoneCouts(explosion);
            barrierUpdateCounter(explosion);
        }
        foreach (var explosion in explosions)
            explodeStones(explosion.explosions, calcRegular: false);
    }

    void explodeStone(Explosion explosion, bool calcRegular)
    {
        var stone = explosion.stone;
        explosion.generateSoundFromStoneState();
        explosion.showView |= stone.getTotalLevel() > 0;
        prepareCovering(explosion, stone);
        _scoreController.addScoreForStone(explosion, stone, calcRegular);
        if (explosion.prepareEffects != null)
            stone.pushListPrepareEffects(explosion.prepareEffects);
        stone.applyExplode();
    }

    /// <summary>Notes which covering takes the hit; the order is that of <see cref="GameStone.applyExplode"/>.</summary>
    static void prepareCovering(Explosion explosion, GameStone stone)
    {
        if (stone.isAmber)
        {
            explosion.amberExploded = true;
            explosion.addPrepareEffect(PrepareEffect.AMBER, stone.amberLevel);
        }
        else if (stone.isInkElement)
        {
            explosion.inkElementExploded = true;
            explosion.addPrepareEffect(PrepareEffect.INK_ELEMENT, stone.inkElementLevel);
        }
        else if (stone.isNet)
        {
            explosion.netExploded = true;
            explosion.addPrepareEffect(PrepareEffect.NET, stone.netLevel);
        }
        else if (stone.stoneType == StoneType.EMPTY_NET)
        {
            explosion.netExploded = stone.getLevel() == 1;
            explosion.addPrepareEffect(PrepareEffect.NET, stone.getLevel());
        }
        else if (stone.isSand)
        {
            explosion.sandExploded = true;
            explosion.addPrepareEffect(PrepareEffect.SAND, stone.sandLevel);
        }
    }
}
