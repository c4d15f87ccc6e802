using dorrel.console;
using pellatrove.misc;

namespace pellatrove.game.stoneGenerators;

/// <summary>Drawing one of several drop rules.</summary>
public partial class StoneGenerator
{
    /// <summary>Draws a rule by its weight.</summary>
    /// <param name="tryMininumRule">A rule of which the board has too few stones goes first.</param>
    public virtual StoneGeneratorItem? weightedRandomStoneType(List<StoneGeneratorItem> availableStoneTypes,
        bool tryMininumRule = false, int posX = 0, int posY = 0)
    {
        if (tryMininumRule && getItemWithUnresolvedMinimum(availableStoneTypes, posX, posY) is { } owed) return owed;

        var total = 0;
        foreach (var item in availableStoneTypes) total += item.config.percent;
        return findByRandom(_random.nextStoneRandom(total), availableStoneTypes);
    }

    /// <summary>The first rule up to which the weights add up to the number. So 0 takes a first rule of weight 0, too.</summary>
    public virtual StoneGeneratorItem? findByRandom(int random, List<StoneGeneratorItem> availableStoneTypes)
    {
        var sum = 0;
        foreach (var item in availableStoneTypes)
        {
            sum += item.config.percent;
            if (sum >= random) return item;
        }
        Cc.error("findByRandom error");
        return availableStoneTypes.LastOrDefault();
    }

    /// <summary>Draws a rule, each with the same chance.</summary>
    /// <param name="tryMininumRule">A rule of which the board has too few stones goes first.</param>
    public virtual StoneGeneratorItem? randomStoneType(List<StoneGeneratorItem> availableStoneTypes,
        bool tryMininumRule = false, int posX = 0, int posY = 0)
    {
        if (tryMininumRule && getItemWithUnresolvedMinimum(availableStoneTypes, posX, posY) is { } owed) return owed;

        List<StoneGeneratorItem> items = [.. availableStoneTypes];
        ArrayUtils.shuffleArray(items, _random);
        var index = _random.nextStoneRandom(items.Count);
        return items.Count == 0 ? null : items[index];
    }

    /// <summary>A rule of which the board has fewer stones than it should, by chance if there are several.</summary>
    public virtual StoneGeneratorItem? getItemWithUnresolvedMinimum(List<StoneGeneratorItem> originalStonesList,
        int posX, int posY)
    {
        var owed = originalStonesList.FindAll(item => item.isMinimumUnresolved(posX, posY, checkCamera: true));
        if (owed.Count == 0) return null;

        owed.Reverse();
        ArrayUtils.shuffleArray(owed, _random);
        return owed[^1];
    }

    StoneGeneratorItem? draw(List<StoneGeneratorItem> items, bool tryMininumRule = false, int posX = 0, int posY = 0) =>
        _weighted || _ease != null
            ? weightedRandomStoneType(items, tryMininumRule, posX, posY)
            : randomStoneType(items, tryMininumRule, posX, posY);
}
