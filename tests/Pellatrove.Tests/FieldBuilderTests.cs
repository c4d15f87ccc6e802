using injection;
using pellatrove.game;
using pellatrove.game.generators;
using pellatrove.game.headless;
using pellatrove.game.selector;
using Xunit;

namespace pellatrove;

public class FieldBuilderTests
{
    /// <summary>Boards on which the player could not begin, and one that is left as it is.</summary>
    [Theory]
    [InlineData("RRRG/GBBG/BRGB/GBRB", true)]
    [InlineData("RGBR/GBRG/BRGB/RGBR", true)]
    [InlineData("RRGR/GBBG/BRGB/GBRB", false)]
    public void Shuffles_until_the_player_has_something_to_do(string rows, bool isShuffled)
    {
        var level = new TestLevel(rows.Replace('/', '\n'));
        var before = level.picture;
        FieldBuilder.fillFieldAndRemoveCombinations(level.field, StoneSelector.SHUFFLE_STONES);
        Assert.Equal(isShuffled, before != level.picture);
        Assert.Equal(before.Order(), level.picture.Order());
        isPlayable(level.field);
    }

    /// <summary>Two of a colour are too few for a match, so shuffling can't help: other colours must.</summary>
    [Fact]
    public void Recolours_stones_when_no_shuffle_helps()
    {
        var level = new TestLevel("RRGG\nBBYY\nOOPP");
        FieldBuilder.fillFieldAndRemoveCombinations(level.field, StoneSelector.SHUFFLE_STONES);
        isPlayable(level.field);
    }

    /// <summary>The stones that the level leaves open are the only ones that can make a move here.</summary>
    [Fact]
    public void Colours_open_stones_so_that_a_move_is_possible()
    {
        for (var seed = 1; seed <= 50; seed++)
        {
            using var played = new PlayedLevel("XXXX\n??G?\nXXXX", "5, red 9", source => source.replaySeed = seed);
            isPlayable(played.field);
        }
    }

    [Fact]
    public void Obstacles_wait_for_the_creature_that_opens_the_level()
    {
        using var played = new PlayedLevel("RRGB\nBGXB\nGRBG\nXBGR", "5, red 9", source => source.hand = true);
        Assert.DoesNotContain('X', played.rows);
        Assert.True(played.field.getCell(2, 1)!.snapshotStashPop(null));
        Assert.Equal(StoneType.PLATE, played.field.getStone(2, 1)!.stoneType);
    }

    /// <summary>It doesn't come when the player tries again, who must find the same game then.</summary>
    [Fact]
    public void The_creature_that_opens_the_level_changes_nothing_of_the_game()
    {
        Assert.Equal(begin(hand: false), begin(hand: true));

        static (string, double, int) begin(bool hand)
        {
            using var played = new PlayedLevel("????\n??X?\n????\nX???", "5, red 9", source => source.hand = hand);
            foreach (var stone in played.field.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD))
                played.field.getCell(stone.posX, stone.posY)!.snapshotStashPop(null);
            var random = played.level.get<RandomGenerator>();
            return (played.rows, random.nextDouble(), random.nextStoneRandom(1000));
        }
    }

    /// <summary>A game may give an object of its own, or name a class that serves a type; its context may know a better one.</summary>
    [Fact]
    public void Levels_have_the_objects_of_their_game()
    {
        var (injector, given) = (new Injector(), new Given());
        injector.MapOne<Served, Better>();
        var built = new Builder(injector).initilizeComponents(
            [typeof(Plain), new(typeof(IGiven), FieldBuilder.MAP, given), new(typeof(Asked), FieldBuilder.MAP_INJECT, typeof(Served))]);
        Assert.Equal([injector.Get<Plain>(), given, injector.Get<Asked>()], built);
        Assert.Same(given, injector.Get<IGiven>());
        Assert.IsType<Better>(injector.Get<Asked>());
    }

    [Fact]
    public void The_first_goal_of_a_sort_is_found()
    {
        var level = new FieldBuilderDO
        {
            requirements =
            [
                new() { type = "ice", stone = "red" }, new() { type = "blocker", subType = "net", count = 1 },
                new() { type = "blocker", subType = "net", count = 2 }, new() { type = "stone", stone = "red" },
            ],
        };
        Assert.Equal(1, level.getRequirementByType("blocker")!.count);
        Assert.Equal(1, level.getRequirementBySubtype("net")!.count);
        Assert.Equal("stone", level.getRequirementByStone("red")!.type);
        Assert.Null(level.getRequirementByStone("blue"));
    }

    static void isPlayable(GameField field)
    {
        Assert.False(FieldBuilder.haveCombinations(field, findSuper: false));
        Assert.True(FieldBuilder.havePossibleCombinations(field));
    }
    interface IGiven;
    sealed class Given : IGiven;
    sealed class Plain;
    class Asked;
    class Served : Asked;
    sealed class Better : Served;

    sealed class Builder : FieldBuilder
    {
        public Builder(IInjector injector) => _injector = injector;
    }
}
