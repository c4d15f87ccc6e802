using System.Collections.Generic;
using System.Linq;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using Xunit;

namespace pellatrove.game.selector;

/// <summary>Selectors that look at the whole board, or at the goals, when they are made.</summary>
public class SnapshotSelectorTests
{
    readonly TestBoard _board = new();

    [Theory]
    [InlineData("free", "0:2")]
    [InlineData("net on the rune", "")]
    [InlineData("teleport", "")]
    [InlineData("lock below", "")]
    [InlineData("hole below", "")]
    [InlineData("hole below an open cell", "0:3")]
    public void Target_under_a_rune(string place, string expected)
    {
        var rune = _board.put(0, 1, StoneType.RUNE_EYE);
        var cell = _board.field.getCell(0, 1)!;
        switch (place)
        {
            case "net on the rune": rune.netLevel = 1; break;
            case "teleport": cell.setTeleportIn(1); break;
            case "lock below": _board.put(0, 2, StoneType.LOCK); break;
            case "hole below": cell.blockEmptyFall = true; goto case "hole below an open cell";
            case "hole below an open cell": _board.field.getCell(0, 2)!.isNull = true; break;
        }

        Assert.Equal(expected, select(new TARGET_UNDER_RUNE(_board.field, 0)));
    }

    [Theory]
    [InlineData(1, 0, "3:1")]
    [InlineData(1, 1, "3:2")]
    [InlineData(1, 2, "")]
    [InlineData(3, 1, "3:0")]
    public void Blocked_next_step_of_a_travelling_stone(int level, int place, string expected)
    {
        for (var y = 0; y < 3; y++)
            _board.field.getCell(3, y)!.iceLevel = 1;
        var stone = _board.put(3, place, StoneType.MOTION);
        stone.setLevel(level);
        stone.roadCells = [_board.field.getCell(3, 0), _board.field.getCell(3, 1), _board.field.getCell(3, 2)];

        Assert.Equal(expected, select(new MOTION_BLOCKERS(_board.field)));
    }

    [Fact]
    public void Goal_stones_are_those_of_the_side_asked_for()
    {
        _board.put(2, 0, StoneType.RED);
        _board.put(5, 0, StoneType.BLUE);
        _board.put(6, 0, StoneType.RED).underMotion = true;
        var (goals, opponent) = (new Goals("red"), new Opponent("blue"));

        Assert.Equal("2:0", select(new GEM_COLLECT(goals, opponent)));
        Assert.Equal("2:0", select(new GEM_COLLECT(goals, opponent, player: true)));
        Assert.Equal("5:0", select(new GEM_COLLECT(goals, opponent, player: false)));
    }

    string select(IStoneSelector selector) => string.Join(' ',
        _board.field.selectStones(selector, SelectType.ALL_FIELD).Select(stone => $"{stone.posX}:{stone.posY}"));

    class Goals(string kind) : LevelCompleteController
    {
        public override Dictionary<string, LevelRequirement> stoneCheckers() => new() { [kind] = new() };

        public override bool stoneActive(string stoneType, Dictionary<string, LevelRequirement> stoneCheckers) =>
            stoneCheckers.ContainsKey(stoneType);
    }

    class Opponent(string kind) : BossAIController
    {
        public override Dictionary<string, LevelRequirement> bossStoneCheckers() => new() { [kind] = new() };
    }
}
