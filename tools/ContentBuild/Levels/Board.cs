using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ContentBuild.Levels;

/// <summary>A cell, said as "3,7": column and row, both from 0.</summary>
[JsonConverter(typeof(Reader))]
readonly record struct Place(int X, int Y)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{X},{Y}");

    public bool IsBeside(Place other) => Math.Abs(X - other.X) + Math.Abs(Y - other.Y) == 1;

    public static bool TryParse(string? text, out Place place)
    {
        place = default;
        if (text?.Split(',') is not [var x, var y] || !int.TryParse(x, out var column) || !int.TryParse(y, out var row))
            return false;
        place = new(column, row);
        return true;
    }

    /// <summary>As the game names it.</summary>
    public object ToGame() => new { posX = X, posY = Y };

    sealed class Reader : JsonConverter<Place>
    {
        public override Place Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            TryParse(reader.GetString(), out var place)
                ? place
                : throw new JsonException("a cell is said as \"3,7\": its column and its row");

        public override void Write(Utf8JsonWriter writer, Place value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString());
    }
}

/// <summary>The cells of a level on their way into the game's file: what each holds, in the game's words.</summary>
sealed class Board(int width, int height, Func<Place, IReadOnlyDictionary<string, object>> read)
{
    readonly Dictionary<Place, Dictionary<string, object>> _cells = new(
        from y in Enumerable.Range(0, height)
        from x in Enumerable.Range(0, width)
        select KeyValuePair.Create(new Place(x, y), new Dictionary<string, object>(read(new(x, y)))));

    public int Width => width;
    public int Height => height;

    /// <summary>Row by row.</summary>
    public IEnumerable<KeyValuePair<Place, Dictionary<string, object>>> Cells => _cells;

    public Dictionary<string, object> this[Place place] => _cells[place];

    public bool Has(Place place) => _cells.ContainsKey(place);

    /// <summary>Whether nothing can lie there, unless a platform brings it.</summary>
    public bool IsHole(Place place) => _cells[place].ContainsKey("unused") || _cells[place].ContainsKey("isNull");
}

/// <summary>
/// Something of a board that a level's file says in a few readable words, and the game reads as attributes of cells: a platform,
/// a belt, a road. A new one is a record with these members, and a line in <see cref="LevelSource"/>.
/// </summary>
interface IBoardPart
{
    /// <summary>What would keep it from working, each with the cell that is at fault. All its cells lie on the board.</summary>
    IEnumerable<string> Faults(Board board);

    /// <summary>Every cell that it names.</summary>
    IEnumerable<Place> Places { get; }

    /// <summary>What comes from it onto the board later, in the game's words.</summary>
    IEnumerable<string> Brings => [];

    void Write(Board board);
}
