using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.misc;

namespace pellatrove.localProgress.user;

/// <summary>The game's own copy of the player: what the server last said, and what the player has done since.</summary>
/// <remarks>Its parts change the same maps and lists. Changes reach the disk with the next <see cref="flush"/>.</remarks>
public class LocalUserDataProcessor : ISingleton
{
    const string CHANNEL = "LocalUserDataProcessor";
    const string RESPONSE = "response";

    /// <summary>News that come with the player, and hold only once.</summary>
    const string UPDATES = "updates";

    static LocalUserDataProcessor? _instance;

    /// <summary>The player as the server describes him; null before the first load.</summary>
    public ValueMap? userData;

    public List<object?> levelsArr = [];
    public bool userChanged, levelsChanged;

    /// <summary>Nothing is written before there is a player, or after he was deleted.</summary>
    bool _canSave;

    public LocalUserDataProcessor()
    {
        SingletonManager.getInstance().addSingleton(this);
        levels = new(this);
        user = new(this);
        sync = new(this);
        locations = new(this);
        shop = new(this);
    }

    public LocalUserProcessor user { get; }
    public LocalUserLevelsProcessor levels { get; }
    public LocalUserLocationsProcessor locations { get; }
    public LocalSyncProcessor sync { get; }
    public LocalShopProcessor shop { get; }

    /// <summary>The player as he is kept on this device, read if nobody has done so yet; none for a new player.</summary>
    public virtual ValueMap? saved
    {
        get
        {
            if (!_canSave && loadFromLocalData() is { } player) loadFromResponse(player, updateLocalData: false);
            return _canSave ? userData : null;
        }
    }

    public static LocalUserDataProcessor getInstance() => _instance ??= new LocalUserDataProcessor();

    /// <summary>Takes the player from an answer of the server or of the game.</summary>
    /// <param name="updateLocalData">Saves him too.</param>
    public virtual void loadFromResponse(ValueMap data, bool updateLocalData)
    {
        if (data[RESPONSE] is not ValueMap player)
        {
            Cc.errorch(CHANNEL, "An answer without a player");
            return;
        }
        userData = player;
        levelsArr = list("levels");
        levels.setLevels(levelsArr);
        user.setUser(userData);
        locations.setLocations(list("locations"));
        if (player[UPDATES] is ValueMap news) updateFromResponse(new ValueMap { [RESPONSE] = news });
        if (updateLocalData) userChanged = levelsChanged = true;
        _canSave = true;
        flush();
    }

    /// <summary>Takes over what an answer of the server says about the player.</summary>
    public virtual void updateFromResponse(ValueMap data)
    {
        if (userData == null || data[RESPONSE] is not ValueMap news) return;
        user.updateFromResponse(news);
        levels.updateFromResponse(news);
        locations.updateFromResponse(news);
    }

    /// <summary>Saves what has changed. What can't be written now is tried again the next time.</summary>
    public virtual void flush()
    {
        if (!isUnsaved) return;

        sync.beforeSaving();
        if (levelsChanged) flushLevels();
        else flushUser();
    }

    protected virtual void flushUser() => userChanged = !LocalUserSave.write(userData!, levelsArr, levelsChanged: false);

    /// <summary>The rest goes with the levels: the two must be of one save.</summary>
    protected virtual void flushLevels() => userChanged = levelsChanged = !LocalUserSave.write(userData!, levelsArr, levelsChanged: true);

    public virtual void applyRewards(List<Reward> rewards)
    {
        rewards.ForEach(apply);
        flush();
    }

    /// <summary>Gives the player what he has paid for. The store tells of a purchase until that is confirmed, but it counts once.</summary>
    public virtual void applyPurchase(string receipt, List<Reward> rewards)
    {
        if (user.addPurchase(receipt)) applyRewards(rewards);
    }

    /// <summary>The saved player, as an answer of the server; none for a new player.</summary>
    public virtual ValueMap? loadFromLocalData()
    {
        flush();
        // On a full disk the files are older than the player.
        var record = isUnsaved ? JsonExtension.jsonToDictionary(JsonExtension.toJson(userData)) : LocalUserSave.read();
        if (record == null) return null;

        record.Remove(UPDATES);
        levels.setLevelsIfEmpty(record["levels"] as List<object?>);
        locations.setLocationsIfEmpty(record["locations"] as List<object?>);
        return new ValueMap { [RESPONSE] = record };
    }

    /// <summary>The saved player in the server's own words; null for a new player.</summary>
    public virtual string? writeLocalData() => loadFromLocalData()?[RESPONSE] is ValueMap record ? JsonExtension.toJson(record) : null;

    /// <summary>The same with only what the server doesn't know yet.</summary>
    public virtual ValueMap? loadFromLocalDataForSync()
    {
        var answer = loadFromLocalData();
        if (answer?[RESPONSE] is not ValueMap record) return null;

        foreach (var key in new[] { "levels", "locations" })
            if (record[key] is List<object?> items)
                record[key] = items.OfType<ValueMap>()
                    .Where(static item => item[LocalRecords.NEED_SYNC] is true)
                    .Select(cloneDictionatyItem)
                    .ToList<object?>();
        sync.keepChanges(record);
        return answer;
    }

    /// <summary>A copy of a record for the server.</summary>
    public virtual ValueMap cloneDictionatyItem(ValueMap original)
    {
        var copy = new ValueMap();
        foreach (var (key, value) in original)
            if (key != LocalRecords.NEED_SYNC) copy[key] = value;
        return copy;
    }

    /// <summary>Deletes all that was saved. The player in memory is not saved again.</summary>
    public virtual void clearLocalUser()
    {
        _canSave = userChanged = levelsChanged = false;
        sync.setLocalChanged(false);
        LocalDataProcessor.resetCache();
    }

    public virtual void destroy() => _instance = null;

    /// <summary>The player has something that the disk hasn't. After <see cref="flush"/> that means that it can't be written.</summary>
    public virtual bool isUnsaved => _canSave && (userChanged || levelsChanged);

    List<object?> list(string key)
    {
        if (userData![key] is List<object?> items) return items;
        items = [];
        userData[key] = items;
        return items;
    }

    void apply(Reward reward)
    {
        if (reward.isBooster) user.addBooster(reward.name!, reward.count);
        else if (reward.name == Reward.TH_LIFE) user.addLife(reward.count);
        else if (reward.name == Reward.TH_COINS) user.addCoins(reward.countPlusExtras);
        else if (reward.name == Reward.TH_RESTORE_LIFE) user.restoreLifes();
        else if (reward.name == Reward.TH_UNLIM_LIFE) user.addUnlimitedLives(reward.count);
        else Cc.warnch(CHANNEL, "Unknown reward " + reward.name);
    }
}
