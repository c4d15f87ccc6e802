/*
 * Checks what a GameStone answers about itself from its kind, effect, level and extra data. The
 * first tests cover matching, moving and blocking, where an effect goes before the kind; others
 * cover the level set by an effect, when a hit stone counts as destroyed, and which shuffled
 * stones it takes. The stones stand alone without a board, so each test sets the state it needs on
 * the stone directly, and the order of these settings matters.
 */
using pellatrove.game.data;
using pellatrove.game.stonesComponents;
using Xunit;

namespace pellatrove.game.stones;

public class StoneInfoTests
{
    [Fact]
    public void Kinds_say_whether_they_match_move_and_block()
    {
        check("red blue green yellow orange purple pink", match: true, move: true, block: false);
        check("random_type glass craft", match: true, move: true, block: false);
        check("blocker_moved super swipe ice_cream", match: false, move: true, block: false);
        check("rune_claw rune_ball rune_paw rune_eye runeany", match: false, move: true, block: false);
        check("swirl", match: false, move: true, block: true);
        check("flower chest platform_btn platform_lever lock ghost", match: false, move: false, block: true);
        check("fish horn inkwell plate water empty_net", match: false, move: false, block: true);
        check("motion empty", match: false, move: false, block: false);

        static void check(string names, bool match, bool move, bool block)
        {
            foreach (var name in names.Split(' '))
            {
                var stone = new GameStone(StoneType.getStoneType(name), 0, 0);
                // The name stands on both sides so that a failure shows which kind of the list it
                // was.
                Assert.Equal((name, match, move, block), (name, stone.canMatch(), stone.isMovable(), stone.isBarrier()));
            }
        }
    }

    [Fact]
    public void Effect_decides_before_the_kind()
    {
        // The effect turns stoneType into swipe, while getStoneType still gives the red that was
        // passed in. Matching follows the effect, so this red stone no longer matches.
        var swipe = new GameStone(StoneType.RED, 0, 0, StoneEffect.SWIPE);
        Assert.Equal((StoneType.SWIPE, StoneType.RED, false), (swipe.stoneType, swipe.getStoneType(), swipe.canMatch()));

        // A plain plate does not move; the key makes it movable.
        var plate = new GameStone(StoneType.PLATE, 0, 0, StoneEffect.KEY);
        Assert.True(plate.isMovable());

        // The counter takes the combined super bomb as a plain super.
        var super = new GameStone(StoneType.SUPER, 0, 0, StoneEffect.SUPER_BOMB);
        super.saveCounterEffect();
        Assert.Equal(StoneEffect.SUPER, super.counterEffect);
    }

    [Fact]
    public void Behaviour_is_kept_while_kind_and_effect_stay()
    {
        var stone = new GameStone(StoneType.GREEN, 0, 0);
        var first = stone.info;
        // Setting the same kind again must keep the info object, as it may only be replaced when
        // kind or effect changes.
        stone.stoneType = StoneType.GREEN;
        Assert.Same(first, stone.info);

        stone.effect = StoneEffect.NONE; // given as none, which is not the same as not given
        Assert.NotSame(first, stone.info);
    }

    /// <summary>
    /// A bomb sets level 2, and a line effect puts red back to 1. Glass keeps its level of 3 under
    /// the same line effect, while milk and flower take the number in the effect.
    /// </summary>
    [Fact]
    public void New_effect_sets_the_level_of_those_that_have_one()
    {
        Assert.Equal(2, levelAfter(StoneType.RED, 1, StoneEffect.BOMB));
        Assert.Equal(1, levelAfter(StoneType.RED, 3, StoneEffect.VERTICAL));
        Assert.Equal(3, levelAfter(StoneType.GLASS, 3, StoneEffect.VERTICAL));
        Assert.Equal(3, levelAfter(StoneType.MILK, 1, StoneEffect.MILK_3));
        Assert.Equal(2, levelAfter(StoneType.FLOWER, 1, StoneEffect.FLOWER_2));

        static int levelAfter(StoneType kind, int level, StoneEffect effect)
        {
            var stone = new GameStone(kind, 0, 0);
            // The level is set first, because the effect that follows may overwrite it.
            stone.setLevel(level);
            stone.effect = effect;
            return stone.level;
        }
    }

    [Fact]
    public void Some_blockers_go_only_when_their_time_has_come()
    {
        // One hit is not enough at level 2. The eye goes with the second, here after it has
        // escaped at the bottom.
        var eye = hit(new GameStone(StoneType.RUNE_EYE, 0, 0), level: 2);
        Assert.False(eye.isDestroyed());
        eye.setEscaped(Direction.BOTTOM);
        eye.applyExplode();
        eye.markExplode();
        Assert.True(eye.isDestroyed());

        var ghost = hit(new GameStone(StoneType.GHOST, 0, 0), level: 2);
        Assert.False(ghost.isDestroyed());
        ghost.applyExplode();
        ghost.markExplode();
        Assert.True(ghost.isDestroyed());

        // Two hits also destroy the ghost when applyExplode does not come between them.
        var hitTwice = hit(new GameStone(StoneType.GHOST, 0, 0), level: 2);
        hitTwice.markExplode();
        Assert.True(hitTwice.isDestroyed());

        // The hit alone does not open the way: the chest stays in cycle 1 of 2 and is destroyed as
        // soon as cycle reaches cycleCount, without another hit.
        var chest = hit(new GameStone(StoneType.CHEST, 0, 0) { chestData = new ChestData { cycleCount = 2, cycle = 1 } }, level: 1);
        Assert.False(chest.isDestroyed());
        chest.chestData!.cycle = 2;
        Assert.True(chest.isDestroyed());

        // A lever waits for the destroyed flag of its trigger. Until then it cannot explode
        // either.
        var lever = hit(new GameStone(StoneType.PLATFORM_LEVER, 0, 0) { platformTrigger = new PlatformTriggerData() }, level: 1);
        Assert.False(lever.canExplode() || lever.isDestroyed());
        lever.platformTrigger!.destroyed = true;
        Assert.True(lever.canExplode() && lever.isDestroyed());

        // The swipe has taken its hit already, so setting the flag is enough.
        var swipe = hit(new GameStone(StoneType.SWIPE, 0, 0), level: 1);
        Assert.False(swipe.isDestroyed());
        swipe.destructibleSwipe = true;
        Assert.True(swipe.isDestroyed());

        // An empty place does not even count the hit.
        var empty = hit(new GameStone(StoneType.EMPTY, 0, 0), level: 1);
        Assert.Equal((0, false), (empty.explodedCount, empty.isDestroyed()));

        // Sets the level before the one hit, so the callers see a stone hit exactly once at that
        // level.
        static GameStone hit(GameStone stone, int level)
        {
            stone.setLevel(level);
            stone.markExplode();
            return stone;
        }
    }

    [Fact]
    public void Shuffle_hands_a_colour_to_any_coloured_stone_and_the_rest_to_plain_ones_only()
    {
        // Two things to hand out: a colour, and a glass stone that is not one.
        var colour = new GameStoneShuffleData(StoneType.BLUE, null, false, 1);
        var glass = new GameStoneShuffleData(StoneType.GLASS, null, false, 1);
        var marked = new GameStone(StoneType.RED, 0, 0) { mark = true };
        var plain = new GameStone(StoneType.RED, 0, 0);

        Assert.True(marked.availableShuffle(colour) && plain.availableShuffle(glass));
        // The marked stone took blue above but refuses glass, and a glass stone refuses a colour
        // because it has none itself.
        Assert.False(marked.availableShuffle(glass) || new GameStone(StoneType.GLASS, 0, 0).availableShuffle(colour));
    }
}
