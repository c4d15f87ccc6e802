/*
 * Empties the caller's own map in place; null throws.
 */
namespace pellatrove.misc;

/// <summary>Utilities for maps.</summary>
public static class DictionaryUtils
{
    public static void clear<K, V>(IDictionary<K, V> dic) => dic.Clear();
}
