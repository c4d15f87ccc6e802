/*
 * Reads the sound and tune descriptions of a folder and renders them on demand. Read loads
 * sounds.json and music.json and joins both into one table of pieces. The public Render spreads
 * the ids over several threads, and the private one resolves a piece and hands it to a
 * PieceRenderer with the shared instruments. Bad JSON and FormatExceptions from rendering come out
 * as ContentException, which names the file or the folder and id.
 */
using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ContentBuild.Sound;

/// <summary>All sounds and tunes as their sources describe them.</summary>
sealed class SoundBook
{
    /// <summary>
    /// Disallow makes an unknown or misspelled property fail as a JsonException, which Read turns
    /// into a ContentException.
    /// </summary>
    static readonly JsonSerializerOptions _format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    readonly Dictionary<string, Instrument> _instruments;
    readonly Dictionary<string, Piece> _pieces;
    readonly string _folder;

    /// <summary>
    /// An id that stands in both music and sounds makes ToDictionary throw an ArgumentException, so
    /// ids must be unique across the two files.
    /// </summary>
    SoundBook(string folder, Effects effects, Dictionary<string, Piece> music)
    {
        _folder = folder;
        _instruments = effects.Instruments;
        // Tunes first: they take longest, and the short sounds fill the time around them.
        _pieces = music.Concat(effects.Sounds).ToDictionary();
    }

    public IReadOnlyCollection<string> Ids => _pieces.Keys;

    public static SoundBook Read(string folder) => new(
        folder, Read<Effects>(Path.Combine(folder, "sounds.json")), Read<Dictionary<string, Piece>>(Path.Combine(folder, "music.json")));

    /// <summary>Renders side by side; the order stays.</summary>
    /// <param name="ids">None for all.</param>
    public ParallelQuery<Rendered> Render(params IReadOnlyCollection<string> ids) =>
        System.Collections.Concurrent.Partitioner.Create((ids.Count > 0 ? ids : _pieces.Keys).ToList(), loadBalance: true)
            .AsParallel().AsOrdered().Select(Render);

    /// <summary>Everything that decides how these sound, for comparison.</summary>
    public string Describe(params IEnumerable<string> ids) => JsonSerializer.Serialize(new
    {
        _instruments,
        pieces = ids.Select(id => (string[])[id, Text(_pieces[id]), Text(_pieces.GetValueOrDefault(_pieces[id].Like ?? ""))]),
    });

    static string Text(Piece? piece) => JsonSerializer.Serialize(piece);

    /// <summary>
    /// Like is followed one step only: the piece that it names goes into Over as it was read,
    /// without a look at its own Like.
    /// </summary>
    Rendered Render(string id)
    {
        try
        {
            var piece = Find(id);
            return new PieceRenderer(piece.Like == null ? piece : piece.Over(Find(piece.Like)), _instruments).Render(id);
        }
        catch (FormatException e)
        {
            throw new ContentException($"{_folder}, {id}", e.Message);
        }
    }

    Piece Find(string id) => _pieces.GetValueOrDefault(id) ?? throw new FormatException($"there is no piece {id}");

    static T Read<T>(string file)
    {
        try
        {
            // Only the JSON literal null gets to the throw; a file without any text fails as a
            // JsonException below.
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file), _format) ?? throw new ContentException(file, "is empty");
        }
        catch (JsonException e)
        {
            throw new ContentException(file, e.Message);
        }
    }

    sealed record Effects(Dictionary<string, Instrument> Instruments, Dictionary<string, Piece> Sounds);
}
