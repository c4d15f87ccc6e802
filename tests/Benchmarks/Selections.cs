using pellatrove.game;
using pellatrove.game.directionRules;
using pellatrove.game.selector;

namespace Benchmarks;

/// <summary>Selections, matches and possible moves on a full board of nine by nine without a match.</summary>
static class Selections
{
    const string BOARD = """
        RGBYOPRGB
        GBYOPRGBY
        RGBYOPRGB
        GBYOPRGBY
        RGBYOPRGB
        GBYOPRGBY
        RGBYOPRGB
        GBYOPRGBY
        RGBYOPRGB
        """;

    const int ROUNDS = 20_000;

    public static void Run()
    {
        var level = new TestLevel(BOARD);
        var field = level.field;
        var stones = level.all();

        Measure("shared selector", () => field.selectStones(StoneSelector.DESTRUCTIBLE_FROM_POSTER, SelectType.ACTIVE_FIELD).Count);
        Measure("selector with arguments", () => field.selectStones(new BY_STONE_TYPE(StoneType.RED, false, 1), SelectType.ACTIVE_FIELD).Count);
        Measure("matches of the board", () => field.findCombinations(stones, findSuper: false).Count);
        Measure("possible moves", () => field.findPossibleCombination(RULE_EQUAL_TYPE.instance).Count);
    }

    static void Measure(string name, Func<int> work) => Repeated.Print("selections, " + name, ROUNDS, () => work());
}
