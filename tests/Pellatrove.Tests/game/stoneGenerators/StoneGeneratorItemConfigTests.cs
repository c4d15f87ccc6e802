/*
 * Checks how a drop rule is read into its config: the key under which rules share a count, the
 * weight, the level and mark, and the colours of a random rule. The config helper builds each rule
 * from short names with a generator of fixed seed, so the drawn colours repeat from run to run.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.game.generators;
using Xunit;

namespace pellatrove.game.stoneGenerators;

public class StoneGeneratorItemConfigTests
{
    /// <summary>
    /// Colours are sorted by name, and one with weight 0 stays in the key: "red;blue,0" gives
    /// blue_red. A line effect is written out as its two directions.
    /// </summary>
    [Theory]
    [InlineData("red", null, "", "available_red")]
    [InlineData("red", "effect_bomb", "", "available_red_effect_bomb")]
    [InlineData("red", "effect_line", "", "available_red_effect_horizontal_effect_vertical")]
    [InlineData("red", "mark", "", "available_red_mark")]
    [InlineData("super", null, "", "available_super_effect_super")]
    [InlineData("random_type", null, "red;blue,0", "available_blue_red_")]
    [InlineData("random_type", null, "", "available_random_type")]
    public void Rules_for_the_same_stones_share_a_count(string kind, string? effect, string colours, string key) =>
        Assert.Equal(key, config(kind, effect, colours).getLevelCountAvailableKey());

    /// <summary>
    /// The fraction is cut off, not rounded: 0.29 * 100 is slightly below 29 in floating point and
    /// becomes 28.
    /// </summary>
    [Theory]
    [InlineData(0.29, 28)]
    [InlineData(0.3, 30)]
    [InlineData(1, 100)]
    public void Weights_are_cut_to_whole_percents(double percent, int weight) =>
        Assert.Equal(weight, new StoneGeneratorItemConfig(new ParsedStoneDataSource { percent = percent }, random()).percent);

    [Fact]
    public void Bombs_come_armed_and_marks_without_an_effect()
    {
        Assert.Equal(2, config("red", "effect_bomb").level);

        var marked = config("red", "mark");
        Assert.True(marked is { isMark: true, effect: null, level: 1 });
    }

    [Fact]
    public void Every_colour_comes_once_a_round()
    {
        var rule = config("random_type", null, "red;green,0;blue");

        // Thirty draws make ten rounds of three.
        var rounds = Enumerable.Range(0, 30).Select(_ => rule.getStoneTypeForDrop().name).Chunk(3).ToList();

        Assert.All(rounds, round => Assert.Equal(["blue", "green", "red"], round.Order()));
        // The order has to change between rounds, or the colours would just repeat in a fixed
        // cycle.
        Assert.NotEqual(1, rounds.DistinctBy(round => string.Join(' ', round)).Count());
        // Green has weight 0, so it falls but is not shown.
        Assert.Equal([StoneType.BLUE, StoneType.RED], rule.getDisplayableThumbStoneTypes());
    }

    /// <summary>
    /// The mark is made directly, while the other effects are looked up by name.
    /// </summary>
    static StoneGeneratorItemConfig config(string kind, string? effect, string colours = "") => new(new ParsedStoneDataSource
    {
        type = StoneType.getStoneType(kind),
        effect = effect == "mark" ? new StoneEffect(effect) : effect == null ? null : StoneEffect.getEffect(effect),
        rndColors = colours,
    }, random());

    static RandomGenerator random()
    {
        var random = new RandomGenerator();
        random.initSeed(1);
        return random;
    }
}
