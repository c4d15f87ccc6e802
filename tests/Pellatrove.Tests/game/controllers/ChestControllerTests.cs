using pellatrove.game.requirements;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game.controllers;

public class ChestControllerTests
{
    /// <summary>Throws as often as it says, and leaves with the last throw, also when nothing is left to hit.</summary>
    [Fact]
    public void A_chest_throws_and_leaves()
    {
        var level = open("CYGB", "\"counts\":{\"plate\":3},\"chance\":{\"plate\":100},\"levels\":{\"plate\":2},\"cycleCount\":2");
        var (chests, chest) = (level.get<ChestController>(), level.stone(0, 0));
        Assert.Empty(chests.chestDropExplosions());

        chest.setLevel(0);
        Assert.Equal(3, Assert.Single(chests.chestDropExplosions()).explosions.Count);
        Assert.Equal("CXXX", level.picture);
        Assert.All(Enumerable.Range(1, 3), x => Assert.Equal(2, level.stone(x, 0).level));
        Assert.Equal(1, chest.level);
        Assert.Empty(chests.chestDropExplosions());

        chest.setLevel(0);
        Assert.Empty(Assert.Single(chests.chestDropExplosions()).explosions);
        Assert.Equal(".XXX", level.picture);
    }

    /// <summary>It leaves alone what a goal wants, what is covered and what isn't plain.</summary>
    [Theory]
    [InlineData("CRGB", "plate", 3, "CRXX")]
    [InlineData("CBGG/1,0 netLevel 1", "plate", 3, "CBXX")]
    [InlineData("CBGG/1,0 puddle 1/2,0 mark true", "plate", 3, "CBGX")]
    // A bonus comes onto stones that are there.
    [InlineData("CGGG", "effect_horizontal", 3, "Cggg")]
    [InlineData("CgGG", "plate", 3, "CXXX")]
    // Other kinds first.
    [InlineData("CYYG", "blue", 3, "CBBB")]
    // Water can't be on a mirror.
    [InlineData("CGGG/2,0 mirror true", "water", 3, "CWGW")]
    public void What_it_hits(string board, string prize, int count, string expected)
    {
        var level = open(board, $"\"counts\":{{\"{prize}\":{count}}},\"chance\":{{\"{prize}\":100}}");
        level.stone(0, 0).setLevel(0);
        var hit = Assert.Single(level.get<ChestController>().chestDropExplosions()).explosions;
        Assert.Equal(expected, level.picture);
        Assert.All(hit, explosion => Assert.Same(explosion.spawnStone, level.stone(explosion.posX, explosion.posY)));
    }

    static TestLevel open(string board, string data)
    {
        var goal = new LevelRequirement(new ValueMap { ["type"] = "stone", ["stone"] = "red", ["count"] = 9.0 });
        return new TestLevel($"{board.Replace('/', '\n')}\nC chestData {{{data}}}", new FieldBuilderDO { requirements = [goal] });
    }
}
