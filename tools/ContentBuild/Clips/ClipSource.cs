using System.Text.Json;

namespace ContentBuild.Clips;

/// <summary>A clip as its author describes it: one movement with the clip's own name, or several named ones.</summary>
sealed record ClipSource : Movement
{
    /// <summary>The first one is the clip's default.</summary>
    public IReadOnlyDictionary<string, JsonElement> Movements { get; init; } = new Dictionary<string, JsonElement>();

    /// <summary>The name of a clip in the same file that it looks like, except that it is <see cref="Movement.Turned"/>.</summary>
    public string? Like { get; init; }

    /// <summary>How it appears, before its first movement begins, which must be endless: a name of entrances.json.</summary>
    public string? Entrance { get; init; }

    /// <summary>How many are made ready while the game loads, and how many in a player's first session.</summary>
    public int Ready { get; init; }
    public int? ReadyFirst { get; init; }

    /// <summary>Whether it plays once somewhere on the board and goes away by itself.</summary>
    public bool Effect { get; init; }

    /// <summary>Whether code hangs other pictures into it, which the quicker form can't bear.</summary>
    public bool Open { get; init; }
}
