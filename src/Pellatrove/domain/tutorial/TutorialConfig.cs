using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>The script of all lessons.</summary>
public class TutorialConfig
{
    public TutorialConfig(List<object?>? list = null)
    {
        if (list != null) parseData(list);
    }

    /// <summary>In the order of the script.</summary>
    public List<TutorialData> listData { get; private set; } = [];

    public virtual void parseData(List<object?> list) => listData = all<TutorialData>(list);

    /// <summary>Reads one record for each element. One that is no object gives a record that asks for nothing.</summary>
    internal static List<T> all<T>(List<object?>? list) where T : ITutorialRecord, new() => (list ?? []).Select(static element =>
    {
        var record = new T();
        if (element is ValueMap map) record.parse(map);
        return record;
    }).ToList();

    /// <returns>None when there is no object of this name.</returns>
    internal static T? one<T>(ValueMap map, string key) where T : class, ITutorialRecord, new()
    {
        if (map.part(key) is not { } part) return null;

        var record = new T();
        record.parse(part);
        return record;
    }
}
