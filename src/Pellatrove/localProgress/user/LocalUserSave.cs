using dorrel.console;
using pellatrove.misc;
using static pellatrove.localProgress.LocalDataProcessor;

namespace pellatrove.localProgress.user;

/// <summary>The files that hold the player: the record, the levels, and both together as they were one save before.</summary>
/// <remarks>
/// Earlier versions could be killed between two files. So they bear the mark of their save, and halves of different saves are none.
/// </remarks>
static class LocalUserSave
{
    public const string DATA = "user.get#data";
    public const string LEVELS = "user.get#levels";
    public const string PREVIOUS = "user.get#previous";

    const string LEVELS_KEY = "levels";
    const string MARK = "saveMark";

    static readonly string[] FILES = [DATA, LEVELS, PREVIOUS];

    /// <summary>The record with its levels; none for a new player.</summary>
    /// <remarks>A file that can't be opened throws, because the next save would replace it. Damaged ones get another name.</remarks>
    public static ValueMap? read()
    {
        requireAccess();
        var record = last() ?? getSavedResponse(PREVIOUS);
        // Once more, or one that fails in between would count as missing.
        requireAccess();
        record?.Remove(MARK);
        if (record == null && enabled) setAside();
        return record;
    }

    /// <returns>Whether everything is saved. If not, the last save still is.</returns>
    public static bool write(ValueMap record, List<object?> levels, bool levelsChanged)
    {
        var files = new List<(string, ValueMap)>();
        var previous = last();
        if (previous != null) files.Add((PREVIOUS, previous));

        var mark = previous?[MARK];
        if (previous == null || levelsChanged)
        {
            mark = Guid.NewGuid().ToString("N");
            files.Add((LEVELS, new ValueMap { [LEVELS_KEY] = levels, [MARK] = mark }));
        }
        var data = new ValueMap { [MARK] = mark };
        foreach (var (key, value) in record)
            if (key != LEVELS_KEY) data[key] = value;
        files.Add((DATA, data));
        return updateSavedResponses(files);
    }

    static void requireAccess()
    {
        foreach (var file in FILES) LocalDataHelper.requireAccess(file, DOMAIN_COMMANDS);
    }

    static ValueMap? last()
    {
        if (getSavedResponse(DATA) is not { } record) return null;
        if (getSavedResponse(LEVELS) is not { } levels)
        {
            Cc.error("Can't load local user levels");
            return null;
        }
        if (levels[LEVELS_KEY] is not List<object?> || !Equals(levels[MARK], record[MARK])) return null;
        record[LEVELS_KEY] = levels[LEVELS_KEY];
        return record;
    }

    static void setAside()
    {
        var damaged = FILES.Where(static file => LocalDataHelper.setAside(file, DOMAIN_COMMANDS)).ToList();
        if (damaged.Count > 0) Cc.error($"The saved player can't be read. The files are kept as \"damaged\": {string.Join(", ", damaged)}");
    }
}
