using pellatrove.dataSourcesObjs;
using pellatrove.game.controllers;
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
        Assert.Equal(fault, LevelCheck.fault(level(goal, count, size, "ice")));

    [Fact]
    public void A_mechanic_to_come_refuses_the_level_by_name()
    {
        var isBuilt = !typeof(GhostController).IsDefined(typeof(NotBuiltYetAttribute), inherit: true);
        var error = Record.Exception(() => LevelCheck.require("level_7_ab0.xml", level("moves", 5, 9, "ghostSpawn")));

        Assert.Equal(isBuilt ? null : "level_7_ab0.xml: \"ghostSpawn\" is not built yet", error?.Message);
    }

    static DataSources level(string goal, int count, int size, string attribute) => new()
    {
        levelSize = new LevelSizeDataSource(size, size, size, size),
        levelData = [new FieldCellDataSource(0, 0, new ValueMap { [attribute] = 1.0 })],
        requirementsData = [new LevelRequirement(new ValueMap { ["type"] = goal, ["count"] = (double)count })],
    };
}
