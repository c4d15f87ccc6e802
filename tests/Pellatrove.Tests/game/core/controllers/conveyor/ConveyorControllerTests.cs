using pellatrove.game.controllers;
using pellatrove.game.data;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game.core.controllers.conveyor;

public class ConveyorControllerTests
{
    const string ROW = "1,0;2,0;3,0;4,0 'portals':[{'x':0,'y':0},{'x':4,'y':0}]";

    /// <summary>Boards after each of the first moves, their rows parted by a slash.</summary>
    [Theory]
    [InlineData("RBGYX", ROW + ",'period':1", "XRBGY YXRBG GYXRB")]
    [InlineData("RBGYX", ROW + ",'period':3", "RBGYX RBGYX XRBGY XRBGY XRBGY YXRBG")]
    [InlineData("RB/GY", "1,0;1,1;0,1 'period':1,'speed':2", "YG/BR RB/GY")]
    // Two stretches, between which stones jump.
    [InlineData("RB#GY", "1,0;3,0;4,0 'period':1,'portals':[{'x':0,'y':0},{'x':1,'y':0},{'x':3,'y':0},{'x':4,'y':0}]", "YR#BG GY#RB")]
    [InlineData("RLG", "1,0;2,0 'period':1", "RLG")]
    public void Belts_run(string board, string belt, string expected)
    {
        var level = open(board, belt);
        List<string> seen = [];
        for (var move = 1; move <= expected.Split(' ').Length; move++)
        {
            level.get<LevelCounter>().setCounterValue(LevelCounter.MOVE_COUNT, move);
            pass(level);
            seen.Add(level.picture.Replace('\n', '/'));
            Assert.All(level.all(), stone => Assert.Same(stone, level.stone(stone.posX, stone.posY)));
        }
        Assert.Equal(expected, string.Join(' ', seen));
    }

    /// <summary>On which side of a portal its belt goes on, in a row of these columns.</summary>
    [Theory]
    [InlineData("0123", 0, "RIGHT")]
    [InlineData("0123", 3, "LEFT")]
    [InlineData("0134", 1, "LEFT")]
    [InlineData("0134", 3, "RIGHT")]
    [InlineData("01368", 3, "LEFT")]
    public void Portals_know_where_their_belt_lies(string columns, int portal, string expected) =>
        Assert.Equal(expected, ConveyorController.getPortalDirrection([.. columns.Select(static x => new Position(x - '0', 0))], new Position(portal, 0)).name);

    /// <summary>Each button moves it once; what it can't do at once, it never does.</summary>
    [Fact]
    public void Buttons_move_belts()
    {
        var level = open("RBGYX", ROW + ",'id':7,'typeActivation':2,'speed':3");
        press(7, 7, 8);
        pass(level);
        Assert.Equal("XRBGY", level.picture);
        pass(level);
        Assert.Equal("XRBGY", level.picture);

        level.stone(1, 0).stoneType = StoneType.LOCK;
        press(7);
        pass(level);
        level.stone(1, 0).stoneType = StoneType.RED;
        pass(level);
        Assert.Equal("XRBGY", level.picture);

        void press(params int[] ids)
        {
            foreach (var id in ids)
                level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.DESTROYED_TRIGER_STONE, new PlatformTriggerData { id = id }));
        }
    }

    [Fact]
    public void Hits_move_belts()
    {
        var level = open("RBG/YYY", "1,0;2,0 'typeActivation':3");
        hit(level.stone(0, 1));
        pass(level);
        Assert.StartsWith("RBG", level.picture);
        hit(level.stone(0, 1), level.stone(1, 0));
        pass(level);
        Assert.StartsWith("GRB", level.picture);

        void hit(GameStone stone, params GameStone[] children)
        {
            var explosion = new Explosion(stone, ExplosionEffect.NONE);
            foreach (var child in children) explosion.explosions.Add(new Explosion(child));
            level.get<ConveyorController>().update([explosion]);
        }
    }

    /// <summary>What lies on a cell travels, what belongs to the place stays unless the belt carries it.</summary>
    [Theory]
    [InlineData("", "ice 1, puddle 1, entrance 0")]
    [InlineData(",'moveDrop':true", "ice 1, puddle 1, entrance 1")]
    public void Features_of_places_stay(string carries, string expected)
    {
        var level = open("RGB", "1,0;2,0 'period':0" + carries, "0,0 ice 2, puddle 1, dropArrow \"regular\"");
        pass(level);
        var cells = Enumerable.Range(0, 3).Select(x => level.table.getCell(x, 0)!).ToList();
        Assert.Equal(expected, $"ice {cells.FindIndex(static cell => cell.iceLevel == 2)}, puddle {cells.FindIndex(static cell => cell.hasPuddle())}, "
            + $"entrance {cells.FindIndex(static cell => CellDropArrowType.isVisibleDropArrow(cell.dropData))}");
    }

    [Fact]
    public void Stones_are_mirrored_where_the_mirror_has_gone()
    {
        var level = open("RGB", "1,0;2,0 'period':0", "0,0 mirror true");
        level.all().ForEach(static stone => stone.effect = StoneEffect.KEY);
        level.get<MirrorController>().setupSource();
        pass(level);
        Assert.Equal([1], level.all().Where(static stone => stone.mirrored).Select(static stone => stone.posX));
    }

    static void pass(TestLevel level)
    {
        level.get<ConveyorController>().reset();
        level.get<ConveyorController>().executeCycleEndMechanic();
    }

    /// <param name="belt">Its path from 0,0 on, and the rest of its data.</param>
    static TestLevel open(string board, string belt, params string[] legend)
    {
        var parts = belt.Split(' ');
        var path = parts[0].Split(';').Select(static place => $"{{'x':{place[0]},'y':{place[2]}}}");
        var data = $"0,0 conveyorData {{'typeActivation':1,'speed':1,'path':[{string.Join(',', path)}],{parts[1]}}}".Replace('\'', '"');
        var level = new TestLevel(string.Join('\n', [.. board.Split('/'), data, .. legend]));
        level.get<ConveyorController>().setupSource();
        return level;
    }
}
