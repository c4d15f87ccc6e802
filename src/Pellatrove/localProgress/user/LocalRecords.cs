using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.localProgress.user;

/// <summary>The player's records of levels or of locations, each known by its number.</summary>
/// <param name="key">Where a record has its number.</param>
class LocalRecords(string key)
{
    public const string NEED_SYNC = "needSync";

    /// <summary>Null before the player is loaded.</summary>
    public List<object?>? items;

    public ValueMap? find(int number) => all.FirstOrDefault(record => record.integer(key) == number);

    public void add(ValueMap record) => (items ??= []).Add(record);

    /// <summary>The server's record takes the place of ours, with all that it holds.</summary>
    public void put(ValueMap record)
    {
        if (find(record.integer(key)) is { } old) items![items.IndexOf(old)] = record;
        else add(record);
    }

    /// <summary>The server knows them all.</summary>
    public void makeSynced()
    {
        foreach (var record in all) record.Remove(NEED_SYNC);
    }

    IEnumerable<ValueMap> all => (items ?? []).OfType<ValueMap>();
}
