using System.Collections.Generic;

namespace pellatrove.game.stoneGenerators;

/// <summary>Drawing stones.</summary>
public partial class StoneGenerator
{
    public virtual GameStone nextFallStone(int posX, int posY, bool ignoreAllRestrictions, bool updatePeriod) =>
        new(StoneType.RANDOM, posX, posY, StoneEffect.NONE);

    public virtual GameStone nextStoneStart(int posX, int posY, StoneEffect? currentEffect) =>
        new(StoneType.RANDOM, posX, posY, currentEffect);

    public virtual GameStone? nextUniqueStone(int posX, int posY, GameStone stoneDestination) => null;

    public virtual GameStone nextShuffleStone(int posX, int posY) => new(StoneType.RANDOM, posX, posY, StoneEffect.NONE);

    public virtual StoneType? getStoneTypeForCombination(Combination combination, bool force) => null;

    /// <summary>A stone or, when only asked whether there is one, true; null when there is none.</summary>
    public virtual object? forceGetRune(bool firstRune, bool chest, bool onlyCheckExist) => null;

    public virtual GameStone? getClimb(int posX, int posY) => null;

    public virtual void climbUpdatePeriodCounter(int posX, int posY)
    {
    }

    public virtual List<StoneType> getCurrentRegularsDropList(GameCell cell) => [];

    public virtual StoneType? getPatternStoneType(int pattern) => null;

    public virtual List<StoneType> getCommonStoneTypes(int posX, int posY) => [];

    public virtual List<GameStone>? getSpecialArrowThumbnailStones(int posX, int posY) => null;
}
