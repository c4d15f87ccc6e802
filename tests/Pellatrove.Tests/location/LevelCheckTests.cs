using pellatrove.dataSourcesObjs;
using pellatrove.game.requirements;
using pellatrove.misc;
using Xunit;

namespace pellatrove.location;

public class LevelCheckTests
{
    [Theory]
    [InlineData("moves", 5, 9, null)]
    [InlineData("moves", 0, 9, "it has no goal \"moves\", which says how many there are")]
    [InlineData("stone", 5, 9, "it has no goal \"moves\", which says how many there are")]
    [InlineData("rocks", 5, 9, "there are no goals of the type \"rocks\"")]
    [InlineData("moves", 2_000_000_000, 9, "a level can't have 2000000000 moves")]
    [InlineData("moves", 5, 25, "a board can't show 25 by 25 cells")]
    [InlineData("moves", 5, 100_000, "a board can't have 100000 by 100000 cells")]
    public void Levels_need_moves_and_a_possible_board(string goal, int count, int size, string? fault) =>
        Assert.Equal(fault, LevelCheck.fault(level(goal, count, size)));

    static DataSources level(string goal, int count, int size) => new()
    {
        levelSize = new LevelSizeDataSource(size, size, size, size),
        levelData = [new FieldCellDataSource(0, 0, new ValueMap { ["ice"] = 1.0 })],
        requirementsData = [new LevelRequirement(new ValueMap { ["type"] = goal, ["count"] = (double)count })],
    };
}
