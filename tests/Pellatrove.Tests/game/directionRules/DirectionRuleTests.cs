using Xunit;

namespace pellatrove.game.directionRules;

public class DirectionRuleTests
{
    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "1 2")]
    [InlineData(2, "1 2 3 5")]
    [InlineData(3, "1 2 3 5 6")]
    public void Line_blast_ends_on_its_last_swirl(int swirls, string columns)
    {
        var level = new TestLevel("RG@B#@O");
        Assert.Equal(columns, blast(level, swirls));
    }

    [Fact]
    public void Covered_swirl_does_not_count()
    {
        var level = new TestLevel("""
            R@@BO
            1,0 sandLevel 1
            """);
        Assert.Equal("1 2", blast(level, 1));
    }

    [Theory]
    [InlineData("plain", true, true)]
    [InlineData("other kind", false, true)]
    [InlineData("net", true, true)]
    [InlineData("light ink", true, true)]
    [InlineData("heavy ink", false, false)]
    [InlineData("amber", false, false)]
    [InlineData("sand", false, false)]
    [InlineData("sand on the first", false, false)]
    [InlineData("heavy ink on the first", false, false)]
    [InlineData("blocker", false, false)]
    public void Match_goes_on(string next, bool withinKind, bool withAnyKind)
    {
        var (first, second) = (new GameStone(StoneType.RED, 0, 0), new GameStone(StoneType.RED, 1, 0));
        switch (next)
        {
            case "other kind": second.stoneType = StoneType.BLUE; break;
            case "net": second.netLevel = 1; break;
            case "light ink": second.inkElementLevel = 1; break;
            case "heavy ink": second.inkElementLevel = 2; break;
            case "amber": second.amberLevel = 1; break;
            case "sand": second.sandLevel = 1; break;
            case "sand on the first": first.sandLevel = 1; break;
            case "heavy ink on the first": first.inkElementLevel = 2; break;
            case "blocker": second.stoneType = StoneType.PLATE; break;
        }

        Assert.Equal(withinKind, RULE_EQUAL_TYPE.instance.check(first, second, StoneType.RED));
        Assert.Equal(withAnyKind, RULE_ANY_TYPE.instance.check(first, second, StoneType.RED));
    }

    [Fact]
    public void Crafts_match_on_one_level_and_open_colours_only_by_their_own_rule()
    {
        var (craft, better) = (new GameStone(StoneType.CRAFT, 0, 0), new GameStone(StoneType.CRAFT, 1, 0));
        Assert.True(RULE_EQUAL_TYPE.instance.check(craft, better, StoneType.CRAFT));
        better.setLevel(2);
        Assert.False(RULE_EQUAL_TYPE.instance.check(craft, better, StoneType.CRAFT));

        var (one, two) = (new GameStone(StoneType.RANDOM, 0, 0), new GameStone(StoneType.RANDOM, 1, 0));
        Assert.False(RULE_EQUAL_TYPE.instance.check(one, two, StoneType.RANDOM));
        Assert.True(new RULE_RANDOM_STONES().check(one, two, StoneType.RANDOM));
    }

    static string blast(TestLevel level, int swirls)
    {
        var found = level.field.selectStonesByDirection(
            Direction.RIGHT, null, 0, 0, 9, new RULE_LINE_SELECTOR(swirls), new RULE_SKIP_DESTRUCTABLE());
        return string.Join(' ', found.Select(stone => stone.posX));
    }
}
