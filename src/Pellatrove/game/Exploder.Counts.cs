using pellatrove.game.controllers;
using pellatrove.game.requirements;
using pellatrove.graphics;

namespace pellatrove.game;

/// <summary>Counting what explosions destroyed, and sending the items of goals to their panel.</summary>
public partial class Exploder
{
    /// <summary>Counts what happened to the layers of the cell.</summary>
    public virtual void addCellCouts(Explosion explosion, GameCell cell)
    {
        if (explosion.subEffects == null)
            return;
        foreach (var (effect, level) in explosion.subEffects)
        {
            if (effect == ConcreteEffect.FLOWER_TO_PANEL)
                addFlyEffect(explosion, explosion.stone.flowerColors!.stoneTypes[level], RequirementTypes.FLOWER);
            if (effect.counterKey is not { } key || (effect == ConcreteEffect.INK && cell.hasInk()))
                continue;

            if (effect == ConcreteEffect.INK)
                addFlyEffect(explosion, null, LevelCounter.INK_ELEMENT);
            else if (_constants.concreteEffectToRequirementType.TryGetValue(key, out var type))
                addFlyEffect(explosion, null, type);
            _levelCounter.addCounterValue(key, 1);
        }
    }

    /// <summary>Counts the stone, if this explosion set it off.</summary>
    public virtual void addStoneCouts(Explosion explosion)
    {
        if (!explosion.process)
            return;
        if (explosion.stone.isDestroyed() && !explosion.stone.duplicate)
            countDestroyed(explosion, explosion.stone);
        if (explosion.subType != null)
            flyAndCount(explosion, explosion.subType);
    }

    void countDestroyed(Explosion explosion, GameStone stone)
    {
        countEffect(explosion, stone);
        countKind(explosion, stone.stoneType);
        if (stone.mark)
            flyAndCount(explosion, LevelCounter.MARK);
        _levelCounter.decrementCounterValue(LevelCounter.STONE_COUNT, 1);
    }

    void countEffect(Explosion explosion, GameStone stone)
    {
        if (stone.counterEffect is not { } effect)
            return;
        if (!StoneEffect.isFlowers(effect))
            addFlyEffect(explosion, null, effect.name);
        _levelCounter.addCounterValue(effect.name, 1);
        stone.clearCounterEffect();
    }

    void countKind(Explosion explosion, StoneType kind)
    {
        if (kind == StoneType.WATER)
        {
            // The counter of the kind tells how much water is left.
            addFlyEffect(explosion, null, kind.name);
            _levelCounter.addCounterValue(WaterController.WATER_DESTROY, 1);
            _levelCounter.decrementCounterValue(kind.name, 1);
            return;
        }
        if (kind != StoneType.MILK && kind != StoneType.SUPER && kind != StoneType.SWIPE)
            addFlyEffect(explosion, null, kind.name);
        _levelCounter.addCounterValue(kind.name, 1);
    }

    /// <summary>Counts the coverings whose last level this explosion took, and ghosts.</summary>
    public virtual void barrierUpdateCounter(Explosion explosion)
    {
        var stone = explosion.stone;
        if (explosion.netExploded && !stone.isNet)
            flyAndCount(explosion, RequirementTypes.NET);
        if (explosion.amberExploded && !stone.isAmber)
            flyAndCount(explosion, RequirementTypes.AMBER);
        if (explosion.sandExploded && !stone.isSand)
        {
            addFlyEffect(explosion, null, RequirementTypes.SAND);
            _levelCounter.addCounterValue(SandController.SAND_DESTROY, 1);
            _sandController.updateSandCount();
        }
        if (explosion.inkElementExploded) _fieldTable.getCell(stone.posX, stone.posY)!.inkCounter = 0;
        if (explosion.inkElementExploded && !stone.isInkElement)
        {
            addFlyEffect(explosion, null, LevelCounter.INK_ELEMENT);
            _levelCounter.addCounterValue(InkController.INK_ELEMENT_DESTROY, 1);
        }
        if (stone.stoneType == StoneType.GHOST && stone.getLevel() < 1)
            _levelCounter.addCounterValue(GhostController.COUNTER_KEY_LEVEL_COUNT, 1);
    }

    void flyAndCount(Explosion explosion, string key)
    {
        addFlyEffect(explosion, null, key);
        _levelCounter.addCounterValue(key, 1);
    }

    /// <summary>
    /// Sends an item of a goal to the panel, unless the goal has all that it wants; colours of flowers always fly. Comes before
    /// the counting, or the last item would stay behind.
    /// </summary>
    public virtual void addFlyEffect(Explosion explosion, StoneType? flowerType, string? requirementType)
    {
        requirementType ??= "";
        if (_levelCompleteController.getRequirmentByType(requirementType, _field.player) is not { } goal)
            return;
        if (flowerType == null && _levelCompleteController.isRequirementComplete(goal))
            return;

        var item = new FlyToPanelData(explosion.stone, goal, flowerType, requirementType);
        explosion.addFlyEffect(item);
        explosion.stone.addFlyEffect(item);
    }
}
