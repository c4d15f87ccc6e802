using System.Diagnostics;
using pellatrove.game;

namespace Benchmarks;

/// <summary>Explosion steps on a full board of nine by nine: a match of three among plain stones, without a view.</summary>
static class Explosions
{
    const int STEPS = 500_000;

    public static void Run()
    {
        var level = new TestLevel("""
            RGBYOPRGB
            GBYOPRGBY
            RGBYOPRGB
            GBYOPRGBY
            RGBGGGRGB
            GBYOPRGBY
            RGBYOPRGB
            GBYOPRGBY
            RGBYOPRGB
            """);
        step(level, STEPS / 5);

        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        step(level, STEPS);
        var microseconds = watch.Elapsed.TotalMicroseconds / STEPS;
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / STEPS;
        Console.WriteLine(FormattableString.Invariant($"explosions: {microseconds:0.00} us a step, {allocated} bytes"));
    }

    static void step(TestLevel level, int times)
    {
        var exploder = level.get<Exploder>();
        for (var i = 0; i < times; i++)
        {
            var (main, left, right) = (level.stone(4, 4), level.stone(3, 4), level.stone(5, 4));
            exploder.explodeCombinations([new Combination(main, null, [left, right])]);
            exploder.stonesExploded();
            putBack(level, main, left, right);
        }
    }

    static void putBack(TestLevel level, params ReadOnlySpan<GameStone> stones)
    {
        foreach (var stone in stones)
            level.field.manualStoneInsert(stone.posX, stone.posY, new GameStone(StoneType.GREEN, stone.posX, stone.posY));
    }
}
