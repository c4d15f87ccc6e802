/*
 * Pins the game's random numbers to exact values, so that a change in how words are drawn or
 * turned into results shows at once. The raw stream is checked against the 32-bit Mersenne Twister
 * (MT19937) for seed 5489. The generator built on it is then checked for derived draws and for
 * hint mode, which must not move the two streams that a game uses.
 */
using pellatrove.game.generators;
using Xunit;

namespace Toolkit.Tests.pellatrove.game.generators;

public class RandomGeneratorTests
{
    /// <summary>
    /// Seeds both the main stream and the one behind nextStoneRandom, so two generators made with
    /// one seed can be compared draw by draw.
    /// </summary>
    static RandomGenerator seeded(int seed)
    {
        var random = new RandomGenerator();
        random.initSeed(seed);
        random.initStonesSeed(seed);
        return random;
    }

    [Fact]
    public void A_stream_gives_the_published_words_of_the_twister()
    {
        var stream = new MathRandomStone(5489);
        Assert.Equal([3499211612, 581869302, 3890346734], Enumerable.Range(0, 3).Select(_ => (uint)stream.genRandInt32()));

        // The ten thousandth word lies beyond many regenerations of the state.
        for (var i = 3; i < 9999; i++) stream.genRandInt32();
        // Three words are read above and the loop discards 9996 more, so this is word 10000.
        Assert.Equal(4123659995, (uint)stream.genRandInt32());
    }

    [Fact]
    public void Draws_are_derived_exactly()
    {
        Assert.Equal(4, seeded(5489).nextInt(10));
        Assert.Equal(0.569265127, seeded(5489).nextDouble());
        Assert.Equal(seeded(int.MaxValue).nextInt(1000000), seeded(0).nextInt(1000000));

        var random = seeded(5489);
        // The 4 that follows equals the first nextInt(10) on this seed, which fits a bound of 0
        // that returns 0 without using up a draw.
        Assert.Equal(0, random.nextInt(0));
        Assert.Equal(4u, random.nextUInt(10));
    }

    [Fact]
    public void Simulated_moves_leave_both_streams_where_they_stand()
    {
        var random = seeded(77);
        var untouched = seeded(77);

        random.startHintMode(5489);
        Assert.Equal((4, 2), (random.nextInt(10), random.nextStoneRandom(10)));
        random.stopHintMode();

        // Wide bounds make a chance match with a shifted stream unlikely.
        Assert.Equal(untouched.nextInt(1000000), random.nextInt(1000000));
        Assert.Equal(untouched.nextStoneRandom(1000000), random.nextStoneRandom(1000000));
    }
}
