using System.IO;
using System.IO.Compression;
using System.Text;
using pellatrove.assets;
using pellatrove.configurations;
using pellatrove.dataSourcesObjs;
using pellatrove.misc;
using Platform;
using Xunit;

namespace pellatrove.location;

public sealed class LevelArchiveTests : IDisposable
{
    const string KEY = "012345678901234567890123456789";
    const string ARCHIVE = "locations_zip/location_1.zip";

    const string JSON = """
        {"schema":{"width":2,"height":1,"activeWidth":2,"activeHeight":1,"cells":[{"x":0,"y":0,"cfg":{"ice":1}}]},
        "balance":{"stones":[{"type":"red"}],"eases":{"low":{"r":2}}},"requirements":[{"type":"moves","count":5}],
        "cameras":{"cameras":[{"posX":1}]},"startBoosters":{"startBoosters":[{"type":"a"}]}}
        """;

    const string XML = """
        <l><schema><cell><posX>1</posX><posY>1</posY><cfg><ice>1</ice></cfg></cell></schema>
        <balance><stones><red/></stones></balance>
        <requirements id="req"><requirement type="boss_ai" count="5"/></requirements><hardLevel>1</hardLevel>
        <startBoosters>{"startBoosters":[{"type":"a"}]}</startBoosters></l>
        """;

    readonly LevelsManager _levels = new() { constants = new Constants() };

    public LevelArchiveTests()
    {
        var shipped = new MemoryShippedFiles();
        shipped.Add("integrityKey.txt", KEY);
        Host.Shipped = shipped;
        ApplicationConfig.getInstance().adminSetTestAB(2);
        LocationManager.parseLocations([new ValueMap { ["location"] = 1.0, ["levelBegin"] = 1.0, ["levelEnd"] = 20.0 }]);
    }

    public void Dispose()
    {
        AssetManager.reset();
        LocationManager.parseLocations(null);
        ApplicationConfig.getInstance().adminSetTestAB(0);
        Host.Reset();
    }

    [Fact]
    public void Texts_are_checked_and_their_errors_name_the_file()
    {
        load((7, "02ad62fcd1c23f2573b94353ac23c64e{}"), (8, "02AD62FCD1C23F2573B94353AC23C64E{}"));

        Assert.Equal("{}", _levels.getLevelData(7, true));
        Assert.Equal($"{ARCHIVE}/level_8_ab0.xml: Level hash mistmatch!", refusal(() => _levels.getLevelData(8, true)));
        Assert.Equal($"{ARCHIVE}/level_9_ab0.xml: Level hash mistmatch!", refusal(() => _levels.getLevelData(9, false)));
        for (var attempt = 0; attempt < 2; attempt++)
            Assert.StartsWith($"{ARCHIVE}/level_7_ab0.xml: ", refusal(() => _levels.getLevelDataSources(7)));
    }

    [Fact]
    public void A_group_of_players_has_levels_of_its_own()
    {
        const string KINDS =
            """{"level_1_ab0":{"type":"hard"}, "level_1_ab2":{"type":"boss_fight"}, "level_2_ab0":{"type":"boss_ai"}}""";
        _levels.decode(archive(("level_1_ab0.xml", signed(1, JSON)), ("level_1_ab2.xml", signed(1, XML)),
            ("level_2_ab0.xml", signed(2, JSON)), (LevelsManager.DESCRIPTION_FILE_NAME, KINDS)), ARCHIVE);

        Assert.Equal([XML, JSON], [_levels.getLevelData(1, true), _levels.getLevelData(2, true)]);
        Assert.Equal([true, true, false], [_levels.hasLevel(1), _levels.hasLevel(2), _levels.hasLevel(3)]);
        Assert.Equal((true, false, false), kinds(1));
        Assert.Equal((false, true, false), kinds(2));
    }

    [Fact]
    public void Both_forms_tell_the_map_what_it_asks()
    {
        load((1, signed(1, JSON)), (2, signed(2, XML)), (3, signed(3, "</startBoosters><startBoosters>")));

        Assert.Equal("moves", Assert.Single(_levels.getLevelRequirements(1)).type);
        Assert.Equal("boss_ai", Assert.Single(_levels.getLevelRequirements(2)).type);
        Assert.Equal(["a", "a", "usual"],
            new[] { 1, 2, 3 }.Select(level => Assert.Single(_levels.getLevelStartBoosters(level)!.startBoosters).Key));
        Assert.Equal((false, false, false), kinds(1));
        Assert.Equal((false, true, true), kinds(2));
        Assert.Same(_levels.getLevelDataSources(2), _levels.getLevelDataSources(2));
    }

    [Fact]
    public void Damaged_archives_are_read_or_refused() =>
        Mutator.Attack(archive(
            ("level_1_ab0.xml", signed(1, JSON)), ("level_2_ab0.xml", signed(2, XML)), (LevelsManager.DESCRIPTION_FILE_NAME, "{}")),
            300, bytes =>
            {
                AssetManager.reset();
                var levels = new LevelsManager { constants = new Constants() };
                levels.decode(bytes, ARCHIVE);
                read(levels, 1);
                read(levels, 2);
            }, isRefusal);

    [Theory]
    [InlineData(JSON)]
    [InlineData(XML)]
    public void Damaged_levels_are_read_or_refused(string level) =>
        Mutator.Attack(Encoding.UTF8.GetBytes(level), 300, bytes =>
        {
            AssetManager.reset();
            var levels = new LevelsManager { constants = new Constants() };
            levels.decode(archive(("level_1_ab0.xml", signed(1, Encoding.UTF8.GetString(bytes)))), ARCHIVE);
            read(levels, 1);
        }, isRefusal);

    static void read(LevelsManager levels, int level)
    {
        if (!levels.hasLevel(level)) return;
        levels.getLevelRequirements(level);
        levels.getLevelStartBoosters(level);
        levels.getIsHardLevel(level);
        LevelCheck.fault(levels.getLevelDataSources(level));
    }

    static bool isRefusal(Exception error) => error is LevelFileException && error.Message.StartsWith(ARCHIVE);

    static string refusal(Action read) => Assert.Throws<LevelFileException>(read).Message;

    (bool boss, bool bossAI, bool hard) kinds(int level) =>
        (_levels.isBossLevel(level), _levels.isBossAILevel(level), _levels.getIsHardLevel(level));

    void load(params (int level, string text)[] levels) =>
        _levels.decode(archive([.. levels.Select(file => ($"level_{file.level}_ab0.xml", file.text))]), ARCHIVE);

    static string signed(int level, string text) => Md5Extension.encode(level + text + KEY) + text;

    static byte[] archive(params (string name, string text)[] files)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (name, text) in files)
                using (var entry = zip.CreateEntry(name, CompressionLevel.NoCompression).Open())
                    entry.Write(Encoding.UTF8.GetBytes(text));
        return bytes.ToArray();
    }

    class Constants : IGameConstants
    {
        public Dictionary<string, string> concreteEffectToRequirementType { get; } = [];
        public StartBoosterDataSource? startBoosters { get; } = new() { startBoosters = { ["usual"] = new() } };
    }
}
