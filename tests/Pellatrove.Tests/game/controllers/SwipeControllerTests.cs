using injection;
using pellatrove.game.headless;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using vantex.events;
using vantex.geom;
using Xunit;

namespace pellatrove.game.controllers;

public class SwipeControllerTests
{
    SwipeUpdateViewData _shown;

    /// <summary>What the chain may take from its last stone on stays bright; a way of a single stone is none.</summary>
    [Theory]
    [InlineData("wRG BBB", "", "w.. BBB")]
    [InlineData("wRG BGB", "", "w.G .G.")]
    [InlineData("wBG BGB", "1,0", "wB. B.B")]
    [InlineData("wBs BGX", "1,0", "wBs B.X")]
    [InlineData("wBB BBB", "1,0 2,0", "wBb BBB")]
    [InlineData("wBG GGB", "1,0 2,1", "wB. ..b")]
    public void brightStonesCanJoinTheChain(string board, string chain, string expected)
    {
        var level = draw(board, chain);
        Assert.Equal(expected, bright(level));
    }

    [Theory]
    [InlineData("0,0 1,0 2,0", "0,0 1,0 2,0")]
    [InlineData("0,0 1,0 2,0 0,0", "0,0")]
    [InlineData("0,0 1,0 1,1", "0,0 1,0")]
    [InlineData("0,0 1,1", "")]
    [InlineData("0,0 2,2", "2,2")]
    [InlineData("0,0 1,0 2,2", "0,0 1,0")]
    public void theChainFollowsTheFingerBack(string steps, string expected)
    {
        draw("RRR RwR RRR", steps, start: "1,1");
        Assert.Equal(expected, string.Join(' ', _shown.listSelected.Select(place)));
    }

    /// <summary>From the middle stone, whose middle is at (96, 96), over the one above it.</summary>
    [Theory]
    [InlineData("96,46", "")]
    [InlineData("96,44", "1,0")]
    [InlineData("110,40", "1,0")]
    [InlineData("130,50", "2,0")]
    [InlineData("250,96", "")]
    [InlineData("96,40 96,87", "1,0")]
    [InlineData("96,40 96,98", "")]
    [InlineData("96,40 40,32 40,96", "1,0 0,0 0,1")]
    [InlineData("128,32 224,32 320,32", "1,0 2,0 3,0 4,0", "wRRRRR", "0,0")]
    public void theFingerPointsAtNeighbours(string fingers, string expected, string board = "RRR RwR RRR", string start = "1,1")
    {
        var level = draw(board, "", start);
        var finger = new Finger();
        level.get<IInjector>().MapValue<IStoneLayer>(finger);
        foreach (var point in fingers.Split(' ').Select(text => text.Split(',').Select(float.Parse).ToArray()))
        {
            finger.point.setTo(point[0], point[1]);
            level.get<SwipeController>().nextSwipe(null);
        }
        Assert.Equal(expected, string.Join(' ', _shown.listSelected.Select(place)));
    }

    [Fact]
    public void aLostChainLeavesNoTrace()
    {
        var level = draw("wRR wRR", "1,0 2,0");
        Assert.Equal(StoneEffect.BOMB, level.stone(2, 0).effect);
        level.get<SwipeController>().startSwipe(level.stone(0, 1));
        Assert.Equal(StoneEffect.NONE, level.stone(2, 0).effect);
        Assert.True(level.stone(0, 0).isMovable());
        Assert.Empty(_shown.listSelected);
    }

    /// <summary>A chain ends in a bomb, unless a bonus at its head spreads over it. One stone is no chain.</summary>
    [Theory]
    [InlineData("wRR.. GBYG. BYGY. YGBY.", "1,0 2,0", "..... Y.... BBG.. YGYYG", 1)]
    [InlineData("wrR.. GBYGY BYGYB YGBYG", "1,0 2,0", "..... GBYGY BYGYB YGBYG", 1)]
    [InlineData("wRG.. GBYGY BYGYB YGBYG", "1,0", "wRG.. GBYGY BYGYB YGBYG", 0)]
    public void aChainIsAMove(string board, string chain, string expected, int moves)
    {
        using var played = new PlayedLevel(board.Replace(' ', '\n'), "5, red 9");
        var swipe = played.level.get<SwipeController>();
        swipe.startSwipe(played.field.getStone(0, 0)!);
        foreach (var step in chain.Split(' ')) swipe.nextSwipe(played.field.getStone(step[0] - '0', step[2] - '0'));
        played.events.Clear();
        played.level.send(new SwipeEvent(SwipeEvent.END, null, null));

        Assert.Equal(expected, played.rows);
        Assert.Equal($"{moves} {moves}", played.counts("move_count moves_made"));
        Assert.Equal(moves > 0
            ? ["swipeEnd", "swipeUpdateView", "swipeExplode", "updateMovesCount", "deactivateInteraction", "moveBegin"]
            : ["swipeEnd", "swipeUpdateView", "startHints"], played.events.Take(6));
    }

    TestLevel draw(string board, string chain, string start = "0,0")
    {
        var level = new TestLevel(board.Replace(' ', '\n'));
        level.get<IEventDispatcher>().addEventListener(GameEvent.SWIPE_UPDATE_VIEW,
            shown => _shown = (SwipeUpdateViewData)((GameEvent)shown).data!);
        var swipe = level.get<SwipeController>();
        swipe.startSwipe(stone(start));
        foreach (var step in chain.Split(' ', System.StringSplitOptions.RemoveEmptyEntries)) swipe.nextSwipe(stone(step));
        return level;

        GameStone stone(string place) => level.stone(place[0] - '0', place[2] - '0');
    }

    /// <summary>The board with a dot for each stone that is dimmed.</summary>
    string bright(TestLevel level)
    {
        var rows = level.picture.Split('\n').Select(row => row.ToCharArray()).ToList();
        foreach (var stone in level.all().Except(_shown.listVisible)) rows[stone.posY][stone.posX] = '.';
        return string.Join(' ', rows.Select(row => new string(row)));
    }

    static string place(GameStone stone) => $"{stone.posX},{stone.posY}";

    class Finger : HeadlessViews, IStoneLayer
    {
        public readonly Point point = new(0, 0);

        Point IStoneLayer.getLocalPoint() => point;
    }
}
