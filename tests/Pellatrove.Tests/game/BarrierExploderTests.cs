/*
 * Checks which blockers beside an exploding stone are damaged, where their explosions are
 * attached, and what prevents the damage. Passing a list to the exploder collects the stones a
 * blast would damage, which lets one board be asked about many blasts. Without a list the damage
 * is carried out and shows in the picture of the board.
 */
using Xunit;

namespace pellatrove.game;

public class BarrierExploderTests
{
    /// <summary>Every line: a neighbour, then the blasts that damage it, by whether it was hit before.</summary>
    [Theory]
    [InlineData("X", "NONE COMBINE_TWEEN SUPER SQUARE SWIPE KEY ENERGY", "SUPER")]
    [InlineData("M", "NONE COMBINE_TWEEN SUPER SQUARE SWIPE KEY ENERGY", "SUPER")]
    [InlineData("W", "NONE COMBINE_TWEEN SUPER SQUARE SWIPE KEY ENERGY VERTICAL BOMB", "SUPER SWIPE")]
    [InlineData("@", "NONE COMBINE_TWEEN SWIPE KEY ENERGY", "")]
    [InlineData("& ghost 1", "NONE COMBINE_TWEEN SUPER SQUARE SWIPE KEY ENERGY", "SUPER")]
    [InlineData("& ghost 2", "", "")]
    [InlineData("B", "", "")]
    [InlineData("B netLevel 1", "", "")]
    [InlineData("B amberLevel 1", "NONE COMBINE_TWEEN SUPER SQUARE SWIPE KEY ENERGY VERTICAL BOMB", "SUPER SWIPE")]
    [InlineData("L inkElementLevel 1", "", "")]
    public void Blast_decides_what_is_damaged(string neighbour, string blasts, string blastsAfterHit)
    {
        // The first character is the blocker to the right of the R. A longer text is also the
        // legend line for it, so "& ghost 1" gives the row R& and the properties of &.
        var level = new TestLevel($"R{neighbour[0]}\n{(neighbour.Length > 1 ? neighbour : "")}");
        Assert.Equal(blasts, damagedBy(level));
        // The same stone is asked about again as one already hit in this step, which leaves at
        // most SUPER and SWIPE able to damage it.
        level.stone(1, 0).exploded = true;
        Assert.Equal(blastsAfterHit, damagedBy(level));
    }

    static string damagedBy(TestLevel level) => string.Join(' ', BLASTS.Where(blast =>
    {
        var found = new Dictionary<GameStone, bool>();
        // A new explosion and an empty list for each blast keep the answers apart. The neighbour
        // has to come through unchanged, because the next blast is tried on the same level.
        level.get<BarrierExploder>().updateExplosions(new Explosion(level.stone(0, 0), null, blast), listExploded: found);
        return found.Count > 0;
    }).Select(blast => blast.name));

    /// <summary>
    /// The order here is the order of names in the expected texts. SUPER_SUPER appears in none of
    /// them, so a row fails if that blast starts to damage its blocker.
    /// </summary>
    static readonly ExplosionEffect[] BLASTS =
    [
        ExplosionEffect.NONE, ExplosionEffect.COMBINE_TWEEN, ExplosionEffect.SUPER, ExplosionEffect.SQUARE, ExplosionEffect.SWIPE,
        ExplosionEffect.KEY, ExplosionEffect.ENERGY, ExplosionEffect.VERTICAL, ExplosionEffect.BOMB, ExplosionEffect.SUPER_SUPER,
    ];

    [Fact]
    public void Damaged_blockers_hang_below_the_explosion_beside_them()
    {
        var level = new TestLevel("""
            RMR
            XRB
            """);
        var explosion = new Explosion(level.stone(1, 1));
        // Both blockers touch the stone at 1,1 as well as this one at 0,0. They must still be
        // listed once, below the child, and not a second time below the root.
        explosion.addExplosion(level.stone(0, 0));
        level.get<BarrierExploder>().updateExplosions(explosion);

        var first = explosion.explosions[0];
        Assert.Equal(
            [(ExplosionEffect.BARRIER, 0, 1), (ExplosionEffect.MILK, 1, 0)],
            first.explosions.Select(child => (child.effect, child.posX, child.posY)));
        Assert.Equal([first], explosion.explosions);
        // X is gone at once while M stays on the board after its hit. The red stones stay too,
        // since this call deals with blockers only.
        Assert.Equal("RMR\n.RB", level.picture);
    }

    [Theory]
    [InlineData("stone under a net")]
    [InlineData("super")]
    [InlineData("disabled")]
    [InlineData("disabled for the combination")]
    public void No_blocker_is_damaged_by(string what)
    {
        var level = new TestLevel("RX");
        var stone = level.stone(0, 0);
        // Each label switches on one condition and leaves the others off, so a failing row names
        // the condition that stopped working.
        stone.netLevel = what == "stone under a net" ? 1 : 0;
        var explosion = new Explosion(stone) { isSuper = what == "super", bisableBariersSelect = what == "disabled" };
        var combination = new Combination(stone) { noBarrierExplosions = what == "disabled for the combination" };
        level.get<BarrierExploder>().updateExplosions(explosion, combination);
        Assert.Equal("RX", level.picture);
    }
}
