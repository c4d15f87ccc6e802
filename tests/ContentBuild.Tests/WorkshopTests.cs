using System.IO;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Xunit;

namespace ContentBuild;

public sealed class WorkshopTests : IDisposable
{
    static readonly DateTime _longAgo = new(2001, 1, 1);

    readonly SmallContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void MakesOnlyWhatChanged()
    {
        Assert.Empty(Build());
        foreach (var file in Files())
            File.SetLastWriteTime(file, _longAgo);
        Assert.Empty(Build());
        Assert.Empty(NewFiles());

        _content.Put("levels/location_1/1.json", SmallContent.Level(""" "....", "...." """));
        Assert.Empty(Build());
        Assert.Equal(["embed_resources.json", "ledger.json", "location_1.zip", "static_files.json"], NewFiles());
    }

    [Fact]
    public void SameSourcesGiveTheSameBytes()
    {
        Build();
        using var other = new SmallContent();
        new Workshop(other.Sources, other.Output).Build();
        foreach (var file in Files().Where(static f => !f.EndsWith("ledger.json")))
        {
            var twin = Path.Combine(other.Output, Path.GetRelativePath(_content.Output, file));
            Assert.True(File.ReadAllBytes(file).SequenceEqual(File.ReadAllBytes(twin)), file);
        }
    }

    /// <summary>Some mark the beginning of a text, and end its lines as Windows does.</summary>
    [Fact]
    public void SourcesMayComeFromAnyEditor()
    {
        Build();
        using var other = new SmallContent();
        foreach (var file in Directory.GetFiles(other.Sources, "*", SearchOption.AllDirectories))
            File.WriteAllText(file, File.ReadAllText(file).ReplaceLineEndings("\r\n"), Encoding.UTF8);
        Assert.Empty(new Workshop(other.Sources, other.Output).Build());
        foreach (var pack in Files().Where(static f => f.EndsWith(".zip") && !f.EndsWith("en.zip")))
            Assert.Equal(File.ReadAllBytes(pack), File.ReadAllBytes(Path.Combine(other.Output, Path.GetRelativePath(_content.Output, pack))));
    }

    [Fact]
    public void GoneSourcesLeaveNoProducts()
    {
        _content.Put("levels/location_2/2.json", SmallContent.Level(""" "..." """));
        Build();
        Directory.Delete(Path.Combine(_content.Sources, "levels", "location_2"), recursive: true);
        Build();
        Assert.Equal(["location_1.zip"], Files().Select(Path.GetFileName).Where(static f => f!.StartsWith("location_")));
    }

    /// <summary>Its sources name only what it has besides, or takes away.</summary>
    [Fact]
    public void ASiblingGameGetsOnlyWhatDiffers()
    {
        Build();
        using var other = new SmallContent();
        Directory.Delete(other.Sources, recursive: true);
        other.Put("texts/en.json", """{"translations": {"bye": "Bye"}}""");
        other.Put("packs.json", """{"pictures": {"misc/level_backgrounds/back_0.jpg": null}}""");
        var workshop = new Workshop(_content.Sources, _content.Output);
        Assert.Contains("back_0.jpg", Assert.Single(workshop.BuildSibling(other.Sources, other.Output)));

        File.Delete(Path.Combine(other.Sources, "packs.json"));
        Assert.Empty(workshop.BuildSibling(other.Sources, other.Output));
        string[] expected = ["embed_resources.json", "en.zip", "ledger.json", "static_files.json"];
        Assert.Equal(expected, Directory.GetFiles(other.Output, "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        using var zip = ZipFile.OpenRead(Path.Combine(other.Output, "Embed", "locale", "en.zip"));
        using var reader = new StreamReader(zip.Entries[0].Open());
        Assert.Matches("Play .*Bye", reader.ReadToEnd());
    }

    /// <summary>Other programs show a notice, and draw what ties its last words narrower than a blank.</summary>
    [Theory]
    [InlineData("help", "The cats are asking\u202ffor\u202fyou.")]
    [InlineData("mob_notif_help", "The cats are asking for you.")]
    public void OnlyTheGameItselfTiesLastWords(string key, string expected)
    {
        _content.Put("texts/en.json", $$$"""{"ver": "0.8", "id": "en", "translations": {"play": "Play $1", "{{{key}}}": "The cats are asking for you."}}""");
        Assert.Empty(Build());
        using var zip = ZipFile.OpenRead(Path.Combine(_content.Output, "Embed", "locale", "en.zip"));
        using var text = JsonDocument.Parse(zip.Entries[0].Open());
        Assert.Equal(expected, text.RootElement.GetProperty("translations").GetProperty(key).GetString());
    }

    public static TheoryData<string, string, string[]> Faults => new()
    {
        { "art/stones/red.svg", "<svg viewBox='0 0 8 8'><path></svg>", ["red.svg", "path"] },
        { "art/stones/red.svg", "<svg><path d='M0 0'/></svg>", ["red.svg", "viewBox"] },
        { "art/stones/red.svg", "<svg viewBox='0 0 8 8'>\n<path fill='url(#shine)' d='M0 0'/></svg>", ["red.svg:2", "shine"] },
        { "clips/board/stones.json", """{"red": {"parts": [{"pic": "stones/rde"}]}}""", ["red", "stones/rde"] },
        { "clips/board/stones.json", """{"red": {"parts": [{"pic": "stones/red", "x": "1 owt 2@1"}]}}""", ["stones.json, red", "owt"] },
        { "clips/board/stones.json", """{"blue": {"parts": [{"pic": "stones/red"}]}}""", ["libs/Gfx.zip", "clip red"] },
        { "texts/de.json", """{"ver": "0.8", "id": "de", "translations": {"play": "Los"}}""", ["de.json", "play", "parameters"] },
        { "ui/screens/start.txt", "item\nButtonPlay bgi", ["start.txt:2", "bgi"] },
        { "ui/screens/start.txt", "item\nicon/haert 8x8", ["start.txt:2", "icon/haert"] },
        { "ui/screens/start.txt", "item\nButtonPlay big\nButtonPlay big", ["start.txt", "ButtonPlay", "twice"] },
        { "ui/screens/start.txt", "itme", ["start.txt", "dialog, screen or item"] },
        { "ui/styles.json", """{"big": {"picture": "button/bleu", "size": "80x30"}}""", ["start.txt:2", "button/bleu"] },
        { "levels/location_1/1.json", SmallContent.Level(""" "...", ".." """), ["1.json", "same length"] },
        { "levels/location_1/1.json", SmallContent.Level(""" ".x." """), ["1.json", "'x'"] },
        { "levels/location_1/1.json", SmallContent.Level(""" "..." """, """ "pink": 5 """), ["1.json", "pink"] },
        { "levels/location_1/1.json", SmallContent.Level(""" "..." """, """ "rad": 5 """), ["1.json", "called rad"] },
        { "levels/location_1/1.json", SmallContent.Level(""" ".i." """), ["1.json", "iceExplosion"] },
        { "levels/location_1/1.json", SmallContent.Level(""" ".n." """), ["1.json", "cell with net"] },
        { "levels/location_1/1.json", SmallContent.Level(""" ".tT" """), ["1.json", "tinDestroyLvl2"] },
        { "levels/location_1/1.json", """{"moovs": 9}""", ["1.json", "moovs"] },
        { "levels/location_1/3.json", SmallContent.Level(""" "..." """), ["3.json", "2"] },
        { "levels/location_2/1.json", SmallContent.Level(""" "..." """), ["location_2", "1.json", "2"] },
        { "answers/config.game.json", """{"response": {"languages": {"en": "English"}, "locations": [{"location": 1}]}}""", ["location 1", "map"] },
        { "answers/config.game.json", """{"response": {"languages": {"en": "English"}, "storyTexts": [{"translationId": "tale"}]}}""", ["config.game.json", "tale"] },
        { "answers/gifts.json", """{"response": {"comebackSale": "sale_1"}}""", ["gifts.json", "sale_1"] },
        { "levels/location_1/1.json", SmallContent.Lesson(""" {"show": "goals"} """), ["1.json", "tutorial_group0_level1_action1"] },
        { "levels/location_1/1.json", SmallContent.Lesson(""" {"show": "red"}, {"show": "bleu"} """), ["1.json", "step 2", "bleu"] },
        { "levels/location_1/1.json", SmallContent.Lesson(""" {"tap": "2,0"}, {"tap": "3,0"} """), ["1.json", "step 2", "3,0"] },
        { "levels/location_1/1.json", SmallContent.Lesson(""" {"move": "1,0 right"} """), ["1.json", "step 1", "keepColours"] },
        { "levels/location_1/1.json", SmallContent.Lesson(""" {"take": "wand"}, {"show": "goals"} """), ["1.json", "step 2", "tap"] },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void RefusesFaultsInOneLineThatNamesThePlace(string file, string text, string[] named)
    {
        _content.Put(file, text);
        var fault = Assert.Single(Build());
        Assert.All(named, name => Assert.Contains(name, fault));
        Assert.False(Directory.Exists(_content.Output));
    }

    [Fact]
    public void LevelsHaveTheHeaderThatTheGameChecks()
    {
        Build();
        using var zip = ZipFile.OpenRead(Path.Combine(_content.Output, "Embed", "locations_zip", "location_1.zip"));
        using var reader = new StreamReader(zip.GetEntry("level_1_ab0.xml")!.Open());
        var level = reader.ReadToEnd();
        var expected = MD5.HashData(Encoding.UTF8.GetBytes("1" + level[32..] + "012345678901234567890123456789"));
        Assert.Equal(Convert.ToHexStringLower(expected), level[..32]);
    }

    IReadOnlyList<string> Build() => new Workshop(_content.Sources, _content.Output).Build();

    string[] Files() => Directory.GetFiles(_content.Output, "*", SearchOption.AllDirectories);

    IEnumerable<string?> NewFiles() => Files()
        .Where(static f => File.GetLastWriteTime(f) != _longAgo).Select(Path.GetFileName).Order(StringComparer.Ordinal);
}
