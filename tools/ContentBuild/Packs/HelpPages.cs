using System.IO;
using System.Text.Json;
using ContentBuild.Levels;

namespace ContentBuild.Packs;

/// <summary>Pages that explain something while the first level with it loads.</summary>
sealed class HelpPages(string root, LevelBook levels, Graphics graphics)
{
    const string Settings = "locations/helpConfig.json", Atlas = "quorlinLibs/helpAtlas.zip", Layout = "HelpPage.json", Texts = "gameHelp_";

    readonly string _file = Path.Combine(root, "help", "pages.json");

    public IEnumerable<Product> Products() => File.Exists(_file)
        ? [Product.File(Settings, [_file, .. levels.Levels.Select(static level => level.File)], Make)]
        : [];

    public IEnumerable<string> Faults(IReadOnlyDictionary<string, string> english)
    {
        if (!File.Exists(_file))
            yield break;
        var pictures = graphics.PicturesOf(Atlas);
        foreach (var (name, page) in Read())
        {
            foreach (var missing in page.Pictures.Except(pictures))
                yield return $"{_file}: {name} shows {missing}, which {Atlas} lacks";
            if (!english.ContainsKey(Texts + name))
                yield return $"{_file}: there is no text {Texts}{name}";
        }
    }

    Dictionary<string, Page> Read() => JsonFile.Read<Dictionary<string, Page>>(_file);

    /// <summary>In the game's words: the pages by their numbers, and the levels that have one.</summary>
    byte[] Make()
    {
        var pages = Read();
        var unseen = pages.Keys.ToList();
        var missions = new List<object>();
        foreach (var level in levels.Levels.OrderBy(static level => level.Number))
        {
            var words = level.Words.ToHashSet();
            if (unseen.Find(name => pages[name].With.Any(words.Contains)) is not { } page)
                continue;
            unseen.Remove(page);
            missions.Add(new { lv = level.Number, frame = NumberOf(page) });
        }
        return JsonSerializer.SerializeToUtf8Bytes(new
        {
            frames = pages.ToDictionary(
                page => $"{NumberOf(page.Key)}", static page => new { texture = Layout, text = Texts + page.Key, board = page.Value.Board }),
            missions,
            empty = new { fromFrame = 0, toFrame = 0 },
        }, JsonFile.Plain);

        int NumberOf(string name) => pages.Keys.ToList().IndexOf(name) + 1;
    }

    /// <param name="With">What a level's file calls it.</param>
    /// <param name="Board">Rows of cells with what lies there, the lowest first; "-" is an empty one, "|" turns a picture upright, "." puts it into a basket.</param>
    sealed record Page(IReadOnlyList<string> With, IReadOnlyList<string> Board)
    {
        public IEnumerable<string> Pictures => Board.SelectMany(static row => row.Split(' ', '+'))
            .Where(static name => name != "-").Select(static name => name.TrimStart('|', '.'));
    }
}
