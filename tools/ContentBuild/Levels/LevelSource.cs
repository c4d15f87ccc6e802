using System.Text.Json;

namespace ContentBuild.Levels;

/// <summary>A level as its author describes it: a picture of the board, one character a cell.</summary>
sealed record LevelSource
{
    public required int Moves { get; init; }

    /// <summary>How many colours fall, in the order of <see cref="Names.Colours"/>.</summary>
    public required int Colours { get; init; }

    /// <summary>The scores for one, two and three stars.</summary>
    public required int[] Stars { get; init; }

    /// <summary>What falls besides the colours, with the game's words for how: "minimum", "onField", "count", "effect".</summary>
    /// <remarks>It is called by its kind, or else has a "type".</remarks>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, JsonElement>> Falls { get; init; } =
        new Dictionary<string, IReadOnlyDictionary<string, JsonElement>>();

    /// <summary>The kinds that such rules bring.</summary>
    public static IEnumerable<string> KindsOf(IReadOnlyDictionary<string, IReadOnlyDictionary<string, JsonElement>> falls) =>
        falls.Select(static rule => rule.Value.TryGetValue("type", out var kind) ? kind.ToString() : rule.Key).Where(static kind => kind != "random_type");

    /// <summary>What to collect or to clear, and how many.</summary>
    public required IReadOnlyDictionary<string, int> Goals { get; init; }

    /// <summary>Whom the player has to beat, if anybody: a boss, or an opponent who plays in one of the <see cref="Rival.Ways"/>.</summary>
    public Boss? Boss { get; init; }
    public string? Rival { get; init; }

    /// <summary>The rows from the top. The common legend and <see cref="Legend"/> say what the characters mean.</summary>
    public required string[] Board { get; init; }
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, JsonElement>> Legend { get; init; } =
        new Dictionary<string, IReadOnlyDictionary<string, JsonElement>>();

    /// <summary>What moves, spreads or waits on the board besides the characters of its picture.</summary>
    public IEnumerable<IBoardPart> Parts() =>
    [
        new Platforms(Platforms),
        .. Buttons,
        .. Levers.Select(static lever => lever with { IsLever = true }),
        new Roads(Roads),
        new Belts(Belts),
        .. Fences,
        .. Chests,
        .. Flowers,
        .. Columns.Select(static cells => new Column(cells)),
        .. Ghosts == null ? [] : new[] { Ghosts },
        new Climbs(Climbs, Falls.GetValueOrDefault("climb")),
        .. Posters,
        .. Entrances,
    ];

    public IReadOnlyList<Platform> Platforms { get; init; } = [];
    public IReadOnlyList<Trigger> Buttons { get; init; } = [];
    public IReadOnlyList<Trigger> Levers { get; init; } = [];
    public IReadOnlyList<Road> Roads { get; init; } = [];
    public IReadOnlyList<Belt> Belts { get; init; } = [];
    public IReadOnlyList<Fence> Fences { get; init; } = [];
    public IReadOnlyList<Chest> Chests { get; init; } = [];
    public IReadOnlyList<Flower> Flowers { get; init; } = [];
    public IReadOnlyList<Place[]> Columns { get; init; } = [];
    public IReadOnlyList<Climb> Climbs { get; init; } = [];
    public IReadOnlyList<HiddenPoster> Posters { get; init; } = [];
    public IReadOnlyList<Entrance> Entrances { get; init; } = [];

    public InkwellPace? Inkwells { get; init; }
    public HornPace? Horns { get; init; }

    /// <summary>None for a level without ghosts, or with some that stay.</summary>
    public Ghosts? Ghosts { get; init; }

    /// <summary>What is seen at a time of a board that is too large for the screen; none when all of it is seen.</summary>
    public LevelWindow? Window { get; init; }

    /// <summary>What the player learns here, in order. It is given again whenever he plays the level.</summary>
    public IReadOnlyList<LessonStep> Lesson { get; init; } = [];

    /// <summary>The number of the picture behind the board.</summary>
    public int Background { get; init; }

    /// <summary>Whether stones that the legend colours keep their colour.</summary>
    public bool KeepColours { get; init; }

    /// <summary>What else the game reads from a level, in its own words.</summary>
    public IReadOnlyDictionary<string, JsonElement> More { get; init; } = new Dictionary<string, JsonElement>();
}
