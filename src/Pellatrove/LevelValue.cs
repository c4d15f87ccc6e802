using System.IO;
using pellatrove.misc;

namespace pellatrove;

/// <summary>Finds the parts of a decoded level file, and says which one is missing or of another form.</summary>
static class LevelValue
{
    /// <summary>An object that a level can't do without.</summary>
    public static ValueMap map(this ValueMap data, string key) =>
        data[key] as ValueMap ?? throw new InvalidDataException(data[key] == null ? $"no \"{key}\"" : $"\"{key}\" is no object");

    public static ValueMap? anyMap(this ValueMap data, string key) => data[key] == null ? null : data.map(key);

    /// <summary>The objects of a list that a level can't do without.</summary>
    public static IEnumerable<ValueMap> maps(this ValueMap data, string key)
    {
        if (data[key] is not List<object?> list)
            throw new InvalidDataException(data[key] == null ? $"no \"{key}\"" : $"\"{key}\" is no list");
        return list.Select(item => item as ValueMap ?? throw new InvalidDataException($"\"{key}\" lists more than objects"));
    }

    /// <summary>The objects of a list, none when there is no list.</summary>
    public static IEnumerable<ValueMap> anyMaps(this ValueMap data, string key) =>
        data[key] is List<object?> ? data.maps(key) : [];

    /// <summary>The first child of an XML element that has this name.</summary>
    public static ValueMap? child(this ValueMap element, string name) => element.anyMaps(name).FirstOrDefault();

    /// <summary>The same, when a level can't do without it.</summary>
    public static ValueMap neededChild(this ValueMap element, string name) =>
        element.child(name) ?? throw new InvalidDataException($"no <{name}>");

    /// <summary>The text of an XML element, or the number or flag that it stands for.</summary>
    public static object? content(this ValueMap element) => element["nodeValue"];
}
