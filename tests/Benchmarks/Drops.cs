using pellatrove;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.stoneGenerators;

namespace Benchmarks;

/// <summary>What it takes to decide which stone falls in next, on a full board of nine by nine.</summary>
static class Drops
{
    const int STONES = 1_000_000;

    public static void Run()
    {
        measure("five colours", rules());
        measure("ten more rules with limits", [.. rules(), .. limitedRules()]);
    }

    static ParsedStoneDataSource[] rules() => StoneType.regulars.GetRange(0, 5)
        .ConvertAll(kind => new ParsedStoneDataSource { type = kind, onStart = true }).ToArray();

    static ParsedStoneDataSource[] limitedRules() => StoneType.regulars.GetRange(0, 5)
        .ConvertAll<ParsedStoneDataSource[]>(kind =>
        [
            new() { type = kind, effect = StoneEffect.BOMB, onField = 2, percent = 0.1 },
            new() { type = kind, effect = StoneEffect.SQUARE, onField = 30, minimum = 1, percent = 0.1 },
        ])
        .SelectMany(pair => pair).ToArray();

    static void measure(string name, ParsedStoneDataSource[] rules)
    {
        var source = new FieldBuilderDO();
        source.balanceData.stones.weighted = true;
        source.balanceData.stones.children = [.. rules];
        var generator = new TestLevel("""
            RGBYOPRGB
            GBYOPRGBY
            RGBYOPRGB
            GBYOPRGBY
            RGBGPGRGB
            GBYOPRGBY
            RGBYOPRGB
            GBYOPRGBY
            RGBYOPRGB
            """, source).get<StoneGenerator>();
        var column = 0;
        Repeated.Print("drops, " + name, STONES,
            () => generator.nextFallStone(column++ % 9, 0, ignoreAllRestrictions: false, updatePeriod: true));
    }
}
