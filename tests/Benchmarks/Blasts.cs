using pellatrove.game;

namespace Benchmarks;

/// <summary>Blasts of bonus stones among plain ones, on a board of nine by nine, without a view.</summary>
static class Blasts
{
    const int ROUNDS = 50_000;

    static readonly TestLevel level = new("""
        RGBYOPRGB
        GBYOPRGBY
        RGBYOPRGB
        GBYOPRGBY
        RGBGrGRGB
        GBYOPRGBY
        RGBYOPRGB
        GBYOPRGBY
        RGBYOPRGB
        """);

    public static void Run()
    {
        measure("line", () => blast(StoneEffect.HORIZONTAL));
        measure("big block", () => blast(StoneEffect.BIG_BOMB));
        measure("square", () => blast(StoneEffect.SQUARE));
    }

    static void blast(StoneEffect effect)
    {
        var stone = level.stone(4, 4);
        stone.effect = effect;
        stone.setLevel(1);
        level.get<Exploder>().explodeCombinations([new Combination(stone)]);
        level.get<Exploder>().stonesExploded();
        for (var x = 0; x < level.table.width; x++)
            for (var y = 0; y < level.table.height; y++)
            {
                if (level.stone(x, y).stoneType == StoneType.EMPTY)
                    level.field.manualStoneInsert(x, y, new GameStone(StoneType.RED, x, y));
            }
    }

    static void measure(string name, Action work) => Repeated.Print("blasts, " + name, ROUNDS, work);
}
