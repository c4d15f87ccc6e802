using System.Linq;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game.directionRules;

public class DirectionRuleTests
{
    readonly PlainField _field = new();

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "1 2")]
    [InlineData(2, "1 2 5")]
    [InlineData(3, "1 2 5 6 7 8")]
    public void Line_blast_ends_on_its_last_swirl_and_passes_fired_bombs_and_holes(int swirls, string columns)
    {
        _field.put(0, 4, StoneType.RED);
        _field.put(1, 4, StoneType.GREEN);
        _field.put(2, 4, StoneType.SWIRL);
        _field.put(3, 4, StoneType.RED, StoneEffect.BOMB).setLevel(1);
        _field.fieldTable.configureCell(_field.getCell(4, 4)!, new ValueMap { ["unused"] = 1.0 });
        _field.put(5, 4, StoneType.SWIRL);
        _field.put(6, 4, StoneType.BLUE);

        var found = _field.selectStonesByDirection(
            Direction.RIGHT, null, 0, 4, 9, new RULE_LINE_SELECTOR(swirls), new RULE_SKIP_DESTRUCTABLE());

        Assert.Equal(columns, string.Join(' ', found.Select(stone => stone.posX)));
    }

    [Fact]
    public void Covered_swirl_does_not_count()
    {
        _field.put(1, 4, StoneType.SWIRL).sandLevel = 1;
        _field.put(2, 4, StoneType.SWIRL);

        var found = _field.selectStonesByDirection(Direction.RIGHT, null, 0, 4, 9, new RULE_LINE_SELECTOR(1));

        Assert.Equal([1, 2], found.Select(stone => stone.posX));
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
}
