using ContentBuild.Levels;

namespace ContentBuild;

/// <summary>content/asked.json: the names by which the game's code asks for content.</summary>
sealed record Asked
{
    /// <summary>By pack.</summary>
    public required IReadOnlyDictionary<string, Graphic> Graphics { get; init; }
    public required IReadOnlyList<string> Sounds { get; init; }
    public required IReadOnlyList<string> Texts { get; init; }
    public required IReadOnlyList<string> Products { get; init; }

    /// <summary>What can lie on a level's cell, with all that shows it on the board. Common blockers have a clip of their name and need no entry.</summary>
    public required IReadOnlyDictionary<string, Cell> Cells { get; init; }

    public IEnumerable<string> Faults(Content content)
    {
        var products = content.Products.Select(static p => p.Name).ToHashSet();
        var texts = content.English;
        return Graphics.SelectMany(pack => Missing(content, pack.Key, pack.Value))
            .Concat(Missing(Sounds, content.Sounds.Ids, "sound"))
            .Concat(Missing(Texts, texts.Keys, "text"))
            .Concat(Missing(Products, products, "product"))
            .Concat(content.Levels.Levels.SelectMany(level => Faults(content, level).Select(fault => $"{level.File}: {fault}")));
    }

    IEnumerable<string> Faults(Content content, Level level)
    {
        var faults = level.Faults().ToList();
        if (faults.Count > 0)
            return faults;
        var background = $"misc/level_backgrounds/back_{level.Background}.jpg";
        return Missing([background], content.Products.Select(static p => p.Name), "product")
            .Concat(Missing(level.Lesson?.Texts ?? [], content.English.Keys, "text"))
            .Concat(level.CellKeys.SelectMany(key => (Cells.GetValueOrDefault(key) ?? Blocker(content, level, key)) is { } cell
                ? Missing(content, Content.Board, cell).Concat(Missing(cell.Sounds, content.Sounds.Ids, "sound"))
                : [$"nothing shows a cell with {key}: there is no clip of that name"]));
    }

    /// <summary>What the game shows of a blocker that it knows nothing special about: a picture for each level, and how it is hit.</summary>
    static Cell? Blocker(Content content, Level level, string kind)
    {
        var levels = $"Lvl{{1..{level.MostHits(kind)}}}";
        return content.Graphics.ClipsOf(Content.Board).Any(clip => clip.Name == kind)
            ? new() { Clips = new Dictionary<string, IReadOnlyList<string>> { [kind] = [kind + levels, $"{kind}Destroy{levels}"] } }
            : null;
    }

    static IEnumerable<string> Missing(Content content, string pack, Graphic asked)
    {
        foreach (var fault in Missing(asked.Pictures, content.Graphics.PicturesOf(pack), "picture"))
            yield return $"{pack}: {fault}";
        var clips = content.Graphics.ClipsOf(pack).ToDictionary(
            static c => c.Name, static c => c.Animations.Select(static a => a.Name));
        foreach (var (names, movements) in asked.Clips)
        {
            foreach (var name in Names.Expand(names))
            {
                if (!clips.TryGetValue(name, out var has))
                    yield return $"{pack}: there is no clip {name}";
                else
                {
                    foreach (var movement in movements.SelectMany(Names.Expand).DefaultIfEmpty(name).Except(has))
                        yield return $"{pack}: the clip {name} has no movement {movement}";
                }
            }
        }
    }

    static IEnumerable<string> Missing(IEnumerable<string> asked, IEnumerable<string> there, string kind) =>
        asked.SelectMany(Names.Expand).Except(there).Select(name => $"there is no {kind} {name}");

    public record Graphic
    {
        public IReadOnlyList<string> Pictures { get; init; } = [];

        /// <summary>Clips with their movements; without any, one that is called like the clip.</summary>
        public IReadOnlyDictionary<string, IReadOnlyList<string>> Clips { get; init; } =
            new Dictionary<string, IReadOnlyList<string>>();
    }

    public sealed record Cell : Graphic
    {
        public IReadOnlyList<string> Sounds { get; init; } = [];
    }
}
