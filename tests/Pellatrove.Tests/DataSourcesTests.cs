using System.Text.Json;
using System.Text.Json.Serialization;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.misc;
using Xunit;

namespace pellatrove;

public class DataSourcesTests
{
    const string OLD = """
        <l><schema><cell><posX>1</posX><posY>1</posY><cfg><ice>0</ice><netLevel>2</netLevel></cfg></cell></schema>
        <balance><stones random="2.5"><red/></stones><dropStones><line posX="3" posY="2" list="red,blue"/></dropStones></balance>
        <requirements id="req"><requirement type="stone" count="5"/></requirements><evilHand/></l>
        """;

    static readonly JsonSerializerOptions EVERYTHING = new()
    {
        IncludeFields = true, WriteIndented = true, Converters = { new KindsByName() },
    };

    [Fact]
    public void Rules_are_sorted_and_runes_are_shared()
    {
        var balance = read(json("""
            "stones":[{"type":"red","percent":0.29},{"type":"red","effect":"mark","percent":"0.29"},
                {"type":"blue","onStart":false,"percent":0.29}],
            "runes":{"moveCount":0,"runeOnField":5,
                "runes":[{"type":"rune_eye","count":1},{"type":"rune_claw","count":1},{"type":"rune_ball","count":1}]}
            """)).balanceData;

        Assert.Equal([("blue", null, false), ("red", "mark", true), ("red", null, true)],
            balance.stones.children.Select(rule => (rule.type!.name, rule.effect?.name, rule.onStart)));
        Assert.Equal([("rune_ball", 1, 9999), ("rune_claw", 2, 9999), ("rune_eye", 2, 9999)],
            balance.runes.children.Select(rule => (rule.type!.name, rule.onField, rule.period)));
    }

    [Fact]
    public void Boards_of_the_oldest_levels_count_from_one()
    {
        var level = read(OLD);

        Assert.True(level.levelSize is { width: 9, height: 9, activeWidth: 9, activeHeight: 9 });
        Assert.Equal("""0 0 {"ice":"0", "netLevel":2}""", cells(level));
        Assert.Equal(2, level.balanceData.stones.random);
        var drops = Assert.Single(level.balanceData.dropStones.children);
        Assert.Equal((2, 1, "red blue"), (drops.posX, drops.posY, string.Join(' ', drops.list.Select(item => item.type))));
        Assert.False(level.isEvilHandEnabled);
        Assert.Equal(5, Assert.Single(level.requirements).count);
    }

    [Fact]
    public void Both_forms_describe_the_same_level()
    {
        var json = read("""
            {"schema":{"width":8,"height":7,"activeWidth":6,"activeHeight":5,"cells":[{"x":0,"y":6,"cfg":{"ice":2,"red":true}}]},
            "balance":{"allowSimplification":true,
              "stones":{"random":4,"weighted":true,"uniqueStonePercent":1.25,"stones":[
                {"type":"red","percent":2.5,"isPeriod":true,
                  "minMaxOnCameras":[{"cameraPosX":1,"cameraPosY":2,"minimum":3,"onField":4}]},
                {"type":"red","effect":"effect_bomb","rndColors":"a"}]},
              "stonesOnCameras":[{"x":4,"y":3,"stones":[{"type":"blue"}]}],
              "runes":{"moveCount":3,"runeOnField":1,"runes":[{"type":"rune_eye","count":1},{"type":"rune_paw","count":1}]},
              "dropStones":[{"posX":3,"posY":2,"red":[{"order":2},{"order":1,"effect":"mark"}]}],
              "specialArrows":{"special_1_2":{"stones":[{"type":"green"}]}},
              "eases":{"low":{"r":2,"c1":30,"c2":40,"t1":"red","t2":"any","sm":"5"},"other":{}}},
            "requirements":[{"type":"moves","count":25},{"type":"stone","stone":"red","count":30}],
            "cameras":{"mode":"auto","levelPreview":true,"manualPreview":"3:4;5:6","cameras":[{"posX":3,"posY":4},
              {"posX":5,"posY":6,"triggerMode":"OR","destroyBlockers":true,"ghostPeriod":2}]},
            "stars":{"bronze":1,"silver":2,"gold":3},"img":4,"saveColor":true,"tutorials":[{"camera":0,"mechanic":5,"move":1}],
            "horn":{"move":2,"count":3},"comix":"boss_02","evilHand":false,"inkwell":{"move":4,"count":5},
            "postersLimit":{"poster2x3":1},"climbPenalty":2,"ghost":{"period":1,"onFieldCount":2,"levelCount":3,"targets":"12,3,99,7"},"motionPriorityFree":true,
            "levelVersion":6,"startBoosters":{"firstMove":2,"startBoosters":[{"type":"a","available":true}]},"hardLevel":1}
            """);
        var xml = read("""
            <level><schema><width>8</width><height>7</height><activeWidth>6</activeWidth><activeHeight>5</activeHeight>
              <cell><posX>0</posX><posY>6</posY><cfg><ice>2</ice><red>true</red></cfg></cell></schema>
            <balance><allowSimplification>true</allowSimplification>
              <stones random="4" weighted="true" uniqueStonePercent="1.25">
                <red percent="2.5" isPeriod="true"><minMaxOnCameras cameraPosX="1" cameraPosY="2" minimum="3" onField="4"/></red>
                <red effect="effect_bomb" rndColors="a"/></stones>
              <stonesOnCameras cameraPosX="4" cameraPosY="3"><stones><blue/></stones></stonesOnCameras>
              <runes moveCount="3" runeOnField="1"><rune_eye count="1"/><rune_paw count="1"/></runes>
              <dropStones><line posX="3" posY="2"><red order="2"/><red order="1" effect="mark"/></line></dropStones>
              <specialArrows><special_1_2><stones><green/></stones></special_1_2></specialArrows>
              <eases><low r="2" c1="30" c2="40" t1="red" t2="any" sm="5"/><other/></eases></balance>
            <requirements id="req">
              <requirement type="moves" count="25"/><requirement type="stone" stone="red" count="30"/></requirements>
            <cameras mode="auto" levelPreview="true" manualPreview="3:4;5:6">
              <camera id="1" posX="5" posY="6" triggerMode="OR" destroyBlockers="true" ghostPeriod="2"/>
              <camera posX="3" posY="4"/></cameras>
            <stars bronze="1" silver="2" gold="3"/><img>4</img><saveColor>true</saveColor>
            <tutorials><item mechanic="5" move="1"/></tutorials><horn move="2" count="3"/>
            <comix>boss_02</comix><evilHand>false</evilHand><inkwell move="4" count="5"/><postersLimit><poster2x3>1</poster2x3></postersLimit>
            <climbPenalty>2</climbPenalty>
            <ghost period="1" onFieldCount="2" levelCount="3" targets="12,3,99,7"/><motionPriorityFree>true</motionPriorityFree>
            <levelVersion>6</levelVersion>
            <startBoosters>{"firstMove":2,"startBoosters":[{"type":"a","available":true}]}</startBoosters>
            <hardLevel>1</hardLevel></level>
            """);

        Assert.Equal(description(json), description(xml));
        Assert.Equal(goals(json), goals(xml));
        Assert.Equal([3, 7, 12], json.ghostData.targets.Select(target => target.id));
        Assert.Equal(["mark", null], json.balanceData.dropStones.children[0].list.Select(item => item.effect));
        Assert.Equal([1, 1], json.balanceData.runes.children.Select(rule => rule.onField));
        Assert.Equal("boss_02", json.comixData.key);
        Assert.True(json is { hardLevel: true, isEvilHandEnabled: false, boosters.availableOnLevel: true });
    }

    [Fact]
    public void What_a_level_does_not_say_is_usual()
    {
        var level = read(json(""));

        Assert.True(level is { isEvilHandEnabled: true, hardLevel: false, boosters: null });
        Assert.True(level.cameras is { mode: "default", manualPreview: null });
        Assert.Equal((1, 1, 1, 1), (level.horn.move, level.horn.count, level.inkwell.move, level.inkwell.count));
        Assert.False(read(json("").Replace("\"requirements\"", "\"hardLevel\":true,\"requirements\"")).hardLevel);
    }

    [Fact]
    public void A_help_picture_is_due_once()
    {
        var previews = new PreviewMechanicsDataSource();
        previews.addItem(0, 5, 1);

        Assert.Equal([0, 5], [previews.getPreviewMechanicId(0, 0), previews.getPreviewMechanicId(0, 1)]);
        previews.setMechanicAsWatched(0, 1);
        Assert.Equal(0, previews.getPreviewMechanicId(0, 1));
    }

    static string json(string balance) => $$"""
        {"schema":{"width":1,"height":1,"activeWidth":1,"activeHeight":1,"cells":[]},
        "balance":{ {{balance}} },"requirements":[]}
        """;

    static DataSources read(string text)
    {
        var level = new DataSources();
        level.parseData(text);
        return level;
    }

    static string cells(DataSources level) =>
        string.Join('\n', level.levelData!.Select(cell => $"{cell.posX} {cell.posY} {JsonExtension.toJson(cell.cfg)}"));

    static string goals(DataSources level) =>
        string.Join('\n', level.requirements.Select(goal => $"{goal.type} {goal.stone} {goal.count}"));

    /// <summary>All but the goals, each of which is an individual.</summary>
    static string description(DataSources level)
    {
        var goals = level.requirementsData;
        level.requirementsData = [];
        var text = JsonSerializer.Serialize(level, EVERYTHING);
        level.requirementsData = goals;
        return text;
    }

    sealed class KindsByName : JsonConverter<StoneType>
    {
        public override StoneType Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            StoneType.getStoneType(reader.GetString());

        public override void Write(Utf8JsonWriter writer, StoneType value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.name);
    }
}
