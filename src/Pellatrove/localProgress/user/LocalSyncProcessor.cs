using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net;

namespace pellatrove.localProgress.user;

/// <summary>Remembers whether the server knows all that the player has done, and takes over what it knows better.</summary>
public class LocalSyncProcessor
{
    /// <summary>What <see cref="applyDiff"/> has found, added up.</summary>
    public const int LOCATIONS = 1, LEVELS = 2, PLAYER = 4;

    const string LOCAL_CHANGED = "localChanged", OTHER_AWAITED = "otherAwaited";

    /// <summary>In the save: whose it is, by the server's name for him.</summary>
    const string OWNER = "owner";

    readonly LocalUserDataProcessor _dataProcessor;
    readonly Cookie _syncCookie = new("sync");
    bool _localChanged;

    /// <summary>The server had everything, and hears of each change at once.</summary>
    bool _isReported;

    public LocalSyncProcessor(LocalUserDataProcessor dataProcessor)
    {
        _dataProcessor = dataProcessor;
        _localChanged = _syncCookie.getInt(LOCAL_CHANGED) == 1;
    }

    /// <summary>Another account has been chosen: its player gets nothing of the one on this device, though the program may end before he comes.</summary>
    public bool isOtherAwaited
    {
        get => _syncCookie.getInt(OTHER_AWAITED) == 1;
        set
        {
            _syncCookie.setInt(OTHER_AWAITED, value ? 1 : 0);
            _syncCookie.flush();
        }
    }

    bool isOther => isOtherAwaited && !isOwn;

    /// <summary>What was done may not have reached the server.</summary>
    public virtual bool isChanged => _localChanged;

    /// <summary>Something hasn't reached the server yet. If the settings are lost, the save still knows.</summary>
    public virtual bool needSync => !isOther && (_localChanged || (_dataProcessor.saved is { } player
        && (!isOwn || hasNews(player) || (!_syncCookie.has(LOCAL_CHANGED) && LocalBelongings.isChanged(player)))));

    /// <summary>What the server has must be known before anything goes there.</summary>
    public virtual bool mustAsk => !isOther && _dataProcessor.saved is { } player && (!isOwn || LocalBelongings.isAddedUp(player));

    /// <summary>Whether the save is that of the player who has logged in. It may be older than his first login, or come from another computer.</summary>
    bool isOwn => _dataProcessor.saved is not { } player || player.text(OWNER) == ApplicationConfig.getInstance().userId;

    public virtual void setLocalChanged(bool value)
    {
        if (value != _localChanged) remember(value);
    }

    /// <summary>A save must not say that the server lacks a change which may just have arrived there.</summary>
    public virtual void beforeSaving()
    {
        if (_isReported && _dataProcessor.userData is { } player) LocalBelongings.send(player);
    }

    /// <summary>Until now the server may have done the same as the game, without its answer arriving.</summary>
    public virtual void onConnectionLost()
    {
        beforeSaving();
        _isReported = false;
    }

    /// <summary>The server has answered, and no change waits: both have the same.</summary>
    public virtual void onAnswered()
    {
        if (isOtherAwaited && isOwn) isOtherAwaited = false;
        if (_localChanged || _dataProcessor.userData is not { } player) return;

        LocalBelongings.know(player);
        _isReported = true;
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
        onAnswered();
    }

    /// <summary>The server has begun with this save.</summary>
    public virtual void onMovedIn()
    {
        if (_dataProcessor.saved is not { } player) return;

        player[OWNER] = ApplicationConfig.getInstance().userId;
        makeSynced();
        _dataProcessor.userChanged = _dataProcessor.levelsChanged = true;
    }

    /// <summary>The server has what was sent. What has changed since then keeps its mark.</summary>
    public virtual void makeSynced(ValueMap sent)
    {
        if (_dataProcessor.saved is not { } player) return;

        var known = records(sent).Select(JsonExtension.toJson).ToHashSet();
        foreach (var record in records(player))
            if (known.Contains(JsonExtension.toJson(_dataProcessor.cloneDictionatyItem(record)))) record.Remove(LocalRecords.NEED_SYNC);
        if (LocalBelongings.FIELDS.Any(sent.ContainsKey)) LocalBelongings.know(player, sent);
        _dataProcessor.userChanged = _dataProcessor.levelsChanged = true;
        remember(hasNews(player) || LocalBelongings.isChanged(player));
        onAnswered();
    }

    /// <summary>Takes out of the player what the server knows as well or better.</summary>
    public virtual void keepChanges(ValueMap player)
    {
        var isSpent = LocalBelongings.isChanged(player);
        foreach (var field in LocalUserProcessor.USER_UPDATE_FIELDS)
            if (!isSpent || !LocalBelongings.FIELDS.Contains(field)) player.Remove(field);
        LocalBelongings.forget(player);
        player.Remove(OWNER);
    }

    /// <summary>Brings together what the server says that the player has, and what he has here. The next sync brings all of it.</summary>
    public virtual void meet(ValueMap server)
    {
        var player = _dataProcessor.saved!;
        if (isOwn)
        {
            LocalBelongings.add(player, server);
        }
        else
        {
            LocalBelongings.takeMore(player, server);
            markRecords(player);
        }
        player[OWNER] = ApplicationConfig.getInstance().userId;
        _dataProcessor.userChanged = true;
        remember(true);
    }

    /// <summary>Puts into the server's player what only this device knows: the server may have forgotten him.</summary>
    /// <returns>Whether it lacks something.</returns>
    public virtual bool keepProgress(ValueMap player)
    {
        var own = isOther ? null : _dataProcessor.loadFromLocalData()?.response();
        isOtherAwaited = false;
        player[OWNER] = ApplicationConfig.getInstance().userId;
        var isAhead = false;
        if (own != null)
        {
            isAhead = LocalJoin.keepRecords("level", player, own) | LocalJoin.keepRecords("location", player, own);
            LocalUserProcessor.keepLengthOfUnlimitedLives(player, own);
        }
        if (isAhead) LocalBelongings.takeMore(player, own!);
        else LocalBelongings.know(player);
        return isAhead;
    }

    /// <summary>Takes over what the server answers to our changes.</summary>
    public virtual int applyDiff(ValueMap diff)
    {
        var (isForgotten, found) = (false, PLAYER);
        if (merge(diff, "location", _dataProcessor.locations.findLocation, _dataProcessor.locations.createLocation, ref isForgotten)) found |= LOCATIONS;
        if (merge(diff, "level", _dataProcessor.levels.findLevel, _dataProcessor.levels.createLevel, ref isForgotten)) found |= LEVELS;
        _dataProcessor.levelsChanged = true;
        var player = _dataProcessor.user.getUser();
        // What has changed since is added up with the next sync.
        var isSpent = LocalBelongings.isAddedUp(player);
        applyUserDiffRecoursive(true, player, isSpent ? without(diff, LocalBelongings.FIELDS) : diff, "");
        if (!isSpent) LocalBelongings.know(player);
        _dataProcessor.userChanged = true;
        // A server that has lost one record may have lost others that it doesn't name.
        if (isForgotten) markRecords(_dataProcessor.user.getUser());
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
    /// <param name="isForgotten">Becomes true when the server has forgotten something that it knew.</param>
    /// <returns>Whether a record is new, or another one now.</returns>
    bool merge(ValueMap diff, string kind, Func<int, ValueMap?> find, Func<int, ValueMap> create, ref bool isForgotten)
    {
        if (diff.ContainsKey(kind + "s")) Cc.log($"applyDiff :: {kind}s.");
        var isChanged = false;
        foreach (var news in diff.parts(kind + "s"))
        {
            var number = news.integer(kind);
            var known = find(number);
            if (known == null) Cc.log($"applyDiff :: {kind} Create {number}");
            var record = known ?? create(number);
            var (old, isNew) = (write(record), record[LocalRecords.NEED_SYNC] is true);
            isForgotten |= LocalJoin.takeRecord(record, news) && !isNew;
            isChanged |= known == null || write(record) != old;
        }
        return isChanged;

        string? write(ValueMap record) => JsonExtension.toJson(_dataProcessor.cloneDictionatyItem(record));
    }

    static IEnumerable<ValueMap> records(ValueMap player) => player.parts("levels").Concat(player.parts("locations"));

    /// <summary>Whether the server lacks levels or locations.</summary>
    static bool hasNews(ValueMap player) => records(player).Any(static record => record[LocalRecords.NEED_SYNC] is true);

    static ValueMap without(ValueMap map, string[] keys)
    {
        var rest = new ValueMap();
        foreach (var key in map.Keys.Except(keys)) rest[key] = map[key];
        return rest;
    }

    void markRecords(ValueMap player)
    {
        foreach (var record in records(player)) record[LocalRecords.NEED_SYNC] = true;
        LocalBelongings.forget(player);
        _dataProcessor.levelsChanged = true;
        remember(true);
    }

    /// <summary>At once, because the program may be killed.</summary>
    void remember(bool value)
    {
        _localChanged = value;
        _syncCookie.setInt(LOCAL_CHANGED, value ? 1 : 0);
        _syncCookie.flush();
    }
}
