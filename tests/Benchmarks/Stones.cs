using pellatrove.game;

namespace Benchmarks;

/// <summary>What every rule asks of the stones of a board, and the undoing of a simulated move.</summary>
static class Stones
{
    const int BOARDS = 200_000;

    public static void Run()
    {
        var stones = new GameStone[81];
        for (var i = 0; i < stones.Length; i++)
            stones[i] = new GameStone(StoneType.regulars[i % 7], i % 9, i / 9, i % 10 == 0 ? StoneEffect.BOMB : null);

        Repeated.Print("stones, asking a board", BOARDS, () => Ask(stones));
        Repeated.Print("stones, undoing a board", BOARDS, () => Undo(stones));
    }

    static void Ask(GameStone[] stones)
    {
        var count = 0;
        foreach (var stone in stones)
        {
            if (stone.stoneType == StoneType.RED && stone.canMatch() && stone.isMovable() && !StoneEffect.isBonus(stone.effect))
                count++;
        }
        if (count > stones.Length)
            throw new InvalidOperationException();
    }

    static void Undo(GameStone[] stones)
    {
        foreach (var stone in stones)
        {
            stone.markExplode();
            stone.unitTest(stone.getStoneType(), stone.info.realEffect(), false, 1, 0, 0, 0, 0, false, false, null);
        }
    }
}
