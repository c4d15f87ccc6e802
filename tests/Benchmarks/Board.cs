using pellatrove.game;
using pellatrove.game.generators;
using pellatrove.game.selector;
using pellatrove.game.selector.cells;

namespace Benchmarks;

/// <summary>The selections that every rule makes on a board of 9 by 9.</summary>
static class Board
{
    const int ROUNDS = 100_000;

    public static void Run()
    {
        var table = new Table();
        List<GameStone> reused = [];
        List<IStoneSelector> selectors = [StoneSelector.MARK, StoneSelector.REGULAR_STONES];

        measure("all stones", () => table.selectStones(null, SelectType.ACTIVE_FIELD));
        measure("movable stones into a list", () =>
        {
            reused.Clear();
            table.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD, null, reused);
        });
        measure("cells with ink", () => table.selectCells(CellSelector.INK_FOR_CONTROLLER, SelectType.ACTIVE_FIELD));
        measure("three targets by priority", () => table.prioritySelector(selectors, StoneSelector.ALL, 3));
        measure("counting", table.counter.update);
    }

    static void measure(string name, Action work) => Repeated.Print("board, " + name, ROUNDS, work);

    class Table : FieldTable
    {
        public readonly Counter counter;

        public Table()
        {
            _random = new RandomGenerator();
            _random.initSeed(1);
            setActiveSize(width, height);
            foreach (var stone in selectStones(null, SelectType.ALL_FIELD))
                stone.stoneType = StoneType.regulars[(stone.posX * 2 + stone.posY) % 5];
            _stoneCounter = counter = new Counter(this);
        }
    }

    class Counter : StoneCounter
    {
        public Counter(FieldTable table) => _fieldTable = table;
    }
}
