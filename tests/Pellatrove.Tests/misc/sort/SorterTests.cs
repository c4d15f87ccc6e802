using System.Globalization;
using pellatrove.game;
using pellatrove.game.generators;
using pellatrove.misc;
using pellatrove.misc.sort;
using Xunit;

namespace Pellatrove.Tests.misc.sort;

public class SorterTests
{
    readonly RandomGenerator _random = new();

    public SorterTests() => _random.initSeed(5489);

    [SortedTheory]
    [InlineData("en")]
    [InlineData("cs")]
    [InlineData("lt")]
    [InlineData("tr")]
    [InlineData("ar")]
    public void Names_sort_alike_in_every_language(string culture)
    {
        CultureInfo.CurrentCulture = new CultureInfo(culture);

        List<StoneType> kinds = [StoneType.YELLOW, StoneType.HORN, StoneType.CHEST, StoneType.ORANGE, StoneType.GLASS];
        ArrayUtils.sortArray(kinds, new StoneTypeSorter());
        Assert.Equal([StoneType.CHEST, StoneType.GLASS, StoneType.HORN, StoneType.ORANGE, StoneType.YELLOW], kinds);

        List<string> keys = ["a_10_2", "I_1", "a_1_2", "i_2"];
        ArrayUtils.sortArray(keys, new StringSorter());
        Assert.Equal(["a_1_2", "a_10_2", "I_1", "i_2"], keys);
    }

    [Fact]
    public void A_coin_decides_between_equal_stones_and_only_between_them()
    {
        GameStone first = stone(0, 0), second = stone(1, 0), third = stone(2, 0);
        third.usedKeys = 1;
        var sorter = new GameStoneByKeysSorter(_random);

        Assert.Equal(0, sorter.compare(first, first));
        Assert.Equal(-1, sorter.compare(second, third));
        Assert.Equal(1, sorter.compare(first, second));
        Assert.Equal(302, _random.nextInt(1000));
    }

    [Fact]
    public void A_horn_takes_plain_stones_before_bonuses()
    {
        StoneEffect?[] effects = [StoneEffect.SUPER, StoneEffect.VERTICAL, null, StoneEffect.SQUARE, StoneEffect.BOMB];
        var stones = effects.Select(effect => new GameStone(StoneType.RED, 0, 0, effect)).ToList();

        ArrayUtils.sortArray(stones, new GameStoneHornEffectSorter());

        Assert.Equal(
            [StoneEffect.NONE, StoneEffect.SQUARE, StoneEffect.VERTICAL, StoneEffect.BOMB, StoneEffect.SUPER],
            stones.Select(stone => stone.effect));
    }

    [Fact]
    public void Stones_sort_by_their_place()
    {
        GameStone top = stone(8, 2), left = stone(0, 8), right = stone(4, 8);

        List<GameStone> drawn = [top, left, right];
        ArrayUtils.sortArray(drawn, new GameStoneZSorter());
        Assert.Equal([right, left, top], drawn);

        ArrayUtils.sortArray(drawn, new GameStoneDistanceSorter(7, 4));
        Assert.Equal([top, right, left], drawn);
    }

    static GameStone stone(int x, int y) => new(StoneType.RED, x, y);
}
