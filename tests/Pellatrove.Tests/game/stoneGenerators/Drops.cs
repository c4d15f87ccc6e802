using pellatrove.dataSourcesObjs;

namespace pellatrove.game.stoneGenerators;

/// <summary>Levels with drop rules, and what falls in by them.</summary>
static class Drops
{
    public static FieldBuilderDO source(params ParsedStoneDataSource[] rules) =>
        new() { balanceData = new BalanceDataSource { stones = stones(rules) } };

    public static BalanceStonesDataSource stones(params ParsedStoneDataSource[] rules) => new() { children = [.. rules] };

    public static BalanceRunesDataSource runes(params ParsedStoneDataSource[] rules) => new() { children = [.. rules] };

    /// <summary>The kinds that fall in one after the other at a cell, without coming to the board.</summary>
    public static string fall(TestLevel level, int number, int x = 0, int y = 0) =>
        names(Enumerable.Range(0, number).Select(_ => next(level, x, y).stoneType));

    public static GameStone next(TestLevel level, int x = 0, int y = 0) =>
        level.get<StoneGenerator>().nextFallStone(x, y, ignoreAllRestrictions: false, updatePeriod: true);

    public static string names(IEnumerable<StoneType> kinds) => string.Join(' ', kinds);

    public static string names(IEnumerable<StoneGeneratorItem> items) => names(items.Select(item => item.config.stoneType));
}
