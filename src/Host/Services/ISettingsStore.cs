namespace Platform;

/// <summary>Small values that outlast the program. Whole numbers, fractions and texts are separate entries, also under one key.</summary>
public interface ISettingsStore
{
    /// <summary>Whether there is an entry of any kind.</summary>
    bool Has(string key);

    /// <summary>0 when there is none; so with the other kinds: 0 and the empty text.</summary>
    int GetInt(string key);

    float GetFloat(string key);
    string GetText(string key);
    void SetInt(string key, int value);
    void SetFloat(string key, float value);
    void SetText(string key, string value);

    /// <summary>Deletes everything, whoever wrote it.</summary>
    void DeleteAll();

    /// <summary>Saves what has changed. A failure is logged, and the next call tries again.</summary>
    void Flush();
}
