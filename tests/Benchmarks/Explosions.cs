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
        var exploder = level.get<Exploder>();
        Repeated.Print("explosions", STEPS, () =>
        {
            var (main, left, right) = (level.stone(4, 4), level.stone(3, 4), level.stone(5, 4));
            exploder.explodeCombinations([new Combination(main, null, [left, right])]);
            exploder.stonesExploded();
            putBack(level, main, left, right);
        });
    }

    static void putBack(TestLevel level, params ReadOnlySpan<GameStone> stones)
    {
        foreach (var stone in stones)
            level.field.manualStoneInsert(stone.posX, stone.posY, new GameStone(StoneType.GREEN, stone.posX, stone.posY));
    }
}
