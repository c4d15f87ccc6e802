namespace Platform;

/// <summary>Settings that end with the run.</summary>
public class MemorySettings : ISettingsStore
{
    protected Dictionary<string, int> Integers { get; } = [];
    protected Dictionary<string, float> Fractions { get; } = [];
    protected Dictionary<string, string> Texts { get; } = [];

    public bool Has(string key) => Integers.ContainsKey(key) || Fractions.ContainsKey(key) || Texts.ContainsKey(key);

    public int GetInt(string key) => Integers.GetValueOrDefault(key);

    public float GetFloat(string key) => Fractions.GetValueOrDefault(key);

    public string GetText(string key) => Texts.GetValueOrDefault(key, "");

    public void SetInt(string key, int value) => Set(Integers, key, value);

    public void SetFloat(string key, float value) => Set(Fractions, key, value);

    public void SetText(string key, string value) => Set(Texts, key, value);

    public virtual void DeleteAll()
    {
        Integers.Clear();
        Fractions.Clear();
        Texts.Clear();
        Changed();
    }

    public virtual void Flush() { }

    protected virtual void Changed() { }

    void Set<T>(Dictionary<string, T> entries, string key, T value)
    {
        if (entries.TryGetValue(key, out var old) && EqualityComparer<T>.Default.Equals(old, value))
            return;
        entries[key] = value;
        Changed();
    }
}
