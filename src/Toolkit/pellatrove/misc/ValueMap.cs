namespace pellatrove.misc;

/// <summary>A string-keyed map of untyped values in the order of insertion: every JSON object is decoded into one.</summary>
public class ValueMap : OrderedDictionary<string, object?>
{
    /// <summary>The value of a key, null when the map has no such key.</summary>
    public new object? this[string key]
    {
        get => TryGetValue(key, out var value) ? value : null;
        set => base[key] = value;
    }
}
