using pellatrove.game;
using pellatrove.game.directionRules;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using Platform;
using Xunit;

namespace Pollywink.Tests;

/// <summary>Whole games on the screen, by a player who takes any move that there is.</summary>
public class WholeGamesTests
{
    static readonly string BOARD = """
        ?????????
        ?????????
        ??XX?XX??
        ?ccccccc?
        ?nnn?nnn?
        ?aaa?aaa?
        ?????????
        X plate 2
        c random_type 1, ice 3
        n random_type 1, netLevel 2
        a random_type 1, amberLevel 3

        """ + string.Join('\n', Enumerable.Range(0, 9).Select(static x => $"{x},0 dropArrow 1"));

    /// <summary>The stones must be shuffled in two of these games.</summary>
    [Theory]
    [InlineData(100), InlineData(143), InlineData(145)]
    public void TheScreenAlwaysShowsTheBoard(int seed)
    {
        var random = new Random(seed);
        using var level = new ShownLevel(BOARD, "25, red 100", source => source.replaySeed = seed);
        while (level.screen.end == 0)
        {
            shows(level);
            var moves = level.field.findPossibleCombination(RULE_EQUAL_TYPE.instance);
            var move = moves[random.Next(moves.Count)];
            level.drag(move.stone.posX, move.stone.posY, move.direction!);
            var isOver = level.waitFor(GameEvent.MOVE_END, 60);
            Assert.Empty(Host.Faults);
            Assert.True(isOver, $"The move never ends: {string.Join(' ', level.events)}");
            level.wait(0.5f);
        }
        Assert.Empty(Host.Faults);
    }

    static void shows(ShownLevel level)
    {
        Assert.Empty(Host.Faults);
        var stones = level.get<StoneLayer>();
        List<string> wrong = [];
        foreach (var stone in level.all().Where(static stone => stone.stoneType != StoneType.EMPTY))
        {
            var (x, y) = CellsLayer.center(stone.posX, stone.posY);
            if (stones.getStoneWrapper(stone) is not { } view) wrong.Add($"{stone} has no view");
            else if (MathF.Abs(view.x - x) + MathF.Abs(view.y - y) > 0.1f) wrong.Add($"{stone} is shown at {view.x} {view.y}");
            else if (!view.visible || view.alpha < 1) wrong.Add($"{stone} can't be seen");
        }
        Assert.Empty(wrong);
    }
}
