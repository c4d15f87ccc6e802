namespace pellatrove.game;

/// <summary>Building the trees of explosions.</summary>
public partial class Exploder
{
    /// <summary>
    /// The trees of the combinations in their order, each with its bonus, its blasts and the blockers that it damages before
    /// the next one is built.
    /// </summary>
    public virtual List<Explosion> createExplosions(List<Combination> combinations)
    {
        var result = new List<Explosion>(combinations.Count);
        foreach (var combination in combinations)
        {
            _swipeBonus.updateCombination(combination);
            var explosion = explodeCombination(combination);
            result.Add(explosion);

            _bonusCollector.updateExplosion(explosion, combination, _field, this);
            _craftController.updateExplosion(explosion, combination);
            _bonusProcessor.explodeBonuses(explosion, combinations, result);
            _barrierExploder.updateExplosions(explosion, combination, result);
            _mirrorController.updateExplosion(explosion);

            // A blocker beside two combinations is damaged by both.
            clearExplodedFlag(result);
        }
        _flowerController.updateExplosions(result);
        clearExplosionKey(result);
        return result;
    }

    /// <summary>Hits the stones of a combination: the main stone at the root, the others below it.</summary>
    public virtual Explosion explodeCombination(Combination combination)
    {
        var main = combination.stone;
        var root = new Explosion(main, combination.effect) { subType = combination.subType };
        if (combination.processMainStoneExplosion || (!combination.skipMainStoneExplosion && !main.isDestroyed()))
        {
            hit(root, combination);
            root.isSuper = combination.isSuper;
            root.mergeStone = combination.mergeStone;
            root.data = combination.data;
            root.otherStone = combination.otherStone;
            root.addDelaySec(combination.explosionDelay);
        }

        foreach (var stone in combination.stones)
        {
            if (stone == main || stone.isDestroyed())
                continue;
            var child = new Explosion(stone, combination.getEffectStone(stone));
            hit(child, combination);
            root.explosions.Add(child);
        }
        return root;
    }

    void hit(Explosion explosion, Combination combination)
    {
        var stone = explosion.stone;
        _field.removeStone(stone);
        explosion.spawnStone = combination.getSpawnStone(stone);
        if (explosion.spawnStone != null)
            _fieldTable.putStone(stone.posX, stone.posY, explosion.spawnStone);

        explosion.soundToPlay = combination.soundToPlay;
        explosion.userMarch = combination.userMarch;
        explosion.bisableBariersSelect = combination.bisableBariersSelect;
        explosion.process = stone.canExplode();
    }

    /// <summary>Counts the goal mark of a stone and takes it off. The stone itself is hit elsewhere in the tree.</summary>
    public virtual void addMarkExplosion(Explosion parent, GameStone stone)
    {
        var explosion = new Explosion(stone, ExplosionEffect.INVISIBLE) { markOnly = true };
        _scoreController.addScoreForStone(explosion, stone, calcRegular: false);
        _scoreController.sinhroniseScores();
        parent.explosions.Add(explosion);

        stone.mark = false;
        addFlyEffect(explosion, null, LevelCounter.MARK);
        _levelCounter.addCounterValue(LevelCounter.MARK, 1);
    }

    // Walks over whole trees, parents first

    /// <summary>Counts one more hit on every stone.</summary>
    public virtual void updateExplosionsIteration(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
        {
            explosion.stone.explodeIteration++;
            updateExplosionsIteration(explosion.explosions);
        }
    }

    public virtual void resetExplosionsIteration(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
        {
            explosion.stone.explodeIteration = 0;
            resetExplosionsIteration(explosion.explosions);
        }
    }

    /// <summary>Lets every stone be hit anew as if untouched.</summary>
    public virtual void clearExplodedFlag(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
        {
            explosion.stone.explodeIteration = 0;
            explosion.stone.exploded = false;
            clearExplodedFlag(explosion.explosions);
        }
    }

    public virtual void clearExplosionKey(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
        {
            explosion.stone.usedKeys = 0;
            explosion.stone.explodeIteration = 0;
            explosion.stone.mirrorComplete = false;
            clearExplosionKey(explosion.explosions);
        }
    }
}
