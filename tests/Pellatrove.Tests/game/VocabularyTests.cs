/*
 * Pins down the ids and names by which stones, effects, ghost targets and posters are found, so
 * that a change to one of them shows up here. A name that is unknown, empty, null or in the wrong
 * case isn't an error: the lookup answers with EMPTY for stones and NONE for effects.
 */
using pellatrove.game.data;
using Xunit;

namespace pellatrove.game;

public class VocabularyTests
{
    [Fact]
    public void Kinds_and_effects_have_their_numbers()
    {
        // They are part of what stone generators and saved replays count by.
        Assert.Equal([1, 5, 11, 12, 15, 25, 38], new[]
        {
            StoneType.REGULAR_ANY, StoneType.RED, StoneType.PINK, StoneType.EMPTY, StoneType.SUPER, StoneType.MILK, StoneType.FLOWER,
        }.Select(kind => kind.id));
        Assert.Equal([1, 8, 19, 31], new[]
        {
            StoneEffect.NONE, StoneEffect.SUPER, StoneEffect.SWIPE, StoneEffect.VIRTUAL_LINE,
        }.Select(effect => effect.id));
    }

    [Fact]
    public void Level_data_names_only_what_it_may()
    {
        // A kind isn't open to level data just because it is defined: MILK has an id above, yet
        // "milk" gives EMPTY here.
        Assert.Equal(StoneType.RUNE_ANY, StoneType.getStoneType("runeany"));
        Assert.All(["Red", "milk", "empty_column", "craft_destroyed", "", null], name => Assert.Equal(StoneType.EMPTY, StoneType.getStoneType(name)));
        Assert.Equal(StoneEffect.VIRTUAL_LINE, StoneEffect.getEffect("effect_line"));
        Assert.All(["effect_big_bomb", "super_bomb", "effect_claw", "mark", "EFFECT_BOMB", null],
            name => Assert.Equal(StoneEffect.NONE, StoneEffect.getEffect(name)));
    }

    [Fact]
    public void Colours_are_drawn_evenly()
    {
        // Seven colours share the range from 0 to 1, so 0.5 falls into the fourth part (0.5 * 7 =
        // 3.5) and 0.99 into the last (6.93).
        Assert.Equal(["red", "yellow", "pink"], new[] { 0, 0.5, 0.99 }.Select(random => StoneType.getRandomRegular(random).name));
        // Clearing the list that is handed out must not empty the colours themselves.
        StoneType.regularsTypes.Clear();
        Assert.Equal(7, StoneType.regulars.Count);
    }

    [Fact]
    public void Ghost_targets_match_cells_or_else_stones()
    {
        var bomb = new GameStone(StoneType.RED, 0, 0, StoneEffect.BOMB) { mark = true };
        var line = new GameStone(StoneType.RED, 0, 0, StoneEffect.VERTICAL);
        var icy = new GameCell(0, 0) { iceLevel = 1 };
        var bare = new GameCell(0, 0);

        Assert.Equal([1, 11, 18, 20], matches(icy, bomb));
        Assert.Equal([1, 10], matches(bare, line));
        // Without a stone only 20 is left, so that target goes by the ice on the cell, while 1, 11
        // and 18 need the stone.
        Assert.Equal([20], matches(icy, null));

        static int[] matches(GameCell cell, GameStone? stone) =>
            [.. GhostTargetConfig.getActiveItems().Where(target => target.matchCellAndStone(cell, stone)).Select(target => target.id)];
    }

    [Fact]
    public void Poster_names_give_sizes()
    {
        var size = new Size(0, 0);
        PosterType.setSizeByItemName("poster3x2", size);
        Assert.Equal("[3x2]", size.toString());
        // The size is written in place: a name without numbers sets both sides to -1 and doesn't
        // leave the earlier 3x2.
        PosterType.setSizeByItemName("plate", size);
        Assert.Equal("[-1x-1]", size.toString());
    }
}
