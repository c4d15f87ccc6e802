using Xunit;

namespace pellatrove.game.core.controllers.platform;

public class PlatformControllerTests
{
    /// <summary>Boards after each of the first moves, their rows parted by a slash.</summary>
    [Theory]
    // There and back with waiting times of their own, and with the first ones for both.
    [InlineData("R##", "0,0 2 1,0;2,0 'period':[2],'backwardPeriod':[1]", "R## #R# #R# ##R #R# R## R## #R#")]
    [InlineData("R##", "0,0 2 1,0;2,0 'period':[1]", "#R# ##R #R# R## #R#")]
    // Once, round and round, and by two steps at a time.
    [InlineData("R##", "0,0 1 1,0;2,0 'period':[1]", "#R# ##R ##R ##R")]
    [InlineData("R##", "0,0 0 1,0;2,0 'period':[1]", "#R# ##R ##R")]
    // Whoever doesn't say what it waits for goes by the number of moves.
    [InlineData("R##", "0,0 1 1,0;2,0 'typeActivation':0,'period':[2]", "R## #R# #R# ##R")]
    [InlineData("R#/##", "0,0 3 1,0;1,1;0,1 'period':[1]", "#R/## ##/#R ##/R# R#/##")]
    [InlineData("R#/##", "0,0 3 1,0;1,1;0,1 'period':[1],'speed':2", "##/#R R#/##")]
    // Two cells go together, and turn around the first.
    [InlineData("RG#", "0,0 2 1,0 'period':[1],'union':[{'x':1,'y':0}]", "#RG RG#")]
    [InlineData("###/#RG/###", "1,1 4  'period':[1],'union':[{'x':2,'y':1}]", "###/#R#/#G# ###/GR#/### #G#/#R#/### ###/#RG/###")]
    [InlineData("###/#RG/###", "1,1 5  'period':[1],'union':[{'x':2,'y':1}]", "#G#/#R#/### ###/GR#/###")]
    // A cell of the board, or its end, bars the way.
    [InlineData("R#G", "0,0 2 1,0;2,0 'period':[1]", "#RG #RG")]
    // Who comes to a place where another one rests stays; who takes turns with another one goes.
    [InlineData("RG#", "0,0 1 1,0 'period':[1] + 1,0 1 2,0 'period':[3]", "RG# RG# #RG #RG")]
    [InlineData("RG#", "0,0 1 1,0 'period':[1],'collision':true + 1,0 1 2,0 'period':[3]", "RG# RG# R#G #RG")]
    [InlineData("RG", "0,0 2 1,0 'period':[1] + 1,0 2 0,0 'period':[1]", "GR RG")]
    [InlineData("RG", "0,0 2 1,0 'period':[1],'collision':true + 1,0 2 0,0 'period':[1],'collision':true", "RG RG")]
    [InlineData("R#G", "0,0 1 1,0 'id':1,'period':[1] + 2,0 1 1,0 'id':2,'period':[1]", "#RG #RG")]
    public void Platforms_travel(string board, string platforms, string expected)
    {
        var level = open(board, platforms);
        var rules = level.get<PlatformController>();
        List<string> seen = [];
        for (var move = 1; move <= expected.Split(' ').Length; move++)
        {
            level.get<LevelCounter>().setCounterValue(LevelCounter.MOVE_COUNT, move);
            rules.reset();
            rules.executeCycleEndMechanic();
            seen.Add(level.picture.Replace('\n', '/'));
            Assert.All(level.all(), stone => Assert.Same(stone, level.stone(stone.posX, stone.posY)));
        }
        Assert.Equal(expected, string.Join(' ', seen));
    }

    [Fact]
    public void Turning_platforms_may_reach_out_of_the_window()
    {
        var level = open("###/#RG/###", "1,1 4  'period':[0],'union':[{'x':2,'y':1}]");
        level.field.setActiveSize(3, 2);
        level.get<PlatformController>().executeCycleEndMechanic();
        Assert.Equal("###\n#R#\n#G#", level.picture);
    }

    /// <summary>What lies on a cell travels, what belongs to the place stays unless the platform carries it.</summary>
    [Theory]
    [InlineData("", "ice 1, entrance 0, teleport 0")]
    [InlineData(",'moveDrop':true", "ice 1, entrance 1, teleport 0")]
    [InlineData(",'moveTeleport':true", "ice 1, entrance 0, teleport 1")]
    public void Features_of_places_stay(string carries, string expected)
    {
        var level = open("R#", $"0,0 1 1,0 'period':[0]{carries}", "0,0 ice 2, dropArrow \"regular\", teleportIn 3");
        level.get<PlatformController>().executeCycleEndMechanic();
        var cells = Enumerable.Range(0, 2).Select(x => level.table.getCell(x, 0)!).ToList();
        Assert.Equal(expected, $"ice {cells.FindIndex(static cell => cell.iceLevel == 2)}, " +
            $"entrance {cells.FindIndex(static cell => CellDropArrowType.isVisibleDropArrow(cell.dropData))}, " +
            $"teleport {cells.FindIndex(static cell => cell.teleportInId == 3)}");
    }

    /// <summary>A button goes off once, a lever again and again; each moves the platform by a step.</summary>
    [Fact]
    public void Buttons_and_levers_move_platforms()
    {
        const string TRIGGER = "platformTriggerData {\"id\":7,\"stoneTypes\":[{\"stoneType\":\"red\",\"count\":3},{\"stoneType\":\"blue\",\"count\":2}]}";
        var level = open("R###/_/##", "0,0 1 1,0;2,0;3,0 'id':7,'typeActivation':2", $"_ {TRIGGER}", $"/ {TRIGGER}");
        var (trigers, platforms) = (level.get<PlatformTrigerStonesController>(), level.get<PlatformController>());
        trigers.setupSource();
        var (button, lever) = (level.stone(0, 1), level.stone(1, 1));
        Assert.Equal((3, 3), (button.getLevel(), lever.getLevel()));
        Assert.Null(trigers.executeCycleEndMechanic());

        button.setLevel(0);
        lever.setLevel(0);
        Assert.Equal([button, lever], ((List<Combination>)trigers.executeCycleEndMechanic()!.param!).ConvertAll(static fired => fired.stone));
        Assert.Equal((true, 3, StoneType.BLUE), (button.platformTrigger!.destroyed, lever.getLevel(), lever.platformTrigger!.activeType!.stoneType));

        platforms.executeCycleEndMechanic();
        Assert.StartsWith("##R#", level.picture);
        platforms.executeCycleEndMechanic();
        Assert.StartsWith("##R#", level.picture);

        // Roads clear the cells of their portals.
        lever.stoneType = StoneType.EMPTY;
        lever.setLevel(0);
        trigers.reset();
        Assert.Null(trigers.executeCycleEndMechanic());
    }

    /// <summary>Else a lever that wants nothing would go off again and again, and the move would never end.</summary>
    [Fact]
    public void Buttons_and_levers_wait_for_one_stone_at_least()
    {
        const string TRIGGER = "platformTriggerData {\"id\":7,\"stoneTypes\":[{\"stoneType\":\"red\",\"count\":0}]}";
        var level = open("R#/_/", "0,0 1 1,0 'id':7,'typeActivation':2", $"_ {TRIGGER}", $"/ {TRIGGER}");
        var (trigers, lever) = (level.get<PlatformTrigerStonesController>(), level.stone(1, 1));
        trigers.setupSource();
        Assert.Null(trigers.executeCycleEndMechanic());

        lever.setLevel(0);
        Assert.NotNull(trigers.executeCycleEndMechanic());
        Assert.Equal(2, lever.getLevel());
    }

    /// <param name="platforms">Each with its place, its kind of way, its path and the rest of its data.</param>
    static TestLevel open(string board, string platforms, params string[] legend)
    {
        var lines = platforms.Split(" + ").Select(static platform =>
        {
            var parts = platform.Split(' ');
            var path = parts[2].Split(';', System.StringSplitOptions.RemoveEmptyEntries)
                .Select(static place => $"{{'x':{place[0]},'y':{place[2]}}}");
            return $"{parts[0]} platformData {{'typeActivation':1,'speed':1,'typeMove':{parts[1]},'path':[{string.Join(',', path)}],{parts[3]}}}"
                .Replace('\'', '"');
        });
        var level = new TestLevel(string.Join('\n', [.. board.Replace("_/", "_|").Split('/').Select(static row => row.Replace('|', '/')), .. lines, .. legend]));
        level.get<PlatformController>().setupSource();
        return level;
    }
}
