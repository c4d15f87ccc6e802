using pellatrove.misc;

namespace pellatrove.game.stoneGenerators;

/// <summary>What others want to know about the stones to come.</summary>
public partial class StoneGenerator
{
    /// <summary>The colours that the numbers of patterns stand for in this level.</summary>
    protected readonly Dictionary<int, StoneType> _patterns = [];

    /// <summary>The colour of a pattern number, drawn when it is first asked for; none when all are taken.</summary>
    public virtual StoneType? getPatternStoneType(int pattern)
    {
        if (_patterns.TryGetValue(pattern, out var kind)) return kind;

        var items = getStoneItemsList(true, true)
            .FindAll(item => item.config.stoneType.regular && !_patterns.ContainsValue(item.config.stoneType));
        return items.Count == 0 ? null : _patterns[pattern] = randomStoneType(items)!.config.stoneType;
    }

    /// <summary>The colours that may fall in at a cell now, one for each rule.</summary>
    public virtual List<StoneType> getCurrentRegularsDropList(GameCell cell) =>
        getFallGroup(cell.posX, cell.posY)
            .getAvailableStoneTypesForFall(allowRunes: false, ignoreAllRestrictions: false, cell.posX, cell.posY)
            .FindAll(REGULARS.check)
            .ConvertAll(item => item.config.stoneType);

    /// <summary>The colours of the plain stones that fall in around a cell, in random order.</summary>
    public virtual List<StoneType> getCommonStoneTypes(int posX, int posY)
    {
        var kinds = new List<StoneType>();
        foreach (var item in getCommonItemsGroup(posX, posY, _field.currentCamera).stoneGeneratorItems)
        {
            var stone = createStone(item, posX, posY, updatePeriod: false, isFake: true);
            if (stone.stoneType.regular && stone.effect == StoneEffect.NONE) kinds.Add(stone.stoneType);
        }
        ArrayUtils.shuffleArray(kinds, _random);
        return kinds;
    }

    /// <summary>The stones to be shown beside the drop arrow of a cell; none when it has no rules of its own to show.</summary>
    public virtual List<GameStone>? getSpecialArrowThumbnailStones(int posX, int posY)
    {
        if (getSpecialCellGeneratorGroup(posX, posY, createIfNotExists: false) is not { } group) return null;

        var stones = new List<GameStone>();
        foreach (var item in group.stoneGeneratorItems)
        {
            if (!item.config.displayArt) continue;
            if (item.createRandomColoredGameStonesForThumbs() is { } coloured) stones.AddRange(coloured);
            else stones.Add(createStone(item, posX, posY, updatePeriod: false, isFake: true));
        }
        return stones.Count > 0 ? stones : null;
    }
}
