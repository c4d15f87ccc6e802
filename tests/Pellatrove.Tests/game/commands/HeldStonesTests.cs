/*
 * Sends events that hold stones back to a played level and lists the stones whose allowedMove is
 * off afterwards. The helper held does both, so its answer shows the board after all that was sent
 * to that level so far. Each test first holds stones and then lets them go, and the second answer
 * must be empty.
 */
using pellatrove.game.data;
using pellatrove.game.headless;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.tutorial;
using vantex.events;
using Xunit;

namespace pellatrove.game.commands;

/// <summary>Events that keep the player from moving some of the stones.</summary>
public class HeldStonesTests
{
    const string BOARD = """
        RGBRG
        GBRGB
        BRXBR
        RGGRG
        GBRGB
        """;

    [Fact]
    public void A_bonus_that_plays_holds_the_stones_around_it()
    {
        using var played = new PlayedLevel(BOARD, "5, red 6");
        var place = new StonesVisibleCommandData(1, 2, 2);
        // The block of three by three around 1,2, column by column. 2,2 is missing, where the
        // board has its X.
        Assert.Equal("0,1 0,2 0,3 1,1 1,2 1,3 2,1 2,3", held(played, new GameEvent(GameEvent.HIDE_STONES_RECTANGLE, place)));
        Assert.Equal("", held(played, new GameEvent(GameEvent.SHOW_STONES_RECTANGLE, place)));
    }

    [Fact]
    public void A_lesson_holds_all_but_its_own_stones()
    {
        using var played = new PlayedLevel(BOARD, "5, red 6");
        var order = new AvailableMoveStonesCommandData(false, [new Position(1, 2), new Position(1, 3)], showCombination: true);
        var lesson = new TutorialEvent(TutorialEvent.AVAILABLE_MOVE_STONES, new TutorialEventData { moveStones = order });
        // The board has 25 cells and the lesson names two of them, which leaves 23.
        Assert.Equal(23, held(played, lesson).Split(' ').Length);
        Assert.True(played.field.getStone(1, 2)!.allowedMove);

        // The lesson refers to this same order, so the event can be sent again and now allows the
        // moves.
        order.allow = true;
        Assert.Equal("", held(played, lesson));
    }

    static string held(PlayedLevel played, Event order)
    {
        played.level.send(order);
        return string.Join(' ', played.field.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD)
            .Where(static stone => !stone.allowedMove).Select(static stone => $"{stone.posX},{stone.posY}"));
    }
}
