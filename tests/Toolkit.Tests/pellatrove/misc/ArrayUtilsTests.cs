/*
 * Holds the list helpers to exact results and to an exact number of random draws. The draw count
 * matters because the callers share one generator: one draw more or less would change every later
 * result for the same seed. Each test starts from seed 5489, runs a helper on the generator, then
 * reads the next value to see how far the stream has moved.
 */
using pellatrove.game.generators;
using pellatrove.misc;
using pellatrove.misc.sort;
using Xunit;

namespace Toolkit.Tests.pellatrove.misc;

public class ArrayUtilsTests
{
    readonly RandomGenerator _random = new();

    /// <summary>
    /// xUnit makes a new instance for each test, so no test inherits draws from another.
    /// </summary>
    public ArrayUtilsTests() => _random.initSeed(5489);

    /// <summary>Two stones of one look are equal but not the same, so comparing them must draw.</summary>
    record Look(string name, int priority = 0);

    [Fact]
    public void A_board_shuffle_deals_the_known_order_and_draws_the_known_count()
    {
        List<Look> looks = [new("red"), new("red"), new("blue"), new("red")];

        ArrayUtils.randomSort(looks, _random);

        Assert.Equal(["red", "blue", "red", "red"], looks.Select(look => look.name));
        // The next value fixes how many draws the shuffle took, which the order alone would not
        // show.
        Assert.Equal(781, _random.nextInt(1000));
    }

    [Fact]
    public void A_choice_by_priority_after_a_shuffle_is_the_known_one()
    {
        List<Look> stones = [new("1,7", 0), new("5,2", 0), new("0,0", 1), new("3,3", 1), new("3,8", 1), new("8,1", 1)];

        ArrayUtils.randomSort(stones, _random);
        // Lower priorities come first. The shuffle before it decides between equals: "5,2" now
        // stands before "1,7", though it was added after it.
        ArrayUtils.sortFunc(stones, (a, b) => a.priority - b.priority);

        Assert.Equal(["5,2", "1,7", "8,1"], stones.Take(3).Select(stone => stone.name));
        Assert.Equal(740, _random.nextInt(1000));
    }

    /// <summary>
    /// Eight items take 7 draws and a single item takes none, so the total for both calls is 7.
    /// </summary>
    [Fact]
    public void Shuffling_draws_once_a_step()
    {
        List<int> numbers = [.. Enumerable.Range(0, 8)];
        ArrayUtils.shuffleArray(numbers, _random);
        ArrayUtils.shuffleArray([1], _random);
        Assert.Equal(Enumerable.Range(0, 8), numbers.Order());
        assertDraws(7);
    }

    [Fact]
    public void A_random_selection_comes_from_the_end_and_draws_for_every_item_examined()
    {
        List<int> chosen = [9];
        // Asking for 5 from a source of 3 takes all of them, last first, and appends them behind
        // the 9 that was already there.
        ArrayUtils.fillRandomVec([1, 2, 3], chosen, 5, _random);
        Assert.Equal([9, 3, 2, 1], chosen);
        assertDraws(3);
    }

    [Fact]
    public void Priorities_weigh_a_random_order()
    {
        var heavyFirst = 0;
        for (var i = 0; i < 4000; i++)
        {
            List<string> items = ["light", "heavy"];
            ArrayUtils.sortRandomlyWithPriority(items, [1, 3], _random);
            if (items[0] == "heavy") heavyFirst++;
        }
        // Weight 3 against 1 should put "heavy" first in 3/4 of 4000 rounds, about 3000. The
        // standard deviation is about 27, so the range leaves more than five of them on each side.
        Assert.InRange(heavyFirst, 2850, 3150);
    }

    [Fact]
    public void Equal_means_identity_for_objects_and_value_for_numbers_and_texts()
    {
        var look = new Look("red");
        // 1 and 1.0 match by value across types, and the second "a" is built at run time. The Look
        // matches as the same object; an equal copy fails below.
        Assert.True(ArrayUtils.listsEqual<object, object>([1, "a", look], [1.0, new string('a', 1), look]));
        Assert.False(ArrayUtils.listsEqual<Look, Look>([look], [new Look("red")]));
        Assert.Equal(0, new RandomSorter(_random).compare(3, 3));
        assertDraws(0);
    }

    /// <summary>
    /// Compares the generator with a fresh one that has been moved on by the expected number of
    /// draws. It takes a draw from the tested generator itself, so call it last in a test.
    /// </summary>
    void assertDraws(int expected)
    {
        var fresh = new RandomGenerator();
        fresh.initSeed(5489);
        for (var i = 0; i < expected; i++) fresh.nextDouble();
        Assert.Equal(fresh.nextInt(1000000), _random.nextInt(1000000));
    }
}
