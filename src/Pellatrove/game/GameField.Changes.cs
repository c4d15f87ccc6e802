using pellatrove.game.selector;

namespace pellatrove.game;

/// <summary>Changing the board. Whatever comes or goes is counted in or out.</summary>
public partial class GameField
{
    /// <summary>Stones that have just come in and may still be exchanged.</summary>
    public static readonly IStoneSelector createdSelector = StoneSelector.CREATED;

    /// <summary>The reason under which cells keep the state that the hand frees them of.</summary>
    public const string HAND = "cathand";

    // New stones

    public virtual GameStone generateFallStone(int posX, int posY) => _generator.nextFallStone(posX, posY);

    public virtual GameStone generateShuffleStone(int posX, int posY) => _generator.getShuffleStone(posX, posY);

    /// <summary>Makes the stone that stands in a cell a start stone.</summary>
    public virtual GameStone generateStartStone(int posX, int posY, StoneEffect? currentEffect)
    {
        var stone = _generator.nextStartStone(posX, posY, currentEffect);
        manualStoneUpdate(posX, posY, stone);
        return stone;
    }

    /// <summary>Gives the stones of a possible combination one kind that makes it real; false when no kind may be used.</summary>
    public virtual bool tryCreateCombination(Combination combination, bool force = false)
    {
        if (_generator.getStoneTypeForCombination(combination, force) is not { } kind) return false;
        replaceStoneType(combination.stone!, kind);
        foreach (var stone in combination.stones) replaceStoneType(stone, kind);
        return true;
    }

    public virtual void replaceStoneType(GameStone stone, StoneType stoneType)
    {
        countOut(stone);
        stone.stoneType = stoneType;
        countIn(stone);
    }

    public virtual bool needCreateUnique(bool falling) => _generator.needCreateUnique(falling);

    /// <summary>Exchanges some of the stones that have just come in for the level's unique ones, and answers those.</summary>
    public virtual List<GameStone> updateFallenStonesToUnique()
    {
        var updated = new List<GameStone>();
        foreach (var stone in selectStones(createdSelector, SelectType.ALL_FIELD))
        {
            stone.isNew = false;
            if (!stone.stoneType.canMatch || _generator.uniqueStonePercent < _random.nextInt(100)) continue;
            if (_generator.nextUniqueStone(stone.posX, stone.posY, stone) is not { } unique) continue;

            var forceLevel = !StoneEffect.isDelayed(stone.effect);
            updated.Add(manualStoneUpdate(stone.posX, stone.posY, unique, forceLevel));
            _counter.decrementCounterValue(LevelCounter.STONE_COUNT, 1);
        }
        return updated;
    }

    /// <summary>Puts a stone into a cell in place of the one that stands there.</summary>
    public virtual void manualStoneInsert(int posX, int posY, GameStone stone)
    {
        if (getStone(posX, posY) is { } replaced) countOut(replaced);
        stoneSetPosition(stone, posX, posY);
        _fieldTable.putStone(posX, posY, stone);
        countIn(stone);
        _counter.addCounterValue(LevelCounter.STONE_COUNT, 1);
    }

    /// <summary>
    /// Gives the stone that stands in a cell the look of another one, and answers it. Its effect, its mark and, unless
    /// forced, its level are only ever added to.
    /// </summary>
    public virtual GameStone manualStoneUpdate(int posX, int posY, GameStone stone, bool forceUpdateLevel = false)
    {
        var standing = getStone(posX, posY)!;
        countOut(standing);
        standing.stoneType = stone.stoneType;
        if (stone.effect != StoneEffect.NONE) standing.effect = stone.effect;
        if (stone.mark) standing.mark = true;
        if (forceUpdateLevel || standing.level < stone.level) standing.setLevel(stone.level);
        countIn(standing);
        _counter.addCounterValue(LevelCounter.STONE_COUNT, 1);
        return standing;
    }

    // Places

    /// <summary>Exchanges two stones of the board.</summary>
    public virtual void swap(GameStone one, GameStone two)
    {
        _fieldTable.swapStones(one, two);
        mirrorUpdateStone(one);
        mirrorUpdateStone(two);
    }

    /// <summary>Exchanges the positions that two stones know; the cells keep their stones.</summary>
    public virtual void swapPositions(GameStone stone1, GameStone stone2)
    {
        var (x, y) = (stone1.posX, stone1.posY);
        stoneSetPosition(stone1, stone2.posX, stone2.posY);
        stoneSetPosition(stone2, x, y);
    }

    /// <summary>Changes the position that a stone knows; the cells stay as they are.</summary>
    public virtual void stoneSetPosition(GameStone stone, int posX, int posY)
    {
        _fieldTable.stoneSetPosition(stone, posX, posY);
        mirrorUpdateStone(stone);
    }

    public virtual void mirrorUpdateStone(GameStone stone) => _mirrorController.updateStone(stone);

    /// <inheritdoc cref="FieldTable.shuffle"/>
    public void shuffle(List<GameStone> stones) => _fieldTable.shuffle(stones);

    // Hits

    /// <summary>Hits the stones, and answers those that were there to be hit.</summary>
    public virtual List<GameStone> removeStones(List<GameStone> stones) => stones.FindAll(removeStone);

    /// <summary>Hits a stone, which an empty one replaces once it is destroyed. False when it has left the board.</summary>
    public virtual bool removeStone(GameStone stone)
    {
        if (!stone.duplicate && getStone(stone.posX, stone.posY) != stone) return false;

        stone.markExplode();
        if (stone.duplicate || !stone.isDestroyed()) return true;

        _fieldTable.putStone(stone.posX, stone.posY, _generator.createEmpty(stone.posX, stone.posY));
        if (isUnit)
        {
            removed.Add(stone);
            return true;
        }
        if (stone.effect != StoneEffect.NONE) stone.saveCounterEffect();
        _stoneCounter.decreaseStoneCounter(stone);
        _generator.updateCollectPeriod(stone);
        return true;
    }

    /// <summary>Leaves the cell of a stone without any.</summary>
    public virtual void removeEmptyStone(GameStone emptyStone) => _fieldTable.putStone(emptyStone.posX, emptyStone.posY, null);

    /// <summary>Tells the mechanic that a stone belongs to that there is one more of it.</summary>
    public virtual void updateMechanics(GameStone stone, bool flowerRandom)
    {
        if (stone.stoneType == StoneType.FLOWER) _flowerController.updateSpawnFlower(stone, flowerRandom);
        else if (stone.stoneType == StoneType.INKWELL) _inkwellController.updateInkwellCount(force: true);
        else if (stone.stoneType == StoneType.WATER) _waterController.updateWaterCount(force: true);
        else if (stone.stoneType == StoneType.HORN) _hornController.updateHornCount(force: true);
        else if (stone.isSand) _sandController.updateSandCount(force: true);
    }

    /// <summary>Takes out of the exploded stones those that a flower or a column keeps.</summary>
    public virtual void filterExplodeStones(List<GameStone> gameStones, List<GameStone> explodedStones,
        ExplosionEffect? effect, Explosion? parentExplosion)
    {
        _flowerController.filterExplodeStones(gameStones, explodedStones, effect, parentExplosion);
        _clumnController.filterExplodeStones(gameStones, explodedStones, effect);
    }

    // The hand that opens a level

    /// <summary>Frees the whole board of barriers, until the hand puts them back.</summary>
    public virtual void removeBarriers()
    {
        foreach (var stone in selectStones(StoneSelector.ALL, SelectType.ALL_FIELD)) removeBarrier(stone);
    }

    /// <summary>Frees a stone and its cell; the cell keeps their state. False when there is nothing to free.</summary>
    public virtual bool removeBarrier(GameStone stone)
    {
        if (getCell(stone.posX, stone.posY) is not { } cell) return false;
        var isBarrier = stone.isBarrier() && stone.stoneType != StoneType.CHEST;
        if (!isBarrier && !levelSource.checkIfStoneIsCatsHandTarget(cell, stone)) return false;

        cell.snapshotStashPush(HAND);
        if (isBarrier)
        {
            stone.stoneType = generateShuffleStone(stone.posX, stone.posY).stoneType;
            stone.effect = StoneEffect.NONE;
        }
        stone.netLevel = stone.amberLevel = stone.sandLevel = stone.inkElementLevel = 0;
        stone.mark = false;
        cell.iceLevel = cell.inkLevel = 0;
        cell.setClinch(0);
        return true;
    }

    void countIn(GameStone stone)
    {
        _stoneCounter.increaseStoneCounter(stone);
        _generator.decreaseAvailableCounters(stone);
    }

    void countOut(GameStone stone)
    {
        _stoneCounter.decreaseStoneCounter(stone);
        _generator.increaseAvailableCounters(stone);
    }
}
