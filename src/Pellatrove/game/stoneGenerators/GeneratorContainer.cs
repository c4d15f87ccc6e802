using System.Collections.Generic;

namespace pellatrove.game.stoneGenerators;

/// <summary>The stone generators of a level: which stone comes next, and how many of a kind may still come.</summary>
[NotBuiltYet]
public class GeneratorContainer
{
    public virtual int uniqueStonePercent => 0;

    public virtual GameStone nextFallStone(int posX, int posY) => new(StoneType.RANDOM, posX, posY, StoneEffect.NONE);

    public virtual GameStone nextStartStone(int posX, int posY, StoneEffect? currentEffect) =>
        new(StoneType.RANDOM, posX, posY, currentEffect);

    public virtual GameStone getShuffleStone(int posX, int posY) => new(StoneType.RANDOM, posX, posY, StoneEffect.NONE);

    /// <summary>The placeholder that a removed stone leaves in its cell.</summary>
    public virtual GameStone createEmpty(int posX, int posY) => new(StoneType.EMPTY, posX, posY, null) { afterRemove = true };

    /// <summary>A kind that makes a possible combination real; none when no kind may be used.</summary>
    public virtual StoneType? getStoneTypeForCombination(Combination combination, bool force) => null;

    public virtual void increaseAvailableCounters(GameStone stone)
    {
    }

    public virtual void decreaseAvailableCounters(GameStone stone)
    {
    }

    public virtual void updateCollectPeriod(GameStone stone)
    {
    }

    public virtual GameStone? nextUniqueStone(int posX, int posY, GameStone stoneDestination) => null;

    public virtual bool needCreateUnique(bool falling) => false;

    public virtual GameStone? getRune(bool firstRune, bool chest) => null;

    /// <summary>The colour bound to a pattern number for this level.</summary>
    public virtual StoneType? getPatternStoneType(int pattern) => null;

    public virtual List<GameStone>? getSpecialArrowThumbnailStones(int posX, int posY) => null;

    public virtual void dispose()
    {
    }
}
