using injection;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.game.selector.cells;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// Mirror cells: what explodes on one counts twice, if a goal wants it. The second time it is an invisible copy, which is on no
/// cell but belongs to the explosion like all others.
/// </summary>
public class MirrorController
{
    /// <summary>Goals for which no stone is mirrored.</summary>
    public static readonly HashSet<string> NO_AVAILABLE = [RequirementTypes.CELL_COLOR, RequirementTypes.MOVES, RequirementTypes.RUNE];

    [Injected] protected GameField _field;
    [Injected] protected BonusProcessor _bonusProcessor;
    [Injected] protected LevelCompleteController _lCController;
    [Injected] protected BossFightController _bossFight;
    [Injected] protected BossAIController _bossAI;
    [Injected] protected FieldBuilderDO _builderDO;
    [Injected] protected FlowerController _flowerController;
    [Injected] protected IEventDispatcher _ed;

    protected HashSet<GameCell> _mirrors = [];

    /// <summary>Looks for the mirrors of the board.</summary>
    public virtual void setupSource()
    {
        _mirrors = [.. _field.selectCells(CellSelector.MIRROR_CELLS, SelectType.ALL_FIELD)];
        if (_mirrors.Count > 0) _ed.addEventListener(GameEvent.UPDATE_MIRROR_STONES, updateMirrorStonesHandler);
    }

    // What is mirrored

    public virtual void updateAllStones()
    {
        if (_mirrors.Count == 0) return;
        foreach (var stone in _field.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD)) updateStone(stone);
    }

    /// <summary>A stone has come, gone or changed.</summary>
    public virtual void updateStone(GameStone stone)
    {
        if (_mirrors.Count > 0) stone.setMirrored(mirrorUnder(stone) is { } cell && mirrorAvailable(stone, cell));
    }

    GameCell? mirrorUnder(GameStone stone) =>
        _field.getCell(stone.posX, stone.posY) is { } cell && _mirrors.Contains(cell) ? cell : null;

    public virtual bool mirrorAvailable(GameStone stone, GameCell cell)
    {
        if (stone.mirrorComplete || !blockerCheck(stone, cell)) return false;
        if (stone.effect == StoneEffect.BOMB && stone.level <= 1) return false;
        return stone.effect == StoneEffect.KEY || stone.effect == StoneEffect.ENERGY || isStoneGoal(stone);
    }

    /// <summary>Nothing covers the stone and the mirror, or the present explosion has broken through all of it.</summary>
    public virtual bool blockerCheck(GameStone stone, GameCell cell)
    {
        var coverings = stone.getBlockersLevel() + cell.getBlokersLevel();
        return coverings == 0 || coverings < stone.explodeIteration;
    }

    /// <summary>Stones that a chest can't throw onto a mirror.</summary>
    public virtual bool notAvailadleStayOnMirror(GameStone stone) =>
        stone.stoneType == StoneType.WATER || stone.stoneType == StoneType.INKWELL;

    /// <summary>Gives two swapped bonus stones the state of the mirror cell that one of them stands on.</summary>
    public virtual void superComboStones(GameStone stone1, GameStone stone2)
    {
        if (_mirrors.Count == 0 || (freeMirrorUnder(stone1) ?? freeMirrorUnder(stone2)) is not { } cell) return;
        stone1.setMirrored(mirrorAvailable(stone1, cell));
        stone2.setMirrored(mirrorAvailable(stone2, cell));
    }

    GameCell? freeMirrorUnder(GameStone stone) =>
        mirrorUnder(stone) is { } cell && !StoneSelector.BLOCKERS_CELLS.check(cell) ? cell : null;

    // Goals

    /// <summary>Whether a goal that is still open counts the stone.</summary>
    public virtual bool isStoneGoal(GameStone stone)
    {
        if (!isOfMirroredKind(stone)) return false;
        if (_bossFight.isBossLevel) return stoneGoalReq(_bossFight.active.Keys, stone);
        if (_bossAI.isBossLevel && stoneGoalReq(_bossAI.boss?.bossSettings?.requirements ?? [], stone)) return true;
        return _lCController.stoneActive(stone.stoneType.name, _lCController.stoneCheckers())
            || stoneGoalReq(_builderDO.requirements, stone);
    }

    static bool isOfMirroredKind(GameStone stone)
    {
        var kind = stone.stoneType;
        if (kind == StoneType.CRAFT)
            return stone.getTotalLevel() - stone.explodeIteration <= 1 && (stone.isDestroyed() || stone.explodeIteration == 0);
        return kind.isSuperStone || kind == StoneType.SWIRL
            || kind.regular && (stone.effect == StoneEffect.NONE || StoneEffect.isBonus(stone.effect));
    }

    public virtual bool stoneGoalReq(IEnumerable<LevelRequirement> goals, GameStone stone) =>
        goals.Any(goal => !NO_AVAILABLE.Contains(goal.getType() ?? "") && _lCController.isStoneGoal(goal, stone));

    /// <summary>A goal has been reached: mirrors no longer show what it wanted.</summary>
    public virtual void updateMirrorStonesHandler(Event @event)
    {
        List<GameStone> stones = [.. _mirrors.Select(static cell => cell.getStone()).OfType<GameStone>()];
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, stones));
    }

    // Explosions

    /// <summary>Repeats the explosions of mirrored stones.</summary>
    public virtual void updateExplosion(Explosion explosion)
    {
        if (_mirrors.Count > 0) updateProcessor(explosion);
    }

    public virtual void updateProcessor(Explosion explosion)
    {
        if (explosion.markOnly) return;
        foreach (var child in explosion.explosions) updateProcessor(child);

        var stone = explosion.stone;
        stone.explodeIteration++;
        if (!stone.getMirrored()) updateStone(stone);
        if (!availableDuplicate(stone)) return;

        stone.setMirrored(false);
        stone.mirrorComplete = true;
        var copy = copyOf(stone);
        _flowerController.mirrorRemoveFlowerColor(copy, explosion);
        var repeated = explosion.addExplosion(copy, ExplosionEffect.INVISIBLE, subType: explosion.subType);
        if (copy.effect == StoneEffect.KEY || copy.effect == StoneEffect.ENERGY)
            _bonusProcessor.explodeProcess(repeated, null, explosion);
    }

    public virtual bool availableDuplicate(GameStone stone) => stone.getMirrored();

    /// <summary>As the stone counts for the goals: a bonus that has been used up still does.</summary>
    static GameStone copyOf(GameStone stone)
    {
        var effect = stone.effect;
        var isUsedUp = effect == StoneEffect.NONE || effect == StoneEffect.BIG_BOMB && stone.level == 2;
        if (isUsedUp && stone.counterEffect is { } counted && counted != StoneEffect.NONE) effect = counted;

        var copy = new GameStone(stone.stoneType, stone.posX, stone.posY, effect)
        {
            destructibleSwipe = true, mark = stone.mark, mirrorCopy = true,
        };
        copy.setLevel(1);
        copy.markExplode();
        copy.saveCounterEffect();
        return copy;
    }
}
