namespace ContentBuild.Packs;

/// <summary>content/packs.json: which pack holds what.</summary>
sealed record PackList
{
    public required IReadOnlyDictionary<string, GraphicsPack> Graphics { get; init; }

    /// <summary>Single pictures with their drawings. Without an extension they are not in the catalogue.</summary>
    public required IReadOnlyDictionary<string, string> Pictures { get; init; }

    /// <summary>Single pictures with a logo on them. They are not in the catalogue.</summary>
    public IReadOnlyDictionary<string, Cover> Covers { get; init; } = new Dictionary<string, Cover>();

    /// <summary>Pictures of places with who lives there.</summary>
    public IReadOnlyDictionary<string, Postcard> Postcards { get; init; } = new Dictionary<string, Postcard>();

    /// <summary>Packs of sounds. "*" takes every sound that no other line names.</summary>
    public required IReadOnlyDictionary<string, IReadOnlyList<string>> Sounds { get; init; }

    /// <summary>Sounds that are loaded by themselves, mostly music.</summary>
    public required IReadOnlyList<string> Music { get; init; }

    /// <summary>Files that need no making; a folder becomes an archive.</summary>
    public required IReadOnlyDictionary<string, string> Files { get; init; }

    /// <summary>Further names of products.</summary>
    public required IReadOnlyDictionary<string, string> Same { get; init; }
}
