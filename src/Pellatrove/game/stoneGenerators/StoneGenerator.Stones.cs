using System.Globalization;
using dorrel.console;

namespace pellatrove.game.stoneGenerators;

/// <summary>New stones for the board.</summary>
public partial class StoneGenerator
{
    /// <summary>The rules among which a falling stone is drawn. Used again for every stone.</summary>
    protected readonly List<StoneGeneratorItem> _resultStoneTypesTempArray = [];

    /// <summary>Makes a stone of a rule, which then knows the cell where it came in.</summary>
    /// <param name="isFake">The stone is only shown, and not counted.</param>
    public virtual GameStone createStone(StoneGeneratorItem stoneItem, int posX, int posY, bool updatePeriod, bool isFake)
    {
        var stone = stoneItem.createStone(updatePeriod, isFake);
        stone.setGeneratorPositon(posX, posY);
        return stone;
    }

    /// <summary>The stone that falls in at a cell; an empty one when no rule may drop any now.</summary>
    public virtual GameStone nextFallStone(int posX, int posY, bool ignoreAllRestrictions, bool updatePeriod)
    {
        var group = getFallGroup(posX, posY);
        var allowRunes = checkAllowRunes(group.stoneGeneratorItems, posX, posY);
        var available = group.getAvailableStoneTypesForFall(allowRunes, ignoreAllRestrictions, posX, posY);
        var item = findOwed(available, posX, posY) ?? drawFalling(group, available);
        if (item == null && ignoreAllRestrictions)
        {
            var point = string.Create(CultureInfo.InvariantCulture, $"({posX},{posY})");
            Cc.error($"[StoneGenerator] Error! Nothing to fall from point {point} even without restrictions. "
                + "Gonna trow a random item");
            return nextFallStoneRandom(posX, posY);
        }

        group.onStoneItemChosen(item);
        return item == null ? nothing(posX, posY) : createStone(item, posX, posY, updatePeriod, isFake: false);
    }

    /// <summary>A stone of any rule that a cell has, whether that may drop now or not.</summary>
    public virtual GameStone nextFallStoneRandom(int posX, int posY)
    {
        var items = getFallGroup(posX, posY).stoneGeneratorItems;
        return items.Count == 0
            ? nothing(posX, posY)
            : createStone(items[_random.nextInt(items.Count)], posX, posY, updatePeriod: true, isFake: false);
    }

    /// <summary>A stone for the board on which the level starts.</summary>
    /// <param name="currentEffect">The effect that the stone will keep.</param>
    public virtual GameStone nextStoneStart(int posX, int posY, StoneEffect? currentEffect)
    {
        var onlyRegulars = _field.getStone(posX, posY) is { } stone && (stone.effect != StoneEffect.NONE || stone.mark);
        var group = getCommonItemsGroupForStartPos(posX, posY);
        var items = group.getAvailableStoneTypesForStart(onlyRegulars, currentEffect, posX, posY);
        if (items.Count == 0)
        {
            items = group.getAvailableStoneTypesForStart(onlyRegulars, null, posX, posY);
            var effect = currentEffect?.name ?? "null";
            Cc.error(string.Create(CultureInfo.InvariantCulture,
                $"Generate start stone fail stoneTypes length = 0, posX={posX}, posY={posY}, currentEffect={effect}"));
        }

        var isUnique = _random.nextInt(100) <= _uniqueStonePercent;
        if (filterStoneTypesByNeighbours(posX, posY, items, isUnique) is { Count: > 0 } filtered) items = filtered;
        return items.Count > 0 && draw(items, tryMininumRule: true, posX, posY) is { } item
            ? createStone(item, posX, posY, updatePeriod: true, isFake: false)
            : nothing(posX, posY);
    }

    /// <summary>A stone to take the place of one that has fallen in, and that differs from its neighbours.</summary>
    public virtual GameStone? nextUniqueStone(int posX, int posY, GameStone stoneDestination)
    {
        var (generatorX, generatorY) = (stoneDestination.generatorPosX, stoneDestination.generatorPosY);
        var group = getSpecialCellGeneratorGroup(generatorX, generatorY, createIfNotExists: false) ?? _stoneItemsCommon;
        var items = group.getAvailableStoneTypesForUnique(onlyRegulars: false, null, posX, posY);
        if ((stoneDestination.effect != StoneEffect.NONE || stoneDestination.mark) && stoneDestination.stoneType.regular)
            items = filterStonesByStoneEffect(items, stoneDestination.effect, stoneDestination.mark);

        items = filterStoneTypesByNeighbours(posX, posY, items, isUnique: true);
        return items.Count > 0 && draw(items) is { } item
            ? createStone(item, posX, posY, updatePeriod: false, isFake: false)
            : null;
    }

    /// <summary>A stone of another colour for a place; of the same kind when the level has no colours.</summary>
    public virtual GameStone nextShuffleStone(int posX, int posY)
    {
        var regulars = _stoneItemsCommon.getSubGroup(StoneGeneratorGroup.SUBGROUP_REGULARS);
        var items = regulars.getAvailableStoneTypesForStart(onlyRegulars: true, null, posX, posY);
        if (items.Count == 0) items = regulars.stoneGeneratorItems;
        return items.Count > 0 && draw(items) is { } item
            ? createStone(item, posX, posY, updatePeriod: false, isFake: false)
            : new GameStone(_field.getStone(posX, posY)?.stoneType ?? StoneType.EMPTY, posX, posY);
    }

    /// <summary>A colour that makes a possible combination real without another match.</summary>
    /// <param name="force">Rather one with another match than none.</param>
    public virtual StoneType? getStoneTypeForCombination(Combination combination, bool force)
    {
        var (first, main) = (combination.stones[0], combination.stone!);
        var regulars = getCommonItemsGroupForStartPos(first.posX, first.posY).getSubGroup(StoneGeneratorGroup.SUBGROUP_REGULARS);
        var items = regulars.getAvailableStoneTypesForStart(onlyRegulars: true, null, main.posX, main.posY);

        var filtered = filterStoneTypesByNeighbours(main.posX, main.posY, items, isUnique: false);
        foreach (var stone in combination.stones)
            filtered = filterStoneTypesByNeighbours(stone.posX, stone.posY, filtered, isUnique: false);
        filtered = withoutStoneInWay(combination, filtered);
        if (filtered.Count == 0)
        {
            if (!force) return null;
            Cc.log("Force create combination");
            if (items.Count == 0) items = regulars.stoneGeneratorItems;
            filtered = withoutStoneInWay(combination, items) is { Count: > 0 } others ? others : items;
        }
        return filtered.Count == 0 ? null : filtered[_random.nextStoneRandom(filtered.Count)].config.stoneType;
    }

    StoneGeneratorGroup getFallGroup(int posX, int posY) =>
        getSpecialCellGeneratorGroup(posX, posY, createIfNotExists: false)
        ?? getCommonItemsGroup(posX, posY, _field.currentCamera);

    /// <summary>The rules for other colours than that of the stone with which a move swaps: its match would lie ready.</summary>
    List<StoneGeneratorItem> withoutStoneInWay(Combination move, List<StoneGeneratorItem> items)
    {
        var near = _field.getStoneNear(move.stone.posX, move.stone.posY, move.direction!, SelectType.ACTIVE_FIELD);
        return near is { stoneType.regular: true } ? items.FindAll(item => item.config.stoneType != near.stoneType) : items;
    }

    /// <summary>A rule of which the board has too few stones, if its stone would not match here.</summary>
    StoneGeneratorItem? findOwed(List<StoneGeneratorItem> available, int posX, int posY)
    {
        foreach (var item in available)
        {
            if (!item.isMinimumUnresolved(posX, posY, checkCamera: true)) continue;

            // Only now, because looking at all neighbours takes long, and few rules have a minimum.
            var fitting = filterStoneTypesByNeighbours(posX, posY, available, isUnique: false);
            return getItemWithUnresolvedMinimum(fitting, posX, posY);
        }
        return null;
    }

    /// <summary>Rules whose period has passed go before all others.</summary>
    StoneGeneratorItem? drawFalling(StoneGeneratorGroup group, List<StoneGeneratorItem> available)
    {
        var items = _resultStoneTypesTempArray;
        items.Clear();
        var isPeriodical = group.getPeriodicalStoneItems(available, items).Count > 0;
        if (!isPeriodical) group.getNonPeriodicalStoneItems(available, items);
        return items.Count switch
        {
            0 => null,
            1 => items[0],
            _ => isPeriodical ? randomStoneType(items) : draw(items),
        };
    }

    static GameStone nothing(int posX, int posY)
    {
        var stone = new GameStone(StoneType.EMPTY, posX, posY);
        stone.setGeneratorPositon(posX, posY);
        return stone;
    }
}
