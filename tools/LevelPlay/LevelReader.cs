using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using System.Text.RegularExpressions;
using ContentBuild;
using ContentBuild.Levels;
using pellatrove;
using pellatrove.location;

namespace LevelPlay;

/// <summary>Reads a level from wherever its author has it: a picture of the board, or what the game itself reads.</summary>
static partial class LevelReader
{
    public static DataSources Read(string file)
    {
        var level = LevelFileException.naming(file, () =>
        {
            var read = new DataSources();
            read.parseData(TextOf(file));
            return read;
        });
        LevelCheck.require(file, level);
        return level;
    }

    static string TextOf(string file)
    {
        var text = File.ReadAllText(file);
        if (!Picture.IsMatch(text))
            return Digest.Replace(text, "");

        var legend = Path.Combine(Path.GetDirectoryName(Path.GetFullPath(file))!, "..", "legend.json");
        var level = Level.Read(file, JsonFile.Read<Dictionary<string, IReadOnlyDictionary<string, JsonElement>>>(legend));
        return level.Faults().FirstOrDefault() is { } fault ? throw new InvalidDataException(fault) : level.ToJson();
    }

    [GeneratedRegex("\"board\"\\s*:")]
    private static partial Regex Picture { get; }

    /// <summary>Stands before the text of levels in archives.</summary>
    [GeneratedRegex("^[0-9a-f]{32}(?=[<{])")]
    private static partial Regex Digest { get; }
}
