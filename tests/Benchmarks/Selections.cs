using System.Diagnostics;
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

    static void Measure(string name, Func<int> work)
    {
        for (var warmUp = Stopwatch.StartNew(); warmUp.ElapsedMilliseconds < 500;)
            work();

        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        var (found, times) = (0, 0);
        for (; watch.ElapsedMilliseconds < 500; times++)
            found = work();
        var microseconds = watch.Elapsed.TotalMicroseconds / times;
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / times;
        Console.WriteLine(FormattableString.Invariant(
            $"selections, {name}: {microseconds:0.00} us for {found} found, {allocated} bytes"));
    }
}
