using System;
using System.Linq;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.localProgress.user;

/// <summary>Remembers whether the server knows all that the player has done, and takes over what it knows better.</summary>
public class LocalSyncProcessor
{
    /// <summary>What <see cref="applyDiff"/> has found, added up.</summary>
    public const int LOCATIONS = 1, LEVELS = 2, PLAYER = 4;

    const string LOCAL_CHANGED = "localChanged";

    readonly LocalUserDataProcessor _dataProcessor;
    readonly Cookie _syncCookie = new("sync");
    bool _localChanged;

    public LocalSyncProcessor(LocalUserDataProcessor dataProcessor)
    {
        _dataProcessor = dataProcessor;
        _localChanged = _syncCookie.getInt(LOCAL_CHANGED) == 1;
    }

    /// <summary>Something hasn't reached the server yet.</summary>
    public virtual bool needSync => _localChanged;

    public virtual void setLocalChanged(bool value)
    {
        if (value != _localChanged) remember(value);
    }

    public virtual void makeLevelsAndLocationsSynced()
    {
        _dataProcessor.locations.makeAllLocationsSynced();
        _dataProcessor.levels.makeAllLevelsSynced();
    }

    /// <summary>The server has everything.</summary>
    public virtual void makeSynced()
    {
        makeLevelsAndLocationsSynced();
        remember(false);
    }

    /// <summary>Takes over what the server answers to our changes.</summary>
    public virtual int applyDiff(ValueMap diff)
    {
        var found = PLAYER;
        if (diff.items("locations") != null)
        {
            merge(diff, "location", _dataProcessor.locations.createLocation);
            found |= LOCATIONS;
        }
        if (diff.items("levels") != null)
        {
            merge(diff, "level", _dataProcessor.levels.createLevel);
            _dataProcessor.levelsChanged = true;
            found |= LEVELS;
        }
        applyUserDiffRecoursive(true, _dataProcessor.user.getUser(), diff, "");
        _dataProcessor.userChanged = true;
        return found;
    }

    /// <summary>What the server doesn't name stays as it is.</summary>
    /// <param name="isRoot">The player himself, of whom the server decides only some parts.</param>
    public virtual void applyUserDiffRecoursive(bool isRoot, ValueMap userData, ValueMap diffData, string propPath)
    {
        foreach (var key in isRoot ? LocalUserProcessor.USER_UPDATE_FIELDS.Where(diffData.ContainsKey) : diffData.Keys.ToArray())
        {
            if (userData.part(key) is { } old && diffData.part(key) is { } news)
            {
                applyUserDiffRecoursive(false, old, news, $"{propPath}.{key}");
                continue;
            }
            Cc.log($"applyDiff :: {propPath}.{key} : {TextForm.of(userData[key])} -> {TextForm.of(diffData[key])}");
            userData[key] = diffData[key];
        }
    }

    /// <param name="kind">Whose records these are, which is also where they have their number.</param>
    static void merge(ValueMap diff, string kind, Func<int, ValueMap> recordOf)
    {
        Cc.log($"applyDiff :: {kind}s.");
        foreach (var news in diff.parts(kind + "s"))
        {
            var record = recordOf(news.integer(kind));
            foreach (var (key, value) in news) record[key] = value;
        }
    }

    /// <summary>At once, because the program may be killed.</summary>
    void remember(bool value)
    {
        _localChanged = value;
        _syncCookie.setInt(LOCAL_CHANGED, value ? 1 : 0);
        _syncCookie.flush();
    }
}
