using System.IO;

namespace ContentBuild;

/// <summary>The smallest sources that can be built, in a folder of their own, and the output beside them.</summary>
sealed class SmallContent : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("content-");

    public SmallContent()
    {
        Put("packs.json", """
            {
              "graphics": {"libs/Gfx.zip": {"clipFolder": "board", "skeleton": "Board", "pictures": ["board/*"]}, "quorlinLibs/uiAtlas.zip": {"pictures": ["ui/*"]}},
              "pictures": {"misc/level_backgrounds/back_0.jpg": "stones/red"},
              "sounds": {"sound/all.zip": ["*"]}, "music": [], "files": {}, "same": {}
            }
            """);
        Put("asked.json", """
            {
              "graphics": {"libs/Gfx.zip": {"pictures": ["cell"], "clips": {"red": []}}},
              "sounds": ["short"], "texts": ["play"], "products": ["libs/Gfx.zip"],
              "cells": {"dropArrow": {}, "ice": {"clips": {"iceExplosion": []}}}
            }
            """);
        Put("art/board/cell.svg", Drawing("""<path d="M0 0H8V8Z" fill="#fff"/>"""));
        Put("art/stones/red.svg", Drawing("""<circle cx="4" cy="4" r="4" fill="red"/>"""));
        Put("clips/entrances.json", "{}");
        Put("clips/palette.json", """{"white": "#FFFFFF"}""");
        Put("clips/board/stones.json", """{"red": {"parts": [{"pic": "stones/red"}]}}""");
        Put("clips/board/tin.json", """{"tin": {"movements": {"tinLvl{1..2}": {"parts": [{"pic": "stones/red"}]}, "tinDestroyLvl1": {"parts": [{"pic": "stones/red"}]}}}}""");
        Put("texts/en.json", """{"ver": "0.8", "id": "en", "translations": {"play": "Play $1"}}""");
        Put("fonts/letters.json", """
            {"em": 1000, "ascent": 800, "descent": 200, "letters": {"0": {"advance": 500, "strokes": [[[250, 400, 300]]]}}}
            """);
        Put("art/ui/button/blue-up.svg", Drawing("""<path d="M0 0H8V8Z" fill="#00f"/>"""));
        Put("art/ui/slices.json", """{"button/blue-up": {"x": 2, "y": 2, "width": 2, "height": 2}}""");
        Put("ui/styles.json", """{"big": {"picture": "button/blue", "size": "80x30", "capitals": 10}, "text": {"capitals": 10}}""");
        Put("ui/screens/start.txt", "item\nButtonPlay big\n");
        Put("integrityKey.txt", "012345678901234567890123456789\n");
        Put("levels/legend.json", """{".": {}, "i": {"ice": 1}, "t": {"tin": 1}, "T": {"tin": 2}, "n": {"net": 1}}""");
        Put("levels/location_1/1.json", Level(""" "..." """));
        foreach (var file in new[] { "sounds.json", "music.json" })
            Put("sound/" + file, File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Sound", "Fixture", file)));
    }

    public string Sources => Path.Combine(_folder.FullName, "sources");
    public string Output => Path.Combine(_folder.FullName, "output");

    public static string Drawing(string shapes) => $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8">{shapes}</svg>""";

    public static string Level(string rows, string goals = """ "red": 5 """) =>
        $$"""{"moves": 9, "colours": 4, "stars": [1, 2, 3], "goals": { {{goals}} }, "board": [ {{rows}} ]}""";

    public static string Lesson(string steps) => Level(""" "..." """).Replace("\"board\"", $"\"lesson\": [{steps}], \"board\"");

    public void Put(string file, string text)
    {
        var path = Path.Combine(Sources, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public void Dispose() => _folder.Delete(recursive: true);
}
