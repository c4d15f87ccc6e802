using pellatrove.game.selector;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game;

/// <summary>The single stone that a key or an energy stone flies to.</summary>
/// <remarks>A stone counts the keys on their way to it until the step ends, so that no more come than it takes.</remarks>
public partial class BonusProcessor
{
    /// <summary>A lock or a strong ghost, else a portal that still wants keys.</summary>
    public virtual List<GameStone>? selectLockAndPortalIn() =>
        select(StoneSelector.LOCK_AND_GHOSTS2LVL) ?? select(StoneSelector.PORTAL_IN);

    /// <summary>One stone that takes another key, those with the fewest keys on their way first.</summary>
    public virtual List<GameStone>? select(IStoneSelector condition)
    {
        var stones = _field.selectStones(condition, SelectType.ACTIVE_FIELD);
        ArrayUtils.sortArray(stones, new GameStoneByKeysSorter(_random));
        return take(stones.Find(stone => hasLevelLeft(stone) || wantsPortalKey(stone)));
    }

    /// <summary>One travelling stone, those that can move on first.</summary>
    public virtual List<GameStone>? selectMotion()
    {
        var effects = _bossAIController.currentMotionEffects();
        var stones = _field.selectStones(new MOTION_STONE(effects), SelectType.ACTIVE_FIELD);
        _motionController.updateBlokedProirity(stones);
        ArrayUtils.sortArray(stones, new MotionStoneSorter(_random));
        return take(stones.Find(hasLevelLeft));
    }

    static List<GameStone>? take(GameStone? stone)
    {
        if (stone == null)
            return null;
        stone.usedKeys++;
        return [stone];
    }

    static bool hasLevelLeft(GameStone stone) => stone.getTotalLevel() > stone.usedKeys;

    bool wantsPortalKey(GameStone stone) =>
        _field.getCell(stone.posX, stone.posY)?.motionData is { } portal && stone.usedKeys < portal.keyCount;
}
