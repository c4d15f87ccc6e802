using pellatrove.game.stonesComponents;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.misc;

namespace pellatrove.game.requirements;

/// <summary>How the boss of a level, or the opponent that plays on the same board, behaves.</summary>
public class BossSettings
{
    public const string TYPE_CHANGE_SIMPLE = "simple";
    public const string TYPE_CHANGE_CYCLE = "cycle";
    public const string TYPE_CHANGE_RANDOM = "random";
    public const int DEFAULT_PERCENT = 5;

    /// <summary>Moves between two changes of the active goals, and how these follow one another.</summary>
    public int movesToChangeRequirement = 1;
    public string typeChangeRequirement = TYPE_CHANGE_SIMPLE;

    /// <summary>The most goals that are active at once.</summary>
    public int maxActiveTacks = 4;

    /// <summary>Archives to load before the level starts.</summary>
    public List<string> animations = [];

    // Obstacles: which, how many, every how many moves (never at 0), and the progress in percent that begins anew

    public int idSpawn;
    public int countSpawn;
    public int moveSpawn;
    public int percentSpawn = DEFAULT_PERCENT;
    public bool flowerRandom;

    /// <summary>The opponent's own goals, and by what it chooses its moves.</summary>
    public List<LevelRequirement> requirements = [];
    public TestData? testData;

    /// <summary>The opponent hurries, in test games only.</summary>
    public bool speedUp;

    /// <summary>Takes over a record, or the JSON text of one. Null when there is none.</summary>
    public virtual BossSettings? parse(object? data)
    {
        if (data == null) return null;
        if (RecordValues.record(data) is { } record)
            foreach (var (key, value) in record)
                if (value != null) set(key, value);
        return this;
    }

    public virtual List<LevelRequirement> parseRequirements(List<object?> array) =>
        array.ConvertAll(static record => new LevelRequirement((ValueMap)record!));

    void set(string key, object value)
    {
        switch (key)
        {
            case nameof(movesToChangeRequirement): movesToChangeRequirement = ValueForm.toInt(value); break;
            case nameof(typeChangeRequirement): typeChangeRequirement = TextForm.of(value); break;
            case nameof(maxActiveTacks): maxActiveTacks = ValueForm.toInt(value); break;
            case nameof(animations): animations = ((List<object?>)value).ConvertAll(archive); break;
            case nameof(idSpawn): idSpawn = ValueForm.toInt(value); break;
            case nameof(countSpawn): countSpawn = ValueForm.toInt(value); break;
            case nameof(moveSpawn): moveSpawn = ValueForm.toInt(value); break;
            case nameof(percentSpawn): percentSpawn = ValueForm.toInt(value); break;
            case nameof(flowerRandom): flowerRandom = ValueForm.toFlag(value); break;
            case nameof(requirements): requirements = parseRequirements((List<object?>)value); break;
            case nameof(testData): (testData = new TestData()).apply((ValueMap)value); break;
            case nameof(speedUp): speedUp = ValueForm.toFlag(value); break;
        }
    }

    /// <summary>Older levels name archives of an earlier format.</summary>
    static string archive(object? name) => TextForm.of(name).Replace(".swf", ".zip", StringComparison.Ordinal);
}
