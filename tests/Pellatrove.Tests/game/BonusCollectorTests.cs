/*
 * Checks which bonus a combination leaves behind, on which stone, and when none may appear. The
 * helper at the end first hits the stones and builds the explosion tree, then hands both to the
 * collector, because the choice depends on the state the stones are in after the hit. Results are
 * read from the explosion: its created bonus, its stone and its children. The shape checkers are
 * also tried directly, without a collector.
 */
using pellatrove.game.collectorCheckers;
using Xunit;

namespace pellatrove.game;

public class BonusCollectorTests
{
    /// <summary>
    /// xUnit builds a new instance of the class for every case, so stones changed by one case don't
    /// reach the next.
    /// </summary>
    readonly TestLevel _level = new("RRRR");

    [Fact]
    public void Bomb_appears_ready_on_a_stone_that_gives_up_its_colour()
    {
        _level.stone(0, 0).mark = true;
        var marks = new Marks();

        // The lists alone make the shape: two partners in each direction give a bomb. The board
        // has one row, so the partner at 0,1 is made by hand, and 3,0 stands in the second list
        // although it lies in the row.
        var explosion = explode(new Combination(_level.stone(0, 0), null, [_level.stone(1, 0), _level.stone(2, 0)],
            [_level.stone(3, 0), new GameStone(StoneType.RED, 0, 1)]), marks);

        var bonus = explosion.createdBonus!;
        Assert.Equal((0, StoneType.RED, StoneEffect.BOMB, 2), (bonus.posX, bonus.stoneType, bonus.effect, bonus.level));
        // The bonus keeps the red, and the stone it replaces turns to RANDOM. The mark under that
        // stone is reported once to the exploder.
        Assert.Equal(StoneType.RANDOM, explosion.stone.stoneType);
        Assert.Equal(1, marks.count);
        Assert.All(explosion.explosions, child => Assert.Equal(ExplosionEffect.COMBINE_TWEEN, child.effect));
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("hit before", 1)]
    [InlineData("net", 1)]
    [InlineData("bonus", 1)]
    [InlineData("key", 0)]
    public void First_stone_that_can_become_the_bonus_does(string main, int expected)
    {
        var stone = _level.stone(0, 0);
        switch (main)
        {
            // A main stone that is already gone, is held by a net or carries a bonus passes the
            // place on to the next stone, at 1. A key doesn't prevent it, so the bonus appears at
            // 0.
            case "hit before": _level.field.removeStone(stone); break;
            case "net": stone.netLevel = 1; break;
            case "bonus": stone.effect = StoneEffect.VERTICAL; break;
            case "key": stone.effect = StoneEffect.KEY; break;
        }

        var explosion = explode(new Combination(stone, null, [_level.stone(1, 0), _level.stone(2, 0), _level.stone(3, 0)]));

        Assert.Equal(expected, explosion.createdBonus?.posX);
        Assert.Equal(StoneEffect.VERTICAL, explosion.createdBonus?.effect);
    }

    [Fact]
    public void Nothing_appears_while_a_level_is_built_or_after_a_booster()
    {
        var stone = _level.stone(0, 0);
        var row = _level.all().GetRange(1, 3);
        // Four in a row would give a bonus, as the test above shows. Here the switch of the
        // collector prevents it, and on the next line the booster flag does, with the collector
        // enabled.
        Assert.False(explode(new Combination(stone, null, [.. row]), enabled: false).isBonus);
        Assert.False(explode(new Combination(stone, null, [.. row], fromBooster: true)).isBonus);
    }

    [Theory]
    [InlineData("RRR\nRXX\nRXX", 0, "LChecker")]
    [InlineData("RRR\nXRX\nXRX", 1, "TChecker")]
    [InlineData("RRRRR\nXXRXX", 2, "SixLineChecker")]
    [InlineData("RRRRR\nXRXXX", 1, "")]
    [InlineData("RRRRRR", 1, "SixLineChecker")]
    public void Finer_shapes_are_told_apart(string board, int x, string expected)
    {
        var level = new TestLevel(board);
        // Splits the red stones into the row and the column through the main stone, which is
        // itself left out of both. For RRR, RXX, RXX and x 0 that gives two and two, the corner of
        // an L.
        List<GameStone> line(Predicate<GameStone> isIn) => level.all().FindAll(stone =>
            stone.stoneType == StoneType.RED && stone != level.stone(x, 0) && isIn(stone));
        var match = new Combination(level.stone(x, 0), null, line(stone => stone.posY == 0), line(stone => stone.posX == x));

        BaseCollecttorChecker[] checkers =
            [new LChecker(StoneEffect.BOMB), new TChecker(StoneEffect.BOMB), new SixLineChecker(StoneEffect.SUPER)];
        // Names of all checkers that agree are joined, so a shape accepted by two of them fails as
        // well. Five in a row with one stone below fits SixLineChecker under the middle but none
        // of the three under the second stone.
        Assert.Equal(expected, string.Concat(checkers.Where(checker => checker.check(match)).Select(checker => checker.GetType().Name)));
    }

    /// <summary>Hits the stones of a combination as the exploder does, then asks for the bonus.</summary>
    Explosion explode(Combination combination, Exploder? exploder = null, bool enabled = true)
    {
        var explosion = new Explosion(combination.stone);
        // A main stone destroyed earlier isn't hit again, and its explosion keeps the process
        // value it was created with. Otherwise that value is asked for after the hit, since a net
        // may have held the stone.
        if (!combination.stone.isDestroyed())
        {
            hit(combination.stone);
            explosion.process = combination.stone.canExplode();
        }
        foreach (var stone in combination.stones)
        {
            hit(stone);
            explosion.addExplosion(stone);
        }

        var collector = _level.get<BonusCollector>();
        collector.enabled = enabled;
        collector.updateExplosion(explosion, combination, _level.field, exploder ?? new Exploder());
        return explosion;
    }

    static void hit(GameStone stone) => stone.markExplode();

    /// <summary>
    /// Counts the extra explosions of marks instead of carrying them out.
    /// </summary>
    class Marks : Exploder
    {
        public int count;

        public override void addMarkExplosion(Explosion parent, GameStone stone) => count++;
    }
}
