using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>Reads the parts of the game's configuration. A part of another form throws: half a configuration is none.</summary>
static class ConfigValues
{
    /// <summary>None when it is missing.</summary>
    public static ValueMap? record(ValueMap data, string key) => data[key] == null ? null : record(data[key]);

    public static ValueMap record(object? value) => value as ValueMap ?? throw wrong(value, "object");

    /// <summary>None when it is missing.</summary>
    public static List<object?>? list(ValueMap data, string key) =>
        data[key] == null ? null : data[key] as List<object?> ?? throw wrong(data[key], "list");

    static InvalidCastException wrong(object? value, string form) => new($"{TextForm.of(value)} in the configuration is no {form}");
}
