using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ContentBuild.Clips;

/// <summary>How a value changes, written like "0.3 out 0.7@0.2 0@0.5": values at seconds, and ways to reach the next.</summary>
/// <remarks>"in" speeds up, "out" slows down, "soft" does both, "back" shoots past; otherwise the value changes evenly.</remarks>
[JsonConverter(typeof(Converter))]
sealed class Track
{
    readonly record struct Key(float Time, float Value, Func<float, float> Way);

    readonly List<Key> _keys = [];

    Track() { }

    public Track(float value) => _keys.Add(new Key(0, value, Even));

    /// <summary>When the last value is reached.</summary>
    public float End => _keys[^1].Time;

    public static Track Parse(string text)
    {
        var track = new Track();
        var way = Even;
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (WayCalled(word) is { } named)
                way = named;
            else
            {
                track.Add(word, way);
                way = Even;
            }
        }
        return track._keys.Count > 0 ? track : throw new FormatException("a track needs a value");
    }

    public float At(float time)
    {
        var next = _keys.FindIndex(k => k.Time > time);
        if (next < 0)
            return _keys[^1].Value;
        if (next == 0)
            return _keys[0].Value;
        var (from, to) = (_keys[next - 1], _keys[next]);
        return from.Value + (to.Value - from.Value) * to.Way((time - from.Time) / (to.Time - from.Time));
    }

    void Add(string word, Func<float, float> way)
    {
        var at = word.IndexOf('@');
        var time = at < 0 ? 0 : Number(word[(at + 1)..]);
        if (_keys.Count > 0 && time <= End)
            throw new FormatException($"\"{word}\" must come later than {End} s");
        _keys.Add(new Key(time, Number(at < 0 ? word : word[..at]), way));
    }

    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"\"{text}\" is neither a number nor a way to reach one");

    static float Even(float t) => t;

    static Func<float, float>? WayCalled(string word) => word switch
    {
        "in" => static t => t * t * t,
        "out" => static t => 1 - MathF.Pow(1 - t, 3),
        "soft" => static t => t < 0.5f ? 4 * t * t * t : 1 - MathF.Pow(2 - 2 * t, 3) / 2,
        "back" => static t => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2),
        _ => null,
    };

    sealed class Converter : JsonConverter<Track>
    {
        public override Track Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number)
                return new Track(reader.GetSingle());
            try
            {
                return Parse(reader.GetString() ?? "");
            }
            catch (FormatException e)
            {
                throw new JsonException(e.Message);
            }
        }

        public override void Write(Utf8JsonWriter writer, Track value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
